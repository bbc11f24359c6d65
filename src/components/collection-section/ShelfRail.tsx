import { FlashList, type FlashListProps, type FlashListRef } from '@shopify/flash-list';
import type { ReactElement, Ref } from 'react';
import { ActivityIndicator, StyleSheet, useWindowDimensions, View } from 'react-native';

import { DealCardSkeleton } from '@/components/deal-card/DealCardSkeleton';
import type { ShelfGeometry } from '@/components/deal-card/shelfGeometry';
import {
  PRODUCT_CARD_SHELF_ITEM_GAP,
  PRODUCT_CARD_SHELF_SEPARATOR_STYLE,
} from '@/components/deal-card/shelfSpacing';
import { tints } from '@/components/design-system/tints';

const NO_ANCHOR = { disabled: true };
const Separator = () => <View style={PRODUCT_CARD_SHELF_SEPARATOR_STYLE} />;

type ShelfRailProps<Item> = Omit<FlashListProps<Item>, 'renderItem'> & {
  ref?: Ref<FlashListRef<Item>>;
  geometry: ShelfGeometry;
  renderCard: (item: Item, index: number) => ReactElement;
};

/** A row of cards that scrolls sideways. */
export function ShelfRail<Item>({
  geometry: { height, spacing },
  renderCard,
  ...list
}: ShelfRailProps<Item>) {
  const { width } = useWindowDimensions();
  return (
    <View style={{ height }}>
      <FlashList
        horizontal
        directionalLockEnabled
        nestedScrollEnabled
        showsHorizontalScrollIndicator={false}
        drawDistance={width}
        maintainVisibleContentPosition={NO_ANCHOR}
        ItemSeparatorComponent={Separator}
        contentContainerStyle={spacing.contentContainerStyle}
        renderItem={({ item, index }) => <View style={spacing.itemInset}>{renderCard(item, index)}</View>}
        {...list}
      />
    </View>
  );
}

/** Its cards stand where those of the rail will. */
export function ShelfRailSkeleton({
  geometry,
  count,
  testID,
}: {
  geometry: ShelfGeometry;
  count: number;
  testID: string;
}) {
  const { height, spacing, cardWidth, layout } = geometry;
  return (
    <View aria-hidden testID={testID} style={[styles.skeleton, spacing.skeletonItemInset, { height }]}>
      {Array.from({ length: count }, (_, place) => (
        <DealCardSkeleton
          key={place}
          width={cardWidth}
          height={layout.height}
          imageHeightRatio={layout.imageHeightRatio}
        />
      ))}
    </View>
  );
}

export function LoadMoreIndicator({ cardWidth, cardHeight }: { cardWidth: number; cardHeight: number }) {
  return (
    <View style={[styles.more, { width: cardWidth, height: cardHeight }]}>
      <ActivityIndicator size="large" color={tints.orange} />
    </View>
  );
}

const styles = StyleSheet.create({
  skeleton: {
    flexDirection: 'row',
    gap: PRODUCT_CARD_SHELF_ITEM_GAP,
    paddingHorizontal: 16,
    overflow: 'hidden',
  },
  more: { marginRight: 16, alignItems: 'center', justifyContent: 'center' },
});
