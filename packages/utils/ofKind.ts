import { isRecord } from './isRecord';

/** The name of a plain kind, a list of one kind, or a record of several. */
export type Kind = 'string' | 'number' | 'boolean' | [Kind] | { [field: string]: Kind };

export const textFields = (...fields: string[]) =>
  Object.fromEntries(fields.map((field): [string, Kind] => [field, 'string']));

/** A value without whatever in it is of the wrong kind. Fields that have no kind are carried along. */
export function ofKind(value: unknown, kind: Kind | undefined): unknown {
  if (!kind) return value;
  if (typeof kind === 'string') return typeof value === kind ? value : undefined;
  if (Array.isArray(kind)) {
    if (!Array.isArray(value)) return undefined;
    return value.map((entry) => ofKind(entry, kind[0])).filter((entry) => entry !== undefined);
  }
  if (!isRecord(value)) return undefined;
  // Whole records are copied many times faster than field by field, and most of their fields have no kind.
  const checked: Record<string, unknown> = { ...value };
  for (const name in kind) {
    if (!Object.hasOwn(value, name)) continue;
    checked[name] = ofKind(value[name], kind[name]);
    if (checked[name] === undefined) delete checked[name];
  }
  return checked;
}
