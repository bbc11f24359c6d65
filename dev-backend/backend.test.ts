/** @jest-environment node */
import { createClient } from '@supabase/supabase-js';
import sharp from 'sharp';

import german from '@/lib/locale/messages/de/home.json';
import english from '@/lib/locale/messages/en/home.json';
import spanish from '@/lib/locale/messages/es/home.json';
import { colorSampleUri } from '@/lib/tile-color/palette';
import { extractCommunityProduct } from '@korvanta/community-composer/products';
import { MEDIA_BASE_URL } from '@korvanta/constants/serviceAddresses';

import { nodeFetch } from './nodeFetch';
import { mediaPicture } from './pictures/photo';
import { shopperNamed, shoppers } from './seed/shoppers';
import { type DevBackend, startDevBackend } from './start';

interface WireDeal {
  deal_hash: string;
  platform?: string;
  discount_percentage: number;
  discounted_price: number;
  discounts: string[];
  currency: string;
}

let backend: DevBackend;
beforeAll(async () => (backend = await startDevBackend({ port: 0 })));
afterAll(() => backend.close());

const send = (method: string, path: string, body?: unknown, headers: Record<string, string> = {}) =>
  nodeFetch(`${backend.url}${path}`, {
    method,
    headers: { 'content-type': 'application/json', ...headers },
    body: body === undefined ? undefined : JSON.stringify(body),
  });
const control = (method: string, path: string, body?: unknown) => send(method, `/control/api/${path}`, body);
const deals = async (query: string): Promise<WireDeal[]> =>
  (await send('GET', `/rest/deals?${query}`)).json();

const newClient = () =>
  createClient(`${backend.url}/supabase`, 'development-anon-key', {
    auth: { persistSession: false, autoRefreshToken: false },
    global: { fetch: nodeFetch },
  });

async function signIn(shopper = shoppers[0]) {
  const client = newClient();
  const { data, error } = await client.auth.signInWithPassword({
    email: shopper?.email ?? '',
    password: shopper?.password ?? '',
  });
  if (error) throw error;
  return { client, user: data.user, session: data.session };
}

describe('deal lists', () => {
  test.each(['recommended', 'priceAscending', 'discount', 'lgbm'])(
    'cursors reach every deal once: %s',
    async (sort) => {
      const seen: string[] = [];
      let cursor = '';
      for (let more = true; more;) {
        const answer = await send(
          'GET',
          `/rest/deals?sortBy=${sort}&cursorPagination=true&limit=90${cursor}`,
        );
        const { deals: page, next_cursor: next, has_more: hasMore } = await answer.json();
        seen.push(...page.map((deal: WireDeal) => deal.deal_hash));
        cursor = `&cursorRank=${next.rank}&cursorValue=${next.value}&cursorScore=${next.score}&cursorHash=${encodeURIComponent(next.hash)}`;
        more = hasMore;
      }
      expect(seen.length).toBeGreaterThan(300);
      expect(new Set(seen).size).toBe(seen.length);
    },
  );

  test('pages by number follow on each other', async () => {
    const all = await deals('sortBy=newest&limit=60');
    const second = await deals('sortBy=newest&limit=30&page=2');
    expect(second).toEqual(
      all.slice(30).map((deal) => expect.objectContaining({ deal_hash: deal.deal_hash })),
    );
  });

  test.each<[string, (deal: WireDeal) => boolean]>([
    ['percentOff=40', (deal) => deal.discount_percentage >= 40],
    ['minPrice=20&maxPrice=50', (deal) => deal.discounted_price >= 20 && deal.discounted_price <= 50],
    ['store=walmart,bestbuy', (deal) => ['walmart', 'bestbuy', undefined].includes(deal.platform)],
    [
      'hasCoupon=true&hasPromoCode=false&hasLightningDeal=false&hasPriceDrop=false',
      (deal) => deal.discounts.includes('coupon'),
    ],
    // Admins' retailers stay out of the mixed list.
    ['store=all&limit=200', (deal) => deal.platform !== 'ebay' && deal.platform !== 'wayfair'],
  ])('%s', async (query, fits) => {
    const found = await deals(query);
    expect(found.length).toBeGreaterThan(5);
    expect(found.filter((deal) => !fits(deal))).toEqual([]);
  });

  test('a misspelt search is corrected, unless the shopper insists', async () => {
    const corrected = await send('GET', '/rest/deals?query=headphnes');
    expect(corrected.headers.get('x-search-corrected-query')).toBe('headphones');
    expect(corrected.headers.get('x-search-correction-mode')).toBe('auto');
    expect(await corrected.json()).not.toEqual([]);
    expect(await deals('query=headphnes&spellcheck=false')).toEqual([]);
  });

  test('the German shop names its aisles in German, and finds their deals by these names', async () => {
    const german = { 'x-marketplace': 'DE' };
    const path = '/rest/deals/collections/params?id=de_date_night_couples';
    const { raw_response: offered } = await (await send('GET', path, undefined, german)).json();
    expect(offered.subcategories).toContain('Möbel');
    const filters = { subcategories: 'Möbel', categoryPaths: 'Beauty & Personal Care/Hautpflege/Gesicht' };
    for (const filter of Object.entries(filters)) {
      const list = `/rest/deals?${new URLSearchParams([filter])}`;
      expect((await (await send('GET', list, undefined, german)).json()).data).not.toHaveLength(0);
    }
  });

  test('a German phone reads the seasonal cards, which are those of the US, in German', async () => {
    const titles = async (language: string) => {
      const answer = await send('GET', '/rest/collections?types=seasonal', undefined, {
        'accept-language': language,
      });
      const cards: { metadata: { graphic?: { title: string } } }[] = await answer.json();
      return cards.flatMap(({ metadata }) => metadata.graphic?.title || []);
    };
    const [english, german] = [await titles('en-US'), await titles('de-DE,de;q=0.9')];
    expect(german).toHaveLength(english.length);
    expect(german.filter((title) => english.includes(title))).toEqual([]);
  });

  test.each([
    [
      'Günstige Kopfhörer über 20 € unter 1.089,90 €',
      { query: 'kopfhörer', min_price: 20, max_price: 1089.9, sort_by: 'priceAscending' },
    ],
    ['Kopfhörer unter 50 EUR', { query: 'kopfhörer', max_price: 50 }],
    ['kettle under 50 pounds', { query: 'kettle', max_price: 50 }],
    ['Fitness hasta $50', { query: 'fitness', max_price: 50 }],
    ['headphones with over 5,000 reviews', { query: 'headphones', min_ratings_count: 5000 }],
    ['Kopfhörer ab 4,5 Sternen', { query: 'kopfhörer', min_rating: 4.5 }],
  ])('"%s" is read as filters', async (query, filters) => {
    const { parameters } = await (await send('POST', '/rest/ai_search/parse', { query })).json();
    expect(parameters).toEqual({ sort_by: 'recommended', ...filters });
  });

  test.each([
    ['English', 'US', english],
    ['Spanish', 'US', spanish],
    ['Spanish', 'ES', spanish],
    ['German', 'DE', german],
  ])('what the home search field suggests in %s finds deals in %s', async (_language, market, messages) => {
    const headers = { 'x-marketplace': market };
    const { exampleQueries } = messages['components.home'].llmSearchInterface;
    const findsNothing = async (example: string) => {
      const parsed = await send('POST', '/rest/ai_search/parse', { query: example }, headers);
      const { query, max_price: maxPrice = 999 } = (await parsed.json()).parameters;
      const list = await send(
        'GET',
        `/rest/deals?${new URLSearchParams({ query, maxPrice })}`,
        undefined,
        headers,
      );
      return (await list.text()).includes('deal_hash') ? [] : [example];
    };
    expect((await Promise.all(exampleQueries.map(findsNothing))).flat()).toEqual([]);
  });

  test('a German word is put right with another', async () => {
    const answer = await send('GET', '/rest/deals?query=Staubsuager', undefined, { 'x-marketplace': 'DE' });
    expect(answer.headers.get('x-search-corrected-query')).toBe('staubsauger');
  });

  test('outside the US every answer names its market', async () => {
    const answer = await send('GET', '/rest/deals?limit=3', undefined, { 'x-marketplace': 'UK' });
    expect(await answer.json()).toMatchObject({
      currency: 'GBP',
      marketplace_id: 'A1F83G8C2ARO7P',
      data: [{ currency: 'GBP' }, { currency: 'GBP' }, { currency: 'GBP' }],
    });
    expect((await send('GET', '/rest/deals', undefined, { 'x-marketplace': 'XX' })).status).toBe(400);
  });
});

describe('rights', () => {
  test.each([
    ['GET', '/rest/user/savings'],
    ['GET', '/rest/user/favorites'],
    ['GET', '/rest/deals?likedOnly=true'],
    ['GET', '/rest/deals/promo-codes/counts'],
    ['POST', '/rest/community/posts'],
  ])('%s %s is for signed-in shoppers', async (method, path) => {
    const body = method === 'POST' ? { title: 'Hello' } : undefined;
    const { session } = await signIn();
    const authorization = `Bearer ${session.access_token}`;
    expect((await send(method, path, body)).status).toBe(401);
    expect((await send(method, path, body, { authorization: `${authorization}x` })).status).toBe(401);
    expect((await send(method, path, body, { authorization, 'x-user-id': 'somebody-else' })).status).toBe(
      403,
    );
    expect((await send(method, path, body, { authorization })).ok).toBe(true);
  });

  test("the newsletter takes only the caller's own address", async () => {
    const { session, user, client } = await signIn();
    const tokens = { 'x-access-token': session.access_token, 'x-refresh-token': session.refresh_token };
    const unsubscribe = async (email: unknown, headers: Record<string, string>) =>
      (await send('POST', '/web/api/beehiiv/unsubscribe', { email }, headers)).status;
    expect(await unsubscribe(user.email, {})).toBe(401);
    expect(await unsubscribe(user.email, { ...tokens, 'x-refresh-token': 'other' })).toBe(401);
    expect(await unsubscribe(shoppers[1]?.email, tokens)).toBe(403);
    expect(await unsubscribe(user.email, tokens)).toBe(200);
    expect((await client.from('newsletter').select('*')).data ?? []).toEqual([]);
  });

  test('a shopper reaches the own rows only, and no rights', async () => {
    const { client, user } = await signIn();
    expect((await newClient().from('liked_products').select('*')).data).toEqual([]);
    expect((await client.from('users').select('id')).data).toEqual([{ id: user.id }]);
    expect((await client.from('users').update({ is_admin: true }).eq('id', user.id)).error?.code).toBe(
      '42501',
    );
    const foreign = await client.from('liked_products').insert({ asin: 'B0', user_id: shoppers[1]?.id });
    expect(foreign.error?.code).toBe('42501');
    expect((await client.rpc('set_influencer_mode', { p_enabled: true })).error).not.toBeNull();
  });

  test('a refresh token is good for one use', async () => {
    const { client, session } = await signIn();
    expect((await client.auth.refreshSession()).error).toBeNull();
    const again = await newClient().auth.refreshSession({ refresh_token: session.refresh_token });
    expect(again.error?.code).toBe('refresh_token_not_found');
  });
});

describe('failures to order', () => {
  afterEach(() => control('POST', 'reset'));

  test('the primary address can be down while the fallback answers', async () => {
    await control('PUT', 'settings', { primaryDown: true });
    await expect(send('GET', '/rest/marketplace')).rejects.toThrow('fetch failed');
    expect((await send('GET', '/rest-fallback/marketplace')).status).toBe(200);
  });

  test('a failure hits as many calls as asked for', async () => {
    await control('POST', 'faults', { path: '/rest/trending*', status: 503, times: 2 });
    const statuses = [];
    for (let i = 0; i < 3; i++) statuses.push((await send('GET', '/rest/trending_searches')).status);
    expect(statuses).toEqual([503, 503, 200]);
  });

  test('an answer in the wrong currency', async () => {
    await control('POST', 'faults', { path: '/rest/deals', wrongCurrency: true, times: 1 });
    expect((await deals('limit=1'))[0]?.currency).toBe('EUR');
    expect((await deals('limit=1'))[0]?.currency).toBe('USD');
  });

  test('deals end when the clock moves on', async () => {
    const [deal] = await deals('store=amazon&limit=1');
    await control('PATCH', `deals/${deal?.deal_hash}`, { endsInMinutes: 30 });
    expect(await deals('store=amazon&limit=1')).toEqual([
      expect.objectContaining({ deal_hash: deal?.deal_hash }),
    ]);
    await control('PUT', 'settings', { moveClockByMs: 3_600_000 });
    expect((await deals('store=amazon&limit=1'))[0]?.deal_hash).not.toBe(deal?.deal_hash);
  });

  test('what a shopper has saved stays, also when deals end', async () => {
    async function savings() {
      const { session } = await signIn();
      const headers = { authorization: `Bearer ${session.access_token}` };
      return (await (await send('GET', '/rest/user/savings', undefined, headers)).json()).total_savings;
    }
    const before = await savings();
    await control('PUT', 'settings', { moveClockByMs: 20 * 3_600_000 });
    expect(await savings()).toBe(before);
  });

  test('every request is on record with its headers and body', async () => {
    await send(
      'POST',
      '/rest/deal-impressions/seen',
      { source: 'explore', items: [] },
      { 'x-anonymous-id': 'device-1' },
    );
    const [entry] = await (await control('GET', 'requests')).json();
    expect(entry).toMatchObject({
      method: 'POST',
      path: '/rest/deal-impressions/seen',
      headers: { 'x-anonymous-id': 'device-1' },
      body: { source: 'explore', items: [] },
      status: 200,
    });
  });
});

describe('rights in the community', () => {
  const [MIA, THEO, ADA] = [0, 1, 2];
  const MIAS_POST = 'posts/post-13';
  const THEOS_POST = 'posts/post-14';
  beforeEach(() => control('POST', 'reset'));

  async function as(shopper: number, method: string, path: string, body?: object) {
    const { session } = await signIn(shoppers[shopper]);
    return send(method, `/rest/community/${path}`, body, { authorization: `Bearer ${session.access_token}` });
  }
  const read = async (shopper: number, path: string) => (await as(shopper, 'GET', path)).json();

  test.each([
    ['the author edits', MIA, 'PUT', MIAS_POST, { title: 'A new title' }, 200],
    ['a title has its least length', MIA, 'PUT', MIAS_POST, { title: 'No' }, 400],
    ['a body has its limit', MIA, 'POST', 'posts', { title: 'Long', body: 'x'.repeat(2001) }, 400],
    ['so has a comment', MIA, 'POST', `${MIAS_POST}/comments`, { comment_text: 'x'.repeat(2001) }, 400],
    ['a member deletes nothing of others', THEO, 'DELETE', MIAS_POST, undefined, 403],
    ['a moderator edits nothing of others', ADA, 'PUT', MIAS_POST, { title: 'A new title' }, 403],
    ['a moderator deletes anything', ADA, 'DELETE', MIAS_POST, undefined, 200],
    ['nobody reports themselves', MIA, 'POST', `${MIAS_POST}/report`, { reason: 'spam' }, 400],
  ])('%s', async (_, shopper, method, path, body, status) => {
    expect((await as(shopper, method, path, body)).status).toBe(status);
  });

  test("a moderator deletes another's comment, but cannot rewrite it", async () => {
    const path = `comments/${(await read(ADA, `${MIAS_POST}/comments`)).comments[0].id}`;
    expect((await as(ADA, 'PUT', path, { comment_text: 'Changed' })).status).toBe(403);
    expect((await as(ADA, 'DELETE', path)).status).toBe(200);
  });

  test('a block hides posts and comments both ways', async () => {
    await as(MIA, 'PUT', `users/${shoppers[THEO]?.id}/relation`, { kind: 'block' });
    expect((await read(THEO, 'posts?q=mango')).posts).toEqual([]);
    expect((await read(THEO, `${THEOS_POST}/comments`)).comments).toEqual([]);
    expect((await read(MIA, `${MIAS_POST}/comments`)).comments).toEqual([]);
  });

  test('a deleted post takes its comments along', async () => {
    const comments = async () => (await read(MIA, `users/${shoppers[THEO]?.id}`)).user.recent_comments;
    expect(await comments()).toMatchObject([{ post_id: 'post-13' }]);
    await as(MIA, 'DELETE', MIAS_POST);
    expect(await comments()).toEqual([]);
  });

  test('the reports of two members hide a post', async () => {
    for (const shopper of [THEO, THEO, ADA]) {
      expect((await read(MIA, 'posts?q=mango')).posts).toHaveLength(1);
      await as(shopper, 'POST', `${MIAS_POST}/report`, { reason: 'spam' });
    }
    expect(await read(MIA, 'posts?q=mango')).toMatchObject({ posts: [], hidden: [{ id: 'post-13' }] });
  });

  test('a short link leads to a product, always to the same', async () => {
    const follow = async () => (await read(MIA, 'resolve-link?url=https://link.korvanta.example/a1b2')).url;
    const product = extractCommunityProduct(await follow());
    const found = await (await send('POST', '/rest/deals/detail/asins', [product?.id])).json();
    expect(found).toMatchObject({ [product!.id]: { asin: product?.id } });
    expect(extractCommunityProduct(await follow())).toEqual(product);
  });

  test('a store lets only its own posts through', async () => {
    expect((await read(MIA, 'posts?store=walmart')).posts).toMatchObject([
      { store: 'walmart' },
      { store: 'walmart' },
    ]);
  });
});

test('long answers come packed, and pictures no wider than asked', async () => {
  const answer = await send('GET', '/rest/collections?types=seasonal&includeDeals=true');
  expect(answer.headers.get('content-encoding')).toBe('gzip');
  const [{ metadata }] = await answer.json();
  const address: string = metadata.graphic.imageURL;
  const widthOf = async (variant: string) => {
    const picture = await nodeFetch(address.replace(/public$/, variant));
    return (await sharp(await picture.arrayBuffer()).metadata()).width;
  };
  expect([await widthOf('public'), await widthOf('w=64'), await widthOf('w=9999')]).toEqual([1200, 64, 1200]);
  expect(colorSampleUri(address.replace(`${backend.url}/media`, MEDIA_BASE_URL))).toMatch(/w=64$/);
});

test('words in pictures are set in the typeface of the app', async () => {
  const draw = async (family: string) => {
    const text = `<text y="80" font-size="80" font-family="${family}" font-weight="700">Qy</text>`;
    const picture = await mediaPicture(
      `<svg xmlns="http://www.w3.org/2000/svg" width="99" height="99">${text}</svg>`,
    );
    return Buffer.from(await picture.arrayBuffer()).toString('base64');
  };
  expect(await draw('Plus Jakarta Sans')).not.toBe(await draw('No such typeface'));
});

test.each([
  ['a guest', 401],
  ['mia', 403],
  ['uma', 403],
  ['admin', 200],
])('previews, test pushes and the influencer mode answer %s with %d', async (name, status) => {
  const shopper = shopperNamed(name);
  const { client, session } = shopper ? await signIn(shopper) : { client: newClient(), session: null };
  const headers: Record<string, string> = session ? { authorization: `Bearer ${session.access_token}` } : {};
  const push = { tokens: [name], deal_hash: 'hash', title: 'Test' };
  const isAllowed = status === 200;

  expect((await send('GET', '/rest-fallback/previews', undefined, headers)).status).toBe(status);
  expect((await send('POST', '/web/api/admin/send-notification', push, headers)).status).toBe(status);
  expect(await (await send('POST', '/push/collect', { token: name })).json()).toHaveLength(isAllowed ? 1 : 0);
  expect((await client.rpc('set_influencer_mode', { p_enabled: false })).error === null).toBe(isAllowed);
});
