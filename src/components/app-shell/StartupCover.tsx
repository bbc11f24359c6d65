import { useLayoutEffect } from 'react';
import { create } from 'zustand';

import { StartupSkeleton } from './StartupSkeleton';

const useWaiting = create(() => ({ count: 0 }));

const countBy = (step: number) => useWaiting.setState(({ count }) => ({ count: count + step }));

/** Stands where a step of the start has nothing to show yet: the skeleton stays for as long as one does. */
export function StillStarting() {
  useLayoutEffect(() => {
    countBy(1);
    return () => countBy(-1);
  }, []);
  return null;
}

/** The one skeleton of a start, over the whole app: it is not drawn anew when one step gives way to the next. */
export function StartupCover() {
  return useWaiting(({ count }) => count > 0) ? <StartupSkeleton /> : null;
}
