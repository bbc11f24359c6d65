import { parseDealTime } from './dealTime';
import { clamp } from '../clamp';

type Expiry = string | Date | null | undefined;

/** The expiry that is written for a deal that never expires. */
export const NO_EXPIRY_SENTINEL = '0001-01-01T00:00:00Z';
export const EXPIRY_SENTINEL_VALUES: readonly string[] = ['1970-01-01T00:00:00', NO_EXPIRY_SENTINEL];

/** Further ahead than this, a countdown would not hurry anyone. */
export const COUNTDOWN_WINDOW_MS = 12 * 60 * 60 * 1000;

const ENGLISH_UNITS = { hours: 'h', minutes: 'm' };
export const REMAINING_TIME_UNITS: Readonly<Record<string, typeof ENGLISH_UNITS>> = {
  en: ENGLISH_UNITS,
  es: { hours: 'h', minutes: 'min' },
};

/** Milliseconds, or NaN for an expiry that is missing, never comes or cannot be read. */
function expiryTime(expiry: Expiry): number {
  if (expiry instanceof Date) return expiry.getTime();
  return !expiry || EXPIRY_SENTINEL_VALUES.includes(expiry) ? NaN : parseDealTime(expiry);
}

export const isDealExpired = (expiry: Expiry): boolean => expiryTime(expiry) < Date.now();

/** "2h 30m" for a deal that ends within the countdown window. */
export function getRemainingTime(expiry: Expiry, language = 'en'): string | null {
  const span = expiryTime(expiry) - Date.now();
  if (!(span > 0 && span <= COUNTDOWN_WINDOW_MS)) return null;
  const total = Math.round(span / 60_000);
  const hours = Math.floor(total / 60);
  const minutes = total % 60;
  const units = REMAINING_TIME_UNITS[language] ?? ENGLISH_UNITS;
  const parts = [hours && `${hours}${units.hours}`, minutes && `${minutes}${units.minutes}`];
  return parts.filter(Boolean).join(' ') || null;
}

/** How full the countdown bar is, in percent; as long as time is left there is something to see. */
export function calculateCountdownProgress(expiry: Expiry, remainingTime: string | null | undefined): number {
  const left = expiryTime(expiry) - Date.now();
  if (!remainingTime || !(left > 0)) return 0;
  return clamp((left / COUNTDOWN_WINDOW_MS) * 100, 8, 100);
}
