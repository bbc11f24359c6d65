/*
 * Answers the routes for browsing the catalog by aisle: category landings, household aisles and
 * the fashion tree. Lists of aisles come from the fixed products and tables, while their contents
 * come from the deals listed in the caller's market, so a listed aisle may have no deals. Category
 * and household aisles share `detail`, which gets a function that says what divides the aisle into
 * shelves. Nothing is stored between requests.
 */
import { Hono } from 'hono';

import { DEFAULT_MARKET, type Market } from '@korvanta/marketplace';

import { catalogAnswer, marketOf, refuse } from '../caller';
import type { Deal } from '../catalog/deal';
import { nameIn, products, slugOf } from '../catalog/products';
import { sortDeals } from '../catalog/sorting';
import { defineFeature } from '../feature';

/** The category landings, and the retailer's categories on each. */
const LANDINGS: Record<string, string[]> = {
  household: ['Health & Household'],
  beauty: ['Beauty & Personal Care'],
  sports: ['Sports & Outdoors'],
  tech: ['Electronics', 'Cell Phones & Accessories', 'Apple Products'],
  toys: ['Toys & Games'],
  snacks: ['Grocery & Gourmet Food'],
};

/** The household section has aisles of its own, each a category or a part of one. */
export const HOUSEHOLD_AISLES: Record<string, { name: string; category: string; aisles?: string[] }> = {
  grocery: { name: 'Grocery', category: 'Grocery & Gourmet Food' },
  'cleaning-and-households': {
    name: 'Cleaning & Households',
    category: 'Health & Household',
    aisles: ['Household Supplies', 'Vacuums & Floor Care', 'Storage & Organization', 'Laundry'],
  },
  beauty: { name: 'Beauty', category: 'Beauty & Personal Care' },
  'health-and-wellness': {
    name: 'Health & Wellness',
    category: 'Health & Household',
    aisles: ['Health Care', 'Vitamins, Minerals & Supplements', 'Oral Care'],
  },
  'baby-care': { name: 'Baby Care', category: 'Baby Products' },
  'pet-supplies': { name: 'Pet Supplies', category: 'Pet Supplies' },
  'office-supplies': { name: 'Office Supplies', category: 'Office Products' },
};

/**
 * Takes the market first, so that the result can be handed to `map`. The slug is made from the
 * name as stored and not from the market's wording, so it is the same in each market.
 */
const namedIn = (market: Market) => (name: string) => ({ slug: slugOf(name), name: nameIn(market, name) });
const distinct = (names: string[]) => [...new Set(names)];

/** Category, household and fashion aisles. */
export default defineFeature(({ catalog }) => {
  const detail = (name: string, deals: Deal[], shelfOf: (deal: Deal) => string) => {
    // Sorted once, and the lists of deals below keep this order. Deals with an empty shelf name
    // get no shelf but can still be among the top products. The shelves themselves go by name.
    const sorted = sortDeals(deals, 'recommended');
    // Hand-made deals belong to no aisle.
    const shelves = distinct(sorted.map(shelfOf)).filter(Boolean).sort();
    // Expects deals of one market, and takes it from the first. The default serves an empty
    // household aisle.
    const named = namedIn(deals[0]?.market ?? DEFAULT_MARKET);
    // Up to ten deals lead the aisle and up to twelve stand on a shelf; the same deal may be in
    // both.
    return {
      aisle: named(name),
      subcategories: shelves.map(named),
      top_products: sorted.slice(0, 10).map(({ wire }) => wire),
      subcategory_deals: shelves.map((shelf) => ({
        subcategory: named(shelf),
        deals: sorted
          .filter((deal) => shelfOf(deal) === shelf)
          .slice(0, 12)
          .map(({ wire }) => wire),
      })),
    };
  };

  const rest = new Hono()
    .get('/collections/category/:landing/aisles', (c) => {
      const categories = LANDINGS[c.req.param('landing')] ?? refuse(404, 'no such category');
      // Goes through the products, not the deals, so the list does not shrink when deals end.
      const names = products
        .filter(({ category }) => categories.includes(category))
        .map(({ aisle }) => aisle);
      return catalogAnswer(c, { aisles: distinct(names).map(namedIn(marketOf(c))) });
    })
    .get('/collections/category/:landing/aisle/:aisle', (c) => {
      const categories = LANDINGS[c.req.param('landing')] ?? refuse(404, 'no such category');
      // The category is checked as well, so an aisle of the same name under another landing stays
      // out.
      const deals = catalog
        .listed(marketOf(c))
        .filter((deal) => categories.includes(deal.category) && slugOf(deal.aisle) === c.req.param('aisle'));
      // The slug cannot be turned back into a name, so a matching deal supplies it. Without any
      // deal the aisle is therefore a 404.
      const name = deals[0]?.aisle ?? refuse(404, 'no such aisle');
      return catalogAnswer(
        c,
        detail(name, deals, (deal) => deal.subcategory),
      );
    })
    .get('/collections/household-aisles', (c) =>
      catalogAnswer(c, {
        aisles: Object.entries(HOUSEHOLD_AISLES).map(([slug, { name }]) => ({ slug, name })),
      }),
    )
    .get('/collections/household-aisle/:slug', (c) => {
      const { name, category, aisles } =
        HOUSEHOLD_AISLES[c.req.param('slug')] ?? refuse(404, 'no such aisle');
      // An entry without `aisles` takes its whole category, as `beauty` does.
      // `cleaning-and-households` and `health-and-wellness` share a category and differ only by
      // their aisles. Shelves here are aisles, not subcategories, and a known slug without deals
      // gives empty lists instead of a 404.
      const deals = catalog
        .listed(marketOf(c))
        .filter((deal) => deal.category === category && (!aisles || aisles.includes(deal.aisle)));
      return catalogAnswer(
        c,
        detail(name, deals, (deal) => deal.aisle),
      );
    })
    /** Pictures for every path of the fashion tree, "Clothing, Shoes & Jewelry/Women/Shoes" and those above it. */
    .get('/collections/fashion/previews', (c) => {
      const previews: Record<string, unknown[]> = {};
      // Goes from the most recommended deal down, so the first three pictures that a path collects
      // come from its best deals. A deal counts for its aisle and its subcategory; the bare
      // category gets no entry.
      for (const deal of sortDeals(catalog.listed(marketOf(c)), 'recommended')) {
        if (!deal.category.startsWith('Clothing')) continue;
        for (const path of [
          `${deal.category}/${deal.aisle}`,
          `${deal.category}/${deal.aisle}/${deal.subcategory}`,
        ]) {
          const images = (previews[path] ??= []);
          if (images.length < 3) images.push(deal.wire.image);
        }
      }
      return catalogAnswer(c, { previews });
    })
    .get('/collections/fashion/children', (c) => {
      const path = c.req.query('path') ?? '';
      // Finds the names one level below `path`. For "Clothing, Shoes & Jewelry/Women", a product
      // under ".../Women/Shoes/Boots" yields "Shoes". The slash after the path keeps out names
      // that merely begin alike. A product without a kind ends in a slash, so below its
      // subcategory the next part is empty; the empty array makes `flatMap` drop it.
      const names = products
        .map(({ category, aisle, subcategory, kind = '' }) => [category, aisle, subcategory, kind].join('/'))
        .filter((own) => own.startsWith(`${path}/`))
        .flatMap((own) => own.slice(path.length + 1).split('/')[0] || []);
      const children = distinct(names).map((name) => ({ path: `${path}/${name}`, name }));
      return catalogAnswer(c, { children });
    });
  return { rest };
});
