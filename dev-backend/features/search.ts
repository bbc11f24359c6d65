import { setTimeout as pause } from 'node:timers/promises';

import { Hono } from 'hono';

import type { Market } from '@korvanta/marketplace';

import { catalogAnswer, marketOf, refuse } from '../caller';
import { titleIn } from '../catalog/collections';
import { nameIn, products } from '../catalog/products';
import { defineFeature } from '../feature';
import { allBrands } from '../seed/brands';
import { collections } from '../seed/collections';

const TRENDING = [
  'air fryer',
  'noise cancelling headphones',
  'robot vacuum',
  'protein bars',
  'running shoes',
  'weighted plush',
  'desk chair',
  'vitamin c serum',
];

const TRENDING_IN_GERMANY = [
  'stielstaubsauger',
  'kopfhörer',
  'wischroboter',
  'proteinriegel',
  'laufschuhe',
  'plüschbär',
  'bürostuhl',
  'fernseher',
];

const trendingIn = (market: Market) => (market === 'DE' ? TRENDING_IN_GERMANY : TRENDING);

/** The parser's delay, as in the real service; the search for a brand answers sooner. */
const PARSER_MS = 330;

/** Suggestions while typing, trending queries, and plain words read as filters. */
export default defineFeature(({ catalog }) => ({
  rest: new Hono()
    .post('/search_suggestions/', async (c) => {
      const body = await c.req.json<{ query?: unknown; suggestion_experiment_variant?: string }>();
      const query =
        typeof body.query === 'string' ? body.query.trim().toLowerCase() : refuse(400, 'query is missing');
      const market = marketOf(c);
      const names = products.map(({ name }) => nameIn(market, name).toLowerCase());
      const starting = names.filter((name) => name.split(' ').some((word) => word.startsWith(query)));
      const suggestions = [
        ...new Set([...trendingIn(market).filter((text) => text.includes(query)), ...starting]),
      ].slice(0, 8);
      const deals = catalog.listed(market);
      return catalogAnswer(c, {
        suggestions,
        suggestion_variant: body.suggestion_experiment_variant ? 'reranked' : 'frequency',
        suggestion_model_version: 'development',
        suggestion_experiment_variant: body.suggestion_experiment_variant ?? '',
        suggestion_reranker_eligible: suggestions.length > 2,
        brands: allBrands
          .filter(({ name }) => name.toLowerCase().startsWith(query))
          .slice(0, 3)
          .map(({ name, slug, color }) => ({
            brand_name: name,
            slug,
            color,
            category: deals.find((deal) => deal.brand === name)?.category,
            deals_count: deals.filter((deal) => deal.brand === name).length,
          })),
        collections: collections
          .filter(({ types }) => types.includes('regular'))
          .map(({ slug, title }) => ({ slug, title: titleIn(market, title).replace('\n', ' ') }))
          .filter(({ title }) => title.toLowerCase().includes(query))
          .slice(0, 3),
      });
    })
    .post('/ai_search/parse', async (c) => {
      const { query } = await c.req.json<{ query?: unknown }>();
      await pause(PARSER_MS);
      if (typeof query !== 'string' || !query.trim()) return catalogAnswer(c, { success: false });
      return catalogAnswer(c, { success: true, parameters: readQuery(query) });
    })
    .get('/trending_searches', (c) => catalogAnswer(c, { queries: trendingIn(marketOf(c)) })),
}));

const PRICE = /\s*[$£€]?\s*(\d+(?:[.,]\d+)*)(?:\s*(?:[€£]|(?:euros?|eur|pounds?)(?!\p{L})))?/u;
const priceAfter = (bound: RegExp) => new RegExp(`(?<!\\p{L})(?:${bound.source})${PRICE.source}`, 'u');
const LIMITS =
  /(?:(?<!\p{L})(?:with|at least|over|above|more than|up to|mit|mindestens|über|mehr als|ab|bis zu) )*/u;
const amountOf = (unit: RegExp) =>
  new RegExp(`${LIMITS.source}(\\d+(?:[.,]\\d+)*)\\+?\\s*(?:${unit.source})(?!\\p{L})`, 'u');

/** "cheapest headphones under $50" or "günstige kopfhörer unter 50 €" → headphones, at most 50, the cheapest first. */
function readQuery(text: string) {
  let rest = text.toLowerCase().replace(/\b(?:between|zwischen) (\S+) (?:and|und) (?=\S)/, 'from $1 up to ');
  const take = (pattern: RegExp) => {
    const found = rest.match(pattern);
    if (found) rest = rest.replace(found[0], ' ');
    return found?.[1];
  };
  // What is counted comes first: "over 5000 reviews" is no price.
  const percent = take(amountOf(/(?:%|percent|prozent)\s*(?:off|rabatt)/));
  const rating = take(amountOf(/stars?|sternen?/));
  const reviews = take(amountOf(/reviews|bewertungen/));
  const most = take(priceAfter(/under|below|less than|up to|unter|bis|hasta/));
  const least = take(priceAfter(/over|above|more than|from|über|ab/));
  // Three digits after a comma or a point are thousands: 1,299.99 and 1.299,99 are the same price.
  const toNumber = (digits: string) => Number(digits.replace(/[.,](?=\d{3}\b)/g, '').replace(',', '.'));
  const isCheap = take(/\b(cheap(?:est)?|günstig(?:e[nrs]?|ste[nrs]?)?)\b/);
  return {
    query: rest.replace(/\s+/g, ' ').trim(),
    sort_by: isCheap ? 'priceAscending' : 'recommended',
    ...(least && { min_price: toNumber(least) }),
    ...(most && { max_price: toNumber(most) }),
    ...(percent && { percent_off: Number(percent) }),
    ...(rating && { min_rating: toNumber(rating) }),
    ...(reviews && { min_ratings_count: toNumber(reviews) }),
  };
}
