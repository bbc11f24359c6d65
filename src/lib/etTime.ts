/* The day of the daily rewards is New York's, wherever the phone is. */

const PARTS = ['year', 'month', 'day', 'hour', 'minute', 'second'] as const;

let formatter: Intl.DateTimeFormat | undefined;

/** What a clock in New York shows at that instant. */
export function getEtParts(instant: Date): Record<(typeof PARTS)[number], number> {
  formatter ??= new Intl.DateTimeFormat('en-US', {
    timeZone: 'America/New_York',
    year: 'numeric',
    month: '2-digit',
    day: '2-digit',
    hour: '2-digit',
    minute: '2-digit',
    second: '2-digit',
    hour12: false,
  });
  const shown = formatter.formatToParts(instant);
  const read = (name: (typeof PARTS)[number]) => {
    const value = Number(shown.find(({ type }) => type === name)?.value);
    if (!Number.isFinite(value)) throw new Error(`etTime: missing or non-numeric ${name} part`);
    return value;
  };
  const [year, month, day, hour, minute, second] = PARTS.map(read) as [
    number,
    number,
    number,
    number,
    number,
    number,
  ];
  // Midnight may be printed as 24.
  return { year, month, day, hour: hour % 24, minute, second };
}

/** As "2025-06-15". */
export function getEtDateString(date = new Date()): string {
  const { year, month, day } = getEtParts(date);
  return new Date(Date.UTC(year, month - 1, day)).toISOString().slice(0, 10);
}

export function getNextEtMidnightUtc(now = new Date()): Date {
  const today = getEtParts(now);
  // This instant is still the evening before in New York. Clocks change at 2:00, so midnight has the same offset.
  const guess = Date.UTC(today.year, today.month - 1, today.day + 1);
  const { year, month, day, hour, minute, second } = getEtParts(new Date(guess));
  return new Date(2 * guess - Date.UTC(year, month - 1, day, hour, minute, second));
}
