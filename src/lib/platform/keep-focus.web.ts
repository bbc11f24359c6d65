/** A browser moves the focus as the button goes down, long before the press arrives. */
export const keepFocusProps = { onMouseDown: (event: MouseEvent) => event.preventDefault() };
