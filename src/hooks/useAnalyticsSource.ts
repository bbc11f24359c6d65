import { useRouterStore } from '@/stores/router-store';
import {
  type AnalyticsSource,
  buildSourceFromSegments,
  sourcesFromParam,
} from '@korvanta/analytics/analyticsSource';

interface AnalyticsSourceReader {
  /** The screen that is open now; before a navigation has taken effect, the one being left. */
  getCurrentSource(): AnalyticsSource;
  /** How the shopper got here: the route's `from`, this screen, then `extra`. */
  getCurrentSourcePathBreakdown(extra?: readonly AnalyticsSource[]): AnalyticsSource[];
}

const getCurrentSource = () => buildSourceFromSegments(useRouterStore.getState().segments);

const reader: AnalyticsSourceReader = {
  getCurrentSource,
  getCurrentSourcePathBreakdown: (extra = []) => [
    ...sourcesFromParam(useRouterStore.getState().localSearchParams.from),
    getCurrentSource(),
    ...extra,
  ],
};

/** Tells where the shopper is, at the moment of asking. */
export const useAnalyticsSource = (): AnalyticsSourceReader => reader;
