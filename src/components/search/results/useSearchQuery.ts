import { useRouter } from 'expo-router';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { Keyboard } from 'react-native';

import { useAnalytics } from '@/hooks/useAnalytics';
import { useAnalyticsSource } from '@/hooks/useAnalyticsSource';
import { useFilters } from '@/hooks/useFilters';
import { useMarketStores } from '@/hooks/useMarketStores';
import { useStableHandler } from '@/hooks/useStableHandler';
import { trackBadgeMetric } from '@/lib/badges/badgeMetrics';
import { LOG_CONTEXTS, logger } from '@/lib/logger';
import { brandIntent, filterParams, type ParsedFilters, raceBrandAndParser } from '@/lib/search/searchIntent';
import { getExactStoreMatch } from '@korvanta/constants/searchableStores';

import { filtersForNewQuery, type SearchRoute } from './searchRoute';
import { useResultsNavigation } from './useResultsNavigation';

const NO_PRICE_ALIASES = { min_price: undefined, max_price: undefined };

/** The ways to another query on a page of results. Each also goes into the route, whose query "Clear all" keeps. */
export function useSearchQuery(route: SearchRoute) {
  const router = useRouter();
  const { track } = useAnalytics();
  const { getCurrentSourcePathBreakdown } = useAnalyticsSource();
  const { values, lockedFilters, setValues } = useFilters();
  const { whenInFront, setParams } = useResultsNavigation();
  const stores = useMarketStores();
  const [triggerReason, setTriggerReason] = useState(route.triggerReason);
  /** The query whose meaning is being found out. A newer one takes its place. */
  const [submitted, setSubmitted] = useState<string | null>(null);
  const latest = useRef<string | null>(null);
  /** Counts the searches that take the place of what is being typed. */
  const [searches, setSearches] = useState(0);

  // A link may bring another query to the screen that is open.
  const linkedQuery = route.startFilters.searchQuery;
  const ownQuery = useRef(linkedQuery);
  const followLink = useEffectEvent(() => setValues(route.startFilters));
  useEffect(() => {
    if (linkedQuery !== ownQuery.current) followLink();
    ownQuery.current = linkedQuery;
  }, [linkedQuery]);

  function writeToRoute(searchQuery: string, others?: object) {
    ownQuery.current = searchQuery;
    whenInFront(() => setParams({ searchQuery: searchQuery || undefined, ...others }));
  }

  // Uses the filters as they are when the parser has answered.
  const searchWith = useStableHandler((query: string, parsed: ParsedFilters) => {
    const filters = filtersForNewQuery(query, parsed, values, lockedFilters);
    setValues(filters);
    writeToRoute(filters.searchQuery, { ...filterParams(parsed), ...NO_PRICE_ALIASES });
  });

  function setLatest(query: string | null) {
    latest.current = query;
    setSubmitted(query);
  }

  async function interpret(query: string) {
    const from = getCurrentSourcePathBreakdown().join();
    const { brand, parsing } = await raceBrandAndParser(query, route.isScoped);
    if (latest.current !== query) return;
    if (brand) {
      setLatest(null);
      return whenInFront(() => {
        const { params, brandRedirect } = brandIntent(query, brand, from);
        track('brand_search_redirect', brandRedirect);
        Keyboard.dismiss();
        router.push({ pathname: '/search', params });
      });
    }
    track('AiSearchStarted', { query });
    const parsed = await parsing;
    if (latest.current !== query) return;
    setLatest(null);
    if ('filters' in parsed) return searchWith(query, parsed.filters);
    logger.error({ context: LOG_CONTEXTS.UI }, 'AI search error:', parsed.error);
    track('AiSearchFailed', {
      query,
      error: (parsed.error instanceof Error && parsed.error.message) || 'Unknown error',
    });
    searchWith(query, {});
  }

  /** Returns whether there was something to search for. */
  function submit(text: string, reason?: string): boolean {
    const query = text.trim();
    if (!query || query === latest.current) return !!query;
    const store = !route.isScoped && getExactStoreMatch(query, stores);
    if (store) {
      setLatest(null);
      Keyboard.dismiss();
      router.push(`/${store.key}`);
      return true;
    }
    trackBadgeMetric('deal_search');
    setLatest(query);
    setSearches(searches + 1);
    setTriggerReason(reason);
    void interpret(query);
    return true;
  }

  return {
    triggerReason,
    submitted,
    searches,
    submit: useStableHandler(submit),
    /** Searches for the text as it is, with the present filters. */
    replaceQuery: useStableHandler((searchQuery: string) => {
      setLatest(null);
      setSearches(searches + 1);
      setValues({ searchQuery });
      writeToRoute(searchQuery);
    }),
  };
}

export type SearchQuery = ReturnType<typeof useSearchQuery>;
