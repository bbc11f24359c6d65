import { useEffect, useState } from 'react';
import { AppState } from 'react-native';

import { useAnalytics } from '@/hooks/useAnalytics';
import { useStableHandler } from '@/hooks/useStableHandler';

import { createDwellTracker } from './dwellTracker';
import { type ViewedDeal, viewedTopDeal } from './topDealEvents';

/** Reports how long each deal was seen. Another collection, like another screen, ends the measurement. */
export function useDealDwellTracking(slug: string, isFocused: boolean) {
  const { track } = useAnalytics();
  const report = useStableHandler((viewed: ViewedDeal, dwellMs: number) =>
    track('viewed_top_deal', viewedTopDeal(viewed, dwellMs)),
  );
  const [tracker] = useState(() => createDwellTracker(report));

  useEffect(() => {
    const listener = AppState.addEventListener('change', tracker.followAppState);
    return () => listener.remove();
  }, [tracker]);
  useEffect(() => (isFocused ? () => tracker.flushDealDwell(true) : undefined), [tracker, slug, isFocused]);
  return tracker.markDealVisible;
}
