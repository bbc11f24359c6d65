import { setTimeout as pause } from 'node:timers/promises';

import { Hono } from 'hono';

import { catalogAnswer, marketOf, refuse } from '../caller';
import { products } from '../catalog/products';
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

/** As long as a real parser takes; the page of a brand is found sooner. */
const PARSER_MS = 330;

/** Suggestions while typing, trending queries, and plain words read as filters. */
export default defineFeature(({ catalog }) => ({
  rest: new Hono()
    .post('/search_suggestions/', async (c) => {
      const body = await c.req.json<{ query?: unknown; suggestion_experiment_variant?: string }>();
      const query =
        typeof body.query === 'string' ? body.query.trim().toLowerCase() : refuse(400, 'query is missing');
      const names = products.map(({ name }) => name.toLowerCase());
      const starting = names.filter((name) => name.split(' ').some((word) => word.startsWith(query)));
      const suggestions = [
        ...new Set([...TRENDING.filter((text) => text.includes(query)), ...starting]),
      ].slice(0, 8);
      const deals = catalog.listed(marketOf(c));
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
          .filter(({ title, types }) => types.includes('regular') && title.toLowerCase().includes(query))
          .slice(0, 3)
          .map(({ slug, title }) => ({ slug, title: title.replace('\n', ' ') })),
      });
    })
    .post('/ai_search/parse', async (c) => {
      const { query } = await c.req.json<{ query?: unknown }>();
      await pause(PARSER_MS);
      if (typeof query !== 'string' || !query.trim()) return catalogAnswer(c, { success: false });
      return catalogAnswer(c, { success: true, parameters: readQuery(query) });
    })
    .get('/trending_searches', (c) => catalogAnswer(c, { queries: TRENDING })),
}));

/** "cheapest headphones under $50" → headphones, at most 50, the cheapest first. */
function readQuery(text: string) {
  let rest = text.toLowerCase().replace(/\bbetween (\S+) and (?=\S)/, 'from $1 up to ');
  const take = (pattern: RegExp) => {
    const found = rest.match(pattern);
    if (found) rest = rest.replace(found[0], ' ');
    return found?.[1];
  };
  const most = take(/\b(?:under|below|less than|up to)\s*[$£€]?\s*(\d[\d,]*)/);
  const least = take(/\b(?:over|above|more than|from)\s*[$£€]?\s*(\d[\d,]*)/);
  const percent = take(/(\d+)\s*(?:%|percent)\s*off/);
  const rating = take(/(\d(?:\.\d)?)\s*(?:\+\s*)?stars?/);
  const toNumber = (digits: string) => Number(digits.replaceAll(',', ''));
  const isCheap = take(/\b(cheap(?:est)?)\b/);
  return {
    query: rest.replace(/\s+/g, ' ').trim(),
    sort_by: isCheap ? 'priceAscending' : 'recommended',
    ...(least && { min_price: toNumber(least) }),
    ...(most && { max_price: toNumber(most) }),
    ...(percent && { percent_off: Number(percent) }),
    ...(rating && { min_rating: Number(rating) }),
  };
}
