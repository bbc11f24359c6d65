import {
  getLastFeedSlateId,
  getLastSearchCorrection,
  getLastSearchId,
  getLastSearchVariant,
} from '@korvanta/api';
import type { FilterState } from '@korvanta/utils/deals/filterState';
import type { ProductDeal } from '@korvanta/utils/deals/productDeal';
import { retailerMixExposure } from '@korvanta/utils/deals/retailerMix';
import { buildFeedSlateViewEvent } from '@korvanta/utils/feedSlateView';
import { buildSearchResultsPageEvent } from '@korvanta/utils/searchResultsPage';
import { getCurrentSearchId, getDealsSearchId, startSearchSession } from '@korvanta/utils/searchSession';
import { getSuggestionSearchAnalytics } from '@korvanta/utils/suggestionSlate';

import type { DealListInputs } from './listInputs';
import { mainFiltersOf, PAGE_SIZE } from './listPages';

const SOURCE = 'korvanta_app';

interface LandedPage {
  page: number;
  isFirstPage: boolean;
  /** As the catalog sent them. */
  fetchedDeals: ProductDeal[];
  /** The deals that the list did not have yet. */
  newDeals: ProductDeal[];
  /** How many deals stood before them. */
  baseRank: number;
  /** What the screen has said about this one search. */
  triggerReason: string | null;
}

/** Reports what the shopper was shown; the experiments with ranking and search are measured by it. */
export function reportPage(landed: LandedPage, inputs: DealListInputs): void {
  const { track, selectedCollection, platform } = inputs;
  const { page, newDeals: deals, baseRank } = landed;
  const exposure = retailerMixExposure(deals);
  if (exposure) track('$feature_flag_called', exposure);

  const query = inputs.filters.searchQuery.trim().toLowerCase();
  if (query) {
    const searchId = landed.isFirstPage
      ? reportSearch(query, landed, inputs)
      : (getDealsSearchId(deals) ?? getCurrentSearchId());
    if (!searchId || deals.length === 0) return;
    const results = buildSearchResultsPageEvent({ searchId, page, deals, baseRank });
    track('search_results_page', { ...results, query, source: SOURCE });
    return;
  }

  const slateId = getLastFeedSlateId();
  if (selectedCollection || platform || !slateId || deals.length === 0 || !inputs.logsFeedSlates) return;
  const slate = buildFeedSlateViewEvent({
    slateId,
    page,
    deals,
    pageSize: PAGE_SIZE,
    // As presses name it: no model has ranked a list that is sorted by price.
    exploreVariant: deals[0]?.explore_variant,
    baseRank,
  });
  track('feed_slate_view', { ...slate, source: SOURCE });
}

/** Opens the session of a search and gives its id. */
function reportSearch(query: string, landed: LandedPage, inputs: DealListInputs): string {
  const { fetchedDeals } = landed;
  const isCollectionSearch = inputs.selectedCollection && inputs.initialFilters?.searchQuery;
  const triggerReason =
    landed.triggerReason ?? (isCollectionSearch ? 'collection_click' : inputs.triggerReason || 'organic');
  const searchVariant = getLastSearchVariant();
  const correction = getLastSearchCorrection(query);
  const suggestionAttribution = getSuggestionSearchAnalytics(query);
  const searchId = startSearchSession({
    query,
    searchVariant,
    triggerReason,
    suggestionAttribution,
    resultCount: fetchedDeals.length,
    searchId: getDealsSearchId(fetchedDeals) ?? getLastSearchId(query),
  });
  inputs.track('performed_search', {
    query,
    source: SOURCE,
    trigger_reason: triggerReason,
    search_id: searchId,
    ...suggestionAttribution,
    result_count: fetchedDeals.length,
    result_asins: fetchedDeals.slice(0, PAGE_SIZE).map((deal) => deal.asin),
    zero_results: fetchedDeals.length === 0,
    searchVariant,
    ...(correction && { corrected_query: correction.correctedQuery, correction_mode: correction.mode }),
    ...describeFilters(mainFiltersOf(inputs)),
  });
  return searchId;
}

const describeFilters = (filters: FilterState) => ({
  sort_by: filters.sortBy,
  categories: filters.categories,
  subcategories: filters.activeSubcategories,
  category_paths: filters.categoryPaths,
  percent_off: filters.percentageOff,
  min_price: filters.priceRange[0],
  max_price: filters.priceRange[1],
  min_rating: filters.minRating,
  min_ratings_count: filters.minReviews,
  store: filters.store,
  condition: filters.condition,
  ...(filters.brandName && { brand_name: filters.brandName }),
  special_offers: Object.keys(filters.specialOffers).filter((offer) => filters.specialOffers[offer]),
});
