import type { ComponentType } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

import type { CardLikeButtonProps } from '@/components/favorites/CardLikeButton';
import type { ProductBadgeSurface } from '@korvanta/utils/deals/badgePlan';
import type { ProductDeal } from '@korvanta/utils/deals/productDeal';

import type { SeasonalTag } from '../badges/dealBadgeFacts';
import type { CardSizeProps } from '../cardSizes';
import type { CardPressInputs, DealListContext } from '../press/dealPress';
import type { OverflowButtonProps } from '../row/rowProps';

export interface PromoCodeReveal {
  revealed: boolean;
  /** Is given the card's own press, and decides whether to go on with it. */
  onReveal: (onComplete: () => void) => void;
}

interface ProductDetailModalProps extends Pick<DealListContext, 'allDealsRef' | 'trackSurroundingDeals'> {
  deal: ProductDeal;
  open: boolean;
  onOpenChange: (open: boolean) => void;
}

type DealButton = ComponentType<{ deal: ProductDeal }>;

/** A card draws again when one of these is another: callers hold their getters and lists. */
export interface DealCardProps extends CardPressInputs, CardSizeProps {
  /** Stacked, the picture takes what the texts leave; spread, it keeps to its share. */
  contentLayout?: 'stacked' | 'spread';
  /** Hides the former price. */
  isExpired?: boolean;
  isHighlighted?: boolean;
  showSkeleton?: boolean;
  imageFetchPriority?: 'auto' | 'high' | 'low';
  /** Asked once for another picture when the deal's own does not load. */
  getFallbackProductImage?: (deal: ProductDeal) => Promise<string>;
  showMerchant?: boolean;
  showRatings?: boolean;
  style?: StyleProp<ViewStyle>;

  percentageBadgeMode?: 'in-card-content' | 'float-on-top-left' | 'both' | 'none';
  /** Says beside the shop how the discount is claimed. */
  showCouponBadge?: boolean;
  showQualityBadges?: boolean;
  showCountdown?: boolean;
  badgeSurface?: ProductBadgeSurface;
  seasonalBadges?: readonly SeasonalTag[];
  showRank?: boolean;
  /** Only 1 to 5 have a medal. */
  rank?: number;
  /** Without it the code's button opens the deal and the code stays covered. */
  promoCodeReveal?: PromoCodeReveal;

  LikeButton?: ComponentType<CardLikeButtonProps>;
  onLikePress?: () => void;
  hideLikeButton?: boolean;
  showZeroLikeCount?: boolean;
  OverflowButton?: ComponentType<OverflowButtonProps>;
  overflowPosition?: number;

  /** Opens at a press in place of the deal page, unless `openDetailPage` is set. */
  ProductDetailModal?: ComponentType<ProductDetailModalProps>;
  openDetailPage?: boolean;
  onProductDetailOpen?: (deal: ProductDeal) => void;
  onProductDetailClose?: (deal: ProductDeal) => void;

  // For admins and developers.
  PriceHistoryButton?: DealButton;
  ReportDealButton?: DealButton;
  AdminAddCollectionButton?: DealButton;
  AdminNotificationButton?: DealButton;
  showCommission?: boolean;
  showSponsoredBadge?: boolean;
  showLgbmScore?: boolean;
  showTop50Frequency?: boolean;
  showCandidateSource?: boolean;
  /** Taken from lists that number their items; a card does not show it. */
  debugIndex?: number;
  /** Tints the card's regions and logs their sizes. */
  debug?: boolean;
}
