import { Hono } from 'hono';

import type { Market } from '@korvanta/marketplace';

import { catalogAnswer, marketOf, principalOf, refuse, requireUserId } from '../caller';
import { collectionDeals, findCollection } from '../catalog/collections';
import type { Deal } from '../catalog/deal';
import { filterDeals, type DealQuery } from '../catalog/filters';
import { limitOf, pageOf } from '../catalog/paging';
import { correctSpelling, searchDeals } from '../catalog/search';
import { dealsAfter, sortDeals, sortValue } from '../catalog/sorting';
import { commissionsOf } from '../catalog/teamFigures';
import { variantsOf } from '../catalog/variants';
import { HOUR } from '../clock';
import { defineFeature } from '../feature';

const SPONSORED_PLACE = 4;
const RANKED = ['lgbm', 'lgbm_b'];

/** Deal lists, single deals and what is like them. */
export default defineFeature((backend) => {
  const { catalog, clock } = backend;

  const find = (hash: string): Deal | undefined =>
    catalog.byHash(hash) ?? catalog.byHash(Buffer.from(hash, 'base64').toString());

  /** The deals that a list is made of, before its filters. */
  const sourceOf = (query: DealQuery, market: Market, likedBy: string | null): Deal[] => {
    const isNamed = Boolean(query.platform || query.asins || (query.store && !query.store.includes('all')));
    const running = isNamed || likedBy ? catalog.running(market) : catalog.listed(market);
    if (likedBy) {
      const liked = new Set(
        backend.database
          .rows('liked_products')
          .flatMap((row) => (row.user_id === likedBy ? [row.asin, row.deal_hash] : [])),
      );
      // Another size or colour is in no list, but can be liked on a deal's page.
      const known = new Map(
        running
          .flatMap(variantsOf)
          .concat(running)
          .map((deal) => [deal.hash, deal]),
      );
      return [...known.values()].filter((deal) => liked.has(deal.productId) || liked.has(deal.hash));
    }
    const collection = query.collectionSlug && findCollection(query.collectionSlug, market);
    if (collection) return collectionDeals(collection, running, clock.now());
    return query.brandName ? [...running, ...catalog.outer(market)] : running;
  };

  const rest = new Hono()
    .get('/deals', (c) => {
      const query: DealQuery = c.req.query();
      const market = marketOf(c);
      const likedBy = query.likedOnly === 'true' ? requireUserId(c, backend) : null;
      const isExplore = query.feedSource === 'explore';
      let deals = filterDeals(sourceOf(query, market, likedBy), query, clock.now());

      const text = (query.searchQuery || query.query || query.search || '').trim();
      const signals: Record<string, unknown> = {};
      if (text) {
        const better = query.spellcheck === 'false' ? null : correctSpelling(text, catalog.listed(market));
        deals = searchDeals(deals, better?.mode === 'auto' ? better.query : text);
        signals.search_id = query.searchId ?? `search-${backend.nextId()}`;
        c.header('X-Search-Id', String(signals.search_id));
        c.header('X-Search-Variant', query.semantic_search === 'true' ? 'semantic' : 'default');
        if (better) {
          c.header('X-Search-Corrected-Query', encodeURIComponent(better.query));
          c.header('X-Search-Correction-Mode', better.mode);
        }
      }
      if (isExplore) {
        signals.slate_id = query.feedSessionId ?? `slate-${backend.nextId()}`;
        c.header('X-Feed-Slate-Id', String(signals.slate_id));
        if (query.retailerMixVariant === 'amazon_only')
          deals = deals.filter(({ retailer }) => retailer === 'amazon');
        if (query.retailerMixVariant) signals.retailer_mix_variant = query.retailerMixVariant;
      }
      if (query.excludeSeen === 'true') {
        const seen = backend.seenDeals.get(principalOf(c, backend) ?? '');
        const unseen = deals.filter((deal) => !seen?.has(deal.hash));
        // A shopper who has seen all deals gets them from the beginning again.
        if (unseen.length >= limitOf(query)) deals = unseen;
      }
      if (query.top50Variant) signals.top50_variant = query.top50Variant;

      const asked = query.sortBy ?? query.sort_by;
      // In a collection, the recommended order is the collection's own, as on its shelf.
      const own = query.collectionSlug && findCollection(query.collectionSlug, market)?.query.sortBy;
      const sort = (asked === 'recommended' && own) || asked;
      const sorted = sortDeals(deals, sort);
      const isRanked = RANKED.includes(sort ?? '');
      c.header('X-Rerank-Status', isRanked ? 'applied' : 'skipped');
      const withSignals = (deal: Deal, rank: number) => {
        // The explore feed sells one place on each page.
        const isSponsored = isExplore && rank % limitOf(query) === SPONSORED_PLACE;
        return {
          ...deal.wire,
          ...(query.showCommissionAndCC === 'true' && commissionsOf(deal)),
          ...(isSponsored && { is_sponsored: true }),
          ranking_signals: {
            ...signals,
            ranking_variant: sort ?? 'recommended',
            served_rank: rank,
            relevance_score: deal.score,
            ...(isSponsored && { sponsored_placement_id: `placement-${deal.hash}` }),
          },
        };
      };

      if (!isRanked && query.cursorPagination !== 'true') {
        const { items, start } = pageOf(sorted, query);
        return catalogAnswer(
          c,
          items.map((deal, place) => withSignals(deal, start + place + 1)),
        );
      }
      // Without a cursor the page number counts: a pull asks for a later page that way.
      const { start } = pageOf(sorted, query);
      const from = query.cursorHash
        ? dealsAfter(sorted, sort, {
            value: Number(query.cursorValue ?? query.cursorScore),
            hash: query.cursorHash,
          })
        : sorted.slice(start);
      const items = from.slice(0, limitOf(query));
      const last = items.at(-1);
      const rank = Number(query.cursorRank ?? start);
      return catalogAnswer(c, {
        deals: items.map((deal, place) => withSignals(deal, rank + place + 1)),
        has_more: from.length > items.length,
        next_cursor: last
          ? {
              rank: rank + items.length,
              score: last.score,
              value: sortValue(sort)(last),
              hash: last.hash,
              ...(query.retailerMixVariant && { retailer_mix_variant: query.retailerMixVariant }),
            }
          : null,
      });
    })
    .get('/deals/promo-spotlight', (c) => {
      const deal = catalog
        .running(marketOf(c))
        .find(({ codes, percentOff }) => codes.length > 0 && percentOff >= 40);
      if (!deal) return catalogAnswer(c, null);
      const hour = Math.floor(clock.now() / HOUR);
      return catalogAnswer(c, {
        id: `spotlight-${hour}`,
        startsAt: new Date(hour * HOUR).toISOString(),
        endsAt: new Date((hour + 1) * HOUR).toISOString(),
        deal: deal.wire,
      });
    })
    .get('/deals/descriptions', (c) => {
      const market = marketOf(c);
      const ids = c.req.query('asins')?.split(',') ?? [];
      const found = ids.flatMap((id) => {
        const deal = catalog.byProduct(id, market);
        return deal ? [[id, `${deal.title}. Rated ${deal.rating} by ${deal.ratingsCount} shoppers.`]] : [];
      });
      return catalogAnswer(c, { descriptions: Object.fromEntries(found) });
    })
    .get('/deals/deal', (c) => {
      const deal = catalog.byProduct(c.req.query('id') ?? '', marketOf(c)) ?? find(c.req.query('id') ?? '');
      return catalogAnswer(c, (deal ?? refuse(404, 'no such deal')).wire);
    })
    .get('/deals/detail/hash/:hash', (c) => {
      const deal = find(c.req.param('hash'));
      if (deal?.market !== marketOf(c)) return refuse(404, 'no such deal');
      return catalogAnswer(c, detail(deal, c.req.query('include_variants') === 'true'));
    })
    .get('/deals/detail/slug/:slug', (c) => {
      const market = marketOf(c);
      const deal = catalog.running(market).find(({ wire }) => wire.smart_slug === c.req.param('slug'));
      return catalogAnswer(
        c,
        detail(deal ?? refuse(404, 'no such deal'), c.req.query('include_variants') === 'true'),
      );
    })
    .post('/deals/detail/hashes', async (c) => {
      const market = marketOf(c);
      const hashes = asTexts(await c.req.json());
      const found = hashes.map((hash) => [hash, find(hash)] as const);
      return catalogAnswer(c, wiresByKey(found.filter(([, deal]) => deal?.market === market)));
    })
    .post('/deals/detail/asins', async (c) => {
      const market = marketOf(c);
      const ids = asTexts(await c.req.json());
      return catalogAnswer(c, wiresByKey(ids.map((id) => [id, catalog.byProduct(id, market)] as const)));
    })
    .post('/deals/detail/variants', async (c) => {
      const items = await c.req.json<{ deal_hash: string }[]>();
      if (!Array.isArray(items)) return refuse(400, 'a list is expected');
      const found = items.flatMap(({ deal_hash: hash }) => {
        const deal = find(hash);
        return deal ? [[hash, variantsOf(deal).map(({ wire }) => wire)]] : [];
      });
      return catalogAnswer(c, Object.fromEntries(found));
    })
    .post('/deals/similar', (c) => {
      const { asin, title = '', limit } = c.req.query();
      const market = marketOf(c);
      const running = catalog.listed(market);
      const own = asin
        ? catalog.byProduct(asin, market)
        : searchDeals(running, title.split(' ').slice(1, 3).join(' '))[0];
      const similar = own
        ? sortDeals(running, 'recommended')
            .filter((deal) => deal.category === own.category && deal.parentId !== own.parentId)
            .sort(
              (a, b) => Number(b.subcategory === own.subcategory) - Number(a.subcategory === own.subcategory),
            )
        : [];
      c.header('X-Similar-Id', `similar-${backend.nextId()}`);
      return catalogAnswer(
        c,
        similar.slice(0, Number(limit) || 12).map(({ wire }) => wire),
      );
    })
    .post('/deals/manual-promo/refresh', async (c) => {
      const { deal_hash: hash } = await c.req.json<{ deal_hash: string }>();
      const deal = find(hash) ?? refuse(404, 'no such deal');
      deal.wire.last_verified_promo = clock.iso();
      return catalogAnswer(c, { success: true, last_verified_promo: deal.wire.last_verified_promo });
    })
    .post('/deals/manual-promo/report-not-working', async (c) => {
      requireUserId(c, backend);
      const report = await c.req.json<{ deal_hash?: string; reasons?: string[] }>();
      if (!report.deal_hash || !report.reasons?.length)
        return refuse(400, 'deal_hash and reasons are needed');
      return catalogAnswer(c, { success: true });
    });
  return { rest };
});

const detail = (deal: Deal, withVariants: boolean) => ({
  ...deal.wire,
  ...(withVariants && { variants: variantsOf(deal).map(({ wire }) => wire) }),
});

const asTexts = (body: unknown): string[] =>
  Array.isArray(body) && body.every((entry) => typeof entry === 'string')
    ? body
    : refuse(400, 'a list of texts is expected');

const wiresByKey = (found: (readonly [string, Deal | undefined])[]) =>
  Object.fromEntries(found.flatMap(([key, deal]) => (deal ? [[key, deal.wire]] : [])));
