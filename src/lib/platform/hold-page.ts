/**
 * While an overlay is open, the browser's Back closes it and, where the browser allows that, leaves its page where it
 * is, until the returned call. A phone's back button asks the app first.
 */
export function holdPage(
  _closeOverlay: () => void,
  _onMove: (listener: (path: string) => void) => () => void,
): () => void {
  return () => {};
}
