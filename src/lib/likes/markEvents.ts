import type { DislikeContext } from '@korvanta/dislikes';
import type { ProductDeal } from '@korvanta/utils/deals/productDeal';
import { servedSlateId } from '@korvanta/utils/servedSlate';

export interface LikeOrigin {
  source: string;
  sourcePathBreakdown: string[];
}

export const likeOrigin = (source = 'unknown', breakdown?: string[]): LikeOrigin => ({
  source,
  sourcePathBreakdown: breakdown?.length ? breakdown : [source],
});

export const dealReference = ({ asin, deal_hash, category }: ProductDeal) => ({ asin, deal_hash, category });

/** The properties of `unliked_deal`. */
export const unlikedDealEvent = (deal: ProductDeal, origin: LikeOrigin) => ({
  deal: dealReference(deal),
  source: origin.source,
  source_path_breakdown: origin.sourcePathBreakdown,
});

/** The properties of `liked_deal`; marketing reads the price for its wish lists. */
export const likedDealEvent = (deal: ProductDeal, origin: LikeOrigin) => ({
  ...unlikedDealEvent(deal, origin),
  deal: {
    ...dealReference(deal),
    title: deal.title,
    price: deal.new_price,
    currency: deal.currency || 'USD',
    ...(deal.marketplace_id && { marketplace_id: deal.marketplace_id }),
  },
});

/** The properties of `deal_not_interested` and of its undo. */
export function notInterestedEvent(deal: ProductDeal, context: DislikeContext) {
  const slateId = servedSlateId(deal);
  return {
    ...(slateId && { slate_id: slateId }),
    deal: dealReference(deal),
    source: context.source,
    source_path_breakdown: context.sourcePathBreakdown ?? [context.source],
    position: context.position,
    exploreVariant: context.exploreVariant,
  };
}
