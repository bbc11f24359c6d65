import { type FeedCardRow, NO_CARDS, withCards } from '@/components/interstitials/feedCardRows';
import type { DealListState } from '@/lib/deals/loader/listState';
import type { ProductDeal } from '@korvanta/utils/deals/productDeal';

/** A deal, a card between two deals, or the name of one of the rows around them. */
export type DealListRow =
  | ProductDeal
  | FeedCardRow
  | 'header'
  | 'filters'
  | 'loading'
  | 'loadingMore'
  | 'failure'
  | 'nothingFound'
  | 'tailHeading'
  | 'tailFooter';

export const FILTER_ROW_INDEX = 1;

type Progress = Pick<DealListState, 'deals' | 'hasError' | 'hasMore' | 'currentPage' | 'isReloading'>;

/** A list page from top to bottom. A failure stands where the page that failed would have begun. */
export function dealListRows(
  { deals: own, hasError, hasMore, currentPage, isReloading }: Progress,
  cards = NO_CARDS,
): DealListRow[] {
  const deals = withCards(own, cards);
  const top = ['header', 'filters'] as const;
  if (hasError) return currentPage === 1 ? [...top, 'failure', ...deals] : [...top, ...deals, 'failure'];
  if (deals.length === 0) return [...top, hasMore || isReloading ? 'loading' : 'nothingFound'];
  return hasMore ? [...top, ...deals, 'loadingMore'] : [...top, ...deals];
}

export const isCard = (row: ProductDeal | FeedCardRow): row is FeedCardRow =>
  '_type' in row && row._type === 'card';

export function rowType(row: DealListRow): string {
  if (typeof row === 'string') return row;
  return isCard(row) ? 'card' : 'deal';
}

/** Two variants of a product share their id, and differ in their hash. */
export function rowKey(row: DealListRow, index: number): string {
  if (typeof row === 'string') return row;
  if (isCard(row)) return row.key;
  return row.id || row.deal_hash ? `${row.id}:${row.deal_hash}` : `deal-${index}`;
}
