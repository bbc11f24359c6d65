import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { clamp, useAnimatedStyle, useSharedValue, withSpring } from 'react-native-reanimated';

import { AppText } from '@/components/design-system/AppText';
import { LinearGradient } from '@/components/design-system/LinearGradient';

import { GAME_COLORS } from './gameColors';

interface Props {
  /** From 0 to 1. */
  progress: number;
  colors: readonly string[];
  label: string;
}

export function GameProgressBar({ progress, colors, label }: Props) {
  const fill = useSharedValue(0);
  useEffect(() => {
    fill.set(withSpring(clamp(progress, 0, 1), { damping: 18, stiffness: 120, mass: 1 }));
  }, [progress, fill]);
  const growing = useAnimatedStyle(() => ({ width: `${fill.get() * 100}%` }));
  return (
    <View>
      <View style={styles.track}>
        <Animated.View style={growing}>
          <LinearGradient colors={colors} start={{ x: 0, y: 0 }} end={{ x: 1, y: 0 }} style={styles.fill} />
        </Animated.View>
      </View>
      <AppText size="xs" style={styles.label}>
        {label}
      </AppText>
    </View>
  );
}

const styles = StyleSheet.create({
  track: { height: 10, overflow: 'hidden', borderRadius: 9999, backgroundColor: GAME_COLORS.track },
  fill: { height: 10, borderRadius: 999 },
  label: { marginTop: 3.5, fontWeight: '600', color: GAME_COLORS.muted },
});
