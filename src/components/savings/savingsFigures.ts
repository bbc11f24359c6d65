import type { UserSavingsResponse } from '@korvanta/api';
import { formatCurrency } from '@korvanta/utils/currency';

/* What the card, the statement and the yearly receipt read from a record. Days and months are those of UTC. */

const TALLEST_BAR = 80;

const numberOf = (value: unknown): number => (Number.isFinite(Number(value)) ? Number(value) : 0);

export const wholeAmount = (amount: number, data: UserSavingsResponse, locale: string): string =>
  formatCurrency(amount, data.currency, locale, { maximumFractionDigits: 0 });

export const headlineAmount = (data: UserSavingsResponse, locale: string): string =>
  wholeAmount(data.yearly_savings ?? data.total_savings, data, locale);

export const dealCount = (data: UserSavingsResponse): number =>
  numberOf(data.yearly_purchase_count ?? data.purchase_count);

export const monthsOf = (data: UserSavingsResponse): number[] =>
  Array.isArray(data.monthly_savings) ? data.monthly_savings.slice(0, 12).map(numberOf) : [];

export const purchasesOf = (data: UserSavingsResponse) =>
  Array.isArray(data.purchases) ? data.purchases.filter(Boolean) : [];

/** Both figures are whole, and neither flatters. Null where the percentile is none. */
export function rankOf(percentile: unknown): { ahead: number; top: number } | null {
  if (typeof percentile !== 'number' || !(percentile >= 0 && percentile <= 100)) return null;
  const ahead = Math.floor(percentile);
  return { ahead, top: Math.max(1, 100 - ahead) };
}

/** The earliest of the best; null while nothing was saved. */
export function bestMonthOf(months: readonly number[]): { month: number; amount: number } | null {
  const amount = Math.max(0, ...months);
  return amount > 0 ? { month: months.indexOf(amount), amount } : null;
}

export const barHeight = (amount: number, months: readonly number[]): number =>
  amount > 0 ? Math.max(6, (amount / Math.max(1, ...months)) * TALLEST_BAR) : 3;

/** January is 0. */
export const monthName = (month: number, form: 'narrow' | 'short' | 'long', locale: string): string =>
  new Intl.DateTimeFormat(locale, { month: form, timeZone: 'UTC' }).format(Date.UTC(2026, month, 1));

export const isWrappedUnlocked = (year: UserSavingsResponse['year'], today: Date): boolean =>
  !!year && today.getTime() >= Date.UTC(year, 11, 1);

/** Amounts in other currencies cannot be compared with the record's own. */
export function biggestSave(data: UserSavingsResponse): number {
  const currency = data.currency ?? 'USD';
  const comparable = purchasesOf(data).filter((purchase) => (purchase.currency ?? currency) === currency);
  return Math.max(0, ...comparable.map((purchase) => numberOf(purchase.savings_amount)));
}

export function topCategory(data: UserSavingsResponse): string | undefined {
  const counts = new Map<string, number>();
  for (const { category } of purchasesOf(data)) {
    if (category && typeof category === 'string') counts.set(category, (counts.get(category) ?? 0) + 1);
  }
  return [...counts].sort(([a, ofA], [b, ofB]) => ofB - ofA || a.localeCompare(b))[0]?.[0];
}
