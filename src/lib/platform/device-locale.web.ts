// The library for phones looks up calendars and number formats as well, which takes a browser long at the start.

export const deviceLanguageTag = (): string => navigator.language;

export const deviceLanguageCode = (): string | null => new Intl.Locale(navigator.language).language;

export const deviceTimezone = (): string | null => Intl.DateTimeFormat().resolvedOptions().timeZone;

export const deviceRegionCode = (): string | null => new Intl.Locale(navigator.language).region ?? null;
