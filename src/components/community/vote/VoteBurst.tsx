import { StyleSheet, View } from 'react-native';
import Animated, { Easing, interpolate, type SharedValue, useAnimatedStyle } from 'react-native-reanimated';

import { AppText } from '@/components/design-system/AppText';
import { tints } from '@/components/design-system/tints';
import { useReplay } from '@/components/design-system/useReplay';

import { COMMUNITY_UPVOTE } from '../palette';

const BURST = { duration: 460, easing: Easing.bezier(0.2, 0.9, 0.3, 1) };
const COIN_COLORS = ['#FF5E24', tints.orange, '#FB923C', tints.amber, '#FACC15', '#FBBF24'];
const COINS = [0, 1, 2, 3, 4, 5, 6, 7];

/** A ring, coins and a "+1" around the up arrow, anew for each `count`. */
export function VoteBurst({ count }: { count: number }) {
  const progress = useReplay(count, BURST);
  const ring = useAnimatedStyle(() => ({
    opacity: interpolate(progress.get(), [0, 0.15, 1], [0, 0.9, 0]),
    transform: [{ scale: interpolate(progress.get(), [0, 1], [0.35, 1.25]) }],
  }));
  const badge = useAnimatedStyle(() => ({
    opacity: interpolate(progress.get(), [0, 0.2, 0.75, 1], [0, 1, 1, 0]),
    transform: [
      { translateY: -30 * progress.get() },
      { scale: interpolate(progress.get(), [0, 0.25, 1], [0.5, 1.15, 1]) },
    ],
  }));
  return (
    <View aria-hidden style={styles.layer}>
      <Animated.View style={[styles.ring, ring]} />
      {COINS.map((index) => (
        <BurstCoin key={index} index={index} progress={progress} />
      ))}
      <Animated.View style={[styles.badge, badge]}>
        <AppText size={11} style={styles.plusOne}>
          +1
        </AppText>
      </Animated.View>
    </View>
  );
}

function BurstCoin({ index, progress }: { index: number; progress: SharedValue<number> }) {
  const size = index % 2 === 0 ? 7 : 5;
  const reach = 20 + 6 * (index % 3);
  const flight = useAnimatedStyle(() => ({
    opacity: interpolate(progress.get(), [0, 0.1, 0.7, 1], [0, 1, 1, 0]),
    transform: [
      { rotate: `${index * 45}deg` },
      { translateY: -interpolate(progress.get(), [0, 0.6, 1], [0, reach, reach + 4]) },
      { scale: interpolate(progress.get(), [0, 0.3, 1], [0.2, 1.1, 0.5]) },
    ],
  }));
  const backgroundColor = COIN_COLORS[index % COIN_COLORS.length];
  return <Animated.View style={[styles.coin, { width: size, height: size, backgroundColor }, flight]} />;
}

const styles = StyleSheet.create({
  layer: {
    position: 'absolute',
    top: -10,
    left: -10,
    width: 64,
    height: 64,
    alignItems: 'center',
    justifyContent: 'center',
    pointerEvents: 'none',
  },
  ring: {
    position: 'absolute',
    width: 52,
    height: 52,
    borderRadius: 26,
    borderWidth: 2,
    borderColor: '#FF8A3D',
  },
  coin: { position: 'absolute', borderRadius: 4 },
  badge: {
    position: 'absolute',
    top: -6,
    paddingHorizontal: 6,
    paddingVertical: 1,
    borderRadius: 9,
    backgroundColor: COMMUNITY_UPVOTE,
  },
  plusOne: { fontWeight: '700', color: '#FFFFFF' },
});
