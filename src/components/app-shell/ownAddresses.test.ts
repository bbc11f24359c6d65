import { Linking } from 'react-native';

import { getDealShareLink } from '@/components/deal-card/shareDeal';
import { getBrandedOAuthUrl } from '@/lib/auth/oauth';
import { buildRedirectLink } from '@/lib/deeplinking/redirectLinks';
import { WEB_ORIGIN } from '@/lib/navigation/linkHosts';
import { openContentLink } from '@/lib/navigation/openContentLink';
import { openWebPage } from '@/lib/navigation/openWebPage';
import { parseDeepLinkToRoute } from '@/lib/navigation/parseDeepLinkToRoute';
import { openUrl } from '@/lib/platform/openUrl';
import { openAuthSession, openInAppBrowser, openOutside } from '@/lib/platform/webBrowser';
import { communityPostShareUrl } from '@korvanta/community-post-links';
import { ATTRIBUTION_LINK_HOST, CA_WEB_URL, GOOGLE_PLAY_URL, SUPABASE_URL } from '@korvanta/constants';
import { getMarketplaceCapabilities, MARKETS } from '@korvanta/marketplace';
import type { ProductDeal } from '@korvanta/utils/deals/productDeal';

import { redirectSystemPath } from './redirectSystemPath';
import config from '../../../app.config';

jest.mock('@korvanta/constants/environment', () => ({
  environment: {
    NEXT_PUBLIC_API_GATEWAY_URL: 'https://api.korvanta.example',
    NEXT_PUBLIC_AUTH_URL: 'https://auth.korvanta.example',
    NEXT_PUBLIC_SUPABASE_URL: 'https://project.supabase.example',
  },
}));
const mockOpenInBrowser = jest.fn(async (..._: [url: string, options: { browserPackage?: string }]) => ({}));
const mockBrowsers = jest.fn(async (): Promise<object> => ({ preferredBrowserPackage: 'browser' }));
jest.mock('expo-web-browser', () => ({
  getCustomTabsSupportingBrowsersAsync: () => mockBrowsers(),
  openBrowserAsync: (url: string, options: object) => mockOpenInBrowser(url, options),
  openAuthSessionAsync: (url: string, _: string, options: object) => mockOpenInBrowser(url, options),
}));
jest.mock('expo-router', () => ({ router: {} }));
jest.mock('@/stores/marketplace-store', () => ({ openLinkInNativeMarketplace: () => true }));

const claimed = (config.android?.intentFilters ?? [])
  .flatMap(({ data }) => data ?? [])
  .map(({ host = '' }) => new RegExp(`^${host.replaceAll('.', '\\.').replace('*', '.*')}$`));
/** Android gives an address to the app that has claimed it, unless a browser is named. */
const opens = (url: string, browser?: string) =>
  browser ?? (claimed.some((host) => host.test(new URL(url).hostname)) ? 'app' : 'browser');

const handOff = (platform: string) => buildRedirectLink({ platform, asin: 'B01' }, null, {}) ?? '';

test.each<[string, () => unknown, 'app' | 'browser']>([
  ['the terms', () => openWebPage('/terms'), 'browser'],
  ['the affiliate disclosure', () => openWebPage('/affiliate-disclosure'), 'browser'],
  ['a brand’s page', () => openOutside(`${WEB_ORIGIN}/brand/lego`), 'browser'],
  ['a brand’s page in Canada', () => openOutside(`${CA_WEB_URL}/brand/lego`), 'browser'],
  ['the giveaway, abroad', () => openInAppBrowser(`${WEB_ORIGIN}/giveaway`), 'browser'],
  ['a page that only the web site has', () => openContentLink(`${WEB_ORIGIN}/careers`), 'browser'],
  ['the app in Google’s store', () => openOutside(GOOGLE_PLAY_URL), 'browser'],
  ['Walmart', () => openUrl(handOff('walmart')), 'browser'],
  ['Target', () => openUrl(handOff('target')), 'browser'],
  [
    'Google’s sign-in',
    () => openAuthSession(getBrandedOAuthUrl(`${SUPABASE_URL}/auth/v1/authorize`), 'korvanta://profile'),
    'browser',
  ],
  ['the same in Canada', () => openContentLink(`${CA_WEB_URL}/careers`), 'browser'],
  ['a forum in an article', () => openContentLink(`${WEB_ORIGIN}/community/forums/prime-week`), 'app'],
  ['a deal in an article', () => openContentLink(`${WEB_ORIGIN}/dp/B01`), 'app'],
])('in production %s opens in the right place', async (_, open, place) => {
  const giveToSystem = jest.spyOn(Linking, 'openURL').mockReset().mockResolvedValue(true);
  mockOpenInBrowser.mockClear();
  await open();
  await new Promise((resolve) => setImmediate(resolve));
  expect([
    ...giveToSystem.mock.calls.map(([url]) => opens(url)),
    ...mockOpenInBrowser.mock.calls.map(([url, { browserPackage }]) => opens(url, browserPackage)),
  ]).toEqual([place]);
});

test('our web site opens in whatever browser there is, and without one is not given back to the app', async () => {
  const giveToSystem = jest.spyOn(Linking, 'openURL').mockReset().mockResolvedValue(true);
  mockOpenInBrowser.mockClear();
  mockBrowsers.mockResolvedValueOnce({ browserPackages: ['plain browser'] });
  await openOutside(WEB_ORIGIN);
  expect(mockOpenInBrowser).toHaveBeenCalledWith(WEB_ORIGIN, { browserPackage: 'plain browser' });
  mockBrowsers.mockResolvedValueOnce({ browserPackages: [] });
  await expect(openOutside(WEB_ORIGIN)).rejects.toThrow('no browser');
  expect(giveToSystem).not.toHaveBeenCalled();
});

const HOME = '/(tabs)/home';
const DEAL = '/deal/B012345678?dealHash=a%3Ab&utm_source=korvanta_app&utm_medium=share';
const dealOn = (market: (typeof MARKETS)[number]) =>
  getDealShareLink({
    asin: 'B012345678',
    deal_hash: 'a:b',
    marketplace_id: getMarketplaceCapabilities(market).marketplace_id,
  } as ProductDeal);

type Shared = [what: string, share: () => string | Promise<string>, warm: string, cold?: string];

test.each<Shared>([
  ...MARKETS.map((market): Shared => [`a deal of ${market}`, () => dealOn(market), DEAL]),
  ['an article', () => `${WEB_ORIGIN}/blog/free-burger-days`, '/article/free-burger-days'],
  ['a post', () => communityPostShareUrl('a b'), '/community/posts/a%20b'],
  // The first screen leads on to the home tab.
  ['the site', () => WEB_ORIGIN, '/', HOME],
  // The attribution service opens it.
  ['the friend’s link', () => `https://${ATTRIBUTION_LINK_HOST}/lCIv/refer?referid=mia`, '', HOME],
])('%s that was shared comes back to its page', async (_, share, warm, cold = warm) => {
  const link = await share();
  expect(opens(link)).toBe('app');
  expect(redirectSystemPath({ path: link, initial: false })).toBe(warm);
  expect(parseDeepLinkToRoute(link)).toBe(cold);
});
