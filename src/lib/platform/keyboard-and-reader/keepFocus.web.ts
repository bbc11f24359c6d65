/** A browser moves the focus as soon as the mouse button goes down, before the press is reported. */
export const keepFocusProps = { onMouseDown: (event: MouseEvent) => event.preventDefault() };

export const isFocusHandedOn = (blur: FocusEvent): boolean => !!blur.relatedTarget;
