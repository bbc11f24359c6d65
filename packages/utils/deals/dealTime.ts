/** Date, time, fraction and zone of the time texts that the catalog's sources write. */
const TIME = /^(\d{4}-\d{2}-\d{2})[T ](\d{2}:\d{2})(?::(\d{2})(?:\.(\d+))?)?(Z|[+-]\d{2}(?::?\d{2})?)?$/i;

/** Milliseconds of a time text of the catalog, NaN when it cannot be read. A text without a zone is UTC. */
export function parseDealTime(text: string): number {
  // Engines agree on this form only.
  const isStandard = text[10] === 'T' && text.endsWith('Z') && (text.length === 20 || text.length === 24);
  return Date.parse(isStandard ? text : standardForm(text));
}

function standardForm(text: string): string {
  const parts = TIME.exec(text.trim());
  if (!parts) return text;
  const [, date, time, seconds = '00', fraction = '', zone = ''] = parts;
  const [, sign, hours, minutes = '00'] = /^([+-])(\d{2}):?(\d{2})?$/.exec(zone) ?? [];
  const milliseconds = fraction.slice(0, 3).padEnd(3, '0');
  return `${date}T${time}:${seconds}.${milliseconds}${sign ? `${sign}${hours}:${minutes}` : 'Z'}`;
}

/** Anything but a date or a readable text gives an invalid date. */
export const toDealDate = (value: unknown): Date =>
  value instanceof Date ? value : new Date(typeof value === 'string' ? parseDealTime(value) : NaN);
