import { act, renderHook } from '@testing-library/react-native';

import { appPreferencesMmkv } from '@/lib/storage';
import { setSelectedMarket, type Market } from '@korvanta/marketplace';

import { getPreferredLocale, setPreferredLocale, usePreferredLocale } from './preferredLocale';

const mockDevice = { language: 'en' as string | null };
jest.mock('@/lib/platform/deviceLocale', () => ({ deviceLanguageCode: () => mockDevice.language }));

beforeEach(() => {
  appPreferencesMmkv.clearAll();
  mockDevice.language = 'en';
  setSelectedMarket('US');
});

test.each<[string, { stored?: string; market: Market; device: string | null }, string]>([
  ['an English market leaves it to the device', { market: 'US', device: 'es' }, 'es'],
  ['a device language that the app does not speak', { market: 'US', device: 'fr' }, 'en'],
  ['a device without languages', { market: 'US', device: null }, 'en'],
  ['an upper-case code is no code', { market: 'US', device: 'DE' }, 'en'],
  ['a German market beats the device', { market: 'DE', device: 'es' }, 'de'],
  ['a French market leaves it to the device', { market: 'FR', device: 'es' }, 'es'],
  ["the shopper's choice beats the market", { stored: 'en', market: 'DE', device: 'de' }, 'en'],
  ['an unknown stored value is passed over', { stored: 'it', market: 'US', device: 'de' }, 'de'],
])('%s', (_, { stored, market, device }, locale) => {
  if (stored) appPreferencesMmkv.set('app-locale', stored);
  setSelectedMarket(market);
  mockDevice.language = device;
  expect(getPreferredLocale()).toBe(locale);
});

test('a screen follows the choice and the market', async () => {
  const { result } = await renderHook(usePreferredLocale);
  await act(() => setSelectedMarket('DE'));
  expect(result.current).toBe('de');
  await act(() => setPreferredLocale('es'));
  expect(result.current).toBe('es');
});

test('choosing the language in force keeps it against the device', () => {
  mockDevice.language = 'es';
  setPreferredLocale('es');
  mockDevice.language = 'de';
  expect(getPreferredLocale()).toBe('es');
});
