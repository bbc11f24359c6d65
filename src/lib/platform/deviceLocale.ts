import { getCalendars, getLocales } from 'expo-localization';

/** The language code of the device's first preferred locale. */
export const deviceLanguageCode = (): string | null => getLocales()[0]?.languageCode ?? null;

/** The tag of the device's first preferred locale, such as "en-US". */
export const deviceLanguageTag = (): string => getLocales()[0]?.languageTag ?? '';

/** The time-zone name that the device's first calendar reports. */
export const deviceTimezone = (): string | null => getCalendars()[0]?.timeZone ?? null;

/** The region of the device's first preferred locale, such as "US". */
export const deviceRegionCode = (): string | null => getLocales()[0]?.regionCode ?? null;
