import { useFocusEffect, useRouter } from 'expo-router';
import { useCallback, useEffect } from 'react';
import { Keyboard } from 'react-native';

import { FASHION_ENTRY_COLLECTION } from '@/constants/fashion';
import { useAnalytics } from '@/hooks/useAnalytics';
import { useAnalyticsSource } from '@/hooks/useAnalyticsSource';
import { useMarketStores } from '@/hooks/useMarketStores';
import { useSearchPreview } from '@/hooks/useSearchPreview';
import { useStableHandler } from '@/hooks/useStableHandler';
import { trackBadgeMetric } from '@/lib/badges/badgeMetrics';
import { navigateToCollectionOnce } from '@/lib/collections/collectionNavigation';
import { navigateToBrandResults } from '@/lib/navigation/brandResults';
import { goBackOr } from '@/lib/navigation/moves';
import { runWithNavigationLock } from '@/lib/navigation/navigation-lock';
import { getCategorySearchScope } from '@/lib/search/categorySearchScope';
import { recallTypedSearch, rememberTypedSearch } from '@/lib/search/rememberedSearches';
import { prefetchSearchDeals } from '@/lib/search/searchPrefetch';
import type { Collection } from '@korvanta/api';
import { getExactStoreMatch, type SearchableStore } from '@korvanta/constants/searchableStores';
import { markSuggestionClick } from '@korvanta/utils/suggestionSlate';
import { withoutUnset } from '@korvanta/utils/withoutUnset';

import { consumePendingSearchTransitionFrame } from '../searchTransitionFrame';
import type { SearchLandingRow } from './landingRows';

/** The landing's text and offers, and what its controls do. The actions never change, so typing redraws none. */
export function useSearchLanding({ category, categoryTitle }: { category?: string; categoryTitle?: string }) {
  const router = useRouter();
  const { track } = useAnalytics();
  const { getCurrentSource, getCurrentSourcePathBreakdown } = useAnalyticsSource();
  const { isScoped } = getCategorySearchScope(category);
  const stores = useMarketStores();

  const openStore = ({ key }: SearchableStore) => runWithNavigationLock(() => router.navigate(`/${key}`));

  function handOver(pendingSearch: string, triggerReason?: string) {
    Keyboard.dismiss();
    const store = !isScoped && getExactStoreMatch(pendingSearch, stores);
    if (store) return void openStore(store);
    if (!isScoped) prefetchSearchDeals(pendingSearch);
    trackBadgeMetric('deal_search');
    const params = withoutUnset({
      pendingSearch,
      pendingFrom: getCurrentSourcePathBreakdown().join(),
      ...(category && { category, categoryTitle: categoryTitle || undefined }),
      triggerReason,
    });
    runWithNavigationLock(() => router.navigate({ pathname: '/search', params }));
  }

  const preview = useSearchPreview({ initialQuery: recallTypedSearch(), onSearch: handOver });
  const { setIsFocused } = preview;
  useFocusEffect(useCallback(() => setIsFocused(true), [setIsFocused]));
  useEffect(() => void consumePendingSearchTransitionFrame(), []);

  const report = (event: string, properties: object) =>
    track(event, {
      ...properties,
      source: getCurrentSource(),
      source_path_breakdown: getCurrentSourcePathBreakdown(),
    });

  function searchFor(type: 'suggestion' | 'recent' | 'trending', text: string) {
    const slate = type === 'trending' ? null : markSuggestionClick({ type, text });
    report(`clicked_${type}_search`, { query: text.toLowerCase(), ...slate });
    preview.performSearch(text, `${type}_click`);
  }

  const openCollection = (collection: Collection) =>
    navigateToCollectionOnce(router, collection, { from: getCurrentSourcePathBreakdown() });

  function pressRow(row: SearchLandingRow) {
    const reportRow = (properties: object) => {
      report(`clicked_${row.type}_suggestion`, { ...properties, ...markSuggestionClick(row) });
      Keyboard.dismiss();
    };
    switch (row.type) {
      case 'store':
        reportRow({ store: row.text });
        return void openStore(row.store);
      case 'collection':
        reportRow({ collection_slug: row.text });
        return void openCollection(row.collection as Collection);
      case 'brand': {
        reportRow({ brand_name: row.text });
        const { slug: brandSlug, color } = row.brand;
        return navigateToBrandResults(router, {
          brandName: row.text,
          brandSlug,
          color,
          from: getCurrentSourcePathBreakdown(),
        });
      }
      default:
        return searchFor(row.type, row.text);
    }
  }

  function setQuery(text: string) {
    rememberTypedSearch(text);
    preview.setQuery(text);
  }

  return {
    preview,
    isScoped,
    setQuery: useStableHandler(setQuery),
    submit: useStableHandler(() => preview.performSearch(preview.query)),
    pressRow: useStableHandler(pressRow),
    pressRecent: useStableHandler((query: string) => searchFor('recent', query)),
    pressTrending: useStableHandler((term: string) => searchFor('trending', term)),
    pressCollection: useStableHandler((collection: Collection) => {
      report('clicked_collection', { collection_slug: collection.slug });
      Keyboard.dismiss();
      if (collection.slug !== FASHION_ENTRY_COLLECTION.slug) openCollection(collection);
      else runWithNavigationLock(() => router.navigate('/fashion'));
    }),
    removeRecent: useStableHandler((query: string) => {
      track('removed_recent_search', { query: query.toLowerCase() });
      void preview.removeRecentSearch(query);
    }),
    clearRecent: useStableHandler(() => {
      track('cleared_recent_searches', { count: preview.recentSearches.length });
      void preview.clearAllRecentSearches();
    }),
    close: useStableHandler(() => {
      Keyboard.dismiss();
      setQuery('');
      goBackOr('/(tabs)/home');
    }),
  };
}
