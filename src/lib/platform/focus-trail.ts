/** A phone's screens keep their focus themselves. */
export function followFocus(): () => void {
  return () => {};
}

export function returnFocus(): void {}

export function placeFocus(): void {}
