import { useEffect, useId } from 'react';
import { StyleSheet } from 'react-native';
import Animated, {
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withRepeat,
  withSequence,
  withTiming,
} from 'react-native-reanimated';
import Svg, { Circle, Defs, G, Polygon, RadialGradient, Stop } from 'react-native-svg';

import { useMayMove } from '@/hooks/useMayMove';

interface SunburstRaysProps {
  size: number;
  /** The side of the box on whose middle it is laid. */
  hostSize: number;
  color: string;
  glow: string;
  rayCount?: number;
  active?: boolean;
}

const PULSE = { duration: 2200, easing: Easing.inOut(Easing.quad) };

/** Long rays take turns with short, narrow ones. */
function rayCorners(size: number, index: number, rayCount: number): string {
  const step = 360 / rayCount;
  const [halfWidth, reach] = index % 2 === 0 ? [0.22 * step, 0.5] : [0.11 * step, 0.39];
  const corner = (turn: number, distance: number) => {
    const angle = ((index * step + turn - 90) * Math.PI) / 180;
    return `${size * (0.5 + distance * Math.cos(angle))},${size * (0.5 + distance * Math.sin(angle))}`;
  };
  return `${corner(-halfWidth, 0.17)} ${corner(0, reach)} ${corner(halfWidth, 0.17)}`;
}

/** A slowly turning fan of rays behind something that is celebrated. */
export function SunburstRays({
  size,
  hostSize,
  color,
  glow,
  rayCount = 12,
  active = true,
}: SunburstRaysProps) {
  const haloId = `halo${useId()}`;
  const isTurning = useMayMove() && active;
  const spin = useSharedValue(0);
  const pulse = useSharedValue(1);

  useEffect(() => {
    if (!isTurning) return;
    spin.set(withRepeat(withTiming(360, { duration: 26_000, easing: Easing.linear }), -1));
    pulse.set(withRepeat(withSequence(withTiming(1.06, PULSE), withTiming(0.96, PULSE)), -1));
    return () => {
      spin.set(0);
      pulse.set(1);
    };
  }, [isTurning, spin, pulse]);

  const motion = useAnimatedStyle(() => ({
    transform: [{ rotate: `${spin.get()}deg` }, { scale: pulse.get() }],
  }));
  const offset = (hostSize - size) / 2;
  return (
    <Animated.View style={[styles.rays, { left: offset, top: offset, width: size, height: size }, motion]}>
      <Svg width={size} height={size}>
        <Defs>
          <RadialGradient id={haloId} cx="50%" cy="50%" r="50%">
            <Stop offset="0%" stopColor={glow} stopOpacity={0.85} />
            <Stop offset="55%" stopColor={glow} stopOpacity={0.3} />
            <Stop offset="100%" stopColor={glow} stopOpacity={0} />
          </RadialGradient>
        </Defs>
        <Circle cx={size / 2} cy={size / 2} r={size / 2} fill={`url(#${haloId})`} />
        <G opacity={0.5}>
          {Array.from({ length: rayCount }, (_, index) => (
            <Polygon
              key={index}
              points={rayCorners(size, index, rayCount)}
              fill={color}
              opacity={index % 2 === 0 ? 0.55 : 0.3}
            />
          ))}
        </G>
      </Svg>
    </Animated.View>
  );
}

const styles = StyleSheet.create({ rays: { position: 'absolute', pointerEvents: 'none' } });
