import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  Easing,
  interpolate,
  ReduceMotion,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
  type SharedValue,
} from 'react-native-reanimated';

import { useReducedMotion } from '@/hooks/useReducedMotion';

import { IllustrationCard } from './IllustrationCard';
import { STATE_ILLUSTRATIONS, type StateIllustrationVariant } from './stateIllustrations';

type Props = { variant: StateIllustrationVariant; size?: 'full' | 'compact' };

/** Three tilted cards and a badge that settle into place. An ornament, so it is never read out. */
export function LayeredStateIllustration({ variant, size = 'full' }: Props) {
  const progress = useEntrance(variant);
  const left = useLayerStyle(progress, { x: -18, y: 10, tilt: '-9deg' });
  const right = useLayerStyle(progress, { x: 18, y: 10, tilt: '9deg' });
  const front = useLayerStyle(progress, { y: 18, scale: 0.92 });
  const badge = useLayerStyle(progress, { y: -8, scale: 0.72 });

  const look = STATE_ILLUSTRATIONS[variant];
  const BadgeIcon = look.badge.icon;
  return (
    <View aria-hidden style={size === 'compact' ? styles.compactFrame : styles.stage}>
      <View style={[styles.stage, size === 'compact' && styles.compactStage]}>
        <IllustrationCard card={look.left} position={styles.left} animatedStyle={left} />
        <IllustrationCard card={look.right} position={styles.right} animatedStyle={right} />
        <IllustrationCard card={look.front} position={styles.front} animatedStyle={front} />
        <Animated.View
          style={[
            styles.badge,
            { backgroundColor: look.badge.color, boxShadow: `0px 6px 10px ${look.badge.color}33` },
            badge,
          ]}
        >
          <BadgeIcon
            size={26}
            color="#FFFFFF"
            strokeWidth={2.1}
            fill={look.badge.filled ? '#FFFFFF' : 'none'}
          />
          {'plus' in look.badge && <PlusBadge />}
        </Animated.View>
      </View>
    </View>
  );
}

function PlusBadge() {
  return (
    <View style={styles.plusBadge}>
      <View style={[styles.plusBar, { width: 9, height: 2 }]} />
      <View style={[styles.plusBar, { width: 2, height: 9 }]} />
    </View>
  );
}

/** From 0 to 1 when the illustration appears or becomes another one; at 1 at once with reduced motion. */
function useEntrance(variant: StateIllustrationVariant): SharedValue<number> {
  const reducedMotion = useReducedMotion();
  const progress = useSharedValue(reducedMotion ? 1 : 0);
  useEffect(() => {
    progress.set(reducedMotion ? 1 : 0);
    if (reducedMotion) return;
    progress.set(
      withTiming(1, { duration: 340, easing: Easing.out(Easing.cubic), reduceMotion: ReduceMotion.Never }),
    );
  }, [variant, reducedMotion, progress]);
  return progress;
}

type LayerStart = { x?: number; y: number; scale?: number; tilt?: string };

function useLayerStyle(progress: SharedValue<number>, { x = 0, y, scale = 1, tilt = '0deg' }: LayerStart) {
  return useAnimatedStyle(() => {
    const settled = progress.get();
    return {
      opacity: settled,
      transform: [
        { translateX: interpolate(settled, [0, 1], [x, 0]) },
        { translateY: interpolate(settled, [0, 1], [y, 0]) },
        { rotate: tilt },
        { scale: interpolate(settled, [0, 1], [scale, 1]) },
      ],
    };
  });
}

const styles = StyleSheet.create({
  stage: { width: 184, height: 144 },
  compactFrame: { width: 120, height: 94, overflow: 'hidden' },
  /** Shrinks the stage about its own middle, then moves it into the smaller frame. */
  compactStage: { transform: [{ translateX: -32 }, { translateY: -25 }, { scale: 0.65 }] },
  left: { left: 12, top: 42 },
  right: { right: 12, top: 34 },
  front: { left: 53, top: 60, boxShadow: '0px 6px 12px rgba(15, 23, 42, 0.12)' },
  badge: {
    position: 'absolute',
    left: 67,
    top: 4,
    width: 52,
    height: 52,
    borderRadius: 26,
    borderWidth: 3,
    borderColor: '#FFFFFF',
    alignItems: 'center',
    justifyContent: 'center',
  },
  plusBadge: {
    position: 'absolute',
    right: -5,
    bottom: -4,
    width: 19,
    height: 19,
    borderRadius: 9.5,
    borderWidth: 2,
    borderColor: '#FFFFFF',
    backgroundColor: '#334155',
    alignItems: 'center',
    justifyContent: 'center',
  },
  plusBar: { position: 'absolute', borderRadius: 1, backgroundColor: '#FFFFFF' },
});
