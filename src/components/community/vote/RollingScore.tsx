import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  interpolate,
  ReduceMotion,
  useAnimatedStyle,
  useSharedValue,
  withSpring,
} from 'react-native-reanimated';

import { AppText } from '@/components/design-system/AppText';

const TRAVEL = 14;
const ROLL = { damping: 20, stiffness: 220, mass: 0.7, reduceMotion: ReduceMotion.Never };

interface Props {
  value: number;
  /** With another key the number changes without rolling. */
  resetKey: string;
  color: string;
  testID: string;
}

export function RollingScore({ value, resetKey, color, testID }: Props) {
  const [shown, setShown] = useState({ value, resetKey, previous: value });
  if (shown.value !== value || shown.resetKey !== resetKey) {
    setShown({ value, resetKey, previous: shown.resetKey === resetKey ? shown.value : value });
  }
  return (
    <View style={styles.box}>
      {shown.previous === value ? (
        <AppText testID={testID} style={[styles.number, { color }]}>
          {value}
        </AppText>
      ) : (
        <Roll key={value} from={shown.previous} to={value} color={color} testID={testID} />
      )}
    </View>
  );
}

/** A rise comes up from below, a fall drops in from above. */
function Roll({ from, to, color, testID }: { from: number; to: number; color: string; testID: string }) {
  const travel = to > from ? TRAVEL : -TRAVEL;
  const roll = useSharedValue(0);
  useEffect(() => roll.set(withSpring(1, ROLL)), [roll]);
  const coming = useAnimatedStyle(() => ({
    opacity: interpolate(roll.get(), [0, 0.6], [0, 1], 'clamp'),
    transform: [{ translateY: travel * (1 - roll.get()) }],
  }));
  const going = useAnimatedStyle(() => ({
    opacity: interpolate(roll.get(), [0, 0.5], [1, 0], 'clamp'),
    transform: [{ translateY: -travel * roll.get() }],
  }));
  return (
    <>
      <Animated.View style={coming}>
        <AppText testID={testID} style={[styles.number, { color }]}>
          {to}
        </AppText>
      </Animated.View>
      <Animated.View aria-hidden style={[styles.former, going]}>
        <AppText style={[styles.number, { color }]}>{from}</AppText>
      </Animated.View>
    </>
  );
}

const styles = StyleSheet.create({
  box: { height: 22, minWidth: 22, alignItems: 'center', overflow: 'hidden' },
  former: { position: 'absolute' },
  number: { lineHeight: 22, fontWeight: '800', fontVariant: ['tabular-nums'] },
});
