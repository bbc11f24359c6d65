import { useEffect, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import Animated, { LinearTransition } from 'react-native-reanimated';

import {
  getProductCardPresetLayout,
  getProductCardPresetWidth,
} from '@/components/deal-card/productCardPresets';
import {
  getProductCardShelfHeight,
  PRODUCT_CARD_SHELF_CARD_BOTTOM_INSET,
  PRODUCT_CARD_SHELF_CARD_TOP_INSET,
  PRODUCT_CARD_SHELF_CONTENT_CONTAINER_STYLE,
} from '@/components/deal-card/shelfSpacing';
import { useNewPlace } from '@/hooks/useNewPlace';
import { useReducedMotion } from '@/hooks/useReducedMotion';
import { getDealKey } from '@korvanta/utils/deals/dealKeys';
import type { ProductDeal } from '@korvanta/utils/deals/productDeal';

import { FavoriteDealTile } from './FavoriteDealTile';
import { type ExitingTile, nextExitingTiles, railRows } from './railRows';

const LAYOUT = getProductCardPresetLayout('saved-carousel');
const GAP = 12;
const LEADING_ROOM = 16;
const GLIDE = LinearTransition.springify().damping(20).stiffness(190).mass(0.6);
/** For a tile that is not drawn, or whose exit was interrupted. */
const LONGEST_EXIT_MS = 400;

interface FavoritesLikedCarouselProps {
  deals: readonly ProductDeal[];
  onEndReached?: () => void;
}

const Separator = () => <View style={styles.separator} />;

/** The rail of liked deals. It does not recycle: that would hand a leaving tile's state to the next one. */
export function FavoritesLikedCarousel({ deals, onEndReached }: FavoritesLikedCarouselProps) {
  const { width: windowWidth } = useWindowDimensions();
  const reducedMotion = useReducedMotion();
  const [before, setBefore] = useState(deals);
  const [exiting, setExiting] = useState<readonly ExitingTile[]>([]);
  if (deals !== before) {
    setBefore(deals);
    setExiting(nextExitingTiles(exiting, before, deals));
  }

  useEffect(() => {
    if (exiting.length === 0) return;
    const timer = setTimeout(() => setExiting([]), LONGEST_EXIT_MS);
    return () => clearTimeout(timer);
  }, [exiting]);

  const dropTile = (gone: ProductDeal) =>
    setExiting((tiles) => tiles.filter(({ deal }) => getDealKey(deal) !== getDealKey(gone)));

  const rows = railRows(deals, exiting);
  useNewPlace(rows.length);
  if (rows.length === 0) return null;
  const width = getProductCardPresetWidth('saved-carousel', windowWidth);
  const batch = Math.ceil(windowWidth / (width + GAP)) + 1;

  return (
    <Animated.FlatList
      horizontal
      data={rows}
      renderItem={({ item, index }) => (
        <FavoriteDealTile
          deal={item.deal}
          width={width}
          layout={LAYOUT}
          removing={item.removing}
          tiltDirection={index % 2 === 1 ? 1 : -1}
          onExited={dropTile}
        />
      )}
      keyExtractor={({ deal }, index) => getDealKey(deal, index)}
      getItemLayout={(_, index) => ({ index, length: width, offset: LEADING_ROOM + index * (width + GAP) })}
      ItemSeparatorComponent={Separator}
      itemLayoutAnimation={reducedMotion ? undefined : GLIDE}
      initialNumToRender={batch}
      maxToRenderPerBatch={batch}
      windowSize={3}
      removeClippedSubviews={false}
      onEndReached={onEndReached}
      onEndReachedThreshold={0.5}
      showsHorizontalScrollIndicator={false}
      directionalLockEnabled
      style={styles.rail}
      contentContainerStyle={styles.content}
      testID="favorites-liked-carousel"
    />
  );
}

const styles = StyleSheet.create({
  rail: { flexGrow: 0, height: getProductCardShelfHeight(LAYOUT.height) },
  content: {
    paddingLeft: LEADING_ROOM,
    paddingRight: 32,
    paddingTop: PRODUCT_CARD_SHELF_CARD_TOP_INSET,
    paddingBottom:
      PRODUCT_CARD_SHELF_CARD_BOTTOM_INSET + PRODUCT_CARD_SHELF_CONTENT_CONTAINER_STYLE.paddingBottom,
  },
  separator: { width: GAP },
});
