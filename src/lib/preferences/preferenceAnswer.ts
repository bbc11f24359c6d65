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
export function answersOf(record: unknown): Record<string, unknown> {
  if (!isRecord(record) || record.version !== 1) return {};
  const { version: _, ...answers } = record;
  return answers;
}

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

type Answer = PreferenceAnswer<unknown> | null;

/** The list as it is now, with what was added to another one, and without what was removed there. */
export const changeList = <Entry>(
  before: readonly Entry[],
  after: readonly Entry[],
  current: readonly Entry[],
): Entry[] => [
  ...after.filter((entry) => current.includes(entry) || !before.includes(entry)),
  ...current.filter((entry) => !after.includes(entry) && !before.includes(entry)),
];

function changeValue(before: unknown, after: unknown, current: unknown): unknown {
  if (Array.isArray(after) && Array.isArray(current))
    return changeList(Array.isArray(before) ? before : [], after, current);
  const [had, has] = [Object(before), Object(after)];
  const changed = Object.keys(has).filter((key) => has[key] !== had[key]);
  return { ...Object(current), ...Object.fromEntries(changed.map((key) => [key, has[key]])) };
}

/** The account's answer, with what the device has changed since `before`. A skip replaces the whole answer. */
export function withOwnChange(account: Answer, before: Answer, own: Answer): Answer {
  const isNews = (answer: Answer) => answer?.status === 'answered' && answer.updatedAt !== before?.updatedAt;
  if (!account || !own || !isNews(account) || !isNews(own)) return newerAnswer(account, own);
  return {
    status: 'answered',
    updatedAt: Math.max(account.updatedAt, own.updatedAt) + 1,
    value: changeValue(before?.value, own.value, account.value),
  };
}

/** A guest does not see what the account has answered, so a skip does not take its place. */
export const withGuestAnswer = (own: Answer, guest: Answer): Answer =>
  own && guest?.status === 'skipped' ? own : newerAnswer(own, guest);
