import { getMarketplaceCapabilities } from '@korvanta/marketplace';
import type { ProductDeal } from '@korvanta/utils';

import { createApiClient } from '../client';
import { ApiError } from '../errors';
import { buildUrl } from '../query';
import { reply, scriptFetch, silence } from '../testing/scriptedFetch';
import type { ApiRequestOptions } from '../types';
import { createEndpoints } from './createEndpoints';

const client = createApiClient({ primaryUrl: 'https://backend.test' });
const api = createEndpoints(client);
const request = jest.spyOn(client, 'request');

/** Answers every request the same way, and gives what was asked. */
function answerWith(answer: unknown): void {
  request.mockReset();
  request.mockImplementation(async () => {
    if (answer instanceof Error) throw answer;
    return answer;
  });
}

const asked = () =>
  request.mock.calls.map(([path, { method, params, ...options } = {}]) => [
    `${method} ${buildUrl(path, '', params)}`,
    options,
  ]);

const ONCE: ApiRequestOptions = { retries: 1, skipFallback: true };
const PRIMARY: ApiRequestOptions = { skipFallback: true };
const TEXT: ApiRequestOptions = { ...ONCE, timeout: 15_000 };
const deal = { asin: 'B0', deal_hash: 'hash' } as ProductDeal;

/** An answer that every operation can read. */
const ANY = {
  deal: {},
  deals: [],
  posts: [],
  post: {},
  user: {},
  top_products: [],
  url: 'https://shop.test',
};

test.each<[string, ApiRequestOptions, () => unknown]>([
  ['GET /deals?page=2', { timeout: 10_000 }, () => api.deals.list({ page: 2 })],
  ['GET /deals', { timeout: 4000 }, () => api.deals.list({}, { timeout: 4000 })],
  [
    'GET /deals/promo-spotlight',
    { ...ONCE, marketplace: 'UK', cache: 'no-store', silent: true },
    () => api.deals.getPromoCodeSpotlight('UK'),
  ],
  [
    'POST /deals/detail/hashes?a=1&fallback=false',
    { body: ['x'] },
    () => api.deals.getByHashes(['x'], { fallback: false, params: { a: 1 } }),
  ],
  ['POST /deals/detail/asins', { body: ['x'] }, () => api.deals.getByAsins(['x'])],
  [
    'POST /deals/detail/variants',
    { body: [{ deal_hash: 'x' }] },
    () => api.deals.getVariantsByHashes([{ deal_hash: 'x' }]),
  ],
  ['GET /deals/descriptions?asins=a%2Cb', {}, () => api.deals.getDescriptions(['a', 'b'])],
  ['GET /deals/collections/params?id=top_50', {}, () => api.deals.getCollectionParams('top_50')],
  ['GET /deals/detail/hash/a%2Fb%2B%3D%3A?include_variants=false', {}, () => api.deals.getByHash('a/b+=:')],
  [
    'GET /deals/detail/hash/x?include_variants=true&showCommissionAndCC=true&platform=walmart',
    {},
    () => api.deals.getByHash('x', true, { showCommissionAndCC: true, platform: 'walmart' }),
  ],
  ['GET /deals/detail/slug/tv-55?include_variants=false', {}, () => api.deals.getBySmartSlug('tv-55')],
  ['GET /deals/deal?id=7', {}, () => api.deals.getById('7')],
  ['GET /deals/brands/similar?brand=LG', {}, () => api.deals.getBrandSimilar({ brand: 'LG' })],
  [
    'POST /deals/manual-promo/refresh',
    { body: { deal_hash: 'x' } },
    () => api.deals.refreshManualPromoVerification('x'),
  ],
  ['GET /collections?types=a%2Cb', {}, () => api.collections.list({ types: ['a', 'b'] })],
  ['GET /collections/top_50', {}, () => api.collections.getBySlug('top_50')],
  ['GET /collections/carousel/tv?page=1&limit=20', {}, () => api.collections.getItems({ slug: 'tv' })],
  [
    'GET /collections/carousel/tv?page=2&limit=5&is_staged=true',
    { timeout: 8000 },
    () => api.collections.getItems({ slug: 'tv', page: 2, limit: 5, is_staged: true, timeout: 8000 }),
  ],
  ['GET /collections/household-aisles', {}, () => api.collections.getHouseholdAisles()],
  ['GET /collections/household-aisle/bath', {}, () => api.collections.getHouseholdAisleDetail('bath')],
  ['GET /collections/fashion/previews', {}, () => api.categories.getFashionPreviews()],
  [
    'GET /collections/fashion/children?path=women%2Fshoes',
    { timeout: 25_000 },
    () => api.categories.getFashionChildren('women/shoes'),
  ],
  ['GET /collections/category/tech/aisles', {}, () => api.categories.getAisles('tech')],
  ['GET /collections/category/tech/aisle/tv', {}, () => api.categories.getAisleDetail('tech', 'tv')],
  ['GET /deals/brands?query=l&group_by=alpha', {}, () => api.brands.listAlphabetical({ query: 'l' })],
  ['GET /deals/name_brands?category=tech', {}, () => api.brands.getNameBrands({ category: 'tech' })],
  ['GET /name_brands', {}, () => api.brands.getSummary()],
  ['GET /deals/brands/slug/lg', {}, () => api.brands.getBySlug('lg')],
  ['GET /deals/brands/resolve?name=L+G', {}, () => api.brands.resolve('L G')],
  ['GET /deals/promo-codes/counts', { retries: 2 }, () => api.promo.getCounts()],
  ['POST /attribution/ad-ids', PRIMARY, () => api.attribution.registerAdIds(undefined as never)],
  [
    'GET /deeplink/ads-shortlink?a=1',
    { ...ONCE, timeout: 10_000 },
    () => api.deeplink.getAdsShortLink({ a: 1 }),
  ],
  ['POST /deeplink/walmart-visit?asin=1%202', {}, () => api.deeplink.recordWalmartVisit({ asin: '1 2' })],
  ['GET /user/savings?details=1', PRIMARY, () => api.savings.get({ params: { details: 1 } })],
  ['GET /user/savings', { skipFallback: false }, () => api.savings.get({ skipFallback: false })],
  ['GET /user/recently-viewed', {}, () => api.userHistory.recentlyViewed()],
  [
    'GET /user/skipped-deals?hydrate=true&limit=0&before=t&before_hash=h',
    {},
    () => api.userHistory.skippedDeals({ hydrate: true, limit: 0, before: 't', beforeHash: 'h', offset: 3 }),
  ],
  ['GET /user/skipped-deals?offset=0', {}, () => api.userHistory.skippedDeals({ before: '', offset: 0 })],
  ['GET /user/favorites', PRIMARY, () => api.favorites.list()],
  [
    'DELETE /user/favorites?type=brand&slug=lg',
    PRIMARY,
    () => api.favorites.unsave({ type: 'brand', slug: 'lg', name: 'LG' }),
  ],
  [
    'GET /user/favorites/feed?page=1&limit=24&store=b&excludeLiked=true',
    PRIMARY,
    () => api.favorites.feed({ filterQuery: 'page=9&cursor=x&store=a&store=b', excludeLiked: true }),
  ],
  [
    'POST /search_suggestions/',
    { ...PRIMARY, timeout: 3000, body: { query: 'tv ' } },
    () => api.search.getSuggestions('tv '),
  ],
  ['POST /ai_search/parse', { body: { query: 'tv' } }, () => api.aiSearch.parse(' tv ')],
  ['GET /trending_searches', { ...ONCE, silent: true }, () => api.trending.getSearches()],
  ['GET /blog/a-b', {}, () => api.blog.getBySlug('a-b')],
  ['GET /blog/a-b?include_content=true', {}, () => api.blog.getBySlugWithContent('a-b')],
  ['GET /blog/taxonomy', { retries: 1 }, () => api.blog.taxonomy()],
  ['GET /notion/pages/a-b%2Fc/bundle', {}, () => api.blog.getPageBundle('a-b/c')],
  ['GET /food-deals/calendar?from=a', {}, () => api.foodDeals.calendar({ from: 'a' })],
  [
    'GET /admin/calendar/order?day=1',
    { ...ONCE, cache: 'no-store', headers: { 'X-Ingest-Token': 'key' } },
    () => api.calendar.getOrder({ day: 1 }, 'key'),
  ],
  [
    'GET /calendar/rankings?from=a',
    { ...ONCE, cache: 'no-store', silent: true },
    () => api.calendar.rankings({ from: 'a' }),
  ],
  ['GET /deals/B0/comments?limit=20', PRIMARY, () => api.comments.list('B0')],
  [
    'POST /deals/B0/comments',
    { ...TEXT, body: { comment_text: 'Nice', deal_title: 'TV' } },
    () => api.comments.create({ asin: 'B0', comment_text: 'Nice', deal_title: 'TV' }),
  ],
  ['DELETE /comments/4', ONCE, () => api.comments.remove('4')],
  [
    'GET /community/posts?sort=hot&kind=deal&q=tv&limit=20',
    PRIMARY,
    () => api.community.listPosts({ kind: 'deal', q: ' tv ' }),
  ],
  ['GET /community/posts?sort=hot&limit=20', PRIMARY, () => api.community.listPosts({ q: ' ' })],
  ['GET /community/posts/9', PRIMARY, () => api.community.getPost('9')],
  [
    'POST /community/posts',
    { ...TEXT, body: { title: 'Found', kind: 'deal' } },
    () => api.community.createPost({ title: 'Found', kind: 'deal' }),
  ],
  [
    'GET /community/resolve-link?url=x',
    { retries: 1, silent: true },
    () => api.community.resolveDealLink('x'),
  ],
  ['POST /community/posts/9/vote', { ...ONCE, body: { value: -1 } }, () => api.community.votePost('9', -1)],
  [
    'POST /community/comments/4/reactions',
    { ...ONCE, body: { reaction: 'fire', active: true } },
    () => api.community.reactToComment('4', 'fire', true),
  ],
  [
    'POST /community/posts/9/report',
    { ...ONCE, body: { reason: 'spam' } },
    () => api.community.reportPost('9', { reason: 'spam', details: '  ' }),
  ],
  ['GET /community/me', PRIMARY, () => api.community.getMe()],
  [
    'PUT /community/users/u1/relation',
    { ...ONCE, body: { kind: 'mute' } },
    () => api.community.setUserRelation('u1', 'mute'),
  ],
  ['GET /community/posts/9/comments?page=1&limit=20', PRIMARY, () => api.community.listComments('9')],
  ['GET /community/users/u1', PRIMARY, () => api.community.getUserProfile('u1')],
])('%s', async (text, options, call) => {
  answerWith(ANY);
  await call();
  expect(asked()).toEqual([[text, options]]);
});

test('similar deals take their own query and the long time-out', async () => {
  answerWith([
    { asin: 'B1', title: 'TV' },
    { product_id: '7', platform: 'target' },
  ]);
  const deals = await api.deals.getSimilar({ title: 'TV', parent_asin: '' }, { timeout: 9000, silent: true });
  expect(asked()).toEqual([['POST /deals/similar?title=TV&enableAB=true', { timeout: 6000, silent: true }]]);
  expect(deals).toMatchObject([
    { id: 'B1', title: 'TV' },
    { id: '7', merchant_name: 'Target' },
  ]);
});

test.each(['', '.', '..'])('"%s" is no slug, and nothing is sent for it', async (slug) => {
  answerWith(ANY);
  const calls = [
    () => api.deals.getByHash(slug),
    () => api.collections.getBySlug(slug),
    () => api.categories.getAisleDetail('tech', slug),
    () => api.brands.getBySlug(slug),
    () => api.blog.getAuthorBySlug(slug),
    () => api.community.getPost(slug),
  ];
  for (const call of calls) await expect(call()).rejects.toMatchObject({ statusCode: 404 });
  expect(request).not.toHaveBeenCalled();
  await api.collections.getBySlug('../deals?x=1');
  expect(request.mock.calls[0]?.[0]).toBe('/collections/..%2Fdeals%3Fx%3D1');
});

describe('deals', () => {
  test.each([
    ['an item deal', { platform: 'Walmart', product_id: '7' }, { platform: 'Walmart', asin: '7' }],
    ['a custom deal', { is_custom: true, product_id: '8' }, { is_custom: true, asin: '8' }],
    ['one told by its hash', { deal_hash: 'walmart:9' }, { platform: 'walmart', asin: '9' }],
    ['an Amazon deal', { asin: 'B0', deal_hash: 'abc' }, { asin: 'B0' }],
  ])('%s becomes a record', async (_, raw, expected) => {
    answerWith([raw, null]);
    expect(await api.deals.list()).toMatchObject([expected]);
  });

  test('keep the paging fields of their page', async () => {
    const page = { deals: [{ asin: 'B0' }], next_cursor: { rank: 20 }, has_more: true };
    answerWith(page);
    expect(await api.deals.list()).toMatchObject(page);
  });

  test('of an empty answer are a time-out, and of no list an error', async () => {
    answerWith(null);
    await expect(api.deals.list()).rejects.toMatchObject({ name: 'TimeoutError' });
    answerWith({});
    await expect(api.deals.list()).rejects.toMatchObject({ name: 'BackendError' });
  });

  test('are never made of an answer that is no record', async () => {
    answerWith('Service unavailable');
    for (const call of [() => api.deals.getByHash('x'), () => api.deals.getById('7')]) {
      await expect(call()).rejects.toMatchObject({ name: 'BackendError', statusCode: 502 });
    }
  });

  test('come by key without the money beside them', async () => {
    answerWith({ 'walmart:7': { deal_hash: 'walmart:7' }, currency: 'GBP', marketplace_id: 'M' });
    expect(Object.keys(await api.deals.getByHashes(['walmart:7']))).toEqual(['walmart:7']);
  });
});

test('an odd entry costs no other search suggestion', async () => {
  const brand = { brand_name: 'Velmora' };
  const collection = { slug: 'velvet', title: 'Velvet' };
  answerWith({ suggestions: [null, 'velvet'], brands: [null, {}, brand], collections: [7, collection] });
  const found = { suggestions: ['velvet'], brands: [brand], collections: [collection] };
  expect(await api.search.getSuggestions('vel')).toEqual(found);
  answerWith({ suggestions: 'velvet', brands: {} });
  expect(await api.search.getSuggestions('vel')).toEqual({ suggestions: [], brands: [], collections: [] });
});

test('an odd article or food deal costs no other', async () => {
  answerWith({ deals: [null, { title: 'Pie' }, { deal_hash: 'pie' }] });
  expect((await api.foodDeals.calendar({})).deals).toEqual([{ deal_hash: 'pie' }]);
  answerWith({
    posts: [null, { title: 'No address' }, { slug: 'tea', tags: [7, 'food'] }, { slug: 'mugs', tags: 'x' }],
  });
  expect((await api.blog.list()).posts).toEqual([
    { slug: 'tea', tags: ['food'] },
    { slug: 'mugs', tags: [] },
  ]);
});

test('collections, follows and brands are read without what is odd in them', async () => {
  const brands = [
    null,
    { brand_name: 7 },
    { brand_name: 'LG', top_deals: 'none' },
    { brand_name: 'Lia', deals_count: '9' },
  ];
  const sound = [
    { brand_name: 'LG', top_deals: [] },
    { brand_name: 'Lia', deals_count: 9 },
  ];
  answerWith(brands);
  expect(await api.brands.list()).toEqual(sound);
  answerWith({ L: brands, M: null, currency: 'USD' });
  expect(await api.brands.listAlphabetical()).toEqual({ L: sound, M: [] });
  const metadata = { color: 7, graphic: { link: {}, title: 'Warm', width: 3 }, giveaway: 'no' };
  answerWith([null, { slug: 'a' }, { slug: 'b', title: 'B', image: null, metadata }]);
  expect(await api.collections.list()).toEqual([
    { slug: 'b', title: 'B', metadata: { graphic: { title: 'Warm', width: 3 } } },
  ]);
  const brand = { type: 'brand', slug: 'lg', name: 'LG' };
  answerWith({ brands: [null, brand, { type: 'brand' }], categories: 'none' });
  expect(await api.favorites.list()).toEqual({ brands: [brand], categories: [] });
});

test('a list of which nothing can be read has failed, an empty one has not', async () => {
  answerWith([{ brand_name: 7, asin: 7 }, null]);
  await expect(api.brands.list()).rejects.toThrow('list of brands');
  await expect(api.deals.list()).rejects.toThrow('list of deals');
  answerWith([]);
  expect(await api.brands.list()).toEqual([]);
});

test.each([
  ['nothing', null],
  [
    'fields of another type',
    { posts: 7, categories: 7, recent_posts: 7, user: { recent_posts: 7 }, post: null },
  ],
])('an answer of %s fails as the backend does', async (_, answer) => {
  answerWith(answer);
  const calls = [
    () => api.community.listPosts(),
    () => api.community.getPost('7'),
    () => api.community.getUserProfile('7'),
    () => api.community.listCategories(),
  ];
  for (const call of calls) {
    await expect(call()).rejects.toMatchObject({ name: 'BackendError', statusCode: 502 });
  }
});

describe('an affiliate link is made', () => {
  const { hash_suffix } = getMarketplaceCapabilities('CA');
  const { marketplace_id } = getMarketplaceCapabilities('UK');
  const canadian = { ...deal, deal_hash: `x${hash_suffix}` };

  test.each<[string, ApiRequestOptions, ApiRequestOptions]>([
    ['in the market of the deal', {}, { marketplace: 'CA' }],
    ['in the one that the caller names', { marketplace: 'DE' }, { marketplace: 'DE' }],
    ['as a header says', { headers: { 'x-marketplace': 'US' } }, { headers: { 'x-marketplace': 'US' } }],
  ])('%s', async (_, options, sent) => {
    answerWith({ https_url: 'x' });
    const body = { deal: canadian, platform_os: 'android' } as const;
    await api.deeplink.generate(body, options);
    expect(asked()).toEqual([['POST /deeplink/generate', { ...sent, body }]]);
  });

  test('for no deal whose markets disagree', async () => {
    answerWith({});
    const body = { deal: { ...canadian, marketplace_id }, platform_os: 'android' } as const;
    await expect(api.deeplink.generate(body)).rejects.toThrow('affiliate_unavailable');
    expect(request).not.toHaveBeenCalled();
  });
});

describe('the web API', () => {
  test.each([
    [{ status: true }, true],
    [{ valid: false, status: true }, false],
    [{ last_verified_time: 7 }, false],
  ])('answers %p about a promo code', async (answer, valid) => {
    const sent = scriptFetch(() => reply(answer));
    expect(await api.promo.verify('B0', 'SAVE', 'null')).toEqual({ valid });
    expect(sent[0]).toMatchObject({ method: 'POST', body: '{"asin":"B0","code":"SAVE"}' });
    expect(sent[0]?.headers).toMatchObject({ 'x-marketplace': 'US' });
  });

  test('fails with its status', async () => {
    scriptFetch(() => reply({}, 500));
    const report = { deal, source: 'Korvanta App' };
    await expect(api.report.reportDeal(report)).rejects.toThrow('HTTP 500: Internal Server Error');
  });

  test('is not waited for endlessly', async () => {
    jest.useFakeTimers();
    scriptFetch(silence);
    const failure = expect(api.promo.verify('B0', 'SAVE')).rejects.toThrow('Request timeout');
    await jest.advanceTimersByTimeAsync(30_000);
    jest.useRealTimers();
    await failure;
  });
});

describe('community posts', () => {
  const post = (vote_score: number, created_at: string, category?: string) => ({
    title: 'Found',
    vote_score,
    created_at,
    category,
  });

  test('are not taken for none where another page has answered', async () => {
    answerWith('Please log in');
    await expect(api.community.listPosts()).rejects.toMatchObject({ statusCode: 502 });
  });

  test('have a title and a known category', async () => {
    const untitled = { ...post(1, ''), title: null };
    answerWith({ posts: [null, untitled, post(1, '', ' Electronics '), post(1, '', 'odd'), post(1, '')] });
    const { posts } = await api.community.listPosts();
    expect(posts.map(({ category }) => category)).toEqual(['tech', 'other', 'other']);
    answerWith({ post: { ...untitled, body: 'Still here' } });
    expect((await api.community.getPost('p')).post).toMatchObject({ title: '', body: 'Still here' });
  });

  test('stand in forums, which a backend may not serve yet', async () => {
    answerWith(new ApiError('HTTP 404: Not Found', 404));
    expect(await api.community.listSubforums()).toMatchObject({
      subforums: [{ slug: 'black-friday-2026' }],
      now: null,
    });
    answerWith(new ApiError('HTTP 500: Oops', 500));
    await expect(api.community.listSubforums()).rejects.toMatchObject({ statusCode: 500 });
  });

  test('of all kinds are put together for a backend that cannot do it', async () => {
    request.mockReset();
    request.mockImplementation(async (_, { params } = {}) => {
      if (params?.kind === 'all') throw new ApiError('HTTP 400: Bad Request - invalid_kind', 400);
      if (params?.kind === 'deal') return { posts: [post(5, '2026-01-01'), post(1, '2026-01-03')] };
      return { posts: [post(3, '2026-01-02')], has_more: true, next_cursor: 'next' };
    });
    const scores = (posts: { vote_score: number }[]) => posts.map(({ vote_score }) => vote_score);
    const page = await api.community.listPosts({ kind: 'all' });
    expect(scores(page.posts)).toEqual([5, 3, 1]);
    expect(page).toMatchObject({ has_more: true, next_cursor: 'kinds:{"feedback":"next"}' });

    request.mockClear();
    const recent = await api.community.listPosts({ kind: 'all', sort: 'recent' });
    expect(scores(recent.posts)).toEqual([1, 3, 5]);
    const next = await api.community.listPosts({ kind: 'all', cursor: page.next_cursor });
    expect(scores(next.posts)).toEqual([3]);
    expect(request.mock.calls.map(([, options]) => options?.params?.kind)).toEqual([
      'deal',
      'feedback',
      'feedback',
    ]);
  });
});
