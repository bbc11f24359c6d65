import { type Context, Hono } from 'hono';

import { catalogAnswer, marketOf, refuse, requireUserId } from '../caller';
import { HOUSEHOLD_AISLES } from './aisles';
import { collectionDeals, findCollection } from '../catalog/collections';
import type { Deal } from '../catalog/deal';
import { filterDeals } from '../catalog/filters';
import { limitOf } from '../catalog/paging';
import { products, slugOf } from '../catalog/products';
import { sortDeals } from '../catalog/sorting';
import { defineFeature } from '../feature';
import { allBrands } from '../seed/brands';
import { collector, shoppers } from '../seed/shoppers';

interface Favorite {
  type: 'brand' | 'subcategory' | 'category';
  slug: string;
}

const KINDS = ['brand', 'subcategory', 'category'];

function aisleNameOf(slug: string): string | undefined {
  const aisleSlug = slug.split('::').at(-2) ?? '';
  return (
    HOUSEHOLD_AISLES[aisleSlug]?.name ?? products.find(({ aisle }) => slugOf(aisle) === aisleSlug)?.aisle
  );
}

/** Followed brands and liked collections, and the deals that they bring. */
export default defineFeature((backend) => {
  const { catalog, clock, database } = backend;
  const favorites = new Map<string, Favorite[]>([
    [
      `${shoppers[0]?.id} US`,
      [
        { type: 'brand', slug: 'velmora' },
        { type: 'brand', slug: 'hollowbrook' },
        { type: 'category', slug: 'tech' },
        { type: 'subcategory', slug: 'household::cleaning-and-households::Laundry' },
      ],
    ],
    [`${collector.id} US`, [{ type: 'category', slug: 'tech' }]],
  ]);

  /** Each market has its own lists. */
  const ownerOf = (c: Context) => `${requireUserId(c, backend)} ${marketOf(c)}`;

  const nameOf = ({ type, slug }: Favorite) =>
    type === 'brand'
      ? (allBrands.find((brand) => brand.slug === slug)?.name ?? slug)
      : type === 'subcategory'
        ? (slug.split('::').at(-1) ?? slug)
        : (findCollection(slug, 'US')?.title.replace('\n', ' ') ?? slug);

  const rest = new Hono()
    .get('/user/favorites', (c) => {
      const own = (favorites.get(ownerOf(c)) ?? []).map((item) => ({
        ...item,
        name: nameOf(item),
        ...(item.type === 'subcategory' && { aisleName: aisleNameOf(item.slug) }),
      }));
      return c.json({
        brands: own.filter(({ type }) => type === 'brand'),
        categories: own.filter(({ type }) => type !== 'brand'),
      });
    })
    .post('/user/favorites', async (c) => {
      const owner = ownerOf(c);
      const { type, slug } = await c.req.json<Favorite>();
      if (!KINDS.includes(type) || !slug) return refuse(400, 'type and slug are needed');
      const others = (favorites.get(owner) ?? []).filter((item) => item.type !== type || item.slug !== slug);
      favorites.set(owner, [{ type, slug }, ...others]);
      return c.json({ success: true });
    })
    .delete('/user/favorites', (c) => {
      const owner = ownerOf(c);
      const { type, slug } = c.req.query();
      favorites.set(
        owner,
        (favorites.get(owner) ?? []).filter((item) => item.type !== type || item.slug !== slug),
      );
      return c.json({ success: true });
    })
    .get('/user/favorites/feed', (c) => {
      const userId = requireUserId(c, backend);
      const market = marketOf(c);
      const query = c.req.query();
      const running = catalog.listed(market);
      const own = favorites.get(ownerOf(c)) ?? [];
      const isFollowed = (deal: Deal) =>
        own.some(({ type, slug }) =>
          type === 'brand'
            ? allBrands.some((brand) => brand.slug === slug && brand.name === deal.brand)
            : type === 'subcategory' &&
              [deal.aisle, deal.subcategory].includes(slug.split('::').at(-1) ?? ''),
        );
      const fromCollections = own.flatMap(({ type, slug }) => {
        const collection = type === 'category' ? findCollection(slug, market) : undefined;
        return collection ? collectionDeals(collection, running, clock.now()) : [];
      });
      const liked = new Set(
        database.rows('liked_products').flatMap((row) => (row.user_id === userId ? [row.asin] : [])),
      );
      const likedAisles = new Set(running.flatMap((deal) => (liked.has(deal.productId) ? deal.aisle : [])));
      const likeTheLiked = running.filter(
        (deal) => likedAisles.has(deal.aisle) && !liked.has(deal.productId),
      );
      const found = filterDeals(
        [...new Set([...running.filter(isFollowed), ...fromCollections, ...likeTheLiked])],
        query,
        clock.now(),
      );
      const deals = sortDeals(found, query.sortBy).filter(
        (deal) => query.excludeLiked !== 'true' || !liked.has(deal.productId),
      );

      const limit = limitOf(query, 24);
      const page = Number(query.page) || 1;
      const start = query.cursor
        ? deals.findIndex(({ hash }) => hash === query.cursor) + 1
        : (page - 1) * limit;
      const items = deals.slice(start, start + limit);
      const hasMore = deals.length > start + items.length;
      return catalogAnswer(c, {
        page,
        per_page: limit,
        has_more: hasMore,
        next_cursor: hasMore ? items.at(-1)?.hash : null,
        deals: items.map(({ wire }) => wire),
      });
    });
  return { rest };
});
