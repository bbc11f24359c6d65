// The library for phones looks up calendars and number formats as well, which takes a browser long at the start.

export const deviceLanguageTag = (): string => navigator.language;

/** Null where the system names no language: a browser then reports "C". */
function deviceLocale() {
  try {
    return new Intl.Locale(navigator.language);
  } catch {
    return null;
  }
}

export const deviceLanguageCode = (): string | null => deviceLocale()?.language ?? null;

export const deviceTimezone = (): string | null => Intl.DateTimeFormat().resolvedOptions().timeZone;

export const deviceRegionCode = (): string | null => deviceLocale()?.region ?? null;
