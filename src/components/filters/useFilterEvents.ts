import { useAnalytics } from '@/hooks/useAnalytics';
import { useAnalyticsSource } from '@/hooks/useAnalyticsSource';

/** Reports what the shopper does with the filters, and on which screen. */
export function useFilterEvents() {
  const { track } = useAnalytics();
  const { getCurrentSource, getCurrentSourcePathBreakdown } = useAnalyticsSource();
  const report = (event: string, properties: Record<string, unknown>) =>
    void track(event, {
      ...properties,
      source: getCurrentSource(),
      source_path_breakdown: getCurrentSourcePathBreakdown(),
    });

  return {
    reportChoice: (filter: 'store' | 'condition' | 'sort', previous: string, chosen: string) =>
      report(`changed_${filter}_filter`, { [`previous_${filter}`]: previous, [`new_${filter}`]: chosen }),
    reportChange: (filterType: string, value: unknown, previous: unknown) =>
      report('changed_filter', { filter_type: filterType, filter_value: value, previous_value: previous }),
    reportPill: (filterType: string, enabled: boolean) =>
      report('clicked_filter_button', { filter_type: filterType, enabled }),
  };
}
