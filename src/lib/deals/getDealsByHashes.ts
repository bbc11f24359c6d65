import { LOG_CONTEXTS, logger } from '@/lib/logger';
import { api, type DealsByKey } from '@korvanta/api';
import { getSelectedMarket } from '@korvanta/marketplace';
import type { ProductDeal } from '@korvanta/utils';

/** The deals of a reply that can be bought: those with a price. */
export const pricedDeals = (deals: DealsByKey): ProductDeal[] =>
  Object.values(deals).filter((deal): deal is ProductDeal => (deal?.new_price ?? 0) > 0);

/** Known deals of the selected market, in the order of the reply; those that are gone or have no price drop out. */
export async function getDealsByHashes(hashes?: readonly string[] | null): Promise<ProductDeal[]> {
  const marketplace = getSelectedMarket();
  const wanted = [...new Set(hashes?.filter(Boolean))];
  if (wanted.length === 0) return [];
  try {
    return pricedDeals(await api.deals.getByHashes(wanted, { marketplace, fallback: false }));
  } catch (error) {
    logger.error({ context: LOG_CONTEXTS.DEALS }, 'Error fetching deals by hashes:', error);
    throw error;
  }
}
