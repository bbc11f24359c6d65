import { useSyncExternalStore } from 'react';

import { deviceLanguageCode } from '@/lib/platform/deviceLocale';
import { appPreferencesMmkv } from '@/lib/storage';
import { getMarketplaceCapabilities, getSelectedMarket, subscribeMarket } from '@korvanta/marketplace';

/** The interface languages, in the order of the language picker, each with the key of its label there. */
export const NATIVE_LANGUAGES = [
  { code: 'en', name: 'english' },
  { code: 'es', name: 'spanish' },
  { code: 'de', name: 'german' },
] as const;

export type LocaleCode = (typeof NATIVE_LANGUAGES)[number]['code'];

const CHOICE_KEY = 'app-locale';

const listeners = new Set<() => void>();

const isLocaleCode = (value: string | null | undefined): value is LocaleCode =>
  NATIVE_LANGUAGES.some(({ code }) => code === value);

/**
 * The shopper's own choice, else the language of a Spanish or German market, else the device's language.
 * An English market leaves the choice to the device.
 */
export function getPreferredLocale(): LocaleCode {
  const chosen = appPreferencesMmkv.getString(CHOICE_KEY);
  if (isLocaleCode(chosen)) return chosen;

  const { language } = getMarketplaceCapabilities(getSelectedMarket());
  if (language !== 'en' && isLocaleCode(language)) return language;

  const ofDevice = deviceLanguageCode();
  return isLocaleCode(ofDevice) ? ofDevice : 'en';
}

/** Keeps the shopper's choice for good; screens are drawn again only when the language really changes. */
export function setPreferredLocale(locale: LocaleCode): void {
  const before = getPreferredLocale();
  appPreferencesMmkv.set(CHOICE_KEY, locale);
  if (locale !== before) listeners.forEach((listener) => listener());
}

/** Calls `listener` after a new choice and after a market change, which may bring another language. */
export function subscribeToPreferredLocale(listener: () => void): () => void {
  listeners.add(listener);
  const unsubscribeMarket = subscribeMarket(listener);
  return () => {
    listeners.delete(listener);
    unsubscribeMarket();
  };
}

export const usePreferredLocale = (): LocaleCode =>
  useSyncExternalStore(subscribeToPreferredLocale, getPreferredLocale, getPreferredLocale);
