import { QueryClient } from '@tanstack/react-query';

import { isPlainRecord } from '@korvanta/api/records';

/** Some lists carry more than their entries, as where the next page begins. */
const isPlainList = (value: unknown): value is unknown[] =>
  Array.isArray(value) && Object.keys(value).length === value.length;

/**
 * The new answer, in which each part that says what it said before is still the same object, so that nothing is drawn
 * again for it. The library's own way takes every date for a new one. What is not plain data counts as new.
 */
function keepEqualParts(before: unknown, now: unknown): unknown {
  if (before instanceof Date && now instanceof Date) return Object.is(+before, +now) ? before : now;
  if (isPlainList(before) && isPlainList(now)) {
    const parts = now.map((part, place) => keepEqualParts(before[place], part));
    const isSame =
      now.length === before.length && parts.every((part, place) => Object.is(part, before[place]));
    return isSame ? before : parts;
  }
  if (isPlainRecord(before) && isPlainRecord(now)) {
    const parts = Object.entries(now).map(([key, part]) => [key, keepEqualParts(before[key], part)] as const);
    const isSame =
      parts.length === Object.keys(before).length &&
      parts.every(([key, part]) => Object.hasOwn(before, key) && Object.is(part, before[key]));
    return isSame ? before : Object.fromEntries(parts);
  }
  return now;
}

/** The app's one query cache. Each screen answers for its own failed queries, so none is tried again behind its back. */
export const queryClient = new QueryClient({
  defaultOptions: { queries: { retry: false, structuralSharing: keepEqualParts } },
});

/**
 * For a query that each visit asks anew, and that learns at once when there is no network. One that has failed asks again
 * when it is back.
 */
export const FOR_ONE_VISIT = {
  gcTime: 0,
  networkMode: 'always',
  refetchOnWindowFocus: false,
  refetchOnReconnect: ({ state }: { state: { data: unknown } }) => state.data === undefined,
} as const;

/** Forgets every answer, also those still on their way. What is on screen asks again. */
export function emptyQueryCache(): void {
  queryClient.removeQueries({ predicate: (query) => query.getObserversCount() === 0 });
  void queryClient.resetQueries();
}
