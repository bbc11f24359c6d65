import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

import { SkeletonLoader } from '@/components/design-system/SkeletonLoader';
import { AISLE_CONFIGS } from '@/constants/aisles';
import type { Aisle } from '@korvanta/api/endpoints/aisles';

import { type AisleEntry, type AislePlace, toAisleEntry } from './aisle/aisleEntries';
import { AISLE_LABEL_GAP } from './aisleLayout';
import { AISLE_TILE_RADIUS, AisleTileRow, useAisleLayout } from './AisleTile';
import { CategoryAisleCard } from './CategoryAisleCard';

interface Props extends AislePlace {
  onAislePress: (aisle: AisleEntry) => void;
  /** Without them, the household's. */
  aisles?: readonly Aisle[];
  isLoading?: boolean;
}

/** The aisles of a category, or the subcategories of an aisle. */
export const CategoryAisleCarousel = memo(function CategoryAisleCarousel({
  aisles,
  onAislePress,
  isLoading = false,
  ...place
}: Props) {
  const entries = aisles?.map((aisle) => toAisleEntry(aisle, place)) ?? AISLE_CONFIGS;
  return (
    <AisleTileRow isStill={isLoading}>
      {isLoading
        ? [0, 1, 2, 3].map((slot) => <TileSkeleton key={slot} />)
        : entries.map((entry) => <CategoryAisleCard key={entry.slug} aisle={entry} onPress={onAislePress} />)}
    </AisleTileRow>
  );
});

function TileSkeleton() {
  const { cardWidth, cardHeight, labelHeight } = useAisleLayout();
  return (
    <View
      style={[styles.skeleton, { width: cardWidth, height: cardHeight }]}
      testID="category-aisle-skeleton"
    >
      <SkeletonLoader
        width={cardWidth}
        height={cardHeight - labelHeight - AISLE_LABEL_GAP}
        borderRadius={AISLE_TILE_RADIUS}
      />
      <SkeletonLoader width="76%" height={16} borderRadius={6} />
    </View>
  );
}

const styles = StyleSheet.create({ skeleton: { alignItems: 'center', gap: 12 } });
