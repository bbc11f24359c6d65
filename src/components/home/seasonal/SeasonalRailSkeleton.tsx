import { StyleSheet, View } from 'react-native';
import { useLocale } from 'use-intl';

import { CachedImage } from '@/components/design-system/CachedImage';
import { greys } from '@/components/design-system/greys';
import { useSelectedMarket } from '@/hooks/useMarketplace';
import { useFirstGraphic } from '@/lib/seasonal/earlySeasonalCollections';
import { resolveGraphicImageURL } from '@korvanta/collections/seasonalRules';

import { HOME_HEADER_TO_HERO_GAP } from '../homeLayout';
import {
  RAIL_BOTTOM_INSET,
  RAIL_CARD_FRAME,
  RAIL_CARD_HEIGHT,
  RAIL_CARD_WIDTH,
  SEASONAL_CARD_CONSTANTS,
  toRailScale,
} from './railLayout';

/**
 * The first card's picture, the largest in the first window. On a slow line it arrives seconds before the rail's code.
 */
function FirstCard() {
  const locale = useLocale();
  const market = useSelectedMarket();
  const { graphic, market: marketOfGraphic } = useFirstGraphic();
  if (!graphic || marketOfGraphic !== market) return <View style={styles.card} />;
  const size = { width: toRailScale(graphic.width), height: toRailScale(graphic.height) };
  return (
    <CachedImage
      source={resolveGraphicImageURL(graphic, locale)}
      priority="high"
      contentFit="cover"
      cachePolicy="memory-disk"
      showLoadingPlaceholder={false}
      style={[styles.card, RAIL_CARD_FRAME, size]}
    />
  );
}

/** As high as the rail with cards of the usual size, so that nothing below it moves when they come. */
export function SeasonalRailSkeleton() {
  return (
    <View aria-hidden testID="seasonal-products-skeleton" style={styles.row}>
      <FirstCard />
      {Array.from({ length: SEASONAL_CARD_CONSTANTS.SKELETON_COUNT - 1 }, (_, place) => (
        <View key={place} style={styles.card} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    gap: SEASONAL_CARD_CONSTANTS.CARD_HORIZONTAL_GAP,
    paddingHorizontal: SEASONAL_CARD_CONSTANTS.CONTENT_HORIZONTAL_PADDING,
    paddingTop: HOME_HEADER_TO_HERO_GAP,
    paddingBottom: RAIL_BOTTOM_INSET,
    overflow: 'hidden',
  },
  card: { width: RAIL_CARD_WIDTH, height: RAIL_CARD_HEIGHT, borderRadius: 22, backgroundColor: greys.line },
});
