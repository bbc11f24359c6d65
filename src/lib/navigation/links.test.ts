import { getSafeInternalNotificationRoute } from '@/lib/notifications/payload';
import { redactBreadcrumb } from '@/lib/platform/crashRedaction';
import { redactLink, redactLinkParams } from '@/lib/redactLink';

import { extractReferralCode, getAppsFlyerDeepLinkRoute } from './attributionLinkRoutes';
import { handleKorvantaScheme } from './handleKorvantaScheme';
import { WEB_ORIGIN } from './linkHosts';
import { mapWebRouteToNative } from './mapWebRouteToNative';
import { parseDeepLinkToRoute } from './parseDeepLinkToRoute';
import { marketForKorvantaUrl } from './retailerDeepLinkRoutes';
import { routableHref } from './routableHref';
import { getTypedInternalRoute } from './typedInternalRoutes';

const HOME = { pathname: '/(tabs)/home', params: {} };
/** "amazon:B0ABCDEF1" in Base64. */
const HASH = 'YW1hem9uOkIwQUJDREVGMQ==';

test.each([
  ['/collections/', {}, '/(tabs)/home/collections'],
  ['/(tabs)/collections', {}, '/(tabs)/home/collections'],
  ['/home/', {}, '/home'],
  ['/beauty/subcategory', {}, '/beauty/subcategory'],
  ['/beauty/skin-care', {}, '/beauty/[aisleSlug]', { aisleSlug: 'skin-care' }],
  ['/beauty/skin-care/more', {}, undefined],
  ['/deal/B01', { ref: 'a' }, '/deal/[asin]', { ref: 'a', asin: 'B01' }],
  ['/deal/_', {}, undefined],
  ['/deal/_', { dealHash: 'x' }, '/deal/[asin]', { dealHash: 'x', asin: '_' }],
  ['/deal/', {}, undefined],
  ['/community/posts', {}, undefined],
  ['/region', {}, undefined],
  ['/(profile)/admin/storage-explorer', {}, undefined],
])('the path %s %p opens %s', (path, params, pathname, all: Record<string, string> = {}) => {
  expect(getTypedInternalRoute(path, params)).toEqual(pathname && { pathname, params: all });
});

test.each([
  ['/(tabs)//home', '/(tabs)/home'],
  ['\\/deal\\\\B01//?from=a//b', '/deal/B01/?from=a//b'],
  ['/top?from=a', '/top?from=a'],
])('%s is opened as %s', (address, opened) => expect(routableHref(address)).toBe(opened));

test.each([
  ['/top?x=1', { pathname: '/top', params: { x: '1' } }],
  [`${WEB_ORIGIN}/`, { pathname: '/', params: {} }],
  [`${WEB_ORIGIN}/?dealHash=`, HOME],
  [
    `${WEB_ORIGIN}/?dealHash=${HASH}&from=mail`,
    { pathname: '/deal/[asin]', params: { from: 'mail', asin: '_', dealHash: 'amazon:B0ABCDEF1' } },
  ],
  ['korvanta://dp/B01', { pathname: '/deal/[asin]', params: { from: 'deep_link', asin: 'B01' } }],
  ['korvanta://revyl-tab-burst/?taps=2', { pathname: '/revyl-tab-burst', params: { taps: '2' } }],
  ['/collections/lego', { pathname: '/collection', params: { slug: 'lego' } }],
  [
    `/collections/lego?dealHash=${HASH}&sort=new`,
    {
      pathname: '/deal/[asin]',
      params: {
        dealHash: 'amazon:B0ABCDEF1',
        collectionSlug: 'lego',
        from: 'deep_link',
        backPath: '/collection?sort=new&slug=lego',
        asin: '_',
      },
    },
  ],
  ['https://elsewhere.example/top', HOME],
  ['https://[', HOME],
  [
    '/dp/B01?backPath=//elsewhere.example',
    { pathname: '/deal/[asin]', params: { from: 'deep_link', asin: 'B01' } },
  ],
])('the attribution link %s', (link, route) => {
  expect(getAppsFlyerDeepLinkRoute(link)).toEqual(route);
});

test.each([
  [{ referid: ' ann_1 ' }, 'ann_1'],
  [{ referid: 'a b', deep_link_sub1: 'bob' }, 'bob'],
  [{ referid: 'a'.repeat(65), link: 'https://x.example/?deep_link_sub1=eve' }, 'eve'],
  [{ link: 'no link' }, null],
  [null, null],
])('the referral code of %p', (data, code) => {
  expect(extractReferralCode(data)).toBe(code);
});

test.each([
  ['korvanta:/dp/B01/more?ref=a', '/deal/B01?ref=a'],
  ['korvanta:///af/top?x=1', '/(tabs)/top?x=1'],
  ['korvanta://afford', '/(tabs)/home'],
  [
    `korvanta://?aisearch=1&dealHash=${HASH}&aiquery=tv+under+100&maxPrice=90&max_price=100`,
    '/search?searchQuery=tv&maxPrice=100',
  ],
  ['korvanta://?aisearch=1', '/search-landing'],
  [`korvanta://?dealHash=${HASH}`, '/deal/_?dealHash=amazon%3AB0ABCDEF1'],
  ['https://any.example/dp/B01', '/deal/B01'],
  ['https://any.example/walmart', '/(tabs)/home'],
  ['korvanta://community/', '/(tabs)/blog'],
  ['korvanta://community/posts/a%20b', '/community/posts/a%20b'],
  ['korvanta://community/posts/%E0%A4%A', '/(tabs)/home'],
  ['korvanta://promo-codes?c=1', '/(tabs)/home/promo-codes?c=1'],
  ['korvanta://deal/B01?backPath=https%3A%2F%2Felsewhere.example&a=1', '/deal/B01?a=1'],
  ['korvanta://deal/B01?back%50ath=%2F%2Felsewhere.example', '/deal/B01'],
  ['korvanta://deal/B01?backPath=%2Ftop%3FbackPath%3Dhttps%3A%2F%2Felsewhere.example', '/deal/B01'],
  [
    'korvanta://deal/B01?backPath=%2Fcollection%3Fslug%3Dlego',
    '/deal/B01?backPath=%2Fcollection%3Fslug%3Dlego',
  ],
  ['/top', '/(tabs)/home'],
])('started by %s, the app opens %s', (link, route) => {
  expect(parseDeepLinkToRoute(link)).toBe(route);
});

test.each([
  [WEB_ORIGIN, undefined],
  [WEB_ORIGIN.replace('://', '://ca.'), 'CA'],
  ['/deal/B01', undefined],
])('the market of %s', (link, market) => {
  expect(marketForKorvantaUrl(link)).toBe(market);
});

test('addresses that the crash reporter notes down lose their secrets', () => {
  const crumb = {
    category: 'fetch',
    data: { method: 'GET', url: '/auth/v1/verify?token=abc&type=magiclink' },
  };
  expect(redactBreadcrumb(crumb).data).toEqual({
    method: 'GET',
    url: '/auth/v1/verify?token=[redacted]&type=magiclink',
  });
});

test('what a sign-in link carries is not shown', () => {
  expect(redactLink('korvanta://reset#Access_Token=abc&type=recovery&refresh_token=def')).toBe(
    'korvanta://reset#Access_Token=[redacted]&type=recovery&refresh_token=[redacted]',
  );
  expect(redactLink('/top?code=1&barcode=2')).toBe('/top?code=[redacted]&barcode=2');
  expect(redactLinkParams({ slug: 'lego', OTP: '123', '#': 'access_token=abc' })).toEqual({
    slug: 'lego',
    OTP: '[redacted]',
  });
});

test("neither the link kept over an update nor an attribution link brings the router's own names", () => {
  expect(parseDeepLinkToRoute('korvanta://top?state=x&sort=new')).toBe('/(tabs)/top?sort=new');
  expect(getAppsFlyerDeepLinkRoute('/top?state=x&sort=new').params).toEqual({ sort: 'new' });
});

const page = JSON.stringify({ slug: 'top_50', title: 'Your prize', metadata: { creator: {} } });

test.each([
  ['a record', page],
  ['a record that the router decodes itself', encodeURIComponent(` ${page}`)],
  ['a record in place of a slug', JSON.stringify({ slug: encodeURIComponent(page) })],
])('of %s, what comes from outside keeps the slug alone', (_, collection) => {
  const address = `/collection?${new URLSearchParams({ collection })}`;
  const named = '/collection?collection=top_50';
  expect([mapWebRouteToNative(WEB_ORIGIN + address), handleKorvantaScheme(`korvanta:/${address}`)]).toEqual([
    named,
    named,
  ]);
  expect(routableHref(`/top?${new URLSearchParams({ backPath: address })}`)).toBe(
    `/top?${new URLSearchParams({ backPath: named })}`,
  );
  const route = { pathname: '/collection', params: { collection: 'top_50' } };
  expect([getAppsFlyerDeepLinkRoute(address), getSafeInternalNotificationRoute(address)]).toEqual([
    route,
    route,
  ]);
});
