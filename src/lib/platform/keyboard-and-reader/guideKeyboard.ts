/** A phone scrolls to its focus and moves it by the arrow keys itself. */
export function guideKeyboard(): () => void {
  return () => {};
}
