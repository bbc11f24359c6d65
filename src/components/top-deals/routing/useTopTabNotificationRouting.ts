import { router, useNavigation } from 'expo-router';
import { useEffect, useEffectEvent } from 'react';
import { useTranslations } from 'use-intl';

import { showToast } from '@/components/design-system/toast';
import { useNotificationRouting } from '@/hooks/useNotificationRouting';
import { useStableHandler } from '@/hooks/useStableHandler';
import { TOP_PICKS_SLUG } from '@/lib/deals/topPicksSource';
import { afterInteractions } from '@/lib/platform/afterInteractions';
import { reportException } from '@korvanta/utils/crashReporter';

import { routeToDeal } from './routeToDeal';
import { ROUTING_PARAMS, type RoutingRequest } from './routingRequest';
import { TOP_TAB_SOURCE } from '../constants';
import type { TopDeals } from '../feed/useTopDeals';
import type { TopTabState } from '../screen/TopTabState';

const CLEARED = Object.fromEntries(ROUTING_PARAMS.map((name) => [name, undefined]));

const reportFailure = (cause: unknown) =>
  reportException(new Error('Hot deals scroll failed - exception thrown', { cause }), {
    tags: { feature: 'notification_routing', error_type: 'scroll_exception' },
  });

/** Follows the request in the tab's address and then takes it out, so that the same one can come again. */
export function useTopTabNotificationRouting(
  request: RoutingRequest | undefined,
  tab: TopDeals,
  state: TopTabState,
  isFocused: boolean,
): void {
  const t = useTranslations('components.notifications');
  const navigation = useNavigation<{ setParams(params: object): void }>();
  const { completeRouting } = useNotificationRouting();
  const isReady = !tab.initialLoading && (!tab.isListLoading || request?.category === TOP_PICKS_SLUG);
  const key = isFocused ? request?.key : undefined;
  const dueKey = isReady ? key : undefined;

  const complete = useStableHandler(() => {
    completeRouting();
    navigation.setParams(CLEARED);
  });
  // From its arrival on: the shopper can choose another collection while the tab still loads.
  useEffect(() => {
    if (!key) return;
    state.setRouting(complete);
    return () => state.setRouting(undefined);
  }, [key, state, complete]);

  const follow = useEffectEvent(async (isCurrent: () => boolean) => {
    if (!request) return;
    state.setPendingDeal(undefined);
    const onDealExpiredInList = () => showToast(t('dealExpiredMessage'));
    function openDealPage() {
      // The way back would follow the request again: the page opens once the browser's history is without it, too.
      complete();
      const { asin = '_', dealHash } = request!;
      const params = { asin, dealHash, from: TOP_TAB_SOURCE };
      afterInteractions(() => router.push({ pathname: '/deal/[asin]', params }));
    }
    const ways = { onDealExpiredInList, openDealPage };
    await routeToDeal(request, { tab, state, isCurrent, ...ways }).catch(reportFailure);
    if (isCurrent()) complete();
  });

  useEffect(() => {
    if (!dueKey) return;
    let isCurrent = true;
    void follow(() => isCurrent);
    return () => {
      isCurrent = false;
    };
  }, [dueKey, state]);
}
