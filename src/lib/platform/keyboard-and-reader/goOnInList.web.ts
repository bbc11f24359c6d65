import type { Scrollable } from '../onScrollIntent';

const LOOK_EVERY_MS = 250;
const LOOKS = 8;
/** For browsers that do not tell when they have arrived. */
const LONGEST_SCROLL_MS = 1000;

/** A press has sent the list to another of its rows: the keyboard that pressed goes on from there. */
export function goOnInList(list: Scrollable | null): void {
  const scroller = list?.getScrollableNode?.();
  if (!(scroller instanceof HTMLElement) || !document.activeElement?.matches(':focus-visible')) return;
  const arrive = async () => {
    const { firstSeenStop } = await import('./tabThroughRows');
    let looks = 0;
    // A bar of the list may still be replaced by its pinned copy, which would drop the focus.
    const watch = setInterval(() => {
      if ([scroller, document.body].includes(document.activeElement as HTMLElement))
        firstSeenStop(scroller)?.focus({ preventScroll: true });
      if (++looks === LOOKS) clearInterval(watch);
    }, LOOK_EVERY_MS);
  };
  scroller.tabIndex = -1;
  scroller.style.outline = 'none';
  scroller.focus({ preventScroll: true });
  if ('onscrollend' in scroller) scroller.addEventListener('scrollend', arrive, { once: true });
  else setTimeout(arrive, LONGEST_SCROLL_MS);
}
