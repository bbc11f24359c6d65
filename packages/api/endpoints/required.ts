import { BackendError } from '../errors';
import { isPlainRecord, only } from '../records';

/** The record that an answer is all about, and that it must therefore hold. */
export function required<T extends object>(value: T | null | undefined, what: string): T {
  if (!isPlainRecord(value)) throw new BackendError(`Backend did not return the ${what}`, 502);
  return value;
}

/** The usable entries of a list. One that holds entries, and none of them usable, has not arrived. */
export function requiredEntries<Entry>(
  list: unknown,
  isEntry: (entry: unknown) => entry is Entry,
  what: string,
): Entry[] {
  const entries = only(list, isEntry);
  const isEmpty = Array.isArray(list) && list.length === 0;
  if (entries.length === 0 && !isEmpty)
    throw new BackendError(`Backend did not return a list of ${what}`, 502);
  return entries;
}
