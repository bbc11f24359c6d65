import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { ReduceMotion, useSharedValue, withTiming, type WithTimingConfig } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

import { changePlace } from '@/lib/navigation/doublePress';

export interface ModalMotion {
  /** The animation that carries the progress from 0 to 1. */
  enter: () => number;
  /** The way back to 0. */
  exit: WithTimingConfig;
}

/**
 * Keeps a modal mounted until its closing animation has ended. `progress` runs between 0 (away) and 1 (at
 * rest) on the UI thread. Opened again while it closes, the modal stays and enters from the start. Without a
 * motion it comes and goes at once.
 */
export function useModalPresence(visible: boolean, motion: ModalMotion | null) {
  const [mounted, setMounted] = useState(visible);
  if (visible && !mounted) setMounted(true);
  if (!visible && mounted && !motion) setMounted(false);

  const progress = useSharedValue(visible && !motion ? 1 : 0);
  const everShown = useRef(false);
  const currentMotion = useEffectEvent(() => motion);
  const instant = !motion;

  useEffect(() => {
    const moves = currentMotion();
    if (visible) everShown.current = true;
    if (!everShown.current) return;
    // Said as it begins to close: once it is gone, a press could come before the news.
    changePlace();
    if (!moves) {
      progress.set(visible ? 1 : 0);
      return;
    }
    if (visible) {
      progress.set(0);
      const frame = requestAnimationFrame(() => progress.set(moves.enter()));
      return () => cancelAnimationFrame(frame);
    }
    // The end of the animation is reported late; by then the modal may be open again.
    let closing = true;
    const unmount = () => {
      if (closing) setMounted(false);
    };
    progress.set(
      withTiming(0, { ...moves.exit, reduceMotion: ReduceMotion.Never }, (finished) => {
        if (finished) scheduleOnRN(unmount);
      }),
    );
    return () => {
      closing = false;
    };
  }, [visible, instant, progress]);

  return { mounted, progress };
}
