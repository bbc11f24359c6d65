import type { Dispatch, PropsWithChildren, SetStateAction } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import Animated, { interpolate, type SharedValue, useAnimatedStyle } from 'react-native-reanimated';

import { CollectionAmbientBackground } from '@/components/collections/CollectionAmbientBackground';
import { RisingGlass } from '@/components/collections/RisingGlass';
import { SafeAreaView } from '@/components/design-system/layout/SafeAreaView';

interface PinnedHeaderProps extends PropsWithChildren {
  color: string;
  scrollY: SharedValue<number>;
  /** Keeps the greatest height: the list under it must not move while pills fold away. */
  onHeightChange: Dispatch<SetStateAction<number>>;
}

/** For the list under a header: it is seen once it stands in its place, which the header's height tells. */
export const seenInPlace = (headerHeight: number) => ({ opacity: headerHeight > 0 ? 1 : 0 });

/** Controls that lie over the top of a list, on the page's colour. The list fades out as it passes under them. */
export function PinnedHeader({ color, scrollY, onHeightChange, children }: PinnedHeaderProps) {
  return (
    <View
      style={styles.header}
      onLayout={({ nativeEvent: { layout } }) => onHeightChange((known) => Math.max(known, layout.height))}
    >
      <RisingGlass scrollY={scrollY} />
      <CollectionAmbientBackground
        selectedCollection={{ metadata: { color } }}
        scrollY={scrollY}
        presentation="colorFade"
        fillParent
      />
      <SafeAreaView edges={['top', 'left', 'right']} style={styles.controls}>
        {children}
      </SafeAreaView>
    </View>
  );
}

interface FoldingPillsProps extends PropsWithChildren {
  height: number;
  scrollY: SharedValue<number>;
}

/** A row of pills that is gone once the list has scrolled by its height. */
export function FoldingPills({ height, scrollY, children }: FoldingPillsProps) {
  const folding = useAnimatedStyle(() => {
    const progress = interpolate(scrollY.get(), [0, height], [0, 1], 'clamp');
    return {
      height: height * (1 - progress),
      opacity: 1 - progress,
      transform: [{ translateY: -8 * progress }],
    };
  });
  return (
    <Animated.View style={[styles.fold, folding]}>
      <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.pills}>
        {children}
      </ScrollView>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  header: { position: 'absolute', top: 0, left: 0, right: 0, zIndex: 2, pointerEvents: 'box-none' },
  controls: { paddingBottom: 8, pointerEvents: 'box-none' },
  fold: { overflow: 'hidden' },
  pills: { alignItems: 'flex-start', gap: 7, paddingHorizontal: 16, paddingTop: 12 },
});
