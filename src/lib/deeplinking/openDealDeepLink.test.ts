import { capturePostHogEvent } from '@/lib/analytics/postHogRegistry';
import { trackingService } from '@/lib/attribution/TrackingService';
import { canOpenUrl, openUrl } from '@/lib/platform/openUrl';
import { openInAppBrowser } from '@/lib/platform/webBrowser';
import { api } from '@korvanta/api';
import { setRedirectHttpClient } from '@korvanta/api/redirects/httpClient';
import { getMarketplaceCapabilities } from '@korvanta/marketplace';
import type { ProductDeal } from '@korvanta/utils/deals/productDeal';

import { generateDeeplink } from './generateDeeplink';
import { openDealDeepLink } from './openDealDeepLink';
import { openBestBuyDealLink, openWalmartDealLink } from './openers';

jest.mock('@/lib/platform/openUrl', () => ({ openUrl: jest.fn(), canOpenUrl: jest.fn() }));
jest.mock('@/lib/platform/webBrowser', () => ({ openInAppBrowser: jest.fn() }));
jest.mock('@/lib/platform/getDeviceId', () => ({ getDeviceId: async () => 'device' }));
jest.mock('@/lib/platform/getInstallTime', () => ({
  getInstallTime: () => Promise.reject(new Error('unknown')),
}));
jest.mock('@/lib/supabase/currentUser', () => ({ getCurrentUserId: async () => 'shopper' }));
jest.mock('@/lib/analytics/postHogRegistry', () => ({ capturePostHogEvent: jest.fn() }));
jest.mock('@/lib/logger', () => ({ LOG_CONTEXTS: {}, logger: { warn() {}, error() {} } }));

const generate = jest.spyOn(api.deeplink, 'generate');
const addVisit = jest.spyOn(api.visits, 'add');
const system = jest.mocked(openUrl);
const browser = jest.mocked(openInAppBrowser);

const deal = (fields: Partial<ProductDeal> = {}) => ({ asin: 'B012345678', ...fields }) as ProductDeal;
const custom = (product_url: string) => deal({ is_custom: true, platform: 'custom', asin: '', product_url });
const canadian = deal({ marketplace_id: getMarketplaceCapabilities('CA').marketplace_id });
const link = (page: string, tag: string) => ({
  https_url: `https://${page}?tag=${tag}`,
  app_url: `com.amazon.mobile.shopping.web://${page}?tag=${tag}`,
  tracking_id: tag,
});
const GENERATED = link('www.amazon.com/dp/B012345678', 'given-20');
const redirect = (query: string) => `${api.deeplink.getRedirectUrl({})}?${query}`;
const settle = () => new Promise((resolve) => setImmediate(resolve));
const opened = () => [...system.mock.calls, ...browser.mock.calls].flat();
const redirectTo = (location: string) =>
  setRedirectHttpClient(async () => ({
    status: 302,
    headers: { get: (name) => (name.toLowerCase() === 'location' ? location : null) },
  }));

beforeEach(async () => {
  jest.clearAllMocks();
  system.mockResolvedValue();
  browser.mockResolvedValue();
  generate.mockResolvedValue(GENERATED);
  addVisit.mockResolvedValue();
  await trackingService.clearTrackingId();
});

const MACYS = 'https://www.macys.com/shop/product/bag?ID=15123456';
const DEPOT = 'https://www.homedepot.com/p/grill/312345678';
const to = (page: string) => `destination_url=${encodeURIComponent(page)}`;

test.each([
  ['Amazon', deal(), GENERATED.app_url, 'app', 1],
  [
    'Walmart',
    deal({ platform: 'walmart', asin: '77' }),
    redirect('asin=77&platform=walmart&platform_os=android'),
    'system-browser',
    0,
  ],
  [
    'Walmart, told by its hash',
    deal({ asin: '', deal_hash: 'walmart:77' }),
    redirect('asin=77&platform=walmart&platform_os=android'),
    'app',
    0,
  ],
  [
    'eBay',
    deal({ platform: 'ebay', asin: '5' }),
    redirect(`asin=5&platform=ebay&platform_os=android&${to('https://www.ebay.com/itm/5')}`),
    'app',
    0,
  ],
  [
    'eBay on another host',
    deal({ platform: 'ebay', product_url: 'https://ebay.com.example/5' }),
    'https://ebay.com.example/5',
    'app',
    0,
  ],
  [
    'Target',
    deal({ platform: 'target', asin: '9' }),
    redirect(`asin=9&platform=target&platform_os=android&${to('https://www.target.com/p/-/A-9')}`),
    'app',
    1,
  ],
  [
    'Best Buy',
    deal({ platform: 'bestbuy', asin: '6' }),
    redirect(
      `asin=6&platform=bestbuy&${to('https://www.bestbuy.com/site/-/6.p?skuId=6')}&platform_os=android`,
    ),
    'browser',
    0,
  ],
  [
    'custom Walmart',
    custom('https://www.walmart.com/ip/vacuum/512345678'),
    redirect('asin=512345678&platform=walmart&platform_os=android'),
    'system-browser',
    0,
  ],
  ['custom Amazon', custom('https://www.amazon.com/dp/B012345678'), GENERATED.app_url, 'app', 0],
  ["custom Macy's", custom(MACYS), expect.stringContaining('#Intent;package=com.macys.android;'), 'app', 0],
  ['any other shop', custom(DEPOT), DEPOT, 'browser', 0],
])('%s opens once', async (_, pressed, address, destination, visits) => {
  expect(await openDealDeepLink(pressed)).toBe(destination);
  await settle();
  expect(opened()).toEqual([address]);
  expect(addVisit).toHaveBeenCalledTimes(visits);
});

test('without the retailer’s app the web link opens, and the visit counts at once, though a fact of it is missing', async () => {
  system.mockRejectedValue(new Error('no app'));
  let close = () => {};
  browser.mockReturnValue(new Promise((resolve) => (close = resolve)));
  const visit = openDealDeepLink(deal({ merchant_id: 'M1' }));
  await settle();
  expect(browser.mock.calls).toEqual([[GENERATED.https_url]]);
  expect(addVisit.mock.calls[0]?.[0]).toMatchObject({
    tag: 'given-20',
    visitData: { installTime: null, uniqueId: 'device' },
    deal: { asin: 'B012345678', merchantId: 'M1', platform: 'amazon' },
  });
  close();
  expect(await visit).toBe('browser');
});

test.each([
  ['no link at all', deal({ asin: '' }), GENERATED],
  ['a link that is no web page', custom('javascript:alert(1)'), GENERATED],
  ['an empty answer where there is no fallback', canadian, { https_url: '', app_url: '', tracking_id: '' }],
  ['a link into another market', canadian, GENERATED],
  ['an unknown market', deal({ marketplace_id: 'NOWHERE' }), GENERATED],
])('%s opens nothing, counts nothing and fails', async (_, pressed, answer) => {
  generate.mockResolvedValue(answer);
  await expect(openDealDeepLink(pressed)).rejects.toThrow();
  await settle();
  expect([opened(), addVisit.mock.calls]).toEqual([[], []]);
});

test('another market needs its generator, and posts no visit', async () => {
  generate.mockRejectedValueOnce(new Error('down'));
  await expect(openDealDeepLink(canadian)).rejects.toThrow('down');

  const answer = link('www.amazon.ca/dp/B012345678', 'ca-20');
  generate.mockResolvedValue(answer);
  await openDealDeepLink(canadian);
  await settle();
  expect(generate).toHaveBeenLastCalledWith(expect.anything(), { marketplace: 'CA', skipFallback: true });
  expect([opened(), addVisit.mock.calls]).toEqual([[answer.app_url], []]);
});

const campaign = (tag: string) => () => trackingService.storeCampaignTrackingId('spring', 'ads', tag);

test.each([
  ['the default tag', async () => {}, undefined, 'korvantaapp-20'],
  ['the campaign’s tag', campaign('spring-20'), undefined, 'spring-20'],
  ['never another market’s tag', campaign('korvantaandroidca-20'), undefined, 'korvantaapp-20'],
  ['the tag last confirmed', () => generateDeeplink(deal()), undefined, 'given-20'],
  [
    'no tag that a link brought after that',
    () => generateDeeplink(deal()).then(settle).then(campaign('stranger-20')),
    undefined,
    'given-20',
  ],
  [
    'no collection’s tag',
    () => generateDeeplink(deal(), { collectionSlug: 'top' }),
    undefined,
    'korvantaapp-20',
  ],
  ['the partner’s tag', campaign('spring-20'), ' Harlid_Reports', 'korvantaharlid-20'],
])('with the generator down, the link carries %s', async (_, before, collectionSlug, tag) => {
  await before();
  await settle();
  generate.mockRejectedValue(Object.assign(new Error('down'), { statusCode: 503 }));
  const page = `amazon.com/dp/B012345678?th=1&psc=1&m=M1&smid=M1&tag=${tag}`;
  expect(await generateDeeplink(deal({ merchant_id: 'M1' }), { collectionSlug })).toEqual({
    https_url: `https://${page}`,
    app_url: `com.amazon.mobile.shopping.web://${page}`,
    tracking_id: tag,
  });
  expect(capturePostHogEvent).toHaveBeenCalledWith(
    'deeplink_fallback',
    expect.objectContaining({ tracking_id: tag, status_code: 503 }),
  );
});

test('presses join a Best Buy link that is being followed, and a later one opens anew', async () => {
  const press = (asin: string) => openDealDeepLink(deal({ platform: 'bestbuy', asin }));
  await Promise.all([press('1'), press('2')]);
  await press('3');
  expect(opened().map((address) => new URL(address).searchParams.get('asin'))).toEqual(['1', '3']);
});

test('a followed Best Buy link opens its tracked page', async () => {
  const page = 'https://www.bestbuy.com/site/-/6.p?irclickid=c1';
  redirectTo(page);
  await openBestBuyDealLink('https://api.korvanta.example/deeplink/redirect');
  expect(opened()).toEqual([page]);
});

test.each([
  [true, 'https://www.walmart.com/ip/77?clickid=c1', 'walmart://ip/77?clickid=c1'],
  [false, 'https://www.walmart.com/ip/77?clickid=c1', 'https://www.walmart.com/ip/77?clickid=c1'],
  [true, 'https://elsewhere.example/', 'https://api.korvanta.example/deeplink/redirect'],
])('on iOS, with Walmart’s app %s and a link that ends at %s', async (hasApp, end, address) => {
  redirectTo(end);
  jest.mocked(canOpenUrl).mockResolvedValue(hasApp);
  await openWalmartDealLink('77', 'https://api.korvanta.example/deeplink/redirect', 'ios');
  expect(opened()).toEqual([address]);
});

test.each([
  ['stays silent', () => new Promise<never>(() => {})],
  ['answers with something else', async () => ({}) as typeof GENERATED],
])('a generator that %s keeps nobody from Amazon', async (_, answer) => {
  jest.useFakeTimers();
  generate.mockImplementation(answer);
  const opening = openDealDeepLink(deal());
  await jest.advanceTimersByTimeAsync(4000);
  await opening;
  jest.useRealTimers();
  expect(opened()).toEqual([expect.stringMatching(/amazon\.com\/dp\/B012345678\?th=1&psc=1&tag=./)]);
});
