import type { SavingsPurchase } from '@korvanta/api';

import {
  barHeight,
  bestMonthOf,
  biggestSave,
  isWrappedUnlocked,
  monthsOf,
  rankOf,
  topCategory,
} from './savingsFigures';

const withPurchases = (...purchases: Partial<SavingsPurchase>[]) => ({
  total_savings: 0,
  currency: 'USD',
  purchases: purchases.map((purchase) => ({ event_id: '', savings_amount: 0, ...purchase })),
});

test.each([
  [87.3, { ahead: 87, top: 13 }],
  [94, { ahead: 94, top: 6 }],
  [100, { ahead: 100, top: 1 }],
  [0, { ahead: 0, top: 100 }],
  [101, null],
  [-1, null],
  [NaN, null],
  [null, null],
])('the rank of percentile %s', (percentile, rank) => expect(rankOf(percentile)).toEqual(rank));

test('the best month is the earliest of the best, and what is no number counts as nothing', () => {
  const months = monthsOf({ total_savings: 0, monthly_savings: [NaN, 612, 5, 612] });
  expect(bestMonthOf(months)).toEqual({ month: 1, amount: 612 });
  expect(months.map((amount) => barHeight(amount, months))).toEqual([3, 80, 6, 80]);
  expect(bestMonthOf([0, -2])).toBeNull();
  expect(barHeight(0.5, [0.5])).toBe(40);
});

test.each([
  [2026, '2026-11-30T23:59:59Z', false],
  [2026, '2026-11-30T16:00:00-08:00', true],
  [2025, '2026-03-01T00:00:00Z', true],
  [null, '2026-12-24T00:00:00Z', false],
])('the receipt of %s at %s', (year, time, isOpen) =>
  expect(isWrappedUnlocked(year, new Date(time))).toBe(isOpen),
);

test('yen are not the biggest save of a record in dollars', () => {
  expect(biggestSave(withPurchases({ savings_amount: 5000, currency: 'JPY' }, { savings_amount: 40 }))).toBe(
    40,
  );
});

test('of two categories as frequent, the first in the alphabet is on top', () => {
  const categories = ['Home', 'Electronics', '', 'Books', 'Home', 'Electronics', '', ''];
  expect(topCategory(withPurchases(...categories.map((category) => ({ category }))))).toBe('Electronics');
});
