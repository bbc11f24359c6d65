import { type FeedCardRow, withCards } from '@/components/interstitials/feedCardRows';
import type { DealListState } from '@/lib/deals/loader/listState';
import type { ProductDeal } from '@korvanta/utils/deals/productDeal';

export type SearchResultRow =
  | FeedCardRow
  | { _type: 'summary'; correction: DealListState['searchCorrection'] }
  /** Fallback deals count on after the last result. */
  | { _type: 'listItem'; item: ProductDeal; dealIndex: number }
  | {
      _type:
        | 'emptySearch'
        | 'dealFilters'
        | 'filterLoading'
        | 'error'
        | 'loader'
        | 'empty'
        | 'moreFromBrand'
        | 'dealsFromBrand';
    };

export interface SearchProgress extends Pick<
  DealListState,
  | 'deals'
  | 'fallbackDeals'
  | 'loading'
  | 'isReloading'
  | 'isLoadingFallback'
  | 'hasError'
  | 'hasMore'
  | 'searchCorrection'
> {
  /** They stand among the results, never among the fallback deals. */
  cards: readonly FeedCardRow[];
  searchQuery: string;
  brandName: string;
  hasSomethingToSearch: boolean;
  shouldShowFallbackDeals: boolean;
}

const dealRows = (deals: readonly ProductDeal[], firstIndex: number) =>
  deals.map((item, index): SearchResultRow => ({ _type: 'listItem', item, dealIndex: firstIndex + index }));

/** Similar brands wait for the end of the brand's own deals; other fallback deals follow as soon as they are there. */
function fallbackRows(search: SearchProgress): SearchResultRow[] {
  const { deals, fallbackDeals, hasMore, brandName } = search;
  const waits = hasMore && deals.length > 0 && !!brandName.trim();
  if (!search.shouldShowFallbackDeals || waits || fallbackDeals.length === 0) return [];
  return [
    { _type: deals.length > 0 ? 'moreFromBrand' : 'dealsFromBrand' },
    ...dealRows(fallbackDeals, deals.length),
  ];
}

function bodyRows(search: SearchProgress): SearchResultRow[] {
  if (search.hasError) return [{ _type: 'error' }];
  const found = [...withCards(dealRows(search.deals, 0), search.cards), ...fallbackRows(search)];
  if (found.length > 0) return search.isReloading ? [{ _type: 'filterLoading' }, ...found] : found;
  return [{ _type: search.loading || search.isLoadingFallback || search.hasMore ? 'loader' : 'empty' }];
}

/** The results from top to bottom. */
export function buildSearchRows(search: SearchProgress): SearchResultRow[] {
  const { searchQuery, searchCorrection } = search;
  const correction = searchCorrection?.query === searchQuery.trim() ? searchCorrection : null;
  const summary: SearchResultRow[] = searchQuery ? [{ _type: 'summary', correction }] : [];
  if (!search.hasSomethingToSearch) return [...summary, { _type: 'emptySearch' }];
  return [...summary, { _type: 'dealFilters' }, ...bodyRows(search)];
}

/** A deal may stand among the results and again among the fallback deals. */
export function searchRowKey(row: SearchResultRow): string {
  if (row._type === 'listItem') return `listItem-${row.item.id}-${row.dealIndex}`;
  return row._type === 'card' ? row.key : row._type;
}

export const dealOfRow = (row: SearchResultRow) => (row._type === 'listItem' ? row.item : undefined);

export function withoutRepeats(deals: readonly ProductDeal[]): ProductDeal[] {
  const seen = new Set<string>();
  return deals.filter((deal) => {
    const identity = deal.deal_hash || deal.id || deal.asin;
    return !!identity && !seen.has(identity) && seen.add(identity);
  });
}
