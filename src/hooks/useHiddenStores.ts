import { router } from 'expo-router';
import { useTranslations } from 'use-intl';

import { parseStoreSelection } from '@korvanta/utils/deals/storeFilters';

import { useBlockedStores } from './useDealPreferences';
import { useMarketStores } from './useMarketStores';

/**
 * What an empty list has to say of the stores that the shopper has blocked, with the way to change that; null where
 * it asks none of them. A page may hold one store only, and the filters on it choose among the page's stores.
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
