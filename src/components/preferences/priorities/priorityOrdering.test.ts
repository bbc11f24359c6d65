import { movePriorityToIndex, priorityDropIndex } from './priorityOrdering';

const ORDER = ['price', 'discount', 'brands'] as const;

test.each([
  [37, 0],
  [38, 1],
  [111, 1],
  [112, 2],
])('the first row, dragged to %i, lands in slot %i', (top, slot) => {
  expect(priorityDropIndex(top, 'price', ORDER, { price: 60, discount: 60, brands: 60 })).toBe(slot);
});

test('a move past either end, or of what is not chosen, changes nothing', () => {
  expect(movePriorityToIndex(ORDER, 'price', 2)).toEqual(['discount', 'brands', 'price']);
  expect(movePriorityToIndex(ORDER, 'price', 3)).toBe(ORDER);
  expect(movePriorityToIndex(ORDER, 'price', -1)).toBe(ORDER);
  expect(movePriorityToIndex(['price'], 'brands', 0)).toEqual(['price']);
});
