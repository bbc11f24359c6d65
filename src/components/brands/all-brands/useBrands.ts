/*
 * Fetches brands for the selected market, either all of them or those that match a search. Both
 * hooks send their requests through fetchBrands, which drops repeated names and logs failures, and
 * both keep answers under a key that holds the market, so one market's brands are not served for
 * another.
 */
import { keepPreviousData, useQuery } from '@tanstack/react-query';
import { useEffect, useState } from 'react';

import { useSelectedMarket } from '@/hooks/useMarketplace';
import { LOG_CONTEXTS, logger } from '@/lib/logger';
import { FOR_ONE_VISIT, queryClient } from '@/lib/queryClient';
import { api, type BrandSummary, classifyDealError } from '@korvanta/api';

import { distinctBrands } from './brandIndex';

const SEARCH_PAUSE_MS = 300;
/**
 * One shared empty array, so that results without data keep their identity between renders.
 */
const NONE: BrandSummary[] = [];

async function fetchBrands(what: string, ask: () => Promise<BrandSummary[]>): Promise<BrandSummary[]> {
  try {
    return distinctBrands(await ask());
  } catch (error) {
    const { type, message } = classifyDealError(error);
    logger.error({ context: LOG_CONTEXTS.API, tag: 'error' }, `Brands ${what} failed [${type}]: ${message}`);
    // Thrown on after logging, because useQuery learns of a failure only from a rejected promise.
    throw error;
  }
}

/** Every market has brands: an answer without any could not be read. */
async function fetchAll(): Promise<BrandSummary[]> {
  const brands = Object.values(await api.brands.listAlphabetical()).flat();
  if (brands.length === 0) throw new Error('The answer holds no brand');
  return brands;
}

export function useAllBrands() {
  const { data, error, isPending, refetch } = useQuery(
    {
      ...FOR_ONE_VISIT,
      queryKey: ['all-brands', useSelectedMarket()],
      queryFn: () => fetchBrands('alpha fetch', fetchAll),
    },
    queryClient,
  );
  return { brands: data ?? NONE, error, isLoading: isPending, retry: () => void refetch() };
}

/** Searches once the shopper pauses. Until the newest answer is there, the former one stands. */
export function useBrandSearch(typed: string) {
  const query = typed.trim();
  const [asked, setAsked] = useState('');
  // Clearing the field takes effect during render, without the pause, so the next search does not
  // start from the old query. The check on asked stops it from repeating.
  if (!query && asked) setAsked('');
  useEffect(() => {
    // Each change of the query clears the timer before it, so only a text left alone for 300 ms is
    // asked for.
    const timer = setTimeout(() => setAsked(query), SEARCH_PAUSE_MS);
    return () => clearTimeout(timer);
  }, [query]);

  const { data, error, isFetching, refetch } = useQuery(
    {
      ...FOR_ONE_VISIT,
      queryKey: ['brand-search', useSelectedMarket(), asked],
      queryFn: () => (asked ? fetchBrands('search', () => api.brands.list({ query: asked })) : NONE),
      placeholderData: keepPreviousData,
    },
    queryClient,
  );
  // With 'nik' typed and 'ni' asked, the search already counts as running, and the former error is
  // held back until it ends.
  const isSearching = !!query && (asked !== query || isFetching);
  // Undefined results mean that there is no search, while an empty array means that nothing was
  // found.
  return {
    results: query ? (data ?? NONE) : undefined,
    error: isSearching ? null : error,
    isSearching,
    retry: () => void refetch(),
  };
}
