import { type PropsWithChildren, useEffect } from 'react';
import Animated, {
  Easing,
  ReduceMotion,
  useAnimatedStyle,
  useSharedValue,
  withSequence,
  withTiming,
} from 'react-native-reanimated';

type Step = [
  value: number,
  duration: number,
  easing: ReturnType<typeof Easing.bezier> | ((t: number) => number),
];

const OUT = Easing.out(Easing.quad);
const IN_OUT = Easing.inOut(Easing.quad);
const SETTLE = Easing.out(Easing.cubic);
const SNAP = Easing.bezier(0.2, 0.8, 0.3, 1);

const BEATS: Record<'like' | 'unlike', { scale: Step[]; rotation: Step[] }> = {
  like: {
    scale: [
      [0.6, 80, OUT],
      [1.45, 160, SNAP],
      [0.9, 130, IN_OUT],
      [1.12, 110, SNAP],
      [1, 120, SETTLE],
    ],
    rotation: [
      [-8, 110, OUT],
      [6, 140, SNAP],
      [-3, 120, IN_OUT],
      [0, 130, SETTLE],
    ],
  },
  unlike: {
    scale: [
      [1.08, 70, OUT],
      [0.82, 130, OUT],
      [1, 190, SETTLE],
    ],
    rotation: [
      [-4, 60, OUT],
      [3, 70, IN_OUT],
      [0, 120, SETTLE],
    ],
  },
};

const sequence = (steps: Step[]) =>
  withSequence(
    ...steps.map(([value, duration, easing]) =>
      withTiming(value, { duration, easing, reduceMotion: ReduceMotion.Never }),
    ),
  );

interface HeartBeatProps extends PropsWithChildren {
  beat: keyof typeof BEATS;
  /** It beats when it is first drawn, and again whenever this changes. */
  trigger: number;
}

/** The beat of a heart that has been pressed. */
export function HeartBeat({ beat, trigger, children }: HeartBeatProps) {
  const scale = useSharedValue(1);
  const rotation = useSharedValue(0);
  useEffect(() => {
    scale.set(sequence(BEATS[beat].scale));
    rotation.set(sequence(BEATS[beat].rotation));
  }, [beat, trigger, scale, rotation]);

  const style = useAnimatedStyle(() => ({
    transform: [{ scale: scale.get() }, { rotate: `${rotation.get()}deg` }],
  }));
  return <Animated.View style={style}>{children}</Animated.View>;
}
