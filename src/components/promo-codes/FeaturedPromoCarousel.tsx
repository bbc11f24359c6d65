import { FlashList } from '@shopify/flash-list';
import { useRouter } from 'expo-router';
import { memo } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';

import { useCollectionSectionQuery } from '@/components/collection-section/useCollectionSectionQuery';
import { DealCardSkeleton } from '@/components/deal-card/DealCardSkeleton';
import { getResponsivePromoCardGeometry } from '@/components/deal-card/productCardPresets';
import { PromoCodeDealCard } from '@/components/deal-card/PromoCodeDealCard';
import type { PromoCodeRevealController } from '@/components/deal-card/usePromoCodeRevealController';
import { SnapScroller } from '@/components/design-system/SnapScroller';
import { useAnalytics } from '@/hooks/useAnalytics';
import { dealActions } from '@/stores/selected-deal-store';
import type { Collection } from '@korvanta/api';
import type { ProductDeal } from '@korvanta/utils';
import { isItemPlatform } from '@korvanta/utils/deals/itemPlatforms';

import { featuredDealClick } from './promoPage';

const PAGE_SIZE = 10;
const GAP = 14;
const ABOVE = 8;
const BELOW = 20;

interface Props {
  collection: Collection;
  refreshTrigger: number;
  promoRevealController: PromoCodeRevealController;
}

/** The best codes, one card for each swipe; nothing where there are none. */
export const FeaturedPromoCarousel = memo(function FeaturedPromoCarousel({
  collection,
  refreshTrigger,
  promoRevealController,
}: Props) {
  const { slug, title } = collection;
  const router = useRouter();
  const { track } = useAnalytics();
  const { width, layout } = getResponsivePromoCardGeometry(useWindowDimensions().width);
  const { deals, isLoading, loadNextPage } = useCollectionSectionQuery({
    slug,
    limit: PAGE_SIZE,
    initialDeals: collection.deals,
    infiniteScrollEnabled: true,
    cardWidth: width,
    cardVariant: 'default',
    refreshTrigger,
  });
  if (deals.length === 0) return isLoading ? <FeaturedPromoCarouselSkeleton /> : null;

  const keyOf = (deal: ProductDeal, index: number) => `${slug}-${deal.id || deal.asin || 'item'}-${index}`;

  function openDeal(deal: ProductDeal) {
    const { asin, deal_hash: dealHash, platform } = deal;
    const click = featuredDealClick(deal, slug);
    track('clicked_deal_card', click);
    dealActions.setSelectedDeal(deal);
    router.push({
      pathname: '/deal/[asin]',
      params: {
        asin: asin || '_',
        ...(dealHash && { dealHash }),
        from: click.source_path_breakdown.join(','),
        collectionSlug: slug,
        collectionTitle: title,
        ...(isItemPlatform(platform) && { platform }),
      },
    });
  }

  return (
    <View style={{ height: ABOVE + layout.height + BELOW }}>
      <FlashList
        horizontal
        testID="featured-promo-carousel"
        data={deals}
        keyExtractor={keyOf}
        renderItem={({ item: deal, index }) => (
          <View style={styles.cell}>
            <PromoCodeDealCard
              deal={deal}
              width={width}
              layout={layout}
              rank={index + 1}
              collectionSlug={slug}
              onCustomPress={() => openDeal(deal)}
              revealed={promoRevealController.revealedKey === keyOf(deal, index)}
              onReveal={(goOn) => promoRevealController.requestReveal(keyOf(deal, index), goOn)}
            />
          </View>
        )}
        renderScrollComponent={SnapScroller}
        snapToInterval={width + GAP}
        drawDistance={3 * width}
        onEndReached={loadNextPage}
        onEndReachedThreshold={0.6}
        contentContainerStyle={styles.cards}
      />
    </View>
  );
});

export function FeaturedPromoCarouselSkeleton() {
  const { width, layout } = getResponsivePromoCardGeometry(useWindowDimensions().width);
  return (
    <View style={[styles.cards, styles.skeletons]}>
      {[0, 1, 2].map((place) => (
        <View key={place} style={styles.cell}>
          <DealCardSkeleton width={width} height={layout.height} imageHeightRatio={layout.imageHeightRatio} />
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  cards: { paddingLeft: GAP },
  cell: { paddingTop: ABOVE, paddingRight: GAP, paddingBottom: BELOW },
  skeletons: { flexDirection: 'row', overflow: 'hidden' },
});
