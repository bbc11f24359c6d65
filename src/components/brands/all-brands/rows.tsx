/*
 * Draws the rows of the brand index: a brand, a letter header, and placeholders while brands load.
 * Their heights come from brandIndex, where the list's offsets are summed, so they are fixed
 * rather than left to the content. The brand row and the letter header are memoized and draw again
 * only when a prop changes.
 */
import { memo } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';

import { AppText } from '@/components/design-system/AppText';
import { greys } from '@/components/design-system/greys';
import { FlameIcon } from '@/components/design-system/icons';
import { Colors } from '@/components/design-system/layout/Colors';
import { SkeletonLoader } from '@/components/design-system/SkeletonLoader';
import type { BrandSummary } from '@korvanta/api';
import { sentences } from '@korvanta/utils/sentences';

import { BrandTile } from '../BrandTile';
import { BRAND_ROW_HEIGHT, LETTER_HEADER_HEIGHT } from './brandIndex';

/**
 * The limit itself counts: 1000 deals bring the flame, 999 do not.
 */
const HOT_FROM_DEALS = 1000;
const PRESS = { duration: 90 };

interface BrandIndexRowProps {
  brand: BrandSummary;
  dealsLabel: string;
  rank?: number;
  /**
   * The row hands its brand back, so a parent can give the same function to each row; a new
   * function on each render would defeat the memo.
   */
  onPress: (brand: BrandSummary) => void;
}

export const BrandIndexRow = memo(function BrandIndexRow({
  brand,
  dealsLabel,
  rank,
  onPress,
}: BrandIndexRowProps) {
  // Runs from 0 at rest to 1 when pressed, which gives an opacity of 0.75 and a scale of 0.98. As
  // a shared value it animates without rendering the row again.
  const press = useSharedValue(0);
  const pressed = useAnimatedStyle(() => ({
    opacity: 1 - 0.25 * press.get(),
    transform: [{ scale: 1 - 0.02 * press.get() }],
  }));
  // A brand without a count is taken to have 0 deals. The flame follows this number, while the
  // text shown is the dealsLabel from the caller.
  const isHot = (brand.deals_count ?? 0) >= HOT_FROM_DEALS;
  // A rank is drawn only where one is given. Ranks 1 to 3 are larger and take the hot style, which
  // stands after the rank style and so overrides its colour.
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={sentences(brand.brand_name, dealsLabel)}
      onPress={() => onPress(brand)}
      onPressIn={() => press.set(withTiming(1, PRESS))}
      onPressOut={() => press.set(withTiming(0, PRESS))}
      testID="brand-item"
    >
      <Animated.View style={[styles.row, pressed]}>
        {rank !== undefined && (
          <AppText size={rank <= 3 ? 15 : 13} style={[styles.rank, rank <= 3 && styles.hot]}>
            {rank}
          </AppText>
        )}
        <BrandTile brandName={brand.brand_name} slug={brand.slug} category={brand.category} size={52} />
        <View style={styles.texts}>
          <AppText numberOfLines={1} style={styles.name}>
            {brand.brand_name}
          </AppText>
          <View style={styles.count}>
            {isHot && <FlameIcon size={12} color={Colors.light.tint} />}
            <AppText size="sm" numberOfLines={1} style={isHot ? styles.hot : styles.quiet}>
              {dealsLabel}
            </AppText>
          </View>
        </View>
      </Animated.View>
    </Pressable>
  );
});

export const LetterHeader = memo(function LetterHeader({ letter }: { letter: string }) {
  return (
    <View style={styles.letterBox}>
      <AppText accessibilityRole="header" size={12} style={styles.letter}>
        {letter}
      </AppText>
    </View>
  );
});

/**
 * Nine rows in the same row style as real ones, 9 * 68 = 612 high together, so nothing shifts when
 * brands replace them. Their order is fixed, which makes the place good enough as a key.
 */
export function LoadingRows() {
  return Array.from({ length: 9 }, (_, place) => (
    <View key={place} style={styles.row}>
      <SkeletonLoader width={44} height={44} borderRadius={14} />
      <View style={[styles.texts, styles.bars]}>
        <SkeletonLoader width="44%" height={14} />
        <SkeletonLoader width="22%" height={10} />
      </View>
    </View>
  ));
}

/**
 * The row and the letter box set a height from the constants. Larger text or padding does not make
 * them grow, and must fit within 68 and 38.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    height: BRAND_ROW_HEIGHT,
    paddingHorizontal: 16,
    backgroundColor: '#FFFFFF',
  },
  rank: { minWidth: 22, textAlign: 'center', fontVariant: ['tabular-nums'], color: greys.muted },
  texts: { flex: 1 },
  bars: { gap: 8 },
  name: { fontWeight: '600', color: greys.ink },
  count: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  hot: { fontWeight: '600', color: Colors.light.tint },
  quiet: { color: greys.muted },
  letterBox: {
    height: LETTER_HEADER_HEIGHT,
    justifyContent: 'flex-end',
    paddingHorizontal: 16,
    paddingBottom: 6,
  },
  letter: { fontWeight: '600', color: greys.muted },
});
