import type { AnalyticsSource } from '@korvanta/analytics/analyticsSource';
import type { EventProperties } from '@korvanta/analytics/client';
import { generateDealAnalytics } from '@korvanta/utils/deals/dealAnalytics';
import type { ProductDeal } from '@korvanta/utils/deals/productDeal';
import { retailerMixAnalytics } from '@korvanta/utils/deals/retailerMix';
import {
  getSearchResultPosition,
  getSearchSessionAnalytics,
  markSearchResultClick,
} from '@korvanta/utils/searchSession';
import { servedSlateId } from '@korvanta/utils/servedSlate';
import { getSimilarSessionAnalytics, isSimilarAttributionSource } from '@korvanta/utils/similarSession';

/** The hashes of the deals around the clicked one in its list. */
export interface SurroundingDeals {
  surr_samples_before?: string[];
  surr_samples_after?: string[];
}

export interface DealCardClick {
  deal: ProductDeal;
  analyticsSource: AnalyticsSource;
  sourcePathBreakdown: AnalyticsSource[];
  surroundingDeals?: SurroundingDeals;
}

/** What a click says of the search it belongs to. The search remembers the click for what follows it. */
export function resolveSearchClickAttribution(click: DealCardClick): EventProperties {
  const { deal, analyticsSource: source, sourcePathBreakdown, surroundingDeals } = click;
  const position = getSearchResultPosition(surroundingDeals?.surr_samples_before);
  const searchId = deal.ranking_signals?.search_id;
  const attribution = getSearchSessionAnalytics({
    source,
    sourcePathBreakdown,
    resultPosition: position,
    searchId,
  });
  if (attribution.search_id) {
    markSearchResultClick({ asin: deal.asin, dealHash: deal.deal_hash, position, searchId });
  }
  return attribution;
}

/** The properties of `clicked_deal_card`. How long a deal was looked at is known on the Top tab alone. */
export function buildDealCardClickEvent({
  deal,
  analyticsSource,
  sourcePathBreakdown,
  surroundingDeals,
  searchAnalytics,
}: DealCardClick & { searchAnalytics?: EventProperties }): EventProperties {
  const slateId = servedSlateId(deal);
  return {
    ...(slateId && { slate_id: slateId }),
    ...retailerMixAnalytics(deal),
    deal: {
      asin: deal.asin,
      deal_hash: deal.deal_hash,
      currency: deal.currency || 'USD',
      personalization_candidate_source: deal.personalization_candidate_source,
      personalization_retrieval_source: deal.personalization_retrieval_source,
      personalization_retrieval_model: deal.personalization_retrieval_model,
    },
    source: analyticsSource,
    source_path_breakdown: sourcePathBreakdown,
    dwell_time_ms: null,
    ...surroundingDeals,
    ...searchAnalytics,
    ...(isSimilarAttributionSource(analyticsSource) &&
      getSimilarSessionAnalytics(analyticsSource, deal.asin)),
    // Of the deal's own list: others have been loaded since.
    searchVariant: searchAnalytics?.search_variant ?? 'default',
    exploreVariant: deal.explore_variant,
  };
}

/**
 * The properties of `clicked_deal_card` for a list row, which says more of the deal and names how its list was ranked.
 */
export function buildDealRowClickEvent(
  click: Parameters<typeof buildDealCardClickEvent>[0],
): EventProperties {
  const rerankStatus = click.deal.ranking_signals?.rerank_status;
  return {
    ...buildDealCardClickEvent(click),
    ...generateDealAnalytics(click.deal, click.analyticsSource, click.sourcePathBreakdown),
    ...(rerankStatus && { rerank_status: rerankStatus }),
  };
}
