import { getMarketplaceCapabilities, type Market } from '@korvanta/marketplace';

import { ApiError } from '../errors';
import type { QueryParams } from '../types';
import { type CapabilitiesClient, fetchMarketplaceCapabilities, isMarketServed } from './capabilities';
import { catalogQueryParams, isCatalogPath, normalizeCatalogResponse } from './catalog';

/** A client whose backend gives one answer, or fails. */
const clientOf = (answer: unknown, primaryUrl = 'https://backend.test') => {
  const config = { primaryUrl };
  const get = async () => {
    if (answer instanceof Error) throw answer;
    return answer;
  };
  return { config, get, getConfig: () => config } as CapabilitiesClient & { config: typeof config };
};

test.each([
  ['/deals?page=2', true],
  ['/collections/kitchen', true],
  ['/search_suggestions/', true],
  ['/user/recently-viewed', true],
  ['/dealsy', false],
  ['/user/favorites', false],
  ['/marketplace', false],
])('%s belongs to the catalog: %s', (path, expected) => expect(isCatalogPath(path)).toBe(expected));

test.each<[Market, QueryParams, QueryParams]>([
  [
    'CA',
    { store: 'all', hasPromoCode: true, lowestPrice3Months: true },
    { store: 'amazon', hasPromoCode: true },
  ],
  ['FR', { categories: 'beauty|promo_codes_only', hasPromoCode: true }, { categories: ['beauty'] }],
  ['FR', { category: 'promo_codes_only', hasWalmartCash: true, hasEpcDeal: true, store: '' }, { store: '' }],
])('the query for %s is narrowed', (market, params, expected) => {
  expect(catalogQueryParams(clientOf(null), params, market)).toEqual(expected);
});

test('the query for the US stays the object that it was', () => {
  const params = { store: 'all' };
  expect(catalogQueryParams(clientOf(null), params, 'US')).toBe(params);
  expect(catalogQueryParams(clientOf(null), undefined, 'CA')).toBeUndefined();
});

const GBP = { currency: 'GBP', marketplace_id: 'M' };

test.each([
  [
    'a list in an envelope',
    { data: [{ price: 1 }, { prices: 1 }], ...GBP },
    [{ price: 1, ...GBP }, { prices: 1 }],
  ],
  ['a record', { data: { list_price: 1 }, ...GBP }, { data: { list_price: 1, ...GBP }, ...GBP }],
  [
    'an envelope of no marketplace',
    { data: [], ...GBP, marketplace_id: '' },
    { data: [], ...GBP, marketplace_id: '' },
  ],
  ['a bare list', [{ coupon_value: '$5' }], [{ coupon_value: '$5', currency: 'USD' }]],
  [
    'a deal with its own money',
    { deals: [{ price: 1, currency: 'EUR', offers: [{ discount_amount: 2 }] }] },
    { deals: [{ price: 1, currency: 'EUR', offers: [{ discount_amount: 2, currency: 'EUR' }] }] },
  ],
  ['text', 'ok', 'ok'],
])('%s is normalised', (_, data, expected) => expect(normalizeCatalogResponse(data)).toEqual(expected));

describe('live capabilities', () => {
  const answerFor = (market: Market, changes: object = {}) => {
    const { marketplace_id, currency } = getMarketplaceCapabilities(market);
    return { country: market, marketplace_id, currency, features: {}, retailers: ['amazon'], ...changes };
  };

  test('narrow the built-in row', async () => {
    const features = { top_deals: false, giveaways: true, search: 'false', verified_low_price: true };
    const changes = { features, retailers: ['walmart', 'amazon'], retailer_status: {}, geo_country: 'CA' };
    const live = await fetchMarketplaceCapabilities(clientOf(answerFor('CA', changes)), 'CA');
    expect(live).toMatchObject({
      features: { top_deals: false, giveaways: false, search: true, verified_low_price: true },
      retailers: ['amazon'],
      retailer_status: {},
      geo_country: 'CA',
      currency_display: 'CA$',
    });
    const us = await fetchMarketplaceCapabilities(
      clientOf(answerFor('US', { retailers: ['new', 'ebay'] })),
      'US',
    );
    expect(us).toMatchObject({ retailers: ['new', 'ebay'], retailer_status: { ebay: 'admin' } });
  });

  test('count for the queries of the backend that sent them', async () => {
    const client = clientOf(answerFor('US', { features: { verified_low_price: false } }));
    await fetchMarketplaceCapabilities(client, 'US');
    expect(catalogQueryParams(client, { lowestPrice3Months: true }, 'US')).toEqual({});
    client.config.primaryUrl = 'https://other.test';
    expect(catalogQueryParams(client, { lowestPrice3Months: true }, 'US')).toEqual({
      lowestPrice3Months: true,
    });
  });

  test.each([
    ['a failure', new ApiError('HTTP 500', 500)],
    ['another market', answerFor('US')],
    ['another currency', answerFor('CA', { currency: 'USD' })],
    ['no features', answerFor('CA', { features: null })],
    ['odd retailers', answerFor('CA', { retailers: ['amazon', 1] })],
    ['text', 'ok'],
  ])('are the built-in row after %s', async (_, answer) => {
    expect(await fetchMarketplaceCapabilities(clientOf(answer), 'CA')).toBe(getMarketplaceCapabilities('CA'));
  });

  test.each([
    [answerFor('FR'), true],
    [answerFor('US'), false],
    [new ApiError('HTTP 400', 400), false],
    [new ApiError('HTTP 404', 404), undefined],
    [new Error('offline'), undefined],
  ])('whether a beta market is served %#', async (answer, expected) => {
    expect(await isMarketServed(clientOf(answer), 'FR')).toBe(expected);
  });
});
