/* eslint-disable @typescript-eslint/no-require-imports */
import type { ComponentType } from 'react';

import { usePostThisDeal } from '@/components/community/usePostDealToCommunity';
import type { ProductDeal } from '@korvanta/utils/deals/productDeal';

/*
 * Where other features take their place on a deal's slide. An empty place is absent: nothing is drawn, and no gap
 * is left for it. Lists reuse the slide. The like and comments buttons, which every deal has, stay and follow their
 * deal; the others are mounted with it as key, and start afresh.
 */

/** A deal, and how the shopper came to it. */
export interface SlideDealProps {
  deal: ProductDeal;
  getAnalyticsSource?: () => string;
  getAnalyticsSourcePathBreakdown?: () => string[];
}

export interface SlideLikeButtonProps extends SlideDealProps {
  /** Over the picture (32 points, with its count) or in the row of the price (24 points). */
  placement: 'picture' | 'priceRow';
}

export const SlideLikeButton: ComponentType<SlideLikeButtonProps> = (
  require('@/components/favorites/SlideLikeButton') as typeof import('@/components/favorites/SlideLikeButton')
).SlideLikeButton;

/** Around the slide's body, and without a key: it stays while the slide shows other deals. */
export { DoubleTapLike } from './double-tap/DoubleTapLike';

/** In the row of the price, for deals with an ASIN. */
export const CommentsButton: ComponentType<{ deal: ProductDeal }> = (
  require('@/components/deal-comments/CommentsButton') as typeof import('@/components/deal-comments/CommentsButton')
).CommentsButton;

/** Above the instructions, for deals that have articles. */
export { ProductEditorialsButton as EditorialsButton } from './action/ProductEditorialsButton';

/** Asks how the deal was, once the shopper is back from the retailer. */
export const SlideSurvey: ComponentType<SlideDealProps> = (
  require('@/components/reviews/SlideSurvey') as typeof import('@/components/reviews/SlideSurvey')
).SlideSurvey;

/** What "Share to Community" does for this deal; without an answer the menu has no such entry. */
export const usePostToCommunity: (deal: ProductDeal) => (() => void) | undefined = usePostThisDeal;
