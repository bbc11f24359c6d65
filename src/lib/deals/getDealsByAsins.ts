import { api } from '@korvanta/api';
import { getSelectedMarket, type Market } from '@korvanta/marketplace';
import type { ProductDeal } from '@korvanta/utils/deals/productDeal';

export const DEALS_PER_REQUEST = 100;

/** The deals that still exist for these products. Fails when any of its requests does. */
export async function getDealsByAsins(
  asins: readonly string[],
  marketplace: Market = getSelectedMarket(),
): Promise<ProductDeal[]> {
  const wanted = [...new Set(asins.filter(Boolean))];
  const chunks = Array.from({ length: Math.ceil(wanted.length / DEALS_PER_REQUEST) }, (_, index) =>
    wanted.slice(index * DEALS_PER_REQUEST, (index + 1) * DEALS_PER_REQUEST),
  );
  const answers = await Promise.all(chunks.map((chunk) => api.deals.getByAsins(chunk, { marketplace })));
  return answers.flatMap((answer) => Object.values(answer).filter((deal) => deal != null));
}
