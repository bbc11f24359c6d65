/** The page that each slot of a pager holds. A page always takes the same slot, so that its neighbours stay. */
type PageSlots = readonly (number | undefined)[];

const SLOT_COUNT = 4;

/** Gives each page a slot. Returns the same object if all these pages have one already. */
export function withPages(slots: PageSlots, pages: readonly number[]): PageSlots {
  if (pages.every((page) => slots.includes(page))) return slots;
  return Array.from(
    { length: SLOT_COUNT },
    (_, slot) => pages.find((page) => page % SLOT_COUNT === slot) ?? slots[slot],
  );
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
