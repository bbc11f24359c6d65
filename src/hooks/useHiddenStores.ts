import { router } from 'expo-router';
import { useTranslations } from 'use-intl';

import { parseStoreSelection } from '@korvanta/utils/deals/storeFilters';

import { useBlockedStores } from './useDealPreferences';
import { useMarketStores } from './useMarketStores';

/**
 * For an empty list: says which blocked stores may be the reason, and lets the shopper change that. Null if the list
 * would show none of them anyway. `pageStore` is the page's own limit, `chosenStores` what its filters select.
 */
export function useHiddenStores(pageStore = 'all', chosenStores = 'all') {
  const t = useTranslations('components.dealPreferences');
  const names = useTranslations('components.filters.storeFilter.values');
  const blocked = useBlockedStores();
  const isIn = (selection: string) => {
    const stores: readonly string[] = parseStoreSelection(selection);
    return (store: string) => stores.includes('all') || stores.includes(store);
  };
  const stores = useMarketStores().filter(isIn(pageStore));
  const hidden = stores.filter(isIn(chosenStores)).filter((store) => blocked.includes(store));
  if (hidden.length === 0) return null;
  return {
    reason: t('hiddenStores', { stores: hidden.map((store) => names(store)).join(', ') }),
    /** No other filters would find anything here. */
    isWholePage: stores.every((store) => blocked.includes(store)),
    wayOn: { label: t('manage'), onPress: () => router.push('/(profile)/shopping-preferences') },
  };
}
