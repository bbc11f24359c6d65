import { StyleSheet } from 'react-native';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';

import { HOME_SEARCH_ROW_HEIGHT } from '../homeLayout';
import { useChromeInsets } from './useChromeInsets';
import { type FilterBar, HomeFiltersRowView } from '../rows/HomeFiltersRowView';

/** The filter bar once it is pinned: it takes over under the search row, and rises into that row's place. */
export function HomePinnedFiltersOverlay({ bar }: { bar: FilterBar }) {
  const { progress, reduceMotion } = bar.handoff;
  const sides = useChromeInsets();
  const lift = useAnimatedStyle(() => ({
    transform: [{ translateY: reduceMotion ? 0 : HOME_SEARCH_ROW_HEIGHT * (1 - progress.get()) }],
  }));
  return (
    <Animated.View style={[styles.overlay, sides, lift]} testID="home-pinned-filters">
      <HomeFiltersRowView bar={bar} isPinnedCopy />
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  overlay: { position: 'absolute', top: 0, left: 0, right: 0, zIndex: 20, pointerEvents: 'box-none' },
});
