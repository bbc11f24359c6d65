/*
 * Draws grey placeholders in the shape of post cards. The group runs one opacity animation around
 * its three cards, so they pulse in step. A card used by itself has no animation and stands still.
 */
import { useEffect } from 'react';
import { type DimensionValue, StyleSheet, View } from 'react-native';
import Animated, {
  cancelAnimation,
  useAnimatedStyle,
  useSharedValue,
  withRepeat,
  withTiming,
} from 'react-native-reanimated';

import { greys } from '@/components/design-system/greys';
import { useReducedMotion } from '@/hooks/useReducedMotion';

import { COMMUNITY_CARD, COMMUNITY_HAIRLINE } from '../palette';

export function CommunityFeedSkeleton() {
  const reducedMotion = useReducedMotion();
  const opacity = useSharedValue(0.55);
  useEffect(() => {
    // Repeats without end (-1) and in reverse (true): from 0.55 up to 1 in 900 ms, then back down
    // in as long. With reduced motion the cards simply stay at full opacity.
    opacity.set(reducedMotion ? 1 : withRepeat(withTiming(1, { duration: 900 }), -1, true));
    // The repeat has no end of its own, so it is stopped on unmount, and also before a changed
    // motion setting sets a new value.
    return () => cancelAnimation(opacity);
  }, [opacity, reducedMotion]);
  const breath = useAnimatedStyle(() => ({ opacity: opacity.get() }));
  return (
    <Animated.View aria-hidden testID="community-feed-skeleton" style={[styles.group, breath]}>
      <CommunityPostSkeleton />
      <CommunityPostSkeleton />
      <CommunityPostSkeleton />
    </Animated.View>
  );
}

export function CommunityPostSkeleton() {
  return (
    <View testID="community-post-card-skeleton" style={styles.card}>
      <View style={styles.row}>
        <Block width={40} height={40} />
        <View style={styles.lines}>
          <Block width="46%" height={12} />
          <Block width={96} height={18} />
        </View>
      </View>
      <Block width="92%" height={16} />
      <Block width="64%" height={16} />
      <Block width="80%" height={12} />
      <View style={styles.row}>
        <Block width={104} height={36} />
        <Block width={64} height={36} />
      </View>
    </View>
  );
}

/**
 * A width in percent follows the space the card gives, while a number stays fixed. The shared
 * radius of 20 turns the 40 by 40 block into a circle and gives the lower ones fully rounded ends.
 */
function Block({ width, height }: { width: DimensionValue; height: number }) {
  return <View style={[styles.block, { width, height }]} />;
}

const styles = StyleSheet.create({
  group: { gap: 12 },
  card: {
    gap: 10,
    padding: 16,
    borderRadius: 22,
    borderWidth: 1,
    borderColor: COMMUNITY_HAIRLINE,
    backgroundColor: COMMUNITY_CARD,
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: 10, marginVertical: 2 },
  lines: { flex: 1, gap: 6 },
  block: { borderRadius: 20, backgroundColor: greys.line },
});
