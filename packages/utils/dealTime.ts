const WITHOUT_ZONE = /^\d{4}-\d{2}-\d{2}[T ]\d{2}:\d{2}(:\d{2}(\.\d+)?)?$/;

/** Milliseconds of a time text of the catalog, NaN when it cannot be read. A text without a zone is UTC. */
export function parseDealTime(text: string): number {
  return Date.parse(WITHOUT_ZONE.test(text) ? `${text.replace(' ', 'T')}Z` : text);
}

/** An unreadable or missing text gives an invalid date. */
export const toDealDate = (value: string | Date | null | undefined): Date =>
  value instanceof Date ? value : new Date(parseDealTime(value ?? ''));
