import { StyleSheet } from 'react-native';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';

import { PinnedFilters } from '@/components/filters/PinnedFilters';

import { HOME_SEARCH_ROW_HEIGHT } from '../homeLayout';
import { useChromeInsets } from './useChromeInsets';
import { type FilterBar, HomeFiltersRowView } from '../rows/HomeFiltersRowView';

/** The filter bar once it is pinned. */
export function HomePinnedFiltersOverlay({ bar }: { bar: FilterBar }) {
  return (
    <PinnedFilters isPinned={bar.handoff.showCompactSearch} testID="home-pinned-filters">
      <RisingBar bar={bar} />
    </PinnedFilters>
  );
}

/** On the home tab, the bar takes over under the search row, and rises into that row's place. */
function RisingBar({ bar }: { bar: FilterBar }) {
  const { progress, reduceMotion } = bar.handoff;
  const sides = useChromeInsets();
  const way = bar.liftsIntoSearchRow && !reduceMotion ? HOME_SEARCH_ROW_HEIGHT : 0;
  const lift = useAnimatedStyle(() => ({ transform: [{ translateY: way * (1 - progress.get()) }] }));
  return (
    <Animated.View style={[styles.bar, sides, lift]}>
      <HomeFiltersRowView bar={bar} isPinnedCopy />
    </Animated.View>
  );
}

const styles = StyleSheet.create({ bar: { pointerEvents: 'box-none' } });
