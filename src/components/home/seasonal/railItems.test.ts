import { getSeasonalPreviewSlug } from '@/lib/seasonal/cardContent';
import type { Collection, CollectionMetadata } from '@korvanta/api';
import type { ProductDeal } from '@korvanta/utils/deals/productDeal';

import { ambientColorOf, buildRailItems, nearestOffsetIndex, snapOffsetsOf } from './railItems';

const graphic = { imageURL: 'picture', width: '400', height: 380 };
const dealsOf = (...asins: string[]) =>
  asins.map((asin) => ({ asin, image: asin && 'picture' }) as ProductDeal);
const card = (slug: string, metadata: CollectionMetadata, deals?: ProductDeal[]) =>
  ({ slug, metadata, deals }) as Collection;
const drawnAt = (drawDate: string) => ({ graphic, giveaway: { drawDate } });

test('the rail holds what has something to show, and stops at each card', () => {
  const items = buildRailItems(
    [
      card('picture', { graphic }, dealsOf('A')),
      card('deals', { graphic, seasonalDisplayMode: 'deals' }, dealsOf('A', 'A', '', 'B', 'C', 'D', 'E')),
      card('flat', { graphic: { ...graphic, height: 0 } }),
      card('drawn', drawnAt('2026-01-01')),
      card('undated', drawnAt('soon')),
    ],
    Date.parse('2026-01-01'),
  );
  expect(items).toMatchObject([
    { key: 'picture', deals: [] },
    { key: 'deals', graphic: null, deals: dealsOf('A', 'B', 'C', 'D') },
    { key: 'undated' },
    { kind: 'viewAll' },
  ]);
  const offsets = snapOffsetsOf(items.map(({ width }) => width));
  expect(offsets).toEqual([0, 352, 619, 971]);
  expect([176, 177].map((position) => nearestOffsetIndex(offsets, position))).toEqual([0, 1]);
  expect(ambientColorOf(items[3]!, {})).toBe('#fba86f');
});

test.each([
  [-2, 0],
  [1, 1],
  [1.5, 2],
  [99, 2],
])('an offer that asks for place %d gets %d', (index, place) => {
  const offer = { id: 'o', membership: 'walmart_plus', url: '' } as const;
  const items = buildRailItems([card('a', { graphic }), card('b', { graphic })], 0, {
    offer,
    format: 'landscape',
    index,
  });
  expect(items[place]).toMatchObject({ kind: 'membership', width: 340, height: 255 });
});

test.each<[Collection, string | null]>([
  [card('draw', drawnAt('soon')), null],
  [card('promo_codes_only', { graphic: { ...graphic, link: '/(tabs)/top' } }), 'top50_promo_codes'],
  [card('top', { graphic: { ...graphic, link: '/(tabs)/top' } }), 'top_50'],
  [card('linked', { graphic: { ...graphic, link: '/collection?slug=toys' } }), 'toys'],
  [card('broken', { graphic: { ...graphic, link: '/collection?collection={' } }), 'broken'],
  [card('web', { graphic: { ...graphic, link: 'https://shop.example' } }), null],
])('preview %#', (collection, slug) => expect(getSeasonalPreviewSlug(collection)).toBe(slug));
