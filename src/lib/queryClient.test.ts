import { queryClient } from './queryClient';

const deal = (price: number, endsAt: string) => ({ price, ends: new Date(endsAt), sizes: ['S', 'M'] });
const withMore = (deals: object[]) => Object.assign(deals, { hasMore: true });
const MORNING = '2026-01-01T08:00:00Z';
const EVENING = '2026-01-01T20:00:00Z';

afterAll(() => queryClient.clear());

test.each([
  ['the same again', () => [deal(1, MORNING)], () => [deal(1, MORNING)], true],
  ['another end', () => [deal(1, MORNING)], () => [deal(1, EVENING)], false],
  ['one deal fewer', () => [deal(1, MORNING), deal(2, MORNING)], () => [deal(1, MORNING)], false],
  ['a value gone', () => ({ price: 1, code: undefined }), () => ({ price: 1, size: undefined }), false],
  ['a list with more to it', () => withMore([deal(1, MORNING)]), () => withMore([deal(1, MORNING)]), false],
  ['no plain data', () => new Map([[1, 1]]), () => new Map([[1, 1]]), false],
])('an answer with %s', (name, before, now, isKept) => {
  const held = queryClient.setQueryData([name], before());
  const fresh = queryClient.setQueryData([name], now());
  expect(fresh === held).toBe(isKept);
  expect(fresh).toEqual(now());
});

test('what has not changed in a new answer is still the same object', () => {
  const show = (...deals: object[]) => queryClient.setQueryData<object[]>(['deals'], deals);
  const before = show(deal(1, MORNING), deal(2, MORNING));
  const now = show(deal(1, MORNING), deal(3, EVENING));
  expect(now).toEqual([deal(1, MORNING), deal(3, EVENING)]);
  expect(now?.[0]).toBe(before?.[0]);
});
