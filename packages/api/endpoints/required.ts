import { BackendError } from '../errors';
import { isPlainRecord } from '../records';

/** The record that an answer is all about, and that it must therefore hold. */
export function required<T extends object>(value: T | null | undefined, what: string): T {
  if (!isPlainRecord(value)) throw new BackendError(`Backend did not return the ${what}`, 502);
  return value;
}
