/** The page that each slot of a pager holds. */
type PageSlots = readonly (number | undefined)[];

const SLOT_COUNT = 4;

/**
 * Gives each page a slot: an empty one, or that of the farthest page. Pages that have one stay there. Returns the same
 * object if all these pages have a slot already.
 */
export function withPages(held: PageSlots, pages: readonly number[]): PageSlots {
  const missing = pages.filter((page) => !held.includes(page));
  if (missing.length === 0) return held;
  const slots = Array.from({ length: SLOT_COUNT }, (_, slot) => held[slot]);
  for (const page of missing) {
    const distances = slots.map((other = Infinity) => (pages.includes(other) ? 0 : Math.abs(other - page)));
    slots[distances.indexOf(Math.max(...distances))] = page;
  }
  return slots;
}

/**
 * The list has changed, and each slot goes on with its item, which `findPage` finds at its new page, or at none. What
 * held an item that is gone, or a page beyond the end, stays there unless another has come to that page.
 */
export function withMovedPages(held: PageSlots, findPage: (page: number) => number): PageSlots {
  const moved = held.map((page) => (page === undefined ? -1 : findPage(page)));
  return held.map((page, slot) => {
    const next = moved[slot]!;
    if (next < 0) return page !== undefined && moved.includes(page) ? undefined : page;
    return moved.indexOf(next) === slot ? next : undefined;
  });
}

/** One page behind and two ahead, so that the next swipe has nothing to draw. */
export function pagesAround(page: number, isGoingBack: boolean): number[] {
  const first = Math.max(0, page - (isGoingBack ? 2 : 1));
  const last = page + (isGoingBack ? 1 : 2);
  return Array.from({ length: last - first + 1 }, (_, step) => first + step);
}

/** The page of which at least this share is in view; between two such pages there is none. */
export function pageInView(offset: number, pageHeight: number, share: number): number | undefined {
  'worklet';
  const place = Math.max(0, offset / pageHeight);
  const page = Math.round(place);
  return Math.abs(place - page) <= 1 - share ? page : undefined;
}
