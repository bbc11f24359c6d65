import {
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withSequence,
  withSpring,
  withTiming,
} from 'react-native-reanimated';

const SPRING = { damping: 11, stiffness: 250, mass: 1 };

const kick = (to: number, duration: number, rest: number, easing = Easing.inOut(Easing.quad)) =>
  withSequence(withTiming(to, { duration, easing }), withSpring(rest, SPRING));

/** The animations of the vote pill and its arrows at a press. */
export function useVoteMotion() {
  const lift = useSharedValue(0);
  const upScale = useSharedValue(1);
  const tilt = useSharedValue(0);
  const drop = useSharedValue(0);
  const pillScale = useSharedValue(1);

  return {
    pillStyle: useAnimatedStyle(() => ({ transform: [{ scale: pillScale.get() }] })),
    upStyle: useAnimatedStyle(() => ({
      transform: [{ translateY: lift.get() }, { scale: upScale.get() }, { rotate: `${tilt.get()}deg` }],
    })),
    downStyle: useAnimatedStyle(() => ({ transform: [{ translateY: drop.get() }] })),
    playUp(isCast: boolean) {
      if (!isCast) {
        const settle = withTiming(1, { duration: 180, easing: Easing.out(Easing.cubic) });
        return pillScale.set(withSequence(withTiming(0.97, { duration: 80 }), settle));
      }
      lift.set(kick(-6, 100, 0, Easing.out(Easing.quad)));
      upScale.set(kick(1.3, 110, 1));
      tilt.set(withSequence(withTiming(-8, { duration: 80 }), kick(4, 90, 0)));
      pillScale.set(kick(1.055, 100, 1));
    },
    playDown(isCast: boolean) {
      if (isCast) drop.set(kick(5.5, 100, 0, Easing.in(Easing.quad)));
      pillScale.set(kick(0.955, 90, 1));
    },
  };
}
