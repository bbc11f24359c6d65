import { useQuery } from '@tanstack/react-query';

import { toDealRows } from '@/lib/admin/testNotifications';
import { dealsOfAnswer } from '@/lib/deals/fetchDealsPage';
import { FOR_ONE_VISIT } from '@/lib/queryClient';
import { api } from '@korvanta/api';
import type { Market } from '@korvanta/marketplace';

async function loadDeals(marketplace: Market) {
  const [top50, explore] = await Promise.allSettled([
    api.collections.getItems({ slug: 'top_50', page: 1, limit: 50 }, { marketplace }),
    api.deals.list({ limit: 50 }, { marketplace }),
  ]);
  if (top50.status === 'rejected' && explore.status === 'rejected') throw top50.reason;
  return {
    top50: toDealRows(top50.status === 'fulfilled' ? (top50.value.deals ?? []) : []),
    explore: toDealRows(explore.status === 'fulfilled' ? dealsOfAnswer(explore.value) : []),
  };
}

/** The deals that a test notification can be about. It fails only when neither list comes. */
export const usePickerDeals = (market: Market) =>
  useQuery({
    ...FOR_ONE_VISIT,
    queryKey: ['admin', market, 'notification-deals'],
    queryFn: () => loadDeals(market),
  });
