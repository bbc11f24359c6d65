import { getSeenPrincipalHeaders } from '@/lib/analytics/seenPrincipal';
import { api, type DealListAnswer, type DealListCursor, isGeneralCursorSort } from '@korvanta/api';
import { isPersonalizedExperimentArm } from '@korvanta/constants';
import { getSelectedMarket } from '@korvanta/marketplace';
import { parseQueryParamsToApiFormat } from '@korvanta/utils/deals/dealListQuery';
import type { ProductDeal } from '@korvanta/utils/deals/productDeal';
import { resolveRetailerMixVariant, type RetailerMixVariant } from '@korvanta/utils/deals/retailerMix';
import { stripSubscribeAndSave } from '@korvanta/utils/deals/subscribeAndSave';
import { withoutUnset } from '@korvanta/utils/withoutUnset';

/** The deals of a page; of a list that is paged by cursor, also how to go on. */
export type DealPage = ProductDeal[] & { nextCursor?: DealListCursor | null; hasMore?: boolean };

/** Where a loaded list stopped, for whoever pages it further. */
export interface DealListContinuation {
  /** Of the last page, before the blocked stores were taken out. */
  query: string;
  nextPage: number;
  cursor: DealListCursor | null;
  exploreVariant: string;
  isCollectionPage: boolean;
  /** For the liked deals alone: those up to here, which move up as some of them are unliked. */
  readLikes?: readonly ProductDeal[];
}

const TIMEOUT_MS = 10_000;

const isRankingModel = (sort: string) => sort === 'lgbm' || sort === 'lgbm_b';

/** Ties the pages of a personalised feed together. */
let feedSessionId: string | undefined;

function feedSessionFor(page: number): string {
  if (page <= 1 || !feedSessionId) {
    feedSessionId = Date.now().toString(36) + Math.random().toString(36).slice(2, 10).padEnd(8, '0');
  }
  return feedSessionId;
}

const cursorParams = (cursor: DealListCursor | null, withValue: boolean) =>
  withoutUnset({
    cursorRank: cursor?.rank ?? undefined,
    cursorValue: withValue ? (cursor?.value ?? undefined) : undefined,
    cursorScore: cursor?.score ?? undefined,
    cursorHash: cursor?.hash ?? undefined,
    cursorWalmartOffset: typeof cursor?.walmart_offset === 'number' ? cursor.walmart_offset : undefined,
  });

export const dealsOfAnswer = (answer: DealListAnswer): ProductDeal[] =>
  Array.isArray(answer) ? answer : answer.deals;

/**
 * One page of a list. The query decides how it is ranked and paged: the explore feed by a ranking model and its
 * cursor or by a personal feed session, other plain lists by the cursor of their order, the rest by page number.
 * `retailerMixHint` false keeps the list out of that experiment.
 */
export async function fetchDealsPageFromCatalog(
  query: URLSearchParams,
  exploreVariant = 'lgbm',
  cursor: DealListCursor | null = null,
  isCollectionPage = false,
  retailerMixHint?: RetailerMixVariant | false,
): Promise<DealPage> {
  const marketplace = getSelectedMarket();
  const platform = query.get('platform')?.trim().toLowerCase();
  const sort = query.get('sortBy') || 'recommended';

  const isWholeCatalog = !isCollectionPage && !query.get('query') && !query.has('collectionSlug');
  const isNarrowed = !!(platform || query.get('brandName') || query.get('asins'));
  const isExplore = isWholeCatalog && (!platform || platform === 'walmart');
  const namesRanking = isRankingModel(sort) || isPersonalizedExperimentArm(sort);
  const ranking = namesRanking ? sort : sort === 'recommended' ? exploreVariant : 'recommended';
  const isRanked = isExplore && isRankingModel(ranking);
  const isPersonalized = isExplore && isPersonalizedExperimentArm(ranking);
  const isSortCursor =
    !isRanked && !isPersonalized && isWholeCatalog && !isNarrowed && isGeneralCursorSort(sort);
  const isMixed =
    retailerMixHint !== false &&
    isRanked &&
    sort === 'recommended' &&
    query.get('store') === 'all' &&
    !isNarrowed;
  const retailerMixVariant =
    isMixed && resolveRetailerMixVariant(cursor?.retailer_mix_variant ?? retailerMixHint);

  const params = {
    ...parseQueryParamsToApiFormat(query),
    ...(isExplore && { feedSource: 'explore' }),
    ...(retailerMixVariant && { retailerMixVariant }),
    ...((isRanked || isPersonalized) && { sortBy: ranking, excludeSeen: true }),
    ...(isPersonalized && { feedSessionId: feedSessionFor(Number(query.get('page') ?? 1)) }),
    ...(isSortCursor && { cursorPagination: true }),
    ...((isRanked || isSortCursor) && cursorParams(cursor, isSortCursor)),
  };
  const headers = isRanked || isPersonalized ? await getSeenPrincipalHeaders() : undefined;
  const answer = await api.deals.list(params, {
    marketplace,
    timeout: TIMEOUT_MS,
    ...(headers && { headers }),
  });

  const deals = dealsOfAnswer(answer);
  if (isExplore) for (const deal of deals) deal.explore_variant = ranking;
  if (query.get('hasSubscribeAndSave') === 'false') stripSubscribeAndSave(deals);
  if (Array.isArray(answer) || !(isRanked || isSortCursor)) return deals;
  return Object.assign(deals, { nextCursor: answer.next_cursor ?? null, hasMore: answer.has_more ?? false });
}
