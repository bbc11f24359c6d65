import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import Animated, {
  cancelAnimation,
  useAnimatedScrollHandler,
  useAnimatedStyle,
  useSharedValue,
  withRepeat,
  withTiming,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { useTranslations } from 'use-intl';

import { SnapScroller } from '@/components/design-system/SnapScroller';
import { MembershipPlacementCard } from '@/components/interstitials/MembershipPlacementCard';
import { useMayMove } from '@/hooks/useMayMove';
import { useMembershipPlacement } from '@/hooks/useMembershipPlacement';
import { triggerClockTick } from '@/lib/platform/haptics';
import { ambientScrollX } from '@/stores/home-ambient-store';
import type { Collection } from '@korvanta/api';

import { HOME_HEADER_TO_HERO_GAP } from '../homeLayout';
import { buildRailItems, nearestOffsetIndex, type SeasonalRailItem, snapOffsetsOf } from './railItems';
import { RAIL_BOTTOM_INSET, SEASONAL_CARD_CONSTANTS } from './railLayout';
import { SeasonalDealCard } from './SeasonalDealCard';
import { SeasonalGraphicCard } from './SeasonalGraphicCard';
import { SeasonalRailSkeleton } from './SeasonalRailSkeleton';
import { useAmbientPalette } from './useAmbientPalette';
import { useRailPresses } from './useRailPresses';
import { useGiveawayExpiryTick, useSeasonalCollections } from './useSeasonalCollections';
import { ViewAllCollectionsCard } from './ViewAllCollectionsCard';

const AnimatedScroller = Animated.createAnimatedComponent(SnapScroller);

/** The seasonal cards at the top of the home tab, which stop one by one and tint the page. */
export function SeasonalProducts() {
  const collections = useSeasonalCollections();
  return collections ? <Rail collections={collections} /> : <PulsingSkeleton />;
}

function Rail({ collections }: { collections: readonly Collection[] }) {
  const t = useTranslations('components.seasonalProducts.a11y');
  const { openCollection, openDeal, openAll } = useRailPresses();
  const now = useGiveawayExpiryTick(collections);
  const membership = useMembershipPlacement('seasonal');
  const items = buildRailItems(collections, now, membership);
  const offsets = snapOffsetsOf(items.map(({ width }) => width));
  const tallest = Math.max(...items.map(({ height }) => height));
  useAmbientPalette(items, offsets);

  const nearest = useSharedValue(0);
  const onScroll = useAnimatedScrollHandler(({ contentOffset: { x } }) => {
    ambientScrollX.set(x);
    const index = nearestOffsetIndex(offsets, x);
    if (index === nearest.get()) return;
    nearest.set(index);
    scheduleOnRN(triggerClockTick);
  });
  useEffect(() => () => ambientScrollX.set(0), []);

  function renderCard(item: SeasonalRailItem, index: number) {
    const { key, width } = item;
    const railOffset = offsets[index] ?? 0;
    if (item.kind === 'membership')
      return <MembershipPlacementCard key={key} placement="seasonal" variant={item.format} width={width} />;
    if (item.kind === 'viewAll') {
      return (
        <ViewAllCollectionsCard
          key={key}
          height={tallest}
          railOffset={railOffset}
          fallbackCollections={collections}
          onPress={openAll}
        />
      );
    }
    const shared = { category: item.category, width, railOffset, handleShopNowPress: openCollection };
    return item.graphic ? (
      <SeasonalGraphicCard key={key} {...shared} graphic={item.graphic} height={item.height} />
    ) : (
      <SeasonalDealCard
        key={key}
        {...shared}
        deals={item.deals}
        height={tallest}
        handleDealPress={openDeal}
      />
    );
  }

  return (
    <AnimatedScroller
      horizontal
      role="group"
      aria-label={t('carouselLabel')}
      accessibilityHint={t('carouselHint')}
      snapToOffsets={offsets}
      onScroll={onScroll}
      removeClippedSubviews={false}
      contentContainerStyle={styles.content}
      testID="seasonal-products-carousel"
    >
      {items.map(renderCard)}
    </AnimatedScroller>
  );
}

function PulsingSkeleton() {
  const mayMove = useMayMove();
  const opacity = useSharedValue(1);
  const pulse = useAnimatedStyle(() => ({ opacity: opacity.get() }));
  useEffect(() => {
    if (mayMove) opacity.set(withRepeat(withTiming(0.4, { duration: 1000 }), -1, true));
    return () => cancelAnimation(opacity);
  }, [mayMove, opacity]);
  return (
    <Animated.View style={pulse}>
      <SeasonalRailSkeleton />
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  content: {
    alignItems: 'flex-start',
    gap: SEASONAL_CARD_CONSTANTS.CARD_HORIZONTAL_GAP,
    paddingHorizontal: SEASONAL_CARD_CONSTANTS.CONTENT_HORIZONTAL_PADDING,
    paddingTop: HOME_HEADER_TO_HERO_GAP,
    paddingBottom: RAIL_BOTTOM_INSET,
  },
});
