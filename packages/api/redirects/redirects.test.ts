import { WEB_HOST } from '@korvanta/constants/serviceAddresses';

import { BestBuyRedirectError, createBestBuyRedirectResolver } from './bestBuy';
import type { RedirectHttpClient, RedirectResponse } from './httpClient';
import { createWalmartRedirectResolver, resolveWalmartRedirect } from './walmart';

type Reply = Partial<Omit<RedirectResponse, 'headers'>> & { location?: string; cookie?: string };

/** Answers each address from the script, and notes what was asked. */
function scriptedClient(script: Record<string, Reply>) {
  const requests: { url: string; cookie?: string; signal: AbortSignal }[] = [];
  const client: RedirectHttpClient = async (url, { headers, signal }) => {
    requests.push({ url, cookie: headers.Cookie, signal });
    const { location, cookie, status = location ? 302 : 200, ...reply } = script[url] ?? {};
    const get = (name: string) => ({ location, 'set-cookie': cookie })[name] ?? null;
    return { status, headers: { get }, ...reply };
  };
  return { client, requests };
}

const silentClient: RedirectHttpClient = () => new Promise(() => undefined);

const START = `https://api.${WEB_HOST}/deeplink/redirect?id=1`;

beforeEach(() => jest.useFakeTimers());
afterEach(() => {
  expect(jest.getTimerCount()).toBe(0);
  jest.useRealTimers();
});

describe('Best Buy', () => {
  const HOP = 'https://bestbuy.7tiv.net/c/1/2/3';
  const PAGE = 'https://www.bestbuy.com/site/tv/6534615.p?irclickid=x1';
  const appLink = (changes: Record<string, string> = {}) =>
    `https://bestbuy.app.link/tv?${new URLSearchParams({
      $deeplink_path: PAGE,
      $3p: 'a_impact_radius',
      '~click_id': 'x1',
      '~secondary_publisher': 'korvanta',
      ...changes,
    })}`;

  test('the chain is followed to the app link, which is never requested', async () => {
    const { client, requests } = scriptedClient({
      [START]: { location: 'r', cookie: 'a=1; Expires=Wed, 05 Nov 2036 10:00:00 GMT, b=2; Secure' },
      [`https://api.${WEB_HOST}/deeplink/r`]: { location: HOP },
      [HOP]: { location: appLink() },
    });
    const resolve = createBestBuyRedirectResolver(client);
    await expect(resolve(START, 'android')).resolves.toEqual({ appUrl: appLink(), webUrl: PAGE });
    expect(requests.map(({ cookie }) => cookie)).toEqual([undefined, 'a=1; b=2', undefined]);
    expect(requests.every(({ signal }) => signal.aborted)).toBe(true);

    await resolve(START);
    expect(requests[3]?.cookie).toBeUndefined();
  });

  test.each([
    ['http://korvanta.example/', 'Invalid Best Buy redirect URL'],
    [`https://${WEB_HOST}:8443/`, 'Invalid Best Buy redirect URL'],
    [HOP, 'Untrusted Best Buy tracking origin'],
  ])('%s is not followed', async (href, message) => {
    const failure = createBestBuyRedirectResolver(silentClient)(href);
    await expect(failure).rejects.toThrow(message);
    await expect(failure).rejects.not.toBeInstanceOf(BestBuyRedirectError);
  });

  test.each<[string, Reply]>([
    ['Untrusted Best Buy tracking redirect', { location: 'https://elsewhere.example/' }],
    ['Best Buy tracking did not return a redirect', {}],
    ['Best Buy tracking exceeded the redirect limit', { location: START }],
    ['Missing tracked Best Buy product destination', { location: PAGE.replace('irclickid', 'id') }],
    ['Invalid Best Buy Branch attribution', { location: appLink({ $web_only: 'true' }) }],
    ['Invalid Best Buy Branch attribution', { location: appLink({ '~click_id': 'x2' }) }],
  ])('%s', async (message, reply) => {
    const { client } = scriptedClient({ [START]: reply });
    await expect(createBestBuyRedirectResolver(client)(START)).rejects.toMatchObject({
      name: 'BestBuyRedirectError',
      message,
      resumeUrl: START,
    });
  });

  test('a silent server is given up after 10 s', async () => {
    const failure = expect(createBestBuyRedirectResolver(silentClient)(START)).rejects.toMatchObject({
      message: 'Best Buy tracking resolution timed out',
      resumeUrl: START,
    });
    await jest.advanceTimersByTimeAsync(10_000);
    await failure;
  });
});

describe('Walmart', () => {
  const PAGE = 'https://www.walmart.com/ip/512938?ClickID=x1';
  const hops = (count: number): Record<string, Reply> =>
    Object.fromEntries(
      Array.from({ length: count }, (_, index) => [
        `https://hop.example/${index}`,
        { location: `/${index + 1}` },
      ]),
    );

  test('a redirect to a tracked page is the end', async () => {
    const { client, requests } = scriptedClient({ [START]: { location: PAGE } });
    await expect(createWalmartRedirectResolver(client)(START)).resolves.toBe(PAGE);
    expect(requests).toHaveLength(1);
  });

  test('ten redirects are followed, and not one more', async () => {
    const resolve = (count: number) =>
      createWalmartRedirectResolver(
        scriptedClient({ ...hops(count), [`https://hop.example/${count}`]: { url: PAGE } }).client,
      )('https://hop.example/0');
    await expect(resolve(10)).resolves.toBe(PAGE);
    await expect(resolve(11)).rejects.toThrow('Impact exceeded the redirect limit');
  });

  test.each<[string, Reply]>([
    ['Impact returned a non-HTTPS redirect', { location: 'http://www.walmart.com/' }],
    ['Impact returned an invalid Walmart destination', { url: 'https://www.walmart.com/ip/1?clickid=' }],
  ])('%s', async (message, reply) => {
    const { client } = scriptedClient({ [START]: reply });
    await expect(createWalmartRedirectResolver(client)(START)).rejects.toThrow(message);
  });

  test('a body that stops for 8 s is given up', async () => {
    const chunks = [{ done: false }];
    const read = () => {
      const chunk = chunks.pop();
      return chunk ? Promise.resolve(chunk) : new Promise<never>(() => undefined);
    };
    const { client } = scriptedClient({
      [START]: { url: PAGE, body: { getReader: () => ({ read, releaseLock: () => undefined }) } },
    });
    const failure = expect(createWalmartRedirectResolver(client)(START)).rejects.toThrow(
      'Impact tracking request timed out',
    );
    await jest.advanceTimersByTimeAsync(8000);
    await failure;
  });

  test('only links of ours are followed', async () => {
    await expect(resolveWalmartRedirect('https://elsewhere.example/')).rejects.toThrow(
      'Refusing to resolve an untrusted Impact tracking URL',
    );
  });
});
