import { useEffect, useState } from 'react';

import { LOG_CONTEXTS, logger } from '@/lib/logger';
import { api } from '@korvanta/api';
import type { SearchSuggestions } from '@korvanta/api/endpoints/search';
import { MIN_SEARCH_QUERY_LENGTH, SEARCH_DEBOUNCE_DELAY_MS } from '@korvanta/constants/search';
import { matchStores } from '@korvanta/constants/searchableStores';

import { useMarketplaceCapabilities, useSelectedMarket } from './useMarketplace';
import { useMarketStores } from './useMarketStores';
import { useDiscoveryCollections, useRecentSearches, useTrendingSearches } from './useSearchDiscovery';

interface Options {
  initialQuery?: string;
  /** Gets the trimmed text of a search that starts. */
  onSearch?: (query: string, triggerReason?: string) => void;
}

const NOTHING_FOUND: SearchSuggestions = {};
const NONE: never[] = [];

const fetchSuggestions = (query: string) =>
  api.search.getSuggestions(query).catch((error) => {
    logger.error({ context: LOG_CONTEXTS.UI }, 'Failed to fetch suggestions:', error);
    return NOTHING_FOUND;
  });

/** Asks once the typing pauses. The last answer stays until the next has come, or nothing is wanted. */
function useSuggestions(query: string | null) {
  const [answer, setAnswer] = useState<{ query: string; found: SearchSuggestions } | null>(null);
  if (query === null && answer) setAnswer(null);

  useEffect(() => {
    if (query === null) return;
    let isWanted = true;
    const timer = setTimeout(async () => {
      const found = await fetchSuggestions(query);
      if (isWanted) setAnswer({ query, found });
    }, SEARCH_DEBOUNCE_DELAY_MS);
    return () => {
      isWanted = false;
      clearTimeout(timer);
    };
  }, [query]);

  return { found: answer?.found ?? NOTHING_FOUND, isFetching: query !== null && answer?.query !== query };
}

/** A search field's text, with all that can be offered for it. Another market begins with an empty field. */
export function useSearchPreview({ initialQuery = '', onSearch }: Options = {}) {
  const market = useSelectedMarket();
  const { features } = useMarketplaceCapabilities();
  const stores = useMarketStores();
  const [typed, setTyped] = useState({ market, query: initialQuery });
  const [isFocused, setIsFocused] = useState(false);
  const recent = useRecentSearches();
  const trendingSearches = useTrendingSearches();
  const collections = useDiscoveryCollections();

  const query = typed.market === market ? typed.query : '';
  const words = query.trim().toLowerCase();
  const isLongEnough = query.length >= MIN_SEARCH_QUERY_LENGTH;
  const { found, isFetching } = useSuggestions(
    features.search && isFocused && isLongEnough && words ? query : null,
  );

  function performSearch(text: string, triggerReason?: string) {
    const trimmed = text.trim();
    if (!trimmed) return;
    onSearch?.(trimmed, triggerReason);
    void recent.addRecentSearch(trimmed);
  }

  return {
    ...recent,
    ...collections,
    query,
    isLongEnough,
    trendingSearches,
    isFetchingSuggestions: isFetching,
    suggestions: found.suggestions ?? NONE,
    suggestionVariant: found.suggestion_variant || 'frequency',
    suggestionModelVersion: found.suggestion_model_version ?? '',
    suggestionExperimentVariant: found.suggestion_experiment_variant ?? '',
    suggestionRerankerEligible: found.suggestion_reranker_eligible === true,
    matchedBrands: (features.name_brand && found.brands) || NONE,
    matchedCollections: (features.collections && found.collections) || NONE,
    matchedStores: matchStores(query, stores),
    filteredRecentSearches: recent.recentSearches.filter(
      (text) => isLongEnough && text.toLowerCase().includes(words),
    ),
    setQuery: (text: string) => setTyped({ market, query: text }),
    setIsFocused,
    performSearch,
  };
}

export type SearchPreview = ReturnType<typeof useSearchPreview>;
