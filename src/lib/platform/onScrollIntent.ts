export interface Scrollable {
  getScrollableNode?(): unknown;
}

/**
 * Reports when the shopper starts to scroll a list in a way that the list itself does not report. Call the returned
 * function to stop. On a phone there is nothing to do: its lists report every drag.
 */
export function onScrollIntent(_getList: () => Scrollable | null, _listener: () => void): () => void {
  return () => {};
}
