import { allowedCatalogParams, isDealAllowed } from './blockedStores';

test.each([
  // Without the stores that only admins see, which the catalog leaves out of all stores by itself.
  ['store=all', ['amazon'], 'store=walmart,bestbuy,target'],
  ['store=all', ['macys'], 'store=all'],
  ['page=1', ['walmart'], 'page=1'],
  ['page=1', ['amazon'], null],
  ['store=walmart', ['walmart'], null],
  ['platform=Walmart%20', ['walmart'], null],
  ['platform=ebay', ['amazon'], 'platform=ebay'],
])('%s without %j', (query, blocked, allowed) => {
  const narrowed = allowedCatalogParams(new URLSearchParams(query), blocked);
  expect(narrowed && decodeURIComponent(narrowed.toString())).toBe(allowed);
});

test.each([
  [{}, 'amazon', false],
  [{ deal_hash: 'walmart:1' }, 'walmart', false],
  [{ deal_hash: 'walmart:1' }, 'amazon', true],
  [{ platform: 'custom', product_url: 'https://www.lowes.com/p' }, 'lowes', false],
  [{ is_custom: true, product_url: 'https://www.HomeDepot.com/p' }, 'homedepot', false],
  [{ is_custom: true, product_url: 'https://nothomedepot.com/p' }, 'homedepot', true],
  [{ is_custom: true, product_url: 'no address' }, 'amazon', true],
])('the deal %j with %s blocked', (deal, store, isAllowed) => {
  expect(isDealAllowed(deal, [store])).toBe(isAllowed);
});
