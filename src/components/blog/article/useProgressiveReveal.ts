import { useEffect, useState } from 'react';

import { afterInteractions } from '@/lib/platform/afterInteractions';

/** How many of `total` pieces to show: `initial` at once, the next when the screen has opened, then one a frame. */
export function useProgressiveReveal(total: number, initial = 1): number {
  const [steps, setSteps] = useState(0);
  const isComplete = initial + steps >= total;
  useEffect(() => {
    if (isComplete) return;
    const step = () => setSteps(steps + 1);
    if (steps === 0) return afterInteractions(step);
    const frame = requestAnimationFrame(step);
    return () => cancelAnimationFrame(frame);
  }, [steps, isComplete]);
  return Math.min(initial + steps, total);
}
