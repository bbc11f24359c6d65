import type { Scrollable } from './scroll-intent';

/** A press has sent the list to another of its rows: the keyboard that pressed goes on from there. */
export function goOnInList(list: Scrollable | null): void {
  const scroller = list?.getScrollableNode?.();
  if (!(scroller instanceof HTMLElement) || !document.activeElement?.matches(':focus-visible')) return;
  const arrive = async () => {
    const { firstSeenStop } = await import('./tabThroughRows');
    if (document.activeElement === scroller) firstSeenStop(scroller)?.focus({ preventScroll: true });
  };
  scroller.tabIndex = -1;
  scroller.style.outline = 'none';
  scroller.focus({ preventScroll: true });
  scroller.addEventListener('scrollend', arrive, { once: true });
}
