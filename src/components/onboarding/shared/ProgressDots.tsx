import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { Easing, useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';

import { greys } from '@/components/design-system/greys';
import { ORANGE_CTA_FACE } from '@/components/design-system/raisedButtonTokens';
import { useReducedMotion } from '@/hooks/useReducedMotion';

const CELL = 28;

export function ProgressDots({ total, activeIndex }: { total: number; activeIndex: number }) {
  const isReduced = useReducedMotion();
  const place = CELL * activeIndex;
  const offset = useSharedValue(place);
  useEffect(() => {
    offset.set(isReduced ? place : withTiming(place, { duration: 320, easing: Easing.out(Easing.cubic) }));
  }, [offset, place, isReduced]);
  const motion = useAnimatedStyle(() => ({ transform: [{ translateX: offset.get() }] }));

  return (
    <View style={styles.track}>
      {Array.from({ length: total }, (_, index) => (
        <View key={index} style={styles.dot} />
      ))}
      <Animated.View style={[styles.pill, motion]} />
    </View>
  );
}

const styles = StyleSheet.create({
  track: { flexDirection: 'row', alignSelf: 'center', marginBottom: 16 },
  dot: {
    width: 6,
    height: 6,
    marginHorizontal: (CELL - 6) / 2,
    borderRadius: 3,
    backgroundColor: greys.line,
  },
  pill: {
    position: 'absolute',
    left: 3,
    width: 22,
    height: 6,
    borderRadius: 3,
    backgroundColor: ORANGE_CTA_FACE,
  },
});
