/** Empty for a time that is missing or cannot be read. */
export function localDate(
  isoTime: string | undefined,
  language: string,
  parts: Intl.DateTimeFormatOptions,
): string {
  const date = new Date(isoTime || Number.NaN);
  return Number.isNaN(date.getTime()) ? '' : date.toLocaleDateString(language, parts);
}
