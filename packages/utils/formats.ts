export function formatPercentWhole(value: number | string): string {
  const number = Number(value);
  return `${Number.isFinite(number) ? Math.round(number) : 0}%`;
}

/** A count in few characters: 999, 1k, 1.9k, 25k. Digits are cut, not rounded. */
export function formatHumanReadable(count: unknown): string {
  if (typeof count !== 'number' || Number.isNaN(count)) return '0';
  return count < 1000 ? String(count) : `${Math.trunc(count / 100) / 10}k`;
}

/** An address without its web scheme. */
export const formatHostname = (address: string): string => address.replace(/^https?:\/\//i, '');

/** A request or reply body for people to read. */
export function formatJsonPayload(value: unknown): string | null {
  if (value == null) return null;
  if (typeof value === 'string') return value;
  try {
    return JSON.stringify(value, null, 2) ?? String(value);
  } catch {
    return String(value);
  }
}

/** A time stamp as date and time in the device's own writing. */
export const timestampZ_ToDate = (timestamp: string | number | Date): string =>
  new Date(timestamp).toLocaleString();
