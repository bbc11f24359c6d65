import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  cancelAnimation,
  Easing,
  ReduceMotion,
  useAnimatedStyle,
  useSharedValue,
  withRepeat,
  withTiming,
  type SharedValue,
} from 'react-native-reanimated';
import Svg, { Circle } from 'react-native-svg';

import { Tag } from '@/components/design-system/firstIcons';
import { useReducedMotion } from '@/hooks/useReducedMotion';

import { getIndicatorPose, getRingAngle } from './pullLogic';
import { tints } from '../tints';

interface DealRefreshIndicatorProps {
  pullDistance: SharedValue<number>;
  refreshing: boolean;
  topInset?: number;
}

/** The price tag in its ring: follows the pull, and turns while a refresh runs. */
export function DealRefreshIndicator({ pullDistance, refreshing, topInset = 0 }: DealRefreshIndicatorProps) {
  const reducedMotion = useReducedMotion();
  const spin = useSharedValue(0);

  useEffect(() => {
    if (refreshing && !reducedMotion) {
      const turn = { duration: 820, easing: Easing.linear, reduceMotion: ReduceMotion.Never };
      spin.set(0);
      spin.set(withRepeat(withTiming(1, turn), -1, false, undefined, ReduceMotion.Never));
    } else {
      cancelAnimation(spin);
      spin.set(withTiming(0, { duration: 140 }));
    }
  }, [refreshing, reducedMotion, spin]);

  const pose = useAnimatedStyle(() => {
    const { opacity, translateY, scale } = getIndicatorPose(pullDistance.get(), refreshing);
    return { opacity, transform: [{ translateY }, { scale }] };
  }, [refreshing]);
  const ring = useAnimatedStyle(() => ({
    transform: [{ rotate: `${getRingAngle(pullDistance.get(), spin.get())}deg` }],
  }));

  return (
    <View style={[styles.area, { top: topInset }]}>
      <Animated.View style={[styles.indicator, pose]}>
        <Animated.View style={[StyleSheet.absoluteFill, ring]}>
          <Ring />
        </Animated.View>
        <View style={styles.disc}>
          <Tag size={20} strokeWidth={2.5} color={tints.strongOrange} />
        </View>
      </Animated.View>
    </View>
  );
}

const SIZE = 46;
const STROKE = 2.5;
const RADIUS = (SIZE - STROKE) / 2;
const QUARTER = (2 * Math.PI * RADIUS) / 4;

/** A pale track whose top quarter is in the accent colour, so that its turning shows. */
function Ring() {
  const circle = { cx: SIZE / 2, cy: SIZE / 2, r: RADIUS, strokeWidth: STROKE, fill: 'none' };
  return (
    <Svg width={SIZE} height={SIZE}>
      <Circle {...circle} stroke="#FED7AA" />
      <Circle
        {...circle}
        stroke={tints.strongOrange}
        strokeLinecap="round"
        strokeDasharray={[QUARTER, 3 * QUARTER]}
        strokeDashoffset={-2.5 * QUARTER}
      />
    </Svg>
  );
}

const styles = StyleSheet.create({
  area: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    alignItems: 'center',
    zIndex: 1000,
    pointerEvents: 'none',
  },
  indicator: { width: SIZE, height: SIZE, alignItems: 'center', justifyContent: 'center' },
  disc: {
    width: 34,
    height: 34,
    borderRadius: 17,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#FFFFFF',
    borderWidth: 1,
    borderColor: tints.paleOrange,
    boxShadow: '0px 5px 8px rgba(154, 52, 18, 0.14)',
  },
});
