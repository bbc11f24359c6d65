import type { Scrollable } from './onScrollIntent';

const SCROLL_KEYS = ['ArrowUp', 'ArrowDown', 'PageUp', 'PageDown', 'Home', 'End', ' '];

/** Wheel, finger and scroll keys. The list is looked up each time, as it may come later than its screen. */
export function onScrollIntent(getList: () => Scrollable | null, listener: () => void): () => void {
  function handle(event: Event) {
    if (event instanceof KeyboardEvent && !SCROLL_KEYS.includes(event.key)) return;
    const node = getList()?.getScrollableNode?.();
    if (
      !(node instanceof HTMLElement) ||
      !node.offsetParent ||
      getComputedStyle(node).visibility === 'hidden'
    )
      return;
    // While nothing has the focus, the keys move what was last clicked.
    if (event.target === document.body || node.contains(event.target as Node)) listener();
  }

  const listening = new AbortController();
  for (const type of ['wheel', 'touchmove', 'keydown']) {
    document.addEventListener(type, handle, { capture: true, passive: true, signal: listening.signal });
  }
  return () => listening.abort();
}
