import { useEffect } from 'react';
import { type FrameInfo, type SharedValue, useFrameCallback, useSharedValue } from 'react-native-reanimated';

const STEP_MS = 3400;
/** A longer frame counts as this, so that a ring never leaps after a stall. */
const LONGEST_FRAME_MS = 64;

/** The phase of a turning ring of `count` places. While it rests it costs no frame, and keeps where it stood. */
export function useLoopPhase(start: number, count: number, isRunning: boolean): SharedValue<number> {
  const phase = useSharedValue(start);
  const advance = ({ timeSincePreviousFrame }: FrameInfo) => {
    'worklet';
    if (!timeSincePreviousFrame || count === 0) return;
    phase.set((phase.get() + Math.min(timeSincePreviousFrame, LONGEST_FRAME_MS) / STEP_MS) % count);
  };
  const frames = useFrameCallback(advance, false);
  useEffect(() => {
    frames.setActive(isRunning && count > 1);
  }, [frames, isRunning, count]);
  return phase;
}
