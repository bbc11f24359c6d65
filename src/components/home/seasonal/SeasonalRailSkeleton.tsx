import { StyleSheet, View } from 'react-native';

import { greys } from '@/components/design-system/greys';

import { HOME_HEADER_TO_HERO_GAP } from '../homeLayout';
import { RAIL_BOTTOM_INSET, RAIL_CARD_HEIGHT, RAIL_CARD_WIDTH, SEASONAL_CARD_CONSTANTS } from './railLayout';

/** As high as the rail with cards of the usual size, so that nothing below it moves when they come. */
export function SeasonalRailSkeleton() {
  return (
    <View aria-hidden testID="seasonal-products-skeleton" style={styles.row}>
      {Array.from({ length: SEASONAL_CARD_CONSTANTS.SKELETON_COUNT }, (_, place) => (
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
