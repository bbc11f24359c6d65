import { WEB_HOST } from '@korvanta/constants';

import {
  BETA_MARKET_ENABLED,
  getMarketplaceCapabilities,
  getSelectedMarket,
  isAccountMarketplace,
  isGdprMarket,
  isRetailerVisible,
  isWritableMarketplace,
  marketForAmazonHost,
  marketForBoardSlug,
  marketplaceHeaders,
  MARKETS,
  marketWebOrigin,
  parseRetailerStatus,
  resolveInitialMarket,
  setSelectedMarket,
  subscribeMarket,
} from '.';

afterEach(() => {
  delete BETA_MARKET_ENABLED.FR;
});

test('the selection moves only to markets that are served, and tells its listeners', () => {
  const listener = jest.fn();
  const unsubscribe = subscribeMarket(listener);
  expect(getSelectedMarket()).toBe('US');

  setSelectedMarket('US');
  setSelectedMarket('FR');
  expect(listener).not.toHaveBeenCalled();

  BETA_MARKET_ENABLED.FR = true;
  setSelectedMarket('FR');
  expect(getSelectedMarket()).toBe('FR');
  expect(listener).toHaveBeenCalledTimes(1);

  unsubscribe();
  setSelectedMarket('US');
  expect(listener).toHaveBeenCalledTimes(1);
});

test('with selection switched off everything is US', () => {
  jest.isolateModules(() => {
    jest.doMock('./flags', () => ({
      BETA_MARKET_ENABLED: {},
      PUBLIC_MARKET_SELECTION_ENABLED: false,
    }));
    const pinned = jest.requireActual<typeof import('.')>('.');
    pinned.setSelectedMarket('CA');
    expect(pinned.getSelectedMarket()).toBe('US');
    expect(pinned.marketplaceHeaders('US')).toEqual({});
    expect(pinned.marketplaceHeaders('CA')).toEqual({ 'X-Marketplace': 'CA' });
    expect(pinned.resolveInitialMarket('DE', 'GB')).toBe('US');
  });
  expect(marketplaceHeaders('US')).toEqual({ 'X-Marketplace': 'US' });
});

test.each([
  [null, 'GB', 'UK'],
  [null, 'UK', 'US'],
  [null, 'FR', 'US'],
  ['DE', 'US', 'DE'],
  ['toString', null, 'US'],
  ['FR', 'CA', 'CA'],
])('stored %s, country %s starts in %s', (stored, country, market) => {
  expect(resolveInitialMarket(stored, country)).toBe(market);
});

test('a served beta market is reached by country only where the caller allows it', () => {
  BETA_MARKET_ENABLED.FR = true;
  expect(resolveInitialMarket(null, 'FR')).toBe('US');
  expect(resolveInitialMarket(null, 'FR', true, () => true)).toBe('FR');
  expect(resolveInitialMarket('FR', 'US')).toBe('FR');
});

test('markets are found by storefront, board and site', () => {
  expect(marketForAmazonHost(' WWW.Amazon.CO.UK ')).toBe('UK');
  expect(marketForAmazonHost('amazon.com.au')).toBe('AU');
  expect(marketForAmazonHost('notamazon.de')).toBeUndefined();
  expect(marketForAmazonHost(' ')).toBeUndefined();
  expect(marketForBoardSlug('ca_top_picks')).toBe('CA');
  expect(marketForBoardSlug('ending_soon')).toBeUndefined();
  expect(marketWebOrigin('US')).toBe(`https://${WEB_HOST}`);
  expect(marketWebOrigin('UK')).toBe(`https://uk.${WEB_HOST}`);
  expect(marketWebOrigin('SG')).toBe(`https://sg.beta.${WEB_HOST}`);
});

test('rules that depend on the market', () => {
  const where = (test: (id: string) => boolean) =>
    MARKETS.filter((market) => test(getMarketplaceCapabilities(market).marketplace_id));
  expect(where(isWritableMarketplace)).toEqual(['US', 'CA', 'UK', 'DE']);
  expect(where(isAccountMarketplace)).toEqual(['US', 'CA', 'UK', 'DE']);
  expect(isWritableMarketplace('unknown') && isAccountMarketplace('unknown')).toBe(true);
  expect(MARKETS.filter((market) => isGdprMarket(getMarketplaceCapabilities(market)))).toEqual([
    'UK',
    'DE',
    'FR',
    'IT',
    'ES',
  ]);
});

test('hidden retailers', () => {
  expect(parseRetailerStatus({ ' eBay ': ' Admin ', walmart: 'on', '': 'off', target: 1 })).toEqual({
    ebay: 'admin',
  });
  expect(parseRetailerStatus({})).toEqual({});
  for (const value of [undefined, null, ['ebay'], 'off', 3]) {
    expect(parseRetailerStatus(value)).toBeUndefined();
  }
  const us = getMarketplaceCapabilities('US');
  expect(isRetailerVisible(us, 'ebay', false)).toBe(false);
  expect(isRetailerVisible(us, 'ebay', true)).toBe(true);
  expect(isRetailerVisible(us, 'walmart', false)).toBe(true);
  expect(isRetailerVisible({ retailer_status: { ebay: 'off' } }, 'ebay', true)).toBe(false);
});
