/** A browser moves the focus as the button goes down, long before the press arrives. */
export const keepFocusProps = { onMouseDown: (event: MouseEvent) => event.preventDefault() };

export const isFocusHandedOn = (blur: FocusEvent): boolean => !!blur.relatedTarget;
