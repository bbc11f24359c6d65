import type { StyleProp, ViewStyle } from 'react-native';
import { useTranslations } from 'use-intl';

import { signInToLike, useLikes } from '@/hooks/useLikes';
import { useSelectedMarket } from '@/hooks/useMarketplace';
import { getLikeMarketplaceId } from '@/lib/likes/likedEntries';
import { useIsLiked, useLikeCount } from '@/stores/likes-store';
import type { ProductDeal } from '@korvanta/utils/deals/productDeal';
import { formatHumanReadable } from '@korvanta/utils/formats';

import { hasLikesOwner, likesCountOf } from './accountLikes';

export interface DealHeartProps {
  deal: ProductDeal;
  size?: number;
  color?: string;
  likedColor?: string;
  fillColor?: string;
  likedFillColor?: string;
  style?: StyleProp<ViewStyle>;
  /** For a signed-in shopper, takes the place of the button's own like. */
  onPress?: () => void;
  getAnalyticsSource?: () => string;
  getAnalyticsSourcePathBreakdown?: () => string[];
}

/** A deal's count of likes, and what its heart needs. Only a change of this deal's like draws the caller again. */
export function useDealHeart(props: DealHeartProps) {
  const { deal, size = 24, likedColor = 'red', fillColor, likedFillColor = 'red' } = props;
  const t = useTranslations('components.deals.productCard.accessibility');
  const likes = useLikes();
  const marketplaceId = getLikeMarketplaceId(deal, useSelectedMarket());
  const selected = useIsLiked(deal.asin, marketplaceId);
  const count = useLikeCount(deal.asin, marketplaceId) ?? likesCountOf(deal);

  function onPress() {
    const isSignedIn = hasLikesOwner();
    if (isSignedIn && props.onPress) return props.onPress();
    const source = props.getAnalyticsSource?.() || undefined;
    const breakdown = props.getAnalyticsSourcePathBreakdown?.();
    if (isSignedIn) void likes.toggleLike(deal, undefined, source, breakdown);
    else signInToLike(likes, deal, source, breakdown);
  }

  return {
    count,
    heart: {
      selected,
      onPress,
      size,
      fillColor,
      selectedColor: likedColor,
      selectedFillColor: likedFillColor,
      accessibilityLabel: t(selected ? 'unlikeDeal' : 'likeDeal'),
      spokenValue: count > 0 ? formatHumanReadable(count) : undefined,
    },
  };
}
