import type { ProductDeal } from './deals/productDeal';
import { makeRoom } from './makeRoom';
import { randomUuid } from './randomUuid';
import { withoutUnset } from './withoutUnset';

const LIFE_MS = 30 * 60_000;
const TRIMMED_TO = 400;
const LONGEST_TITLE = 200;

interface SimilarSlateMarker {
  similarId: string;
  source: string;
  /** The place that the ranking gave the deal, and the one at which the page shows it. */
  servedRank: number;
  displayedRank: number;
  rankingVariant?: string;
  registeredAt: number;
}

type SimilarDeal = Pick<ProductDeal, 'asin' | 'deal_hash' | 'ranking_signals'> & {
  relevance_score?: unknown;
};

/** Deals that pages of similar deals have shown, by page and product. */
const markers = new Map<string, SimilarSlateMarker>();

const keyOf = (source: string, asin: string) => `${source}::${asin}`;
const isOutdated = ({ registeredAt }: SimilarSlateMarker) => Date.now() - registeredAt > LIFE_MS;
const numberIn = (...values: unknown[]) => values.find((value): value is number => typeof value === 'number');

interface SimilarResultsPage {
  deals: readonly SimilarDeal[];
  source: string;
  platform: string;
  page?: number;
  similarId?: string | null;
  /** The product that the deals are similar to. */
  anchor: { title: string; asin?: string | null; parentAsin?: string | null; dealHash?: string | null };
}

/** What `similar_results_page` says of a page of similar deals. Clicks on them are tied to it from now on. */
export function buildSimilarResultsPageEvent(shown: SimilarResultsPage) {
  const { deals, source, platform, page = 1, anchor } = shown;
  const first = deals[0]?.ranking_signals;
  const similarId = shown.similarId || first?.similar_id || randomUuid();
  const rankingVariant = first?.ranking_variant || undefined;
  const items = deals.map((deal, index) =>
    withoutUnset({
      asin: deal.asin,
      deal_hash: deal.deal_hash ?? null,
      served_rank: deal.ranking_signals?.served_rank ?? index + 1,
      lgbm_score: numberIn(deal.ranking_signals?.lgbm_score),
      relevance_score: numberIn(deal.ranking_signals?.relevance_score, deal.relevance_score),
      recommended_rank: numberIn(deal.ranking_signals?.recommended_rank),
    }),
  );

  makeRoom(markers, TRIMMED_TO, isOutdated);
  for (const { asin, served_rank: rank } of items) {
    if (!asin) continue;
    const marker = { similarId, source, servedRank: rank, displayedRank: rank, rankingVariant };
    markers.set(keyOf(source, asin), { ...marker, registeredAt: Date.now() });
  }

  return withoutUnset({
    similar_id: similarId,
    source,
    platform,
    page,
    item_count: items.length,
    is_empty: items.length === 0,
    ranking_variant: rankingVariant,
    anchor_title: anchor.title.trim().slice(0, LONGEST_TITLE),
    anchor_asin: anchor.asin || undefined,
    anchor_parent_asin: anchor.parentAsin || undefined,
    anchor_deal_hash: anchor.dealHash || undefined,
    items,
  });
}

/** Notes the order in which the page shows its deals after filtering and sorting. */
export function updateSimilarDisplayOrder(source: string, asins: readonly string[]): void {
  asins.forEach((asin, index) => {
    const marker = markers.get(keyOf(source, asin));
    if (marker) marker.displayedRank = index + 1;
  });
}

export const isSimilarAttributionSource = (source?: string | null): boolean =>
  Boolean(source?.toLowerCase().includes('similar'));

/** What a click on a deal says of the page of similar deals that showed it. */
export function getSimilarSessionAnalytics(source?: string | null, asin?: string | null) {
  const marker = source && asin ? markers.get(keyOf(source, asin)) : undefined;
  if (!marker || isOutdated(marker)) return {};
  return withoutUnset({
    similar_id: marker.similarId,
    similar_source: marker.source,
    similar_served_rank: marker.servedRank,
    similar_displayed_position: marker.displayedRank,
    ranking_variant: marker.rankingVariant,
  });
}
