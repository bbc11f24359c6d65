import { useEffect } from 'react';
import Animated, {
  cancelAnimation,
  Easing,
  ReduceMotion,
  useAnimatedStyle,
  useSharedValue,
  withRepeat,
  withTiming,
} from 'react-native-reanimated';

import { useReducedMotion } from '@/hooks/useReducedMotion';

import { AlertCircle, RefreshCw, SquareCheckBig, XCircle } from './icons';

/** How the check of a promo code stands. */
export type VerificationStatus = 'verifying' | 'verified' | 'user-verified' | 'invalid';

const GLYPHS = {
  verifying: RefreshCw,
  verified: SquareCheckBig,
  'user-verified': AlertCircle,
  invalid: XCircle,
};

const TURN = { duration: 1000, easing: Easing.linear, reduceMotion: ReduceMotion.Never };

/** The state of a promo code's check; its arrows turn for as long as the check runs. */
export function VerificationIcon({ status }: { status: VerificationStatus }) {
  const reducedMotion = useReducedMotion();
  const angle = useSharedValue(0);
  const turning = status === 'verifying' && !reducedMotion;

  useEffect(() => {
    if (!turning) return;
    angle.set(withRepeat(withTiming(360, TURN), -1, false, undefined, ReduceMotion.Never));
    return () => {
      cancelAnimation(angle);
      angle.set(0);
    };
  }, [turning, angle]);

  const style = useAnimatedStyle(() => ({ transform: [{ rotate: `${angle.get()}deg` }] }));
  const Glyph = GLYPHS[status] ?? SquareCheckBig;
  return (
    <Animated.View style={style}>
      <Glyph size={18} color="white" />
    </Animated.View>
  );
}
