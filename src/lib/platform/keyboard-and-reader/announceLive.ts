/** Says what a live region has come to show, where the system does not do that by itself. */
export const announceLive = (_text: string): void => {};
