import { Hono } from 'hono';

import type { Market } from '@korvanta/marketplace';

import { catalogAnswer, marketOf, refuse } from '../caller';
import type { Deal } from '../catalog/deal';
import { filterDeals, type DealQuery } from '../catalog/filters';
import { pageOf } from '../catalog/paging';
import { correctSpelling, searchDeals } from '../catalog/search';
import { sortDeals } from '../catalog/sorting';
import { defineFeature } from '../feature';
import { allBrands, type Brand, brandsFor } from '../seed/brands';

/** Name-brand categories and the retailer's category behind each. */
const CATEGORIES: Record<string, string> = {
  beauty: 'Beauty & Personal Care',
  clothing: 'Clothing, Shoes & Jewelry',
  household: 'Health & Household|Home & Kitchen',
  sports: 'Sports & Outdoors',
  toys: 'Toys & Games',
  tech: 'Electronics',
};

const NAME_BRANDS_PER_PAGE = 6;

/** Brand lists, brand pages and the name-brand categories. */
export default defineFeature(({ catalog, clock }) => {
  const dealsByBrand = (market: Market, query: DealQuery = {}, words = ''): [Brand, Deal[]][] => {
    const all = [...catalog.listed(market), ...catalog.outer(market)];
    const deals = sortDeals(
      filterDeals(words ? searchDeals(all, words) : all, query, clock.now()),
      'recommended',
    );
    return allBrands
      .map((brand): [Brand, Deal[]] => [brand, deals.filter((deal) => deal.brand === brand.name)])
      .filter(([, own]) => own.length > 0);
  };

  const entry = ([brand, deals]: [Brand, Deal[]], topDeals = 0) => ({
    brand_name: brand.name,
    slug: brand.slug,
    color: brand.color,
    category: deals[0]?.category,
    deals_count: deals.length,
    ...(topDeals > 0 && { top_deals: deals.slice(0, topDeals).map(({ wire }) => wire) }),
  });

  const findBrand = (wanted: string): Brand | undefined =>
    allBrands.find(
      ({ slug, name }) => slug === wanted.toLowerCase() || name.toLowerCase() === wanted.toLowerCase(),
    );

  const brandPage = (brand: Brand | undefined, market: Market) => {
    const found = dealsByBrand(market).find(([own]) => own === brand);
    return found ? entry(found, 12) : refuse(404, 'no such brand');
  };

  const rest = new Hono()
    .get('/deals/brands', (c) => {
      const { query = '', group_by: groupBy, brandName: _, ...filters } = c.req.query();
      const topDeals = Number(filters.top_deals_count ?? (filters.include_top_deal === 'true' ? 1 : 0));
      const named = dealsByBrand(marketOf(c), filters).filter(([{ name }]) =>
        name.toLowerCase().includes(query.trim().toLowerCase()),
      );
      // The filters of a search ask with its words: for the brands of its results.
      const isAboutDeals = named.length === 0 && filters.semantic_search === 'true';
      const better = isAboutDeals ? correctSpelling(query, catalog.listed(marketOf(c))) : null;
      const words = better?.mode === 'auto' ? better.query : query;
      const found = (isAboutDeals ? dealsByBrand(marketOf(c), filters, words) : named)
        .map((own) => entry(own, topDeals))
        .sort((a, b) => b.deals_count - a.deals_count)
        .slice(0, Number(filters.topBrandsLimit) || undefined);
      if (groupBy !== 'alpha') return catalogAnswer(c, found);
      const sorted = [...found].sort((a, b) => a.brand_name.localeCompare(b.brand_name));
      const groups: Record<string, typeof sorted> = {};
      for (const own of sorted) (groups[own.brand_name.charAt(0).toUpperCase()] ??= []).push(own);
      return catalogAnswer(c, groups);
    })
    .get('/deals/brands/slug/:slug', (c) =>
      catalogAnswer(c, brandPage(findBrand(c.req.param('slug')), marketOf(c))),
    )
    .get('/deals/brands/resolve', (c) =>
      catalogAnswer(c, brandPage(findBrand(c.req.query('name') ?? ''), marketOf(c))),
    )
    .get('/deals/brands/similar', (c) => {
      const market = marketOf(c);
      const own = dealsByBrand(market).find(([brand]) => brand === findBrand(c.req.query('brand') ?? ''));
      const others = sortDeals(catalog.listed(market), 'recommended').filter(
        (deal) => deal.category === own?.[1][0]?.category && deal.brand !== own?.[0].name,
      );
      const { items, page, hasMore } = pageOf(others, c.req.query());
      return catalogAnswer(c, { deals: items.map(({ wire }) => wire), next_page: hasMore ? page + 1 : null });
    })
    .get('/deals/name_brands', (c) => {
      const category = c.req.query('category') ?? '';
      const known = dealsByBrand(marketOf(c), { categories: CATEGORIES[category] ?? category }).filter(
        ([brand]) => brand.known,
      );
      const { items } = pageOf(known, c.req.query(), NAME_BRANDS_PER_PAGE);
      return catalogAnswer(c, {
        top: {
          deals: known
            .flatMap(([, deals]) => deals.slice(0, 3))
            .slice(0, 10)
            .map(({ wire }) => wire),
        },
        ...Object.fromEntries(
          items.map(([brand, deals]) => {
            const { name, slug, color } = brand;
            const featured = deals.some((deal) => brandsFor(deal.category).some((own) => own.name === name));
            return [
              name,
              { name, slug, color, category, featured, deals: deals.slice(0, 8).map(({ wire }) => wire) },
            ];
          }),
        ),
      });
    })
    .get('/deals/name_brands/candidates', (c) => {
      const category = c.req.query('category') ?? '';
      const found = dealsByBrand(marketOf(c), { categories: CATEGORIES[category] ?? category });
      return catalogAnswer(c, { brands: found.map((own) => entry(own)) });
    })
    .get('/name_brands', (c) => {
      const market = marketOf(c);
      const categories = Object.entries(CATEGORIES).map(([slug, names]) => {
        const known = dealsByBrand(market, { categories: names }).filter(([brand]) => brand.known);
        // These deals go to the screen as they are, so they carry what a finished deal record has.
        const deals = known.slice(0, 6).flatMap(([{ name: brand_name }, [deal]]) => {
          if (!deal) return [];
          const { wire, productId: id, price: new_price, percentOff: percentage } = deal;
          return [{ brand_name, deal: { ...wire, id, new_price, percentage } }];
        });
        return { slug, count: known.length, deals };
      });
      return catalogAnswer(c, { categories });
    });
  return { rest };
});
