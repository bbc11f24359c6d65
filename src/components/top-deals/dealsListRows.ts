import { clamp } from '@korvanta/utils/clamp';
import type { KeyedDeal } from '@korvanta/utils/deals/dealKeys';
import type { ProductDeal } from '@korvanta/utils/deals/productDeal';

import type { CardBetweenDeals } from './useCardsBetweenDeals';

export type DealsListRow =
  { _type: 'deal'; deal: ProductDeal; dealIndex: number } | { _type: 'card'; card: CardBetweenDeals };

export function buildDealsListRows(
  deals: readonly ProductDeal[],
  cards: readonly CardBetweenDeals[],
): DealsListRow[] {
  return deals.flatMap((deal, dealIndex): DealsListRow[] => [
    { _type: 'deal', deal, dealIndex },
    ...cards
      .filter(({ position }) => position === dealIndex)
      .map((card) => ({ _type: 'card' as const, card })),
  ]);
}

/** Variants of one product are deals of their own. */
export const getRowKey = (row: DealsListRow): string =>
  row._type === 'card' ? row.card.key : `${row.deal.asin} ${row.deal.deal_hash}`;

/** From a deal's index to that of its row; an index beyond the deals stays as it is. */
export function createDealIndexMap(rows: readonly DealsListRow[]): (dealIndex: number) => number {
  const rowIndexes = rows.flatMap((row, index) => (row._type === 'deal' ? [index] : []));
  return (dealIndex) => rowIndexes[dealIndex] ?? dealIndex;
}

/** Where the shopper is in a collection. */
export interface ListPlace {
  row: number;
  /** Empty while a card is on screen. */
  deal?: KeyedDeal;
}

/** A deal is followed to whatever row it has by now; where it is gone, the row counts. */
export function findPlaceRow(rows: readonly DealsListRow[], place: ListPlace | undefined): number {
  if (!place) return 0;
  const rowWith = (field: 'deal_hash' | 'asin') => {
    const wanted = place.deal?.[field];
    return wanted ? rows.findIndex((row) => row._type === 'deal' && row.deal[field] === wanted) : -1;
  };
  const found = [rowWith('deal_hash'), rowWith('asin')].find((row) => row >= 0);
  return found ?? clamp(place.row, 0, rows.length - 1);
}
