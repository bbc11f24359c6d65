import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  cancelAnimation,
  useAnimatedStyle,
  useSharedValue,
  withRepeat,
  withTiming,
} from 'react-native-reanimated';

import { greys } from '@/components/design-system/greys';

/** The shape of a slide, while its deal is on the way. */
export function DealFunnelLoadingSkeleton({
  topInset,
  bottomInset,
}: {
  topInset: number;
  bottomInset: number;
}) {
  const opacity = useSharedValue(0.55);
  useEffect(() => {
    opacity.set(withRepeat(withTiming(1, { duration: 900 }), -1, true));
    return () => cancelAnimation(opacity);
  }, [opacity]);
  const pulse = useAnimatedStyle(() => ({ opacity: opacity.get() }));
  const room = { paddingTop: Math.max(topInset, 12) + 60, paddingBottom: Math.max(bottomInset, 12) };

  return (
    <Animated.View aria-hidden style={[styles.slide, room, pulse]} testID="deal-funnel-loading-skeleton">
      <View style={[styles.shape, styles.picture]} />
      <View style={[styles.shape, { width: '88%', height: 18 }]} />
      <View style={[styles.shape, { width: '62%', height: 18 }]} />
      <View style={styles.prices}>
        {[64, 96, 52].map((width) => (
          <View key={width} style={[styles.shape, { width, height: 30 }]} />
        ))}
      </View>
      <View style={[styles.shape, { width: '40%', height: 14 }]} />
      <View style={[styles.shape, styles.button]} />
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  slide: { flex: 1, gap: 12, paddingHorizontal: 14, overflow: 'hidden' },
  shape: { borderRadius: 999, backgroundColor: greys.line },
  picture: { flex: 1, minHeight: 280, borderRadius: 28, borderCurve: 'continuous' },
  prices: { flexDirection: 'row', gap: 8 },
  button: { height: 56, marginTop: 12 },
});
