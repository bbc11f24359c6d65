import { Hono } from 'hono';

import { DEFAULT_MARKET, getMarketplaceCapabilities, type Market } from '@korvanta/marketplace';
import { isRecord } from '@korvanta/utils/isRecord';

import { catalogAnswer, languageOf, marketOf, refuse } from '../caller';
import { collectionDeals, findCollection, titleIn } from '../catalog/collections';
import type { Deal } from '../catalog/deal';
import { isInAisle } from '../catalog/filters';
import { inMoneyOf } from '../catalog/money';
import { pageOf } from '../catalog/paging';
import { nameIn } from '../catalog/products';
import { sortDeals } from '../catalog/sorting';
import { defineFeature } from '../feature';
import { collections } from '../seed/collections';
import type { CollectionSeed } from '../seed/collectionSeed';

/** Curated collections and their shelves. */
export default defineFeature((backend) => {
  const { catalog, clock } = backend;
  const startedAt = clock.now();
  let newTopPicks = 0;

  function dealsOf(collection: CollectionSeed, market: Market) {
    // New top picks are the next best deals: they come first, and push the last ones out.
    const { size } = collection;
    const more = collection.slug === 'top_50' ? newTopPicks : 0;
    const deals = collectionDeals({ ...collection, size: size + more }, catalog.listed(market), clock.now());
    // One of the top picks, far down, has no picture.
    const bare =
      collection.slug === 'top_50' &&
      catalog.listed(market).find(({ productId }) => productId === 'B0NOPIC000');
    if (bare && !deals.includes(bare)) deals.splice(Math.min(size, deals.length) - 5, 1, bare);
    return [...deals.slice(size).reverse(), ...deals].slice(0, Math.min(size, deals.length));
  }

  /** A collection's deals, or for "name_brand::" and a name those of that brand. */
  function shelfOf(slug: string, market: Market) {
    const brand = /^name_brand::(.+)/.exec(slug)?.[1];
    if (!brand) return dealsOf(findCollection(slug, market) ?? refuse(404, 'no such collection'), market);
    const own = [...catalog.listed(market), ...catalog.outer(market)].filter((deal) => deal.brand === brand);
    return sortDeals(own, 'recommended');
  }

  return {
    control: new Hono().post('/top-picks', async (c) => {
      newTopPicks += Number((await c.req.json<{ count?: number }>()).count) || 1;
      return c.json({ newTopPicks });
    }),
    rest: new Hono()
      .get('/collections', (c) => {
        const market = marketOf(c);
        const types = c.req.query('types')?.split(',').filter(Boolean) ?? [];
        const withDeals = c.req.query('includeDeals') === 'true';
        const found = collections
          .filter((entry) => types.length === 0 || entry.types.some((type) => types.includes(type)))
          .map((entry) => ({
            ...wireCollection(entry, market, startedAt, languageOf(c)),
            ...(withDeals && {
              deals: dealsOf(entry, market)
                .slice(0, 12)
                .map(({ wire }) => wire),
            }),
          }));
        return catalogAnswer(c, found);
      })
      .get('/collections/carousel/:slug', (c) => {
        const market = marketOf(c);
        const slug = c.req.param('slug');
        const collection = findCollection(slug, market);
        const subcategories = c.req.query('subcategories')?.split('|');
        const deals = shelfOf(slug, market).filter(
          (deal) => !subcategories || subcategories.some((name) => isInAisle(deal, name)),
        );
        const { items, page, start, hasMore } = pageOf(deals, c.req.query());
        const isRanked = collection?.slug.startsWith('top');
        return catalogAnswer(c, {
          deals: items.map((deal, place) => ({
            ...deal.wire,
            ...(start + place < (collection?.withoutAsin ?? 0) && { asin: undefined }),
            ...(isRanked && { today_top_deals_position: start + place + 1 }),
          })),
          page,
          has_next: hasMore,
          ig_word: collection?.slug === 'top_50' ? 'SAVE' : '',
        });
      })
      .get('/collections/:slug', (c) => {
        const market = marketOf(c);
        const collection = findCollection(c.req.param('slug'), market) ?? refuse(404, 'no such collection');
        return catalogAnswer(c, wireCollection(collection, market, startedAt, languageOf(c)));
      })
      .get('/deals/collections/params', (c) => {
        const collection =
          findCollection(c.req.query('id') ?? '', marketOf(c)) ?? refuse(404, 'no such collection');
        return catalogAnswer(c, collectionParameters(collection, dealsOf(collection, marketOf(c))));
      }),
  };
});

/** Outside the US the collections are the market's own boards, whose slugs start with its prefix. */
function wireCollection(
  collection: CollectionSeed,
  market: Market,
  startedAt: number,
  language: ReturnType<typeof languageOf>,
) {
  const { board_prefix } = getMarketplaceCapabilities(market);
  const slug = market === DEFAULT_MARKET ? collection.slug : `${board_prefix}${collection.slug}`;
  // Some pictures have words in them.
  const pictures = market === 'DE' ? 'media://collections-de' : 'media://collections';
  const picture = `${pictures}/${collection.slug}/public`;
  const { seasonalTitle, graphic } = collection.metadata ?? {};
  // Every market shows the seasonal cards of the US, so their words go by the phone.
  const inWords = (text: unknown) => nameIn(language === 'de' ? 'DE' : 'US', String(text));
  return {
    slug,
    title: titleIn(market, collection.title),
    image: collection.withoutArtwork ? '' : picture,
    buttonLabel: 'Shop Now',
    badge: collection.badge ?? '',
    types: collection.types,
    ...(collection.order && { typeOrderMap: collection.order, type_order_map: collection.order }),
    metadata: {
      ...(!collection.withoutArtwork && {
        imageURL: picture,
        iconURL: `${pictures}/${collection.slug}-icon/public`,
      }),
      color: collection.colors[0],
      linearGradient: collection.colors,
      category: collection.query.categories?.split('|')[0],
      ...(collection.drawnAfter && {
        giveaway: { drawDate: new Date(startedAt + collection.drawnAfter).toISOString() },
      }),
      ...collection.metadata,
      ...(isRecord(graphic) && {
        graphic: { ...graphic, title: inWords(graphic.title), altText: inWords(graphic.altText) },
      }),
      ...(typeof seasonalTitle === 'string' && { seasonalTitle: inMoneyOf(market, seasonalTitle) }),
    },
  };
}

/** The stored parameters of a collection, in the words that the app reads them with. */
function collectionParameters({ query, slug }: CollectionSeed, deals: Deal[]) {
  const subcategories =
    query.categories || query.categoryPaths
      ? [...new Set(deals.map(({ aisle, market }) => nameIn(market, aisle)))].slice(0, 8)
      : [];
  return {
    parameters: {
      ...(query.minPrice && { min_price: Number(query.minPrice) }),
      ...(query.maxPrice && { max_price: Number(query.maxPrice) }),
      ...(query.categories && { categories: query.categories }),
      ...(query.percentOff && { percent_off: Number(query.percentOff) }),
      ...(query.minRating && { min_rating: Number(query.minRating) }),
      ...(query.expiry_hours && { expired_at: Number(query.expiry_hours) }),
      ...Object.fromEntries(Object.entries(query).filter(([name]) => /^has[A-Z]/.test(name))),
      store: slug.startsWith('promo_codes') ? 'amazon' : 'all',
    },
    raw_response: {
      subcategories,
      categoryPaths: query.categoryPaths?.split('|') ?? [],
      selectedSubcategories: [],
    },
  };
}
