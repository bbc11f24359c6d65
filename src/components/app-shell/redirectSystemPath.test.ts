import { logger } from '@/lib/logger';
import { onGiveWay } from '@/lib/navigation/giveWay';
import { isJsReloadLaunch } from '@/lib/navigation/launch';
import { ONELINK_DOMAINS, KLAVIYO_SMS_LINK_HOSTS, WEB_ORIGIN } from '@/lib/navigation/linkHosts';
import { NavigationState } from '@/lib/navigation/navigation-state';
import { consumePendingRootModal, resetRootModalLaunchState } from '@/lib/navigation/rootModals';
import { takePromptTurn } from '@/lib/prompts/promptTurn';
import { openLinkInNativeMarketplace } from '@/stores/marketplace-store';

import { redirectSystemPath } from './redirectSystemPath';
import { startsAtHome } from './startsAtHome';

jest.mock('./startsAtHome', () => ({ startsAtHome: jest.fn(() => false) }));
jest.mock('@/lib/navigation/launch', () => ({ isJsReloadLaunch: jest.fn(() => false) }));
jest.mock('@/stores/marketplace-store', () => ({ openLinkInNativeMarketplace: jest.fn(() => true) }));
const mockOpenOutside = jest.fn(async (_: string) => {});
jest.mock('@/lib/platform/webBrowser', () => ({ openOutside: (url: string) => mockOpenOutside(url) }));
const mockNavigate = jest.fn();
jest.mock('expo-router', () => ({ router: { navigate: (href: string) => mockNavigate(href) } }));

/** "amazon:B0ABCDEF1" in Base64. */
const HASH = 'YW1hem9uOkIwQUJDREVGMQ==';
const DEAL = 'dealHash=amazon%3AB0ABCDEF1';
const HOME = '/(tabs)/home';
const CA_ORIGIN = WEB_ORIGIN.replace('://', '://ca.');

const open = (path: string, initial = false) => redirectSystemPath({ path, initial });

test.each([
  // The app's own scheme.
  ['korvanta:', HOME],
  ['korvanta://af', HOME],
  ['korvanta://af/top?x=1', '/(tabs)/top?x=1'],
  ['korvanta://dp/B01/more?ref=a', '/deal/B01?ref=a'],
  ['korvanta://deal/B01?ref=a+b', '/deal/B01?ref=a+b'],
  [`korvanta://deal/B01?dealHash=${HASH}`, `/deal/B01?${DEAL}`],
  [`korvanta://?dealHash=${HASH}`, `/deal/_?${DEAL}`],
  ['korvanta://community/?tab=2', '/(tabs)/blog'],
  ['korvanta://promo-codes?c=1', '/(tabs)/home/promo-codes?c=1'],
  ['korvanta://walmart?x=1', '/walmart?x=1'],
  ['korvanta://?aisearch=1&aiquery=tv+under+100&max_price=100', '/search?searchQuery=tv&maxPrice=100'],
  ['korvanta://?aisearch=1&aiquery=tv+under+100', '/search?searchQuery=tv+under+100'],
  ['korvanta://?aisearch=1', '/search-landing'],
  ['korvanta://collections', '/(tabs)/home/collections'],
  [
    `korvanta://collections/lego?dealHash=${HASH}`,
    `/deal/_?${DEAL}&collectionSlug=lego&from=deep_link&backPath=%2Fcollection%3Fslug%3Dlego`,
  ],
  ['korvanta://no-such-page', '/no-such-page'],
  // Names that the router takes for its own, and paths that would leave the app.
  ['korvanta://top?state=x', '/(tabs)/top'],
  ['korvanta://top?screen=a&params=b&initial=c&path=d&pop=e&toString=f&sort=new', '/(tabs)/top?sort=new'],
  ['korvanta://fashion/browse?path=men&state=x', '/fashion/browse?path=men'],
  ['korvanta://deal/B01?backPath=%2Ftop%3Fstate%3Dx', '/deal/B01?backPath=%2Ftop'],
  ['korvanta://revyl-ota-proof?state=x', '/revyl-ota-proof'],
  [`${WEB_ORIGIN}/dp/B01?__proto__=x`, '/deal/B01'],
  ['korvanta://\\evil.example/x', '/evil.example/x'],
  ['//home?x=1', '/home?x=1'],
  ['korvanta://revyl-auth?email=a&password=b', HOME],
  ['korvanta://revyl-tab-burst?taps=3', HOME],
  // The web site.
  [WEB_ORIGIN, '/'],
  [`${WEB_ORIGIN}/dp/B01`, '/deal/B01'],
  [`${WEB_ORIGIN}/deal/B01?dealHash=${HASH}`, `/deal/B01?dealHash=${HASH}`],
  [`${WEB_ORIGIN}/top/?x=1`, '/(tabs)/top?x=1'],
  [`${WEB_ORIGIN}/favorites?backPath=https://elsewhere.example&a=1`, '/favorites?a=1'],
  // What others open, and what is no link of ours.
  [`${WEB_ORIGIN}/META/?utm=1`, HOME],
  [`${WEB_ORIGIN}/community/forums/prime-week`, '/community/forums/prime-week'],
  [`https://${ONELINK_DOMAINS[0]}/lCIv/deal`, ''],
  ['other://top', 'other://top'],
  ['/top', '/top'],
  ['', HOME],
  ['/', HOME],
])('%s opens %s', (link, route) => {
  expect(open(link)).toBe(route);
});

test('a start that has a place to go back to is left to the first screen, and so is one after a reload', () => {
  // How the router calls it when the app was opened by its icon.
  expect(open('korvanta:///', true)).toBe('/');
  jest.mocked(startsAtHome).mockReturnValueOnce(true);
  expect(open('korvanta:///', true)).toBe(HOME);
  expect(open('korvanta://top', true)).toBe('/(tabs)/top');
  jest.mocked(isJsReloadLaunch).mockReturnValueOnce(true);
  expect(open('korvanta://top', true)).toBe('/');
});

test('a modal that starts the app waits for the home tab; while the app runs it opens at once', () => {
  expect(open('korvanta://giveaway?x=1')).toBe('/giveaway?x=1');
  expect(consumePendingRootModal()).toBeNull();
  expect(open('korvanta://giveaway?x=1', true)).toBe(HOME);
  expect(consumePendingRootModal()).toBe('/giveaway?x=1');
  resetRootModalLaunchState();
});

test.each([
  ['an article', `${WEB_ORIGIN}/blog/free-burger-days`, true],
  ['the giveaway', 'korvanta://giveaway', true],
  ['an attribution link, which the service opens', `https://${ONELINK_DOMAINS[0]}/x`, false],
  ['the mail of a new account', `${WEB_ORIGIN}/#access_token=a&type=signup`, false],
])('what is open makes way for a link: %s', (_, link, closes) => {
  const close = jest.fn();
  const stop = onGiveWay(close);
  open(link);
  expect(close).toHaveBeenCalledTimes(Number(closes));
  stop();
});

test.each([
  'korvanta://profile#access_token=a&refresh_token=b',
  'korvanta:///profile?x=1&error=access_denied',
])('whoever signs in with Google stays on their page: %s', (answer) => {
  expect(open(answer)).toBe('');
  // Android may have ended the app meanwhile.
  expect(open(answer, true)).toMatch(/^\/profile/);
});

test('a link of another market opens here only if the market lets it', () => {
  expect(open(`${CA_ORIGIN}/dp/B01`)).toBe('/deal/B01');
  jest.mocked(openLinkInNativeMarketplace).mockReturnValueOnce(false);
  expect(open(`${CA_ORIGIN}/dp/B01`)).toBe(HOME);
  expect(openLinkInNativeMarketplace).toHaveBeenLastCalledWith('CA', '/deal/B01');
});

test('a link that cannot be mapped opens the first screen and is reported without its secrets', () => {
  const log = jest.spyOn(logger, 'error').mockImplementation(() => {});
  jest.mocked(openLinkInNativeMarketplace).mockImplementationOnce(() => {
    throw new Error('broken');
  });
  expect(open(`${CA_ORIGIN}/top?token=abc`)).toBe('/');
  expect(log).toHaveBeenCalled();
  log.mockRestore();
});

describe('a short link from a text message', () => {
  const LINK = `https://${KLAVIYO_SMS_LINK_HOSTS[0]}/u/abc`;
  beforeAll(() => NavigationState.markReady());
  beforeEach(() => mockNavigate.mockClear());
  const settle = () => new Promise((resolve) => setTimeout(resolve));

  it.each([
    ['a deal', `${WEB_ORIGIN}/dp/B01`, ['/deal/B01']],
    ['nowhere else', LINK, []],
    ['an attribution link', `https://${ONELINK_DOMAINS[0]}/x`, []],
  ])('that leads to %s', async (_, url, routes) => {
    jest.spyOn(global, 'fetch').mockResolvedValueOnce({ url } as Response);
    expect(open(LINK)).toBe(HOME);
    await settle();
    expect(mockNavigate.mock.calls.flat()).toEqual(routes);
  });

  it('that is never answered keeps prompts away no longer than that', async () => {
    jest.spyOn(global, 'fetch').mockRejectedValueOnce(new Error('aborted'));
    expect(open(LINK)).toBe(HOME);
    expect(takePromptTurn()).toBeNull();
    await settle();
    expect(mockNavigate).not.toHaveBeenCalled();
    expect(takePromptTurn()).not.toBeNull();
  });
});

test.each([
  [`${WEB_ORIGIN}/metal`, '/metal'],
  [`${WEB_ORIGIN}//evil.example/x`, '/evil.example/x'],
  [`${CA_ORIGIN}/terms?from=mail`, '/terms?from=mail'],
  [`${WEB_ORIGIN.replace('://', '://beta.')}/terms`, '/terms'],
])('%s, which only the web site has, opens in the browser', async (link, missing) => {
  NavigationState.markReady();
  mockNavigate.mockClear();
  mockOpenOutside.mockClear().mockRejectedValueOnce(new Error('no browser'));
  expect([open(link), open(link, true)]).toEqual(['', HOME]);
  await new Promise((resolve) => setTimeout(resolve));
  expect(mockOpenOutside.mock.calls).toEqual([[link], [link]]);
  expect(mockNavigate.mock.calls).toEqual([[missing]]);
});
