/** For a long press that brings up a menu: a browser would press what then lies beneath the finger as it lets go. */
export const ignoreRelease = (): void => {};
