import { type FeedCardRow, NO_CARDS, withCards } from '@/components/interstitials/feedCardRows';
import type { ProductDeal } from '@korvanta/utils/deals/productDeal';

interface HomeDealRow {
  _type: 'listItem';
  item: ProductDeal;
  dealIndex: number;
}

export type HomeRow =
  | { _type: 'homeContent'; sectionKey: string; sectionIndex: number }
  | { _type: 'sectionHeading' | 'dealFilters' | 'categoryFilters' | 'error' | 'loading' | 'emptyState' }
  | HomeDealRow
  | FeedCardRow;

export interface HomeRowsInput {
  dealRows: readonly HomeDealRow[];
  hasError: boolean;
  loading: boolean;
  isRefreshing: boolean;
  isLoadingMore: boolean;
  homeContentSectionKeys: readonly string[];
  cards?: readonly FeedCardRow[];
}

// The list draws a row again when its record changes, so a new page must leave the earlier records as they are.
const dealRowsByDeal = new WeakMap<ProductDeal, HomeDealRow>();
const SECTION_HEADING: HomeRow = { _type: 'sectionHeading' };
const FILTER_ROWS: HomeRow[] = [{ _type: 'dealFilters' }, { _type: 'categoryFilters' }];

export const createDealRows = (deals: readonly ProductDeal[]): HomeDealRow[] =>
  deals.map((item, dealIndex) => {
    const known = dealRowsByDeal.get(item);
    const row = known?.dealIndex === dealIndex ? known : { _type: 'listItem' as const, item, dealIndex };
    dealRowsByDeal.set(item, row);
    return row;
  });

/** The home feed from top to bottom. A failure takes the place of all deals. */
export function buildHomeRows(input: HomeRowsInput): HomeRow[] {
  const { dealRows, hasError, loading, isRefreshing, isLoadingMore, cards = NO_CARDS } = input;
  const sections = input.homeContentSectionKeys.map((sectionKey, sectionIndex): HomeRow => ({
    _type: 'homeContent',
    sectionKey,
    sectionIndex,
  }));
  const head = sections.length > 0 ? [...sections, SECTION_HEADING, ...FILTER_ROWS] : FILTER_ROWS;

  if (hasError) return [...head, { _type: 'error' }];
  if (dealRows.length === 0 && !isRefreshing && !isLoadingMore) {
    return [...head, { _type: loading ? 'loading' : 'emptyState' }];
  }
  return [...head, ...withCards(dealRows, cards)];
}

/** Stays the same for a row when pages or cards are added around it. */
export function getHomeRowKey(row: HomeRow): string {
  switch (row._type) {
    case 'homeContent':
      return `homeContent-${row.sectionKey}`;
    case 'listItem':
      return `listItem-${row.item.asin}${row.item.deal_hash ? `-${row.item.deal_hash}` : ''}`;
    case 'card':
      return row.key;
    default:
      return row._type;
  }
}

/** Where the explore section begins: at the filter bar, which is also the row that pins itself. */
export const findExploreQuickActionIndex = (rows: readonly HomeRow[]): number =>
  rows.findIndex((row) => row._type === 'dealFilters');
