import { useLocalSearchParams, useNavigation, useRoute } from 'expo-router';
import { useEffect, useEffectEvent } from 'react';

import { buildRestorableHref } from '@/lib/navigation/restorableHref';
import { isRootModalHref } from '@/lib/navigation/rootModals';
import { returnAfterMarketSwitch } from '@/stores/marketplace-store';
import { getMarketplaceCapabilities, type Market } from '@korvanta/marketplace';

import { type FunnelRoute, isAvailableIn } from './funnelRoute';

/**
 * A change to the market of the page's deal leads back to the page, while that is seen: also behind a sheet, such as
 * that of the regions.
 */
export function useReturnAfterMarketSwitch(route: FunnelRoute): void {
  const { key, name } = useRoute();
  const navigation = useNavigation();
  const params = useLocalSearchParams();

  const namePage = useEffectEvent((market: Market) => {
    const pages = navigation.getState()?.routes.filter((page) => !isRootModalHref(page.name));
    const isSeen = pages?.at(-1)?.key === key;
    if (!isSeen || !isAvailableIn(getMarketplaceCapabilities(market), route)) return null;
    return buildRestorableHref(`/${name}`, name.split('/'), params);
  });
  useEffect(() => returnAfterMarketSwitch((market) => namePage(market)), []);
}
