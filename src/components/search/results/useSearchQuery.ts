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
import { brandIntent, type ParsedFilters, priceParams, raceBrandAndParser } from '@/lib/search/searchIntent';
import { getExactStoreMatch } from '@korvanta/constants/searchableStores';

import { filtersForNewQuery, type SearchRoute } from './searchRoute';
import { useResultsNavigation } from './useResultsNavigation';

const NO_PRICE_ALIASES = { min_price: undefined, max_price: undefined };

/** The ways to another query on a page of results. Each also goes into the route, to which "Clear all" returns. */
export function useSearchQuery(route: SearchRoute) {
  const router = useRouter();
  const { track } = useAnalytics();
  const { getCurrentSourcePathBreakdown } = useAnalyticsSource();
  const { values, lockedFilters, setValues, resetFilters } = useFilters();
  const { whenInFront, setParams } = useResultsNavigation();
  const stores = useMarketStores();
  const [triggerReason, setTriggerReason] = useState(route.triggerReason);
  /** The query whose meaning is being found out. */
  const [submitted, setSubmitted] = useState<string | null>(null);
  const isRunning = useRef(false);

  // A link may bring another query to the screen that is open.
  const linkedQuery = route.startFilters.searchQuery;
  const ownQuery = useRef(linkedQuery);
  const followLink = useEffectEvent(resetFilters);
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
    writeToRoute(filters.searchQuery, { ...priceParams(parsed), ...NO_PRICE_ALIASES });
  });

  async function interpret(query: string) {
    const from = getCurrentSourcePathBreakdown().join();
    const { brand, parsing } = await raceBrandAndParser(query, route.isScoped);
    if (brand) {
      return whenInFront(() => {
        const { params, brandRedirect } = brandIntent(query, brand, from);
        track('brand_search_redirect', brandRedirect);
        Keyboard.dismiss();
        router.push({ pathname: '/search', params });
      });
    }
    track('AiSearchStarted', { query });
    const parsed = await parsing;
    if ('filters' in parsed) return searchWith(query, parsed.filters);
    logger.error({ context: LOG_CONTEXTS.UI }, 'AI search error:', parsed.error);
    track('AiSearchFailed', {
      query,
      error: (parsed.error instanceof Error && parsed.error.message) || 'Unknown error',
    });
    searchWith(query, {});
  }

  /** Returns whether it accepts the text: while one query is being interpreted, it accepts no other. */
  function submit(text: string, reason?: string): boolean {
    const query = text.trim();
    if (!query || isRunning.current) return false;
    const store = !route.isScoped && getExactStoreMatch(query, stores);
    if (store) {
      Keyboard.dismiss();
      router.push(`/${store.key}`);
      return true;
    }
    trackBadgeMetric('deal_search');
    isRunning.current = true;
    setSubmitted(query);
    setTriggerReason(reason);
    void interpret(query).finally(() => {
      isRunning.current = false;
      setSubmitted(null);
    });
    return true;
  }

  return {
    triggerReason,
    submitted,
    submit: useStableHandler(submit),
    /** Searches for the text as it is, with the present filters. */
    replaceQuery: useStableHandler((searchQuery: string) => {
      setValues({ searchQuery });
      writeToRoute(searchQuery);
    }),
  };
}

export type SearchQuery = ReturnType<typeof useSearchQuery>;
