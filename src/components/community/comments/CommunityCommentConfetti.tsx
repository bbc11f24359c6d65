import { type ReactNode, useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  Easing,
  interpolate,
  type SharedValue,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';

import { AppText } from '@/components/design-system/AppText';

/** Colour, angle in degrees, reach, size, shape. */
const PIECES = [
  ['#FF5E24', -150, 46, 8, 'dot'],
  ['#FACC15', -120, 58, 6, 'bar'],
  ['#5B5BD6', -95, 50, 7, 'dot'],
  ['#22C55E', -70, 60, 6, 'bar'],
  ['#F472B6', -40, 48, 8, 'dot'],
  ['#FB923C', -10, 56, 6, 'bar'],
  ['#38BDF8', 20, 44, 7, 'dot'],
  ['#FACC15', 160, 42, 6, 'bar'],
  ['#FF5E24', 190, 52, 6, 'dot'],
  ['#22C55E', 60, 38, 5, 'dot'],
] as const;

const GLYPHS = [
  { glyph: '🎉', angle: -60, reach: 70, spin: -30 },
  { glyph: '✨', angle: -135, reach: 64, spin: 90 },
  { glyph: '💬', angle: -20, reach: 74, spin: -30 },
];

/** A burst from the middle of its parent, for each new `trigger` above 0. */
export function CommunityCommentConfetti({ trigger }: { trigger: number }) {
  const progress = useSharedValue(0);
  useEffect(() => {
    if (trigger === 0) return;
    progress.set(0);
    progress.set(withTiming(1, { duration: 900, easing: Easing.bezier(0.15, 0.85, 0.3, 1) }));
  }, [trigger, progress]);

  return (
    <View aria-hidden style={styles.origin}>
      {PIECES.map(([color, angle, reach, size, shape], index) => (
        <Flight key={angle} progress={progress} angle={angle} reach={reach} spin={index % 2 ? -260 : 220}>
          <View
            style={{
              width: size,
              height: shape === 'dot' ? size : 1.8 * size,
              borderRadius: shape === 'dot' ? size / 2 : 1.5,
              backgroundColor: color,
            }}
          />
        </Flight>
      ))}
      {GLYPHS.map(({ glyph, ...course }) => (
        <Flight key={glyph} progress={progress} {...course}>
          <AppText size={20} style={styles.glyph}>
            {glyph}
          </AppText>
        </Flight>
      ))}
    </View>
  );
}

interface FlightProps {
  progress: SharedValue<number>;
  angle: number;
  reach: number;
  spin: number;
  children: ReactNode;
}

function Flight({ progress, angle, reach, spin, children }: FlightProps) {
  const radians = (angle * Math.PI) / 180;
  const motion = useAnimatedStyle(() => {
    const share = progress.get();
    const travel = interpolate(share, [0, 0.55, 1], [0, reach, reach + 6]);
    return {
      opacity: interpolate(share, [0, 0.08, 0.7, 1], [0, 1, 1, 0]),
      transform: [
        { translateX: Math.cos(radians) * travel },
        { translateY: Math.sin(radians) * travel + 22 * share * share },
        { rotate: `${share * spin}deg` },
        { scale: interpolate(share, [0, 0.25, 1], [0.3, 1.15, 0.7]) },
      ],
    };
  });
  return <Animated.View style={[styles.flight, motion]}>{children}</Animated.View>;
}

const styles = StyleSheet.create({
  origin: { position: 'absolute', left: '50%', top: '50%', pointerEvents: 'none' },
  flight: {
    position: 'absolute',
    left: -14,
    top: -14,
    width: 28,
    height: 28,
    alignItems: 'center',
    justifyContent: 'center',
  },
  glyph: { lineHeight: 24 },
});
