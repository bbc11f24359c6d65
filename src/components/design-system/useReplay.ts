import { useEffect } from 'react';
import { ReduceMotion, useSharedValue, withTiming, type WithTimingConfig } from 'react-native-reanimated';

/** A progress from 0 to 1 that starts over whenever `trigger` changes to anything but 0. */
export function useReplay(trigger: number, timing: WithTimingConfig) {
  const progress = useSharedValue(0);
  useEffect(() => {
    if (trigger === 0) return;
    progress.set(0);
    progress.set(withTiming(1, { ...timing, reduceMotion: ReduceMotion.Never }));
  }, [trigger, timing, progress]);
  return progress;
}
