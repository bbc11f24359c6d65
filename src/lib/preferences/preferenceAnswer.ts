import { isRecord } from '@korvanta/utils/isRecord';

/** One question, answered or skipped. Wherever two copies meet, the newer answer wins. */
export interface PreferenceAnswer<Value> {
  status: 'answered' | 'skipped';
  updatedAt: number;
  /** The empty value, where the question was skipped. */
  value: Value;
}

/** What the copies of one kind of preferences need to know of it. */
export interface PreferenceFormat<Preferences> {
  /** In the account's metadata, and the start of the keys on the device. */
  key: string;
  /** Never fails, and gives its fields in one order: equal records have the same JSON text. */
  parse(value: unknown): Preferences;
  merge(first: Preferences, second: Preferences): Preferences;
}

export const deviceKeyOf = (format: { key: string }, userId: string | null): string =>
  `${format.key}:${userId ?? 'guest'}`;

/** The answers of a stored record; none in a version that this app cannot read. */
export const answersOf = (record: unknown): Record<string, unknown> =>
  isRecord(record) && record.version === 1 ? record : {};

/** Null for what is no answer, or has a value of which `parseValue` makes nothing. */
export function parseAnswer<Value>(
  answer: unknown,
  parseValue: (value: unknown) => Value | null,
  emptyValue: Value,
): PreferenceAnswer<Value> | null {
  if (!isRecord(answer)) return null;
  const { status, updatedAt } = answer;
  if (status !== 'answered' && status !== 'skipped') return null;
  if (typeof updatedAt !== 'number' || !Number.isFinite(updatedAt) || updatedAt <= 0) return null;
  const value = parseValue(answer.value);
  return value === null ? null : { status, updatedAt, value: status === 'skipped' ? emptyValue : value };
}

/** Of two that are as old, the first. */
export const newerAnswer = <Value>(
  first: PreferenceAnswer<Value> | null,
  second: PreferenceAnswer<Value> | null,
): PreferenceAnswer<Value> | null => (second && second.updatedAt > (first?.updatedAt ?? 0) ? second : first);

/** Now, but later than the answer that is replaced even when the clock has gone back. */
export const timeAfter = (answer: PreferenceAnswer<unknown> | null): number =>
  Math.max(Date.now(), (answer?.updatedAt ?? 0) + 1);
