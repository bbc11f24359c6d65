import type { FlashListRef } from '@shopify/flash-list';
import { useFocusEffect } from 'expo-router';
import { useCallback, useEffect, useRef } from 'react';
import { useWindowDimensions, View } from 'react-native';
import { useTranslations } from 'use-intl';

import { ShelfRail, ShelfRailSkeleton } from '@/components/collection-section/ShelfRail';
import { ProductCard } from '@/components/deal-card/ProductCard';
import { getShelfGeometry } from '@/components/deal-card/shelfGeometry';
import { SectionHeader } from '@/components/design-system/SectionHeader';
import { useAnalytics } from '@/hooks/useAnalytics';
import { useUserHistoryQuery } from '@/hooks/useUserHistoryQuery';
import { pushOnce } from '@/lib/navigation/moves';
import type { ProductDeal } from '@korvanta/utils/deals/productDeal';

const MIN_KEEP_SHOPPING_DEALS = 10;
const HISTORY_COUNT = 12;

const identityOf = (deal: ProductDeal | undefined) => deal?.deal_hash || deal?.asin;
const keyOf = (deal: ProductDeal) => `recently-viewed-${identityOf(deal)}`;
const getSource = () => 'recently_viewed_section';

/** The deals that the shopper opened last, once there are enough of them. */
export function RecentlyViewedSection() {
  const t = useTranslations('components.home.recentlyViewed');
  const analytics = useAnalytics();
  const geometry = getShelfGeometry('home-carousel', useWindowDimensions().width, 'tight');
  const { deals, isLoading, refetch } = useUserHistoryQuery('recentlyViewed', HISTORY_COUNT);
  const rail = useRef<FlashListRef<ProductDeal>>(null);
  const allDealsRef = useRef(deals);
  useEffect(() => {
    allDealsRef.current = deals;
  }, [deals]);

  // Whatever the shopper has opened while away belongs at the front.
  const wasAway = useRef(false);
  useFocusEffect(
    useCallback(() => {
      if (wasAway.current) void refetch({ cancelRefetch: false });
      return () => {
        wasAway.current = true;
      };
    }, [refetch]),
  );

  const leadKey = identityOf(deals[0]);
  useEffect(() => {
    const frame = requestAnimationFrame(() => rail.current?.scrollToOffset({ offset: 0, animated: false }));
    return () => cancelAnimationFrame(frame);
  }, [leadKey]);

  const hasEnough = deals.length >= MIN_KEEP_SHOPPING_DEALS;
  if (!hasEnough && !isLoading) return null;

  function viewAll() {
    if (pushOnce('/history')) analytics.track('clicked_recently_viewed_view_all');
  }

  return (
    <View>
      <SectionHeader
        title={t('title')}
        density="tight"
        viewAll={{ onPress: viewAll, accessibilityLabel: `${t('viewAll')} ${t('title')}` }}
      />
      {hasEnough ? (
        <ShelfRail
          ref={rail}
          geometry={geometry}
          data={deals}
          keyExtractor={keyOf}
          renderCard={(deal) => (
            <ProductCard
              preset="home-carousel"
              deal={deal}
              width={geometry.cardWidth}
              layout={geometry.layout}
              getAnalyticsSource={getSource}
              funnelSource="keep_shopping"
              allDealsRef={allDealsRef}
              trackSurroundingDeals
              showZeroLikeCount
            />
          )}
          testID="keep-shopping-product-rail"
        />
      ) : (
        <ShelfRailSkeleton geometry={geometry} count={3} testID="keep-shopping-skeleton" />
      )}
    </View>
  );
}
