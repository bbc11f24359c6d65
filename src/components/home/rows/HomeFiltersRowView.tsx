import { type RefObject, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useTranslations } from 'use-intl';

import { AppText } from '@/components/design-system/AppText';
import { AllFiltersButton } from '@/components/design-system/filters/AllFiltersButton';
import { PinnedGlassBackdrop } from '@/components/design-system/glass/PinnedGlassBackdrop';
import { useInert } from '@/components/design-system/useInert';
import { DealFilters } from '@/components/filters/DealFilters';
import type { FilterSheetHandle } from '@/components/filters/useFilterSheet';
import { SEARCH_BAR_HOME_HEIGHT, SearchBarHome } from '@/components/search/SearchBarHome';
import { HOME_SURFACE_COLOR } from '@/stores/home-ambient-store';

import { clamped, fadingOut, type Handoff } from '../chrome/handoff';
import { HOME_GLASS_BLEED, HOME_GUTTER, HOME_SEARCH_ROW_HEIGHT } from '../homeLayout';

/** What both copies of the filter bar go by. */
export interface FilterBar {
  filtersSheetRef: RefObject<FilterSheetHandle | null>;
  sortSheetRef: RefObject<FilterSheetHandle | null>;
  handoff: Handoff;
  /** The pinned copy takes the place of the header's search row. */
  liftsIntoSearchRow: boolean;
}

/** "Explore" over the filter pills. Once it is pinned, the title turns into a search field. */
export function HomeFiltersRowView({ bar, isPinnedCopy }: { bar: FilterBar; isPinnedCopy: boolean }) {
  const { showCompactSearch, progress, reduceMotion } = bar.handoff;
  const t = useTranslations('components.homeIndex');
  const isReplaced = showCompactSearch && !isPinnedCopy;
  const controls = useInert(isReplaced);
  // The first view shows no search field here, so the start does not pay for one.
  const [wasPinned, setWasPinned] = useState(showCompactSearch);
  if (showCompactSearch && !wasPinned) setWasPinned(true);

  const row = useAnimatedStyle(() => ({ opacity: isPinnedCopy ? 1 : fadingOut(progress.get()) }));
  const title = useAnimatedStyle(() => ({
    opacity: clamped(progress.get(), [0, 0.62], [1, 0]),
    transform: [{ translateX: reduceMotion ? 0 : -6 * progress.get() }],
  }));

  return (
    <Animated.View style={[styles.passing, row]}>
      {/* In the list it would veil the category pills below, and nothing passes under it there. */}
      {isPinnedCopy && (
        <PinnedGlassBackdrop
          surfaceColor={HOME_SURFACE_COLOR}
          bleed={HOME_GLASS_BLEED}
          controlsBottomPadding={0}
          style={styles.backdrop}
        />
      )}
      <View ref={controls} aria-hidden={isReplaced} style={isReplaced ? styles.untouchable : styles.passing}>
        <View style={styles.line}>
          <View style={styles.slot}>
            <Animated.View aria-hidden={showCompactSearch} style={[styles.untouchable, title]}>
              <AppText size="2xl" accessibilityRole="header" style={styles.title}>
                {t('exploreTitle')}
              </AppText>
            </Animated.View>
            {wasPinned && <CompactSearch handoff={bar.handoff} />}
          </View>
          <AllFiltersButton
            size={SEARCH_BAR_HOME_HEIGHT}
            onPress={() => bar.filtersSheetRef.current?.present()}
            testID="explore-all-filters-button"
          />
        </View>
        <DealFilters
          variant="explore"
          sortSheetRef={bar.sortSheetRef}
          showCustomizeButton={false}
          showRowBackdrop={false}
        />
      </View>
    </Animated.View>
  );
}

function CompactSearch({ handoff: { showCompactSearch, progress } }: { handoff: Handoff }) {
  const t = useTranslations('components.homeIndex');
  const { left, right } = useSafeAreaInsets();
  const field = useInert(!showCompactSearch);
  const buttonRoom = SEARCH_BAR_HOME_HEIGHT + 8;
  const width = Math.max(useWindowDimensions().width - left - right - 32 - buttonRoom, 1);
  const collapsedScale = Math.max((width - buttonRoom) / width, 0.72);

  const growing = useAnimatedStyle(() => ({
    opacity: clamped(progress.get(), [0.02, 0.5], [0, 1]),
    transform: [{ scaleX: clamped(progress.get(), [0, 1], [collapsedScale, 1]) }],
  }));

  return (
    <Animated.View style={[styles.search, !showCompactSearch && styles.untouchable, growing]}>
      <View ref={field} aria-hidden={!showCompactSearch}>
        <SearchBarHome glass noOuterPadding staticPlaceholder={t('pinnedSearchPlaceholder')} />
      </View>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  passing: { pointerEvents: 'box-none' },
  untouchable: { pointerEvents: 'none' },
  backdrop: { ...StyleSheet.absoluteFill, bottom: -HOME_GLASS_BLEED },
  line: {
    height: HOME_SEARCH_ROW_HEIGHT,
    marginBottom: 3,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: HOME_GUTTER,
  },
  slot: { flex: 1, height: SEARCH_BAR_HOME_HEIGHT, justifyContent: 'center' },
  title: { fontWeight: '700' },
  search: { ...StyleSheet.absoluteFill, transformOrigin: 'left' },
});
