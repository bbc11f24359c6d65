import { FlashList } from '@shopify/flash-list';
import { useEffect } from 'react';
import { ActivityIndicator, StyleSheet, useWindowDimensions, View } from 'react-native';

import { SectionHeader } from '@/components/design-system/SectionHeader';
import { tints } from '@/components/design-system/tints';
import { adjustMemoryGauge } from '@/lib/memory/marks';
import type { ProductDeal } from '@korvanta/utils/deals/productDeal';

import { DealCardSkeleton } from './DealCardSkeleton';
import { dealIdentity } from './press/dealPress';
import { ProductCard, type ProductCardProps } from './ProductCard';
import { getProductCardPresetLayout, getProductCardPresetWidth } from './productCardPresets';
import {
  getProductCardShelfHeight,
  PRODUCT_CARD_SHELF_CONTENT_CONTAINER_STYLE,
  PRODUCT_CARD_SHELF_ITEM_GAP,
  PRODUCT_CARD_SHELF_ITEM_INSET,
  PRODUCT_CARD_SHELF_SEPARATOR_STYLE,
  PRODUCT_CARD_SHELF_SKELETON_ITEM_INSET,
} from './shelfSpacing';

export interface DealCarouselProps {
  deals: readonly ProductDeal[];
  title?: string;
  isLoading?: boolean;
  isLoadingMore?: boolean;
  hasMore?: boolean;
  onEndReached?: () => void;
  /** Takes the place of opening the deal. */
  onDealPress?: (deal: ProductDeal, index: number) => void;
  keyPrefix?: string;
  /** For every card. */
  productCardProps?: Partial<ProductCardProps>;
  testID?: string;
}

const LAYOUT = getProductCardPresetLayout('carousel');

const Separator = () => <View style={PRODUCT_CARD_SHELF_SEPARATOR_STYLE} />;

/** A row of cards that scrolls sideways; without deals it draws nothing, not even its title. */
export function DealCarousel({
  deals,
  title,
  isLoading = false,
  isLoadingMore = false,
  hasMore = false,
  onEndReached,
  onDealPress,
  keyPrefix = 'deal-carousel',
  productCardProps,
  testID,
}: DealCarouselProps) {
  const windowWidth = useWindowDimensions().width;
  useEffect(() => {
    adjustMemoryGauge('deal_rails_mounted', 1);
    return () => void adjustMemoryGauge('deal_rails_mounted', -1);
  }, []);
  if (!isLoading && deals.length === 0) return null;

  const width = getProductCardPresetWidth('carousel', windowWidth);
  return (
    <View testID={testID}>
      {!!title && <SectionHeader title={title} density="compact" />}
      {isLoading ? (
        <View style={[styles.shelf, styles.placeholders]}>
          {[0, 1, 2].map((place) => (
            <DealCardSkeleton
              key={place}
              width={width}
              height={LAYOUT.height}
              imageHeightRatio={LAYOUT.imageHeightRatio}
            />
          ))}
        </View>
      ) : (
        <View style={styles.shelf}>
          <FlashList
            horizontal
            testID={testID && `${testID}-list`}
            data={deals}
            keyExtractor={(deal, index) => `${keyPrefix}-${dealIdentity(deal) || index}`}
            renderItem={({ item, index }) => (
              <View style={PRODUCT_CARD_SHELF_ITEM_INSET}>
                <ProductCard
                  {...productCardProps}
                  deal={item}
                  preset="carousel"
                  width={width}
                  onCustomPress={onDealPress && (() => onDealPress(item, index))}
                />
              </View>
            )}
            ItemSeparatorComponent={Separator}
            ListFooterComponent={
              isLoadingMore ? (
                <View style={[styles.spinner, { width }]}>
                  <ActivityIndicator size="large" color={tints.orange} />
                </View>
              ) : null
            }
            contentContainerStyle={PRODUCT_CARD_SHELF_CONTENT_CONTAINER_STYLE}
            showsHorizontalScrollIndicator={false}
            directionalLockEnabled
            nestedScrollEnabled
            drawDistance={windowWidth}
            onEndReached={hasMore && !isLoadingMore ? onEndReached : undefined}
            onEndReachedThreshold={1.5}
          />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  shelf: { height: getProductCardShelfHeight(LAYOUT.height) },
  placeholders: {
    ...PRODUCT_CARD_SHELF_CONTENT_CONTAINER_STYLE,
    ...PRODUCT_CARD_SHELF_SKELETON_ITEM_INSET,
    flexDirection: 'row',
    gap: PRODUCT_CARD_SHELF_ITEM_GAP,
    overflow: 'hidden',
  },
  spinner: {
    ...PRODUCT_CARD_SHELF_ITEM_INSET,
    boxSizing: 'content-box',
    height: LAYOUT.height,
    marginRight: 16,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
