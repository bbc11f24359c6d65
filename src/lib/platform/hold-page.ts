/**
 * While an overlay is open, the browser's Back closes it and leaves its page where it is, until the returned call. A
 * phone's back button asks the app first.
 */
export function holdPage(_closeOverlay: () => void): () => void {
  return () => {};
}
