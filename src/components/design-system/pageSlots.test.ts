import { pageInView, pagesAround, withPages } from './pageSlots';

test.each([
  ['the first page', [0], 0, false, [0, 1, 2, undefined]],
  ['a swipe on reuses one slot', [0, 1, 2, 3], 2, false, [4, 1, 2, 3]],
  ['so does a swipe back', [4, 5, 6, 3], 4, true, [4, 5, 2, 3]],
  ['a jump', [0, 1, 2, 3], 41, false, [40, 41, 42, 43]],
])('%s', (_, slots, page, isGoingBack, next) =>
  expect(withPages(slots, pagesAround(page, isGoingBack))).toEqual(next),
);

test('pages that are drawn already draw nothing again', () => {
  const slots = [4, 1, 2, 3];
  expect(withPages(slots, pagesAround(2, false))).toBe(slots);
});

test.each([
  [-80, 0],
  [139, 1],
  [150, undefined],
  [161, 2],
])('at %s, the page with 60 in a hundred in view is %s', (offset, page) =>
  expect(pageInView(offset, 100, 0.6)).toBe(page),
);
