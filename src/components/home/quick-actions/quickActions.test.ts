import type { QuickActionItem } from '@/stores/app-config-store/homeQuickActionsConfig';
import { getMarketplaceCapabilities, type Market } from '@korvanta/marketplace';

import { quickActionsForMarket, resolveHomeQuickActions } from './quickActions';

const item = (changes: Partial<QuickActionItem> = {}): QuickActionItem => ({
  id: 'deals',
  label: { en: ' Deals ', es: ' Ofertas ' },
  enabled: true,
  target: { type: 'collection', slug: 'top_50' },
  ...changes,
});
const resolve = (items: QuickActionItem[], locale = 'en') =>
  resolveHomeQuickActions({ items }, locale, (key) => key);
const BUILT_IN = ['explore', 'weeklyGiveaway', 'dealCalendar', 'endingSoon', 'allCollections'];

test.each<[string, QuickActionItem[], string, string[]]>([
  ['Spanish', [item()], 'es-MX', ['Ofertas']],
  ['German label', [item({ label: { en: 'Deals', es: null, de: 'Angebote' } })], 'de', ['Angebote']],
  ['blank Spanish', [item({ label: { en: 'Deals', es: ' ' } })], 'es', ['Deals']],
  ['German', [item(), item({ enabled: false })], 'de', ['Deals']],
  ['nothing usable', [item({ enabled: false }), item({ label: { en: ' ', es: 'Ofertas' } })], 'es', BUILT_IN],
])('labels: %s', (_, items, locale, labels) =>
  expect(resolve(items, locale).map(({ label }) => label)).toEqual(labels),
);

test.each<[Market, QuickActionItem[], string[]]>([
  ['US', [], BUILT_IN],
  ['JP', [], ['explore', 'weeklyGiveaway']],
  ['CA', [], ['explore', 'weeklyGiveaway', 'endingSoon', 'allCollections']],
  ['CA', [item({ target: { type: 'url', url: 'korvanta://top' } })], []],
  ['US', [item({ target: { type: 'explore' } })], []],
])('what %s is offered (%#)', (market, items, labels) => {
  const offered = quickActionsForMarket(resolve(items), market, getMarketplaceCapabilities(market));
  expect(offered.map(({ label }) => label)).toEqual(labels);
});
