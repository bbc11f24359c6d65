/** A phone's screens keep their focus themselves. */
export function followFocus(): () => void {
  return () => {};
}

export const focusOfScreen = (): Element | null => null;

export function returnFocus(): void {}

export function placeFocus(_pressed?: unknown, _mayBeBusy?: boolean): void {}
