import { getDealKey } from '@korvanta/utils/deals/dealKeys';
import type { ProductDeal } from '@korvanta/utils/deals/productDeal';

/** A deal that has left the list, and the place at which it was last seen. */
export interface ExitingTile {
  deal: ProductDeal;
  index: number;
}

interface RailRow {
  deal: ProductDeal;
  removing: boolean;
}

/** The tiles that are leaving after the list has changed. A deal that has come back stops leaving. */
export function nextExitingTiles(
  exiting: readonly ExitingTile[],
  before: readonly ProductDeal[],
  deals: readonly ProductDeal[],
): ExitingTile[] {
  const taken = new Set(deals.map((deal) => getDealKey(deal)));
  return [...exiting, ...before.map((deal, index) => ({ deal, index }))].filter(
    ({ deal }) => !taken.has(getDealKey(deal)) && taken.add(getDealKey(deal)),
  );
}

/** The deals, with each leaving tile where it was. */
export function railRows(deals: readonly ProductDeal[], exiting: readonly ExitingTile[]): RailRow[] {
  const rows = deals.map((deal) => ({ deal, removing: false }));
  for (const { deal, index } of [...exiting].sort((one, other) => one.index - other.index))
    rows.splice(index, 0, { deal, removing: true });
  return rows;
}
