import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  cancelAnimation,
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withTiming,
} from 'react-native-reanimated';

import { useReducedMotion } from '@/hooks/useReducedMotion';

import { type ConfettiPieceSpec, layOutConfetti } from './effects/confettiPieces';

/** One burst, falling from the top left of its parent. To throw another, mount it anew. */
export function Confetti({ width, height }: { width: number; height: number }) {
  if (useReducedMotion()) return null;
  return (
    <View key={`${width} ${height}`} style={[styles.area, { width, height }]} testID="confetti">
      {layOutConfetti(width, height).map((piece, index) => (
        <ConfettiPiece key={index} piece={piece} fallHeight={height + 60} />
      ))}
    </View>
  );
}

function ConfettiPiece({ piece, fallHeight }: { piece: ConfettiPieceSpec; fallHeight: number }) {
  const { left, size, aspect, color, rounded, delay, duration, startY, drift, wobbles, turns, dir } = piece;
  const progress = useSharedValue(0);
  useEffect(() => {
    progress.set(withDelay(delay, withTiming(1, { duration, easing: Easing.linear })));
    return () => cancelAnimation(progress);
  }, [delay, duration, progress]);
  const motion = useAnimatedStyle(() => {
    const fallen = progress.get();
    return {
      opacity: Math.min(1, (1 - fallen) / 0.2),
      transform: [
        { translateX: Math.sin(fallen * Math.PI * wobbles) * drift },
        { translateY: startY + fallen * (fallHeight - startY) },
        { rotate: `${fallen * 360 * turns * dir}deg` },
      ],
    };
  });
  const look = { width: size, height: size * aspect, borderRadius: rounded ? size / 2 : 1 };
  return <Animated.View style={[styles.piece, look, { left, backgroundColor: color }, motion]} />;
}

const styles = StyleSheet.create({
  area: { position: 'absolute', top: 0, left: 0, overflow: 'hidden', pointerEvents: 'none' },
  piece: { position: 'absolute', top: 0 },
});
