import { buildAmazonAffiliateUrl, getAffiliateMarket, requireMarketAffiliateLink } from './affiliateMarket';
import { encodeDealHash } from './dealHash';
import {
  inferPlatformLabelFromUrl,
  inferRetailerFromProductUrl,
  resolveCustomDealRetailer,
} from './retailerIdentity';
import { getRetailerProductId, normalizeCustomDealForStorage } from './retailerProductIds';

const US = 'ATVPDKIKX0DER';
const UK = 'A1F83G8C2ARO7P';
const FR = 'A13V1IB3VIYZZH';

test.each([
  ['https://smile.amazon.com/dp/B0CHX1W1XY', 'amazon', 'Amazon'],
  ['https://www.amazon.co.uk/', 'amazon', 'Amazon'],
  ['https://amzn.to/3xYz', 'amazon', 'Amazon'],
  ['https://www.amazon.com.br/', null, 'Amazon'],
  ['https://walmart/ip/1', null, 'Walmart'],
  ['https://www.samsclub.com./p', 'samsclub', "Sam's Club"],
  ['https://www.costco.com/x', null, 'Costco'],
  ['costco.com', null, ''],
])('the shop at %s', (address, retailer, label) => {
  expect(inferRetailerFromProductUrl(address)).toBe(retailer);
  expect(inferPlatformLabelFromUrl(address)).toBe(label);
});

test.each([
  [{ platform: ' Best Buy ' }, 'bestbuy'],
  [{ platform: "Lowe's", product_url: 'https://www.target.com/' }, 'lowes'],
  [{ platform: 'other', product_url: 'https://www.lowes.com/pd/saw/5001234' }, 'lowes'],
  [{ platform: 'other' }, 'other'],
])('the retailer of %p', (deal, retailer) => expect(resolveCustomDealRetailer(deal)).toBe(retailer));

test.each([
  ['https://www.walmart.com/ip/Air-Fryer-12345-XL/512938471?from=list', '512938471'],
  ['https://www.walmart.com/ip/air-fryer/1234', null],
  ['https://www.walmart.com/browse/512938471', null],
  ['https://www.amazon.com/Air-Fryer/dp/b0chx1w1xy/ref=sr_1', 'B0CHX1W1XY'],
  ['https://www.amazon.de/gp/aw/d/B0CHX1W1XY', 'B0CHX1W1XY'],
  ['https://www.bestbuy.com/site/tv?skuId=%206534615%20', '6534615'],
  ['https://www.bestbuy.com/site/tv/6534615.p?skuId=1234', '6534615'],
  ['https://www.bestbuy.com/product/tv/J3ZYG2_k-1/', 'J3ZYG2_k-1'],
  ['https://www.lowes.com/pd/saw/5001234', '5001234'],
  ['https://www.lowes.com/pd/5001234/reviews', null],
  ['https://www.samsclub.com/p/tv/Prod21480232', 'Prod21480232'],
  ['https://www.ebay.com/itm/vacuum/256012345678', '256012345678'],
  ['https://www.newegg.com/ssd/p/N82E16820147', 'N82E16820147'],
  ['https://www.macys.com/shop/product/coat?ID=1701', '1701'],
  ['https://www.target.com/p/lamp/-/A-87654321', '87654321'],
  ['https://www.target.com/p/lamp/-/A-87654321b', null],
  ['https://www.costco.com/lamp/87654321', null],
])('the product id in %s', (product_url, id) => expect(getRetailerProductId({ product_url })).toBe(id));

test('the product id without an address that tells it', () => {
  expect(getRetailerProductId({ platform: 'walmart', asin: 'x', product_id: ' 512938 ' })).toBe('512938');
  expect(getRetailerProductId({ platform: 'amazon', asin: 'b0chx1w1xy' })).toBe('B0CHX1W1XY');
  expect(getRetailerProductId({ platform: 'target', asin: '87654321' })).toBeNull();
});

test.each([
  [{ platform: 'Walmart', product_url: 'https://walmart.com/ip/512938' }, 'walmart', '512938'],
  [{ platform: 'amazon', product_id: ' b0chx1w1xy ' }, 'amazon', 'B0CHX1W1XY'],
  [{ platform: 'amazon', product_id: 'unknown' }, 'amazon', 'unknown'],
  [{ platform: 'Best Buy' }, 'bestbuy', 'custom:7'],
  [{ platform: ' Costco ', product_id: '9' }, 'Costco', '9'],
  [{}, 'custom', 'custom:7'],
])('a custom deal %p is stored', (deal, platform, product_id) =>
  expect(normalizeCustomDealForStorage({ deal_hash: ' custom:7 ', ...deal })).toEqual({
    platform,
    product_id,
  }),
);

describe('the market of a deal', () => {
  const hash = `B0CHX1W1XY-m_${UK}`;

  test.each([
    [{ deal_hash: hash }, 'UK'],
    [{ deal_hash: encodeDealHash(`B0-m_${UK}`) }, 'UK'],
    [{ deal_hash: 'walmart:123' }, 'US'],
    [{ marketplace_id: FR }, 'FR'],
    [{}, 'US'],
  ])('%p', (deal, market) => expect(getAffiliateMarket(deal)).toBe(market));

  test.each([[{ deal_hash: hash, marketplace_id: US }], [{ marketplace_id: 'unheard-of' }]])(
    '%p has none',
    (deal) => expect(() => getAffiliateMarket(deal)).toThrow(new Error('affiliate_unavailable')),
  );
});

describe('a generated affiliate link', () => {
  const address = 'https://www.amazon.co.uk/dp/B0?tag=korvantauk-21';
  const link = { https_url: address, app_url: address, tracking_id: 'korvantauk-21' };
  const untagged = 'https://amazon.co.uk/dp/B0';

  test.each([
    link,
    { ...link, app_url: address.replace('https', 'com.amazon.mobile.shopping.web') },
    { https_url: untagged, app_url: untagged, tracking_id: '' },
  ])('passes: %p', (good) => expect(requireMarketAffiliateLink(good, 'UK')).toBe(good));

  const changed = (https_url: string) => ({ ...link, https_url, app_url: https_url });
  test.each([
    changed(`${address}&tag=korvantauk-21`),
    changed(address.replace('tag=', 'tag=x')),
    changed(address.replace('.co.uk', '.co.uk:8443')),
    changed(address.replace('https', 'http')),
    changed(address.replace('amazon.co.uk', 'amazon.com')),
    changed('no address'),
    { ...link, app_url: address.replace('https', 'intent') },
    { ...link, tracking_id: '' },
  ])('is refused: %p', (bad) =>
    expect(() => requireMarketAffiliateLink(bad, 'UK')).toThrow(new Error('affiliate_unavailable')),
  );
});

test("Amazon's address of a product, by market", () => {
  expect(buildAmazonAffiliateUrl('B0', 'korvantaapp-20')).toBe(
    'https://www.amazon.com/dp/B0?th=1&psc=1&tag=korvantaapp-20',
  );
  expect(buildAmazonAffiliateUrl('B0', '')).toBe('https://www.amazon.com/dp/B0?th=1&psc=1');
  expect(buildAmazonAffiliateUrl('B0', 'korvantaapp-20', FR)).toBe('https://www.amazon.fr/dp/B0');
  expect(() => buildAmazonAffiliateUrl('B0', 'korvantaapp-20', UK)).toThrow('affiliate_unavailable');
});
