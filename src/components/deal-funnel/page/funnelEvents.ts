import type { ProductDeal } from '@korvanta/utils/deals/productDeal';
import { retailerMixAnalytics } from '@korvanta/utils/deals/retailerMix';
import { getSearchClickAnalytics } from '@korvanta/utils/searchSession';

import type { FunnelOrigin } from '../feed/funnelItems';

/** What every action on the page says of its deal and of the shopper's way there. */
export const funnelAction = ({ asin, deal_hash }: ProductDeal, entryPath: string[]) => ({
  deal: { asin, deal_hash },
  source: entryPath.at(-1),
  source_path_breakdown: entryPath,
  surface: 'deal_funnel',
});

export function externalClick(deal: ProductDeal, entryPath: string[], origin: FunnelOrigin | undefined) {
  const { asin, deal_hash, title, new_price: price, currency, marketplace_id, category } = deal;
  return {
    ...retailerMixAnalytics(deal),
    ...funnelAction(deal, entryPath),
    deal: { asin, deal_hash, title, price, currency: currency || 'USD', marketplace_id, category },
    traffic_area: entryPath[0],
    ...(origin && { funnel_origin: origin }),
    ...getSearchClickAnalytics(asin),
  };
}
