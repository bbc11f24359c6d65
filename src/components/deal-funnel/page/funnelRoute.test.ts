import { getMarketplaceCapabilities } from '@korvanta/marketplace';

import { browsingText, isAvailableIn } from './funnelRoute';

const CANADIAN_HASH = `B01-abc-m_${getMarketplaceCapabilities('CA').marketplace_id}`;

test.each([
  ['US', { dealHash: 'B01-abc', platform: 'Walmart' }, true],
  ['US', { dealHash: CANADIAN_HASH }, false],
  ['US', { marketplace: 'CA' }, false],
  ['CA', { dealHash: CANADIAN_HASH }, true],
  ['CA', { dealHash: 'B01-abc' }, false],
  ['CA', { asin: '1', platform: 'walmart' }, false],
] as const)('in %s, %j is available: %s', (market, route, available) => {
  expect(isAvailableIn(getMarketplaceCapabilities(market), route)).toBe(available);
});

test.each([
  [{ collectionSlug: 'top50_promo_codes' }, {}, 'Promo Codes'],
  [{ collectionSlug: 'toys', collectionTitle: ' Play ' }, {}, 'Play'],
  [{ collectionSlug: 'toys' }, { isCollectionFallback: true }, undefined],
  [{ brandName: 'Ardisse' }, { source: 'keep_shopping' }, 'keepShopping'],
  [{}, { source: 'keep_shopping', isInOwnList: false }, 'explore'],
] as const)('the header of %j with %j', (route, browsing, text) => {
  expect(
    browsingText(route, { isInOwnList: true, isCollectionFallback: false, ...browsing }, (key) => key),
  ).toBe(text);
});
