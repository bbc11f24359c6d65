/*
 * Turns the loading state of a collection into one flat array of typed rows for a list to draw.
 * The rows above the deals come first, then the body: a single error, loader or empty row, or the
 * deals with cards among them and the fallback deals behind. The functions are pure, so the same
 * inputs give the same rows, and keys are made from a finished row and its place.
 */
import { type FeedCardRow, NO_CARDS, withCards } from '@/components/interstitials/feedCardRows';
import type { ProductDeal } from '@korvanta/utils';

type PlainKind =
  | 'chromeSpacer'
  | 'subcategoryPills'
  | 'summary'
  | 'error'
  | 'loader'
  | 'empty'
  | 'partnerGiveaway'
  | 'itemsSectionTitle'
  | 'exploreDeals'
  | 'moreFromCollection'
  | 'dealsFromCollection'
  | 'fallbackLoader';

export type CollectionRow = { isSticky?: boolean } & (
  | { _type: PlainKind }
  | { _type: 'listItem'; item: ProductDeal; dealIndex: number; isFallback?: boolean }
  | FeedCardRow
);

interface CollectionRowInputs {
  addChromeSpacer: boolean;
  hasScrollingPills: boolean;
  summary: 'none' | 'plain' | 'sticky';
  hasPartnerGiveaway?: boolean;
  hasItemsTitle: boolean;
  /** General deals follow a creator's own. */
  explores: boolean;
  deals: readonly ProductDeal[];
  fallbackDeals: readonly ProductDeal[];
  cards?: readonly FeedCardRow[];
  hasError: boolean;
  hasMore: boolean;
  loading: boolean;
  isLoadingFallback: boolean;
  shouldShowFallbackDeals: boolean;
}

/**
 * Gives an array of one row or none, so that callers can spread it without a condition of their
 * own.
 */
const rowIf = (isDue: boolean, _type: PlainKind, isSticky = false): CollectionRow[] =>
  isDue ? [{ _type, isSticky }] : [];

function fallbackRows(inputs: CollectionRowInputs): CollectionRow[] {
  const { explores, deals, fallbackDeals, hasMore, isLoadingFallback, shouldShowFallbackDeals } = inputs;
  const hasAny = fallbackDeals.length > 0 || isLoadingFallback;
  // Explored deals get their heading even before any have arrived. Other fallback deals need
  // something to show or a load under way, and wait for the collection's own to run out: 20 deals
  // with `hasMore` give no fallback rows, 0 deals with `hasMore` do.
  if (!shouldShowFallbackDeals || (!explores && (!hasAny || (hasMore && deals.length > 0)))) return [];
  const heading = deals.length > 0 ? 'moreFromCollection' : 'dealsFromCollection';
  // `dealIndex` counts on from the main deals: after 20 of them the first fallback deal has index
  // 20.
  return [
    { _type: explores ? 'exploreDeals' : heading, isSticky: explores },
    ...rowIf(isLoadingFallback && fallbackDeals.length === 0, 'fallbackLoader'),
    ...fallbackDeals.map((item, index): CollectionRow => ({
      _type: 'listItem',
      item,
      dealIndex: deals.length + index,
      isFallback: true,
    })),
  ];
}

function bodyRows(inputs: CollectionRowInputs): CollectionRow[] {
  const { deals, fallbackDeals, hasError, loading, isLoadingFallback } = inputs;
  // An error replaces the whole body, even deals that have already loaded.
  if (hasError) return [{ _type: 'error' }];
  if (deals.length + fallbackDeals.length === 0)
    return [{ _type: loading || isLoadingFallback ? 'loader' : 'empty' }];
  return [
    ...rowIf(!!inputs.hasPartnerGiveaway, 'partnerGiveaway'),
    ...rowIf(inputs.hasItemsTitle, 'itemsSectionTitle'),
    ...withCards(
      deals.map((item, dealIndex): CollectionRow => ({ _type: 'listItem', item, dealIndex })),
      inputs.cards ?? NO_CARDS,
    ),
    ...fallbackRows(inputs),
  ];
}

export const buildCollectionRows = (inputs: CollectionRowInputs): CollectionRow[] => [
  ...rowIf(inputs.addChromeSpacer, 'chromeSpacer'),
  ...rowIf(inputs.hasScrollingPills && !inputs.explores, 'subcategoryPills'),
  ...rowIf(inputs.summary !== 'none', 'summary', inputs.summary === 'sticky'),
  ...bodyRows(inputs),
];

/**
 * The index keeps keys apart when the same deal appears twice, as a pick and again as a fallback.
 * It also means that a row inserted above changes the keys below it, except those of cards, which
 * bring their own.
 */
export function collectionRowKey(row: CollectionRow, index: number): string {
  if (row._type === 'card') return row.key;
  return row._type === 'listItem'
    ? `listItem-${row.item.id || row.item.asin}-${index}`
    : `${row._type}-${index}`;
}
