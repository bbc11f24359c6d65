export interface Scrollable {
  getScrollableNode?(): unknown;
}

/**
 * Tells when the shopper sets a list moving by a means of which the list itself says nothing, and returns the
 * call that ends it. A phone has none: its lists report every drag.
 */
export function onScrollIntent(_getList: () => Scrollable | null, _listener: () => void): () => void {
  return () => {};
}
