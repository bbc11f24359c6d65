import { useAnalytics } from '@/hooks/useAnalytics';
import { buildDealRowClickEvent } from '@/lib/analytics/dealCardClick';

import { rowFunnel, type RowPressInputs, rowRouteParams } from './press/dealPress';
import { openDeal, pressOnce } from './press/openDeal';

/** The press of a list row. It never throws. */
export function useDealNavigation(row: RowPressInputs) {
  const analytics = useAnalytics();
  const handlePress = () =>
    pressOnce(() =>
      openDeal(row.deal, row, {
        funnel: rowFunnel(row),
        params: (from) => rowRouteParams(row, from),
        report: (click) => analytics.track('clicked_deal_card', buildDealRowClickEvent(click)),
      }),
    );
  return { handlePress };
}
