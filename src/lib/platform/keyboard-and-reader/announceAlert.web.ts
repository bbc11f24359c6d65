/** Browsers speak an alert by themselves. */
export const announceAlert = (_text: string): void => {};
