import { mmkv } from '@/lib/storage';
import { reply, scriptFetch } from '@korvanta/api/testing/scriptedFetch';
import type { ProductDeal } from '@korvanta/utils';

import { getCachedCollections } from './collectionsCache';
import { pinPromoCodeSpotlight } from './promoSpotlight';
import {
  clearCollectionCache,
  COLLECTION_QUERY_STALE_TIME,
  getCacheKey,
  loadCollectionPage,
} from './sectionPages';

const KEY = 'collections_cache-US-all-meta';
const HOUR = 3_600_000;
const NOW = 10 * HOUR;
const OLD = [{ slug: 'old', title: 'Old' }];
const NEW = [{ slug: 'new', title: 'New' }];

const entry = (age: number, collections: unknown = OLD) =>
  JSON.stringify({ timestamp: NOW - age, collections });

beforeEach(() => {
  mmkv.getAllKeys().forEach((key) => mmkv.remove(key));
  jest.spyOn(Date, 'now').mockReturnValue(NOW);
  jest.spyOn(console, 'error').mockImplementation(() => {});
});

test('a fresh list comes at once, and is renewed for who asks', async () => {
  mmkv.set(KEY, entry(HOUR - 1));
  const requests = scriptFetch(() => reply(NEW));
  expect(await getCachedCollections()).toEqual(OLD);
  expect(requests).toEqual([]);
  expect(await new Promise((resolve) => void getCachedCollections({}, resolve))).toEqual(NEW);
  expect(await getCachedCollections()).toEqual(NEW);
});

test.each([
  ['an hour old', entry(HOUR)],
  ['from the future', entry(-1)],
  ['cut off', entry(0).slice(0, 30)],
  ['no list of collections', entry(0, [null])],
])('an entry that is %s counts as none', async (_, text) => {
  mmkv.set(KEY, text);
  scriptFetch((__, index) => (index === 0 ? reply({}, 404) : reply(NEW)));
  await expect(getCachedCollections()).rejects.toThrow();
  expect(await getCachedCollections()).toEqual(NEW);
});

test("a shelf's page is kept for five minutes, or until that very shelf is cleared; a new run removes older ones", async () => {
  const ageOf = { yesterday: 24 * HOUR, justNow: COLLECTION_QUERY_STALE_TIME - 1 };
  for (const [slug, age] of Object.entries(ageOf))
    mmkv.set(getCacheKey(slug, 1, 'US', 5), JSON.stringify({ data: { deals: [] }, timestamp: NOW - age }));
  const requests = scriptFetch(() => reply({ deals: [], page: 1, has_next: true }));
  const asksAgain = async () => {
    const before = requests.length;
    await loadCollectionPage('top_50', 1, 5, 'US');
    return requests.length > before;
  };
  await asksAgain();
  expect(mmkv.getAllKeys()).toEqual(['justNow', 'top_50'].map((slug) => getCacheKey(slug, 1, 'US', 5)));
  await clearCollectionCache('top');
  expect(await asksAgain()).toBe(false);
  await clearCollectionCache('top_50');
  expect(await asksAgain()).toBe(true);
  jest.spyOn(Date, 'now').mockReturnValue(NOW + COLLECTION_QUERY_STALE_TIME);
  expect(await asksAgain()).toBe(true);
});

test('a spotlight leads the list while it runs, and stands there only', () => {
  const deals = [
    { asin: 'A', deal_hash: 'a' },
    { asin: 'B', deal_hash: 'b' },
  ] as ProductDeal[];
  const spotlight = {
    id: 's',
    startsAt: new Date(0).toISOString(),
    endsAt: new Date(NOW).toISOString(),
    deal: deals[1]!,
  };
  expect(pinPromoCodeSpotlight(deals, spotlight, NOW - 1)).toEqual([
    { ...deals[1], is_sponsored: true, promo_spotlight_id: 's' },
    deals[0],
  ]);
  expect(pinPromoCodeSpotlight(deals, spotlight, NOW)).toBe(deals);
});
