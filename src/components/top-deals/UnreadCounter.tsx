import { useEffect, useEffectEvent, useState } from 'react';

import { useAppActivity } from '@/hooks/useAppActivity';
import { useBlockedStores } from '@/hooks/useDealPreferences';
import { useMarketplaceCapabilities } from '@/hooks/useMarketplace';
import { topPicksSource } from '@/lib/deals/topPicksSource';
import { LOG_CONTEXTS, logger } from '@/lib/logger';
import { useTopDealsUnreadStore } from '@/stores/top-deals-unread-store';
import type { ProductDeal } from '@korvanta/utils/deals/productDeal';

import { countUnread } from './feed/unreadTopDeals';

/** Keeps the number on the tab's icon, for as long as the tabs are there. Draws nothing. */
export function UnreadCounter() {
  const hasTopDeals = useMarketplaceCapabilities().features.top_deals;
  const blockedStores = useBlockedStores();
  const [topPicks, setTopPicks] = useState<ProductDeal[]>();

  function refresh() {
    if (!hasTopDeals) return useTopDealsUnreadStore.getState().setCount(0);
    topPicksSource.get({ forceRefresh: true }).then(
      ({ response }) => setTopPicks(response.deals),
      (error) =>
        logger.warn({ context: LOG_CONTEXTS.DEALS }, '[TopDealsUnread] silent refresh failed', error),
    );
  }

  const refreshForMarket = useEffectEvent(refresh);
  useEffect(() => refreshForMarket(), [hasTopDeals]);
  useAppActivity(({ type }) => type === 'foreground' && refresh());
  useEffect(() => topPicks && countUnread(topPicks, blockedStores), [topPicks, blockedStores]);
  return null;
}
