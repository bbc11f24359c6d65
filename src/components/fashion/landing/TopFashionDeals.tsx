import { useQuery } from '@tanstack/react-query';
import { StyleSheet, useWindowDimensions } from 'react-native';
import { useTranslations } from 'use-intl';

import { DealCardSkeleton } from '@/components/deal-card/DealCardSkeleton';
import { ProductCard } from '@/components/deal-card/ProductCard';
import { getShelfGeometry } from '@/components/deal-card/shelfGeometry';
import { PRODUCT_CARD_SHELF_ITEM_GAP } from '@/components/deal-card/shelfSpacing';
import { SectionHeader } from '@/components/design-system/SectionHeader';
import { SnapScroller } from '@/components/design-system/SnapScroller';
import type { FASHION_AUDIENCES } from '@/constants/fashion';
import { useSelectedMarket } from '@/hooks/useMarketplace';
import { queryClient } from '@/lib/queryClient';

import { fashionDealsQuery } from '../fashionQueries';

/** The best deals of one audience; without any there is no title either. */
export function TopFashionDeals({ audience }: { audience: (typeof FASHION_AUDIENCES)[number] }) {
  const t = useTranslations('components.fashion');
  const { cardWidth: width, layout } = getShelfGeometry('carousel', useWindowDimensions().width);
  const key = `top-${audience.key}`;
  const source = `fashion_${key}`;
  const { data: deals, isPending } = useQuery(
    fashionDealsQuery(useSelectedMarket(), key, audience.topPaths),
    queryClient,
  );
  if (!isPending && !deals?.length) return null;

  return (
    <>
      <SectionHeader title={t(`audiences.${audience.key}.topDealsTitle`)} />
      <SnapScroller
        horizontal
        snapToInterval={width + PRODUCT_CARD_SHELF_ITEM_GAP}
        decelerationRate="fast"
        showsHorizontalScrollIndicator={false}
        contentContainerStyle={styles.cards}
        testID="fashion-top-deals"
      >
        {deals?.map((deal) => (
          <ProductCard
            key={`${deal.id}:${deal.deal_hash}`}
            deal={deal}
            preset="carousel"
            width={width}
            getAnalyticsSource={() => source}
            getAnalyticsSourcePathBreakdown={() => ['fashion', source]}
          />
        )) ?? [0, 1, 2].map((slot) => <DealCardSkeleton key={slot} width={width} height={layout.height} />)}
      </SnapScroller>
    </>
  );
}

const styles = StyleSheet.create({
  cards: {
    gap: PRODUCT_CARD_SHELF_ITEM_GAP,
    paddingLeft: 16,
    paddingRight: 32,
    paddingTop: 8,
    paddingBottom: 12,
  },
});
