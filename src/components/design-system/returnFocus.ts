/** Phones leave the focus on a busy button. */
export const returnFocus = (): void => {};
