import {
  ReducedMotionConfig,
  ReduceMotion,
  useReducedMotion as useReducedMotionAtStart,
} from 'react-native-reanimated';

import { useReducedMotion } from '@/hooks/useReducedMotion';

/** Animations go by the system's wish for less motion as it was at the start. Once that changes, this tells them. */
export function ReducedMotionFollower() {
  const atStart = useReducedMotionAtStart();
  const now = useReducedMotion();
  if (now === atStart) return null;
  return <ReducedMotionConfig mode={now ? ReduceMotion.Always : ReduceMotion.Never} />;
}
