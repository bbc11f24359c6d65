import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  cancelAnimation,
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withRepeat,
  withTiming,
} from 'react-native-reanimated';

import { KorvantaWordmark } from '@/components/design-system/artwork/KorvantaWordmark';
import { useReducedMotion } from '@/hooks/useReducedMotion';
import { useUpdateServiceState } from '@/lib/platform/updates';

export const OTA_LOADING_BACKGROUND = '#FF6329';

const WORDMARK_WIDTH = 240;
/** Nobody knows how far an update is, so the name never fills to its end. */
const PROGRESS_CEILING = 0.94;
const STILL_PROGRESS = 0.8;
const DOT_REST = 0.7;
const loadedAt = Date.now();

/** A view that comes late in the start does not begin empty. */
const progressSoFar = (hasRestarted: boolean) =>
  PROGRESS_CEILING * (hasRestarted ? 1 : 1 - Math.exp(-(Date.now() - loadedAt) / 4_000));

/** The product's name, filling from the left, above three pulsing dots. */
export function OtaLoadingView() {
  const isMotionReduced = useReducedMotion();
  const { restartCount } = useUpdateServiceState();
  const [start] = useState(() => progressSoFar(restartCount > 0));
  const progress = useSharedValue(isMotionReduced ? STILL_PROGRESS : start);
  useEffect(() => {
    progress.set(
      isMotionReduced
        ? STILL_PROGRESS
        : withTiming(PROGRESS_CEILING, { duration: 18_000, easing: Easing.out(Easing.exp) }),
    );
    return () => cancelAnimation(progress);
  }, [isMotionReduced, progress]);
  const filled = useAnimatedStyle(() => ({ width: WORDMARK_WIDTH * progress.get() }));

  return (
    <View testID="ota-loading-screen" style={styles.screen} accessibilityRole="progressbar">
      <View style={styles.brand} aria-hidden>
        <View style={[styles.wordmark, styles.faint]}>
          <KorvantaWordmark width={WORDMARK_WIDTH} color="white" />
        </View>
        <Animated.View style={[styles.wordmark, filled]}>
          <KorvantaWordmark width={WORDMARK_WIDTH} color="white" />
        </Animated.View>
        <View style={styles.dots}>
          {[0, 1, 2].map((index) => (
            <LoadingDot key={index} index={index} />
          ))}
        </View>
      </View>
    </View>
  );
}

function LoadingDot({ index }: { index: number }) {
  const isMotionReduced = useReducedMotion();
  const opacity = useSharedValue(DOT_REST);
  useEffect(() => {
    opacity.set(DOT_REST);
    if (isMotionReduced) return;
    const pulse = withTiming(1, { duration: 900, easing: Easing.inOut(Easing.ease) });
    opacity.set(withDelay(index * 180, withRepeat(pulse, -1, true)));
    return () => cancelAnimation(opacity);
  }, [index, isMotionReduced, opacity]);
  const pulsing = useAnimatedStyle(() => ({ opacity: opacity.get() }));
  return <Animated.View style={[styles.dot, pulsing]} />;
}

const styles = StyleSheet.create({
  screen: {
    flex: 1,
    width: '100%',
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: OTA_LOADING_BACKGROUND,
  },
  brand: { width: WORDMARK_WIDTH, height: 120 },
  wordmark: { position: 'absolute', top: 40, left: 0, overflow: 'hidden' },
  faint: { opacity: 0.22 },
  dots: { position: 'absolute', top: 112, left: 108, flexDirection: 'row', gap: 6 },
  dot: { width: 4, height: 4, borderRadius: 2, backgroundColor: 'white' },
});
