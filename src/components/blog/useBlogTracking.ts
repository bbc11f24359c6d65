import { useMemo } from 'react';

import { useAnalytics } from '@/hooks/useAnalytics';
import { useAnalyticsSource } from '@/hooks/useAnalyticsSource';

/** `track`, and `place`: where the shopper is now and how they came, as properties of an event. Both keep their identity. */
export function useBlogTracking() {
  const { track } = useAnalytics();
  const sources = useAnalyticsSource();
  return useMemo(
    () => ({
      track,
      place: (...extra: string[]) => ({
        source: sources.getCurrentSource(),
        source_path_breakdown: sources.getCurrentSourcePathBreakdown(extra),
      }),
    }),
    [sources, track],
  );
}
