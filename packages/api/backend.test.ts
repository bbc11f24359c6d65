/** @jest-environment node */
import { getMarketplaceCapabilities, type Market, MARKETS } from '@korvanta/marketplace';
import type { ProductDeal } from '@korvanta/utils';

import { createApiClient } from './client';
import { createEndpoints } from './endpoints/createEndpoints';
import { createCommunityAuthInterceptor } from './interceptors/authorization';
import { createSearchPrincipalInterceptor, createUserIdHeaderInterceptor } from './interceptors/principal';
import type { HeaderMap } from './types';
import { Backend } from '../../dev-backend/backend';
import { shoppers } from '../../dev-backend/seed/shoppers';
import { StaticFiles } from '../../dev-backend/server/staticFiles';

const backend = new Backend();
const services = backend.createApp(new StaticFiles(''), () => {});
global.fetch = (async (url: string, init?: RequestInit) => services.request(url, init)) as typeof fetch;

const client = createApiClient({
  primaryUrl: 'http://services.test/rest',
  fallbackUrl: 'http://services.test/rest-fallback',
  retryDelays: [1, 1],
});
const api = createEndpoints(client);

let session: { userId: string; accessToken: string } | null = null;

client.registerInterceptors({
  request: [
    createSearchPrincipalInterceptor((): HeaderMap =>
      session ? { 'X-User-Id': session.userId } : { 'X-Anonymous-Id': 'device' },
    ),
    createUserIdHeaderInterceptor(() => session),
    createCommunityAuthInterceptor(() => session?.accessToken),
  ],
});

function signIn() {
  const { id } = shoppers[0]!;
  const { access_token } = backend.accounts.openSession(backend.accounts.byId(id)!);
  session = { userId: id, accessToken: access_token };
  return session;
}

afterEach(() => {
  session = null;
  backend.faults.clear();
  backend.requests.clear();
});

const listOf = async (marketplace: Market, params = {}) =>
  (await api.deals.list({ limit: 5, ...params }, { marketplace })) as ProductDeal[];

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

test('the affiliate link of a deal is one of its market', async () => {
  const [deal] = await listOf('UK');
  const link = await api.deeplink.generate({ deal: deal!, platform_os: 'android' });
  const { affiliate, amazon_domain } = getMarketplaceCapabilities('UK');
  expect(link).toEqual({
    https_url: expect.stringContaining(`https://www.${amazon_domain}/dp/${deal!.asin}`),
    app_url: expect.any(String),
    tracking_id: affiliate.android,
  });
});

test('a promo code is checked', async () => {
  const [deal] = await listOf('US', { hasPromoCode: true, store: 'amazon' });
  const check = await api.promo.verify(deal!.asin, deal!.codes[0]!);
  expect(check).toMatchObject({
    valid: !deal!.codes[0]!.endsWith('X'),
    last_verified_time: expect.any(String),
  });
  expect(await api.promo.verify(deal!.asin, 'NOSUCHCODE')).toMatchObject({ valid: false });
});

test('a member posts, and finds the post again', async () => {
  signIn();
  const draft = {
    title: 'Half price kettle',
    body: 'Seen today',
    category: 'kitchen',
    kind: 'deal',
  } as const;
  const { post } = await api.community.createPost(draft);
  expect(post).toMatchObject({
    title: draft.title,
    category: 'home_kitchen',
    vote_score: expect.any(Number),
  });
  expect(await api.community.getPost(post!.id)).toMatchObject({ post: { title: draft.title } });
  expect(await api.community.getMe()).toHaveProperty('can_moderate');
  session = null;
  await expect(api.community.votePost(post!.id, 1)).rejects.toMatchObject({ name: 'AuthenticationError' });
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
  const headersOfSearch = async () => {
    await api.deals.list({ query: 'coffee' });
    return backend.requests.list()[0]!.headers;
  };
  const guest = await headersOfSearch();
  expect(guest).toMatchObject({ 'x-anonymous-id': 'device', 'x-marketplace': 'US' });
  expect(guest).not.toHaveProperty('authorization');

  const { userId, accessToken } = signIn();
  const member = await headersOfSearch();
  expect(member).toMatchObject({ 'x-user-id': userId, authorization: `Bearer ${accessToken}` });
  expect(member).not.toHaveProperty('x-anonymous-id');
});
