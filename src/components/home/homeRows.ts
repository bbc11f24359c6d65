import type { ProductDeal } from '@korvanta/utils/deals/productDeal';

export interface HomeDealRow {
  _type: 'listItem';
  item: ProductDeal;
  dealIndex: number;
}

/** A card between the deals; `position` is the index of the deal that it follows. */
export type HomeCardRow = { position: number } & (
  | { _type: 'exploreFeedInterstitials'; card: { id: string } }
  | { _type: 'socialInterstitials'; platform: 'instagram' | 'tiktok' }
  | { _type: 'membershipInterstitials' }
  | { _type: 'trustpilotInterstitials' }
  | { _type: 'giveawayInterstitials' }
  | { _type: 'hotdealsInterstitials' }
);

export type HomeRow =
  | { _type: 'homeContent'; sectionKey: string; sectionIndex: number }
  | { _type: 'sectionHeading' | 'dealFilters' | 'categoryFilters' | 'error' | 'loading' | 'emptyState' }
  | HomeDealRow
  | HomeCardRow;

export interface HomeRowsInput {
  dealRows: readonly HomeDealRow[];
  hasError: boolean;
  loading: boolean;
  isRefreshing: boolean;
  isLoadingMore: boolean;
  homeContentSectionKeys: readonly string[];
  /** By the index of the deal that they follow. */
  interstitialsByPosition?: ReadonlyMap<number, readonly HomeCardRow[]>;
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
  const { dealRows, hasError, loading, isRefreshing, isLoadingMore, interstitialsByPosition } = input;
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
  return [
    ...head,
    ...dealRows.flatMap((row, index) => [row, ...(interstitialsByPosition?.get(index) ?? [])]),
  ];
}

/** Stays the same for a row when pages or cards are added around it. */
export function getHomeRowKey(row: HomeRow): string {
  switch (row._type) {
    case 'homeContent':
      return `homeContent-${row.sectionKey}`;
    case 'listItem':
      return `listItem-${row.item.asin}${row.item.deal_hash ? `-${row.item.deal_hash}` : ''}`;
    case 'exploreFeedInterstitials':
      return `explore-feed-${row.card.id}-${row.position}`;
    case 'socialInterstitials':
      return `socialInterstitials-${row.platform}-${row.position}`;
    case 'membershipInterstitials':
      return `membership-${row.position}`;
    default:
      return 'position' in row ? `${row._type}-${row.position}` : row._type;
  }
}

/** Where the explore section begins: at the filter bar, which is also the row that pins itself. */
export const findExploreQuickActionIndex = (rows: readonly HomeRow[]): number =>
  rows.findIndex((row) => row._type === 'dealFilters');
