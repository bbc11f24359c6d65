/** @jest-environment node */
import { getMarketplaceCapabilities, MARKETS } from '@korvanta/marketplace';
import type { ProductDeal } from '@korvanta/utils';

import { Backend } from '../../dev-backend/backend';
import { shoppers } from '../../dev-backend/seed/shoppers';
import { StaticFiles } from '../../dev-backend/server/staticFiles';
import { createApiClient } from './client';
import { createEndpoints } from './endpoints/createEndpoints';
import { createSearchPrincipalInterceptor, createUserIdHeaderInterceptor } from './interceptors/principal';
import type { HeaderMap } from './types';

const ORIGIN = 'http://services.test';

const backend = new Backend();
const services = backend.createApp(new StaticFiles(''), () => {});
global.fetch = (async (url: string, init?: RequestInit) => services.request(url, init)) as typeof fetch;

const client = createApiClient({
  primaryUrl: `${ORIGIN}/rest`,
  fallbackUrl: `${ORIGIN}/rest-fallback`,
  retryDelays: [1, 1],
});
const api = createEndpoints(client);

afterEach(() => {
  backend.faults.clear();
  backend.requests.clear();
});

const listOf = async (market: (typeof MARKETS)[number]) =>
  (await api.deals.list({ limit: 5 }, { marketplace: market })) as ProductDeal[];

test.each(MARKETS)('deals of %s come with its money', async (market) => {
  const { currency, marketplace_id } = getMarketplaceCapabilities(market);
  const deals = await listOf(market);
  expect(deals).toHaveLength(5);
  for (const deal of deals) {
    expect(deal).toMatchObject({ currency, marketplace_id, title: expect.any(String) });
    expect(deal.new_price).toBeGreaterThan(0);
  }
});

test('a deal, and others like it', async () => {
  const [listed] = await listOf('US');
  const { deal_hash, title, asin } = listed!;
  expect(await api.deals.getByHash(deal_hash!)).toMatchObject({ deal_hash, title });
  const similar = await api.deals.getSimilar({ title, asin, limit: 3 });
  expect(similar).toHaveLength(3);
  expect(similar[0]).toMatchObject({ currency: 'USD', title: expect.any(String) });
});

test('with the primary down the fallback answers', async () => {
  backend.faults.primaryDown = true;
  expect(await listOf('UK')).toHaveLength(5);
  expect(backend.requests.list().map(({ path }) => path)).toEqual([
    '/rest-fallback/deals',
    ...Array(3).fill('/rest/deals'),
  ]);
});

test('a catalog in the wrong currency is asked for again', async () => {
  backend.faults.add({ path: '/deals', wrongCurrency: true, times: 1 });
  expect(await listOf('DE')).toHaveLength(5);
  expect(backend.requests.list()).toHaveLength(2);
});

test('requests say who asks', async () => {
  const { id: userId } = shoppers[0]!;
  const { access_token } = backend.accounts.openSession(backend.accounts.byId(userId)!);
  let session: { userId: string; accessToken: string } | null = null;
  client.interceptorManager.request.use(
    createSearchPrincipalInterceptor((): HeaderMap =>
      session ? { 'X-User-Id': session.userId } : { 'X-Anonymous-Id': 'device' },
    ),
  );
  client.interceptorManager.request.use(createUserIdHeaderInterceptor(() => session));
  const headersOfSearch = async () => {
    await api.deals.list({ query: 'coffee' });
    return backend.requests.list()[0]!.headers;
  };

  const guest = await headersOfSearch();
  expect(guest).toMatchObject({ 'x-anonymous-id': 'device', 'x-marketplace': 'US' });
  expect(guest).not.toHaveProperty('authorization');

  session = { userId, accessToken: access_token };
  const member = await headersOfSearch();
  expect(member).toMatchObject({ 'x-user-id': userId, authorization: `Bearer ${access_token}` });
  expect(member).not.toHaveProperty('x-anonymous-id');
});
