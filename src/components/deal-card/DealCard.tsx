import { memo, useState } from 'react';
import {
  type LayoutChangeEvent,
  Pressable,
  type PressableStateCallbackType,
  StyleSheet,
  useWindowDimensions,
  View,
} from 'react-native';
import { useLocale, useTranslations } from 'use-intl';

import { flatRegion } from '@/components/design-system/Box';
import { TABLET_BREAKPOINT } from '@/components/design-system/useIsTablet';
import { useByTheClock } from '@/hooks/useByTheClock';
import { getRemainingTime } from '@korvanta/utils/deals/dealExpiry';

import { badgePlanOf } from './badges/dealBadgeFacts';
import { CardContent, cardSideInset } from './card/CardContent';
import { CardControls } from './card/CardControls';
import { CARD_RADIUS, cardFrame } from './card/cardFrame';
import { CardMarkers, hasMarkers } from './card/CardMarkers';
import type { DealCardProps } from './card/dealCardProps';
import { logRegion, regionMarker, unmarked } from './card/debugRegions';
import { useDealCardDebugLayout } from './card/useDealCardDebugLayout';
import { dealCardDimensions, isCompactWidth, isNarrowWidth } from './cardSizes';
import { DealCardSkeleton } from './DealCardSkeleton';
import { DealCardImage } from './picture/DealCardImage';
import { dealIdentity } from './press/dealPress';
import { useProductDetailModal } from './press/useProductDetailModal';
import { cardPrices } from './prices/dealPrices';
import { spokenDeal } from './prices/spokenDeal';
import { DealCardPromoCode } from './promo-code/DealCardPromoCode';
import { promoButtonHeight, promoCodeOf } from './promo-code/promoCode';
import { useDealCardPress } from './useDealCardPress';

export type { DealCardProps };

/** The collection whose order is the ranking that the position badge would repeat. */
const TOP_DEALS_COLLECTION = 'top50_promo_codes';
const PROMO_FOOT = 17.5;
const PROMO_GAP = 8.75;

/**
 * A deal in a grid, shelf or rail; screens draw it through `ProductCard`. Its controls lie over the press area, not
 * within it. Lists draw it hundreds of times: every view here counts, see `npm run bench:cards`.
 */
export const DealCard = memo(function DealCard(card: DealCardProps) {
  const { deal, promoCodeReveal, ProductDetailModal, percentageBadgeMode: pillMode } = card;
  const t = useTranslations('common');
  const locale = useLocale();
  const windowWidth = useWindowDimensions().width;
  const isDebugging = useDealCardDebugLayout() || card.debug;
  const [measuredWidth, setMeasuredWidth] = useState<number>();
  const { handlePressCard } = useDealCardPress(card);
  const { handleCardPress, isModalOpen, onOpenChange } = useProductDetailModal(card, handlePressCard);
  const remainingTime = useByTheClock(() =>
    card.showCountdown ? getRemainingTime(deal.expired_at, locale) : null,
  );

  const { width, height, imageHeight } = dealCardDimensions(card, windowWidth);
  if (card.showSkeleton) return <DealCardSkeleton width={width ?? '100%'} height={height} />;

  const isTablet = windowWidth >= TABLET_BREAKPOINT;
  const compact = Boolean(card.compactMode) || isCompactWidth(width ?? measuredWidth);
  const mark = isDebugging ? regionMarker(deal.asin) : unmarked;
  const title = deal.title || t('productTitleUnavailable');
  const prices = cardPrices(deal, card.isExpired);
  const plan = badgePlanOf(deal, {
    surface: card.badgeSurface ?? 'card',
    seasonalBadges: card.seasonalBadges,
    collectionSlug: card.collectionSlug,
    hideTopDealsPosition: card.showRank || card.collectionSlug === TOP_DEALS_COLLECTION,
    hasCountdown: remainingTime !== null,
    showSponsored: card.showSponsoredBadge,
  });
  const markers = {
    card,
    floatingPercentage:
      pillMode === 'float-on-top-left' || pillMode === 'both' ? prices.percentage : undefined,
    isSponsored: plan.showSponsored,
  };

  function measure(event: LayoutChangeEvent) {
    setMeasuredWidth(event.nativeEvent.layout.width);
    if (isDebugging) logRegion('card', deal.asin, event, ` intendedH=${height}`);
  }

  const picture = (
    <DealCardImage
      deal={deal}
      variant={card.variant}
      layoutWidth={width ?? Math.min(windowWidth, 360)}
      height={card.contentLayout === 'spread' ? imageHeight : undefined}
      imageFetchPriority={card.imageFetchPriority}
      getFallbackProductImage={card.getFallbackProductImage}
    />
  );
  const content = (
    <CardContent
      {...{ card, title, prices, plan, remainingTime, locale, compact, mark }}
      isNarrow={isNarrowWidth(width ?? measuredWidth)}
      footRoom={card.showPromoCodeText ? PROMO_GAP + promoButtonHeight(isTablet) + PROMO_FOOT : undefined}
    />
  );

  return (
    <View
      style={[cardFrame.card, { width: width ?? '100%', height }, card.style]}
      onLayout={width === undefined || isDebugging ? measure : undefined}
    >
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={spokenDeal(title, prices, deal.currency, locale, t)}
        testID="deal-card"
        style={pressAreaStyle}
        onPress={handleCardPress}
      >
        {mark('imageArea', picture, styles.fill)}
        {mark('contentArea', content)}
        {hasMarkers(markers) && <CardMarkers {...markers} />}
      </Pressable>
      {card.showPromoCodeText && (
        <View style={[styles.promo, { marginHorizontal: cardSideInset(compact) }]}>
          {mark(
            'promoCta',
            <DealCardPromoCode
              key={dealIdentity(deal)}
              code={promoCodeOf(deal)}
              revealed={promoCodeReveal?.revealed ?? false}
              isTablet={isTablet}
              onPress={() =>
                promoCodeReveal ? promoCodeReveal.onReveal(handleCardPress) : handleCardPress()
              }
            />,
          )}
        </View>
      )}
      <CardControls card={card} />
      {ProductDetailModal && (
        <ProductDetailModal
          deal={deal}
          open={isModalOpen}
          onOpenChange={onOpenChange}
          allDealsRef={card.allDealsRef}
          trackSurroundingDeals={card.trackSurroundingDeals}
        />
      )}
    </View>
  );
});

const pressAreaStyle = ({ pressed }: PressableStateCallbackType) => [
  flatRegion,
  pressed ? styles.pressed : styles.pressArea,
];

const pressArea = { flex: 1, borderRadius: CARD_RADIUS, overflow: 'hidden' } as const;

const styles = StyleSheet.create({
  pressArea,
  pressed: { ...pressArea, opacity: 0.85 },
  fill: { flex: 1 },
  promo: { position: 'absolute', left: 0, right: 0, bottom: PROMO_FOOT, pointerEvents: 'box-none' },
});
