import type { ProductDeal } from '@korvanta/utils/deals/productDeal';

import type { CardBetweenDeals } from './slots';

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

export const rowKey = (row: DealsListRow): string =>
  row._type === 'deal' ? `deal-${row.deal.id || row.deal.asin}-${row.deal.deal_hash}` : row.card.key;

/** From a deal's index to that of its row; an index beyond the deals stays as it is. */
export function createDealIndexMap(rows: readonly DealsListRow[]): (dealIndex: number) => number {
  const rowIndexes = rows.flatMap((row, index) => (row._type === 'deal' ? [index] : []));
  return (dealIndex) => rowIndexes[dealIndex] ?? dealIndex;
}
