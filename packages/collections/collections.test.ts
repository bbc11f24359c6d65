import { reply, scriptFetch } from '@korvanta/api/testing/scriptedFetch';

import { getCarouselCollections } from './catalog';
import { FALLBACK_COLLECTIONS } from './collectionTables';
import {
  getPromoCategoryHref,
  getPromoCategoryParams,
  getPromoCategoryTitle,
} from './promo-category-filters';
import { getPromoCollectionDealCount } from './promoCollections';
import { isExpiredGiveawayCollection, resolveGraphicVideoURL } from './seasonalRules';

test('a market without collections is not asked; the built-in list stands in only in the US, and on request', async () => {
  jest.spyOn(console, 'error').mockImplementation(() => {});
  jest.spyOn(console, 'warn').mockImplementation(() => {});
  const requests = scriptFetch(() => reply({}, 404));
  expect(await getCarouselCollections({ marketplace: 'FR' })).toEqual([]);
  expect(requests).toEqual([]);

  expect(await getCarouselCollections()).toBe(FALLBACK_COLLECTIONS);
  expect(new URL(requests[0]!.url).search).toBe('?includeDeals=false');
  await expect(getCarouselCollections({ types: ['trending'] })).rejects.toThrow();
  await expect(
    getCarouselCollections({ marketplace: 'CA', fallbackCollectionsData: true }),
  ).rejects.toThrow();
});

test('an entry that is no collection is left out of the list', async () => {
  const tech = { slug: 'tech', title: 'Tech' };
  scriptFetch(() => reply([null, { slug: 'untitled' }, tech]));
  expect(await getCarouselCollections({ includeDeals: true })).toEqual([tech]);
});

test.each([
  ['Beauty Promo Codes', 'Beauty'],
  ['Tech (Promo Code)', 'Tech'],
  ['Home & Kitchen promocodes', 'Home & Kitchen'],
  ['Kids Promo Codes Sale', 'Kids Sale'],
  ['PROMO CODES', 'PROMO CODES'],
  ['Promo-Codes', 'Promo-Codes'],
])('the title "%s" is cleaned', (title, cleaned) => expect(getPromoCategoryTitle(title)).toBe(cleaned));

test('the address of a promo category keeps only where one came from', () => {
  const href = getPromoCategoryHref(
    'promo_codes_home',
    new URLSearchParams('from=a&sort=b&utm_source=c&from=d'),
  );
  expect(href).toMatch(/^\/\?promoCategory=Home\+%26\+Kitchen&.*&store=amazon&from=d&utm_source=c$/);
  expect(getPromoCategoryParams('constructor')).toBeNull();
});

test('a count of nothing is a count', () => {
  const fitness = { slug: 'promo_codes_fitness', deals: [{}, {}] as never };
  expect(getPromoCollectionDealCount(fitness, new Map([['Health & Wellness', 0]]))).toBe(0);
  expect(getPromoCollectionDealCount(fitness, new Map([['Sports & Outdoors', 9]]))).toBe(2);
});

test.each([
  ['1970-01-01T00:00:01Z', true],
  ['1970-01-01T00:00:02Z', false],
  ['soon', false],
])('a giveaway drawn at %s', (drawDate, isOver) =>
  expect(isExpiredGiveawayCollection({ metadata: { giveaway: { drawDate } } }, 1000)).toBe(isOver),
);

test('a Spanish picture is not covered by the English film', () => {
  const graphic = { videoURL: 'film', imageURLEs: 'cuadro' };
  expect(['es', 'es-MX'].map((locale) => resolveGraphicVideoURL(graphic, locale))).toEqual([
    undefined,
    'film',
  ]);
});
