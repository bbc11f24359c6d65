import { StyleSheet, View } from 'react-native';

import { ExploreCardOverflowButton } from '@/components/deal-card/ExploreCardOverflowButton';
import { ProductCard, type ProductCardProps } from '@/components/deal-card/ProductCard';
import { useAnalyticsSource } from '@/hooks/useAnalyticsSource';
import { useSeasonalBadges } from '@/stores/seasonal-badge-store';
import type { ProductDeal } from '@korvanta/utils/deals/productDeal';

export type ExploreFunnel = Pick<
  ProductCardProps,
  'allDealsRef' | 'funnelSource' | 'funnelQuery' | 'funnelFilterCount' | 'funnelExploreVariant'
>;

interface Props
  extends ExploreFunnel, Pick<ProductCardProps, 'navigationBackPath' | 'trackSurroundingDeals'> {
  /** One or two. */
  deals: readonly ProductDeal[];
  cardWidth: number;
  /** Where in the feed the first of them stands. */
  startIndex?: number;
}

/** One row of the feed's two-column form. */
export function GridItem({ deals, cardWidth, startIndex, ...card }: Props) {
  const seasonalBadges = useSeasonalBadges();
  const { getCurrentSource, getCurrentSourcePathBreakdown } = useAnalyticsSource();
  return (
    <View style={styles.row}>
      {deals.map((deal, place) => {
        const position = startIndex === undefined ? undefined : startIndex + place;
        return (
          <ProductCard
            key={deal.id || deal.asin}
            {...card}
            preset="grid"
            deal={deal}
            width={cardWidth}
            seasonalBadges={seasonalBadges}
            getAnalyticsSource={getCurrentSource}
            getAnalyticsSourcePathBreakdown={getCurrentSourcePathBreakdown}
            OverflowButton={ExploreCardOverflowButton}
            overflowPosition={position}
            debugIndex={position}
          />
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'space-between', paddingHorizontal: 14, marginBottom: 10.5 },
});
