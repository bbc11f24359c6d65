/*
 * Draws the outline of a collection screen in placeholders: a round button and search field on the
 * header colour, a row of pill shapes unless the layout is compact, and six deal rows on white.
 * Two props decide everything, so it holds no state and asks for no data.
 */
import { StyleSheet, View } from 'react-native';

import { DealListItemSkeleton } from '@/components/deal-card/DealListItemSkeleton';
import { SafeAreaView } from '@/components/design-system/layout/SafeAreaView';
import { SkeletonLoader } from '@/components/design-system/SkeletonLoader';
import { SEARCH_BAR_HOME_HEIGHT as HEIGHT } from '@/components/search/SearchBarHome';

/**
 * The bottom edge is left out, so the white deals area reaches the end of the screen without a
 * strip of the header colour under it.
 */
const EDGES = ['top', 'left', 'right'] as const;

/**
 * The pill widths double as React keys, so they must stay different from one another.
 */
export function CollectionSkeleton({ headerColor, isCompact }: { headerColor: string; isCompact: boolean }) {
  return (
    <SafeAreaView
      edges={EDGES}
      style={[styles.screen, { backgroundColor: headerColor }]}
      testID="collection-skeleton"
    >
      <View style={styles.row}>
        <SkeletonLoader width={HEIGHT} height={HEIGHT} borderRadius={HEIGHT / 2} />
        <SkeletonLoader height={HEIGHT} borderRadius={HEIGHT / 2} style={styles.search} />
      </View>
      {!isCompact && (
        <View style={styles.row}>
          {[84, 104, 72].map((width) => (
            <SkeletonLoader key={width} width={width} height={32} borderRadius={16} />
          ))}
        </View>
      )}
      <View style={styles.deals}>
        {Array.from({ length: 6 }, (_, index) => (
          <DealListItemSkeleton key={index} />
        ))}
      </View>
    </SafeAreaView>
  );
}

/**
 * Six deal rows can be taller than a short screen; `overflow: 'hidden'` cuts off the rest.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, overflow: 'hidden' },
  row: { flexDirection: 'row', gap: 8, paddingHorizontal: 14, paddingVertical: 8 },
  search: { flex: 1 },
  deals: { flex: 1, backgroundColor: '#fff' },
});
