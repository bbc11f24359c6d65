import type { SurroundingDeals } from '@/lib/analytics/dealCardClick';
import type { FunnelContext, FunnelContinuation } from '@/stores/selected-deal-store';
import type { AnalyticsSource } from '@korvanta/analytics/analyticsSource';
import { isItemPlatform } from '@korvanta/utils/deals/itemPlatforms';
import type { ProductDeal } from '@korvanta/utils/deals/productDeal';

/** What a list tells its cards and rows, for the moment when one of them is pressed. */
export interface DealListContext {
  getAnalyticsSource?: () => AnalyticsSource;
  getAnalyticsSourcePathBreakdown?: () => AnalyticsSource[];
  /** The list's deals in display order. */
  allDealsRef?: { readonly current: readonly ProductDeal[] | null | undefined };
  /** Lets the click name the deals before and after the pressed one. */
  trackSurroundingDeals?: boolean;
  collectionSlug?: string;
  collectionTitle?: string;
  /** Only rows know "collection". */
  funnelSource?: FunnelContext['source'];
  funnelQuery?: string;
  funnelFilterCount?: number;
  funnelExploreVariant?: string;
}

export interface CardPressInputs extends DealListContext {
  deal: ProductDeal;
  /** Takes the place of opening the deal; it wins over `onPress`, which does the same. */
  onCustomPress?: () => void;
  onPress?: () => void;
  /** Where the deal page's way back leads. */
  navigationBackPath?: string;
}

export interface RowPressInputs extends DealListContext {
  deal: ProductDeal;
  funnelContinuationRef?: { readonly current: FunnelContinuation | null | undefined };
  /** Opens the deal alone, without the list behind it. */
  disableFunnel?: boolean;
}

/** Stands in addresses for the ASIN of a deal that has only its hash. */
export const NO_ASIN = '_';

export const hasAddress = (deal: ProductDeal): boolean => Boolean(deal.asin || deal.deal_hash);

/** A key that differs for every deal, also for variants of one product: reused cards tell their deals apart by it. */
export const dealIdentity = (deal: ProductDeal): string => deal.deal_hash || deal.asin || deal.id;

const dealsOf = (list: DealListContext) => [...(list.allDealsRef?.current ?? [])];

export function cardFunnel(list: DealListContext): FunnelContext | null {
  if (list.funnelSource === 'keep_shopping') return { source: 'keep_shopping', deals: dealsOf(list) };
  if (list.funnelSource !== 'explore') return null;
  return {
    source: 'explore',
    deals: dealsOf(list),
    query: list.funnelQuery ?? '',
    filterCount: list.funnelFilterCount ?? 0,
    exploreVariant: list.funnelExploreVariant ?? 'lgbm',
  };
}

export function rowFunnel(row: RowPressInputs): FunnelContext | null {
  if (row.disableFunnel) return null;
  if (row.funnelSource !== 'collection') return cardFunnel(row);
  return {
    source: 'collection',
    deals: dealsOf(row),
    continuation: row.funnelContinuationRef?.current ?? null,
  };
}

export type DealRouteParams = { asin: string } & Record<string, string | string[]>;

function sharedParams({ deal, collectionSlug, collectionTitle }: CardPressInputs, from: string[]) {
  return {
    asin: deal.asin || NO_ASIN,
    from,
    ...(collectionSlug && { collectionSlug }),
    ...(collectionTitle && { collectionTitle }),
  };
}

export function cardRouteParams(card: CardPressInputs, from: string[]): DealRouteParams {
  const { deal, navigationBackPath: backPath } = card;
  return {
    ...sharedParams(card, from),
    ...(!deal.asin && deal.deal_hash && { dealHash: deal.deal_hash }),
    ...(backPath && { backPath }),
  };
}

export function rowRouteParams(row: RowPressInputs, from: string[]): DealRouteParams {
  const { deal_hash: dealHash, platform } = row.deal;
  return {
    ...sharedParams(row, from),
    ...(dealHash && { dealHash }),
    ...(platform && isItemPlatform(platform) && { platform }),
    ...(row.disableFunnel && { disableFunnel: 'true' }),
  };
}

function isSameDeal(one: ProductDeal, other: ProductDeal): boolean {
  if (one.deal_hash && other.deal_hash) return one.deal_hash === other.deal_hash;
  return one.id && other.id ? one.id === other.id : one.asin === other.asin;
}

const hashesOf = (deals: readonly ProductDeal[]) => deals.flatMap((deal) => deal.deal_hash || []);

/** Nothing for a list that does not ask for it, or does not hold the deal. */
export function surroundingDealsOf(deal: ProductDeal, list: DealListContext): SurroundingDeals | undefined {
  const deals = (list.trackSurroundingDeals && list.allDealsRef?.current) || [];
  const place = deals.findIndex((other) => isSameDeal(deal, other));
  if (place < 0) return undefined;
  return {
    surr_samples_before: hashesOf(deals.slice(0, place)),
    surr_samples_after: hashesOf(deals.slice(place + 1)),
  };
}
