import { isRecord } from '@korvanta/utils/isRecord';

/** A plain record: no list, no form data, no date or other object with a nature of its own. */
export function isPlainRecord(value: unknown): value is Record<string, unknown> {
  if (!isRecord(value)) return false;
  const prototype: unknown = Object.getPrototypeOf(value);
  return prototype === null || Object.getPrototypeOf(prototype) === null;
}

/** The usable entries of a list, and none where there is no list. */
export const only = <Entry>(list: unknown, isEntry: (entry: unknown) => entry is Entry): Entry[] =>
  Array.isArray(list) ? list.filter(isEntry) : [];
