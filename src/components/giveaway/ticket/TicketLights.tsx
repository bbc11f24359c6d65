import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';
import Animated, { clamp, interpolate, useAnimatedStyle, useDerivedValue } from 'react-native-reanimated';

import { LinearGradient } from '@/components/design-system/LinearGradient';

import { TICKET_HEIGHT } from './ticketOutline';
import { MAX_TILT_DEG, type TicketPose } from './useTicketMotion';

const white = (opacity: number) => `rgba(255,255,255,${opacity})`;

interface BandProps {
  width: number;
  opacities: number[];
  locations?: number[];
  motion: ComponentProps<typeof Animated.View>['style'];
}

function Band({ width, opacities, locations, motion }: BandProps) {
  return (
    <Animated.View style={[styles.band, { width }, motion]}>
      <LinearGradient
        colors={opacities.map(white)}
        locations={locations}
        start={{ x: 0, y: 0.5 }}
        end={{ x: 1, y: 0.5 }}
        style={StyleSheet.absoluteFill}
      />
    </Animated.View>
  );
}

/** Two glints that follow phone and finger, and the light that a press sweeps across. */
export function TicketGlints({ width, pose }: { width: number; pose: TicketPose }) {
  const { roll, pitch, tiltY, tapShine } = pose;
  const glintPos = useDerivedValue(() =>
    clamp(clamp(roll.get(), -1.4, 1.4) + 0.45 * clamp(pitch.get(), -1.4, 1.4), -1.4, 1.4),
  );
  const soft = useAnimatedStyle(() => ({
    opacity: interpolate(Math.abs(glintPos.get()), [0, 0.35, 1.2], [0.5, 1, 0.1], 'clamp'),
    transform: [
      { translateX: width * (0.36 + glintPos.get() * 0.275) + (tiltY.get() * 10) / MAX_TILT_DEG },
      { translateY: -9 * clamp(pitch.get(), -1, 1) },
      { rotate: `${16 + 4 * clamp(roll.get(), -1, 1)}deg` },
    ],
  }));
  const main = useAnimatedStyle(() => {
    const intensity = interpolate(Math.abs(glintPos.get()), [0, 0.12, 0.5, 1.3], [0.4, 0.35, 1, 0], 'clamp');
    return {
      opacity: intensity,
      transform: [
        { translateX: width * (0.25 + glintPos.get() * 0.55) - (tiltY.get() * 26) / MAX_TILT_DEG },
        { translateY: -18 * clamp(pitch.get(), -1, 1) },
        { rotate: `${16 + 7 * clamp(roll.get(), -1, 1) - 5 * clamp(pitch.get(), -1, 1)}deg` },
        { scaleX: 0.85 + 0.55 * intensity },
      ],
    };
  });
  const sweepWidth = 0.35 * width;
  const sweep = useAnimatedStyle(() => ({
    opacity: interpolate(tapShine.get(), [0, 0.1, 0.85, 1], [0, 1, 1, 0], 'clamp'),
    transform: [
      { translateX: interpolate(tapShine.get(), [0, 1], [-1.3 * sweepWidth, width + 0.3 * sweepWidth]) },
      { rotate: '16deg' },
    ],
  }));
  return (
    <>
      <Band width={0.28 * width} opacities={[0, 0.14, 0]} motion={soft} />
      <Band
        width={0.5 * width}
        opacities={[0, 0.07, 0.18, 0.5, 0.18, 0.07, 0]}
        locations={[0, 0.28, 0.42, 0.5, 0.58, 0.72, 1]}
        motion={main}
      />
      <Band width={sweepWidth} opacities={[0, 0.55, 0]} motion={sweep} />
    </>
  );
}

/** The gloss from above, and the shade of a press. */
export function TicketGloss({ pose: { roll, pitch, pressDepth } }: { pose: TicketPose }) {
  const gloss = useAnimatedStyle(() => ({
    opacity: 0.18 + 0.14 * pressDepth.get() - 0.08 * clamp(pitch.get(), -1, 1),
    transform: [
      { translateX: -6 * clamp(roll.get(), -1, 1) },
      { translateY: -7 * clamp(pitch.get(), -1, 1) },
    ],
  }));
  const shade = useAnimatedStyle(() => ({ opacity: pressDepth.get() }));
  return (
    <>
      <Animated.View style={[styles.gloss, gloss]}>
        <LinearGradient colors={[white(0.4), white(0)]} style={StyleSheet.absoluteFill} />
      </Animated.View>
      <Animated.View style={[StyleSheet.absoluteFill, shade]}>
        <LinearGradient
          colors={['rgba(78,54,16,0.26)', 'rgba(78,54,16,0)']}
          locations={[0, 0.4]}
          style={StyleSheet.absoluteFill}
        />
      </Animated.View>
    </>
  );
}

const styles = StyleSheet.create({
  // Taller than the ticket, so that it still covers it when turned.
  band: { position: 'absolute', left: 0, top: -0.4 * TICKET_HEIGHT, height: 1.8 * TICKET_HEIGHT },
  gloss: { position: 'absolute', inset: -12 },
});
