import { isRecord } from './isRecord';

/** The name of a plain kind, a list of one kind, or a record of several. */
export type Kind = 'text' | 'number' | 'flag' | 'time' | readonly [Kind] | { readonly [field: string]: Kind };

export const textFields = (...fields: string[]): Record<string, Kind> =>
  Object.fromEntries(fields.map((field) => [field, 'text']));

const DECIMAL = /^\s*-?\d+(\.\d+)?\s*$/;

/**
 * A value without whatever in it is of the wrong kind, null among it. A number may come as its text, and a flag as 0 or
 * 1. Fields that have no kind are carried along.
 */
export function ofKind(value: unknown, kind: Kind): unknown {
  switch (kind) {
    case 'text':
      return typeof value === 'string' ? value : undefined;
    case 'number':
      if (typeof value === 'number') return Number.isFinite(value) ? value : undefined;
      return typeof value === 'string' && DECIMAL.test(value) ? Number(value) : undefined;
    case 'flag':
      if (typeof value === 'boolean') return value;
      return value === 0 || value === 1 ? value === 1 : undefined;
    case 'time':
      return typeof value === 'string' || value instanceof Date ? value : undefined;
  }
  if (isList(kind)) {
    if (!Array.isArray(value)) return undefined;
    return value.map((entry) => ofKind(entry, kind[0])).filter((entry) => entry !== undefined);
  }
  return isRecord(value) ? withKinds(value, kind) : undefined;
}

const isList = (kind: Kind): kind is readonly [Kind] => Array.isArray(kind);

function withKinds(record: Record<string, unknown>, kinds: { readonly [field: string]: Kind }) {
  let checked = record;
  for (const field in kinds) {
    if (!Object.hasOwn(record, field)) continue;
    const value = ofKind(record[field], kinds[field]!);
    if (value === record[field]) continue;
    // Whole records are copied many times faster than field by field, and most need no copy.
    if (checked === record) checked = { ...record };
    if (value === undefined) delete checked[field];
    else checked[field] = value;
  }
  return checked;
}
