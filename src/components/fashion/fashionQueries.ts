import { queryOptions } from '@tanstack/react-query';

import { FASHION_CATEGORY } from '@/constants/fashion';
import { LOG_CONTEXTS, logger } from '@/lib/logger';
import { queryClient } from '@/lib/queryClient';
import { api } from '@korvanta/api';
import type { Market } from '@korvanta/marketplace';

export const CAROUSEL_DEAL_COUNT = 10;
/** For a section that shows its deals at once. */
export const SECTION_DEAL_COUNT = 4;

const HOUR_MS = 3_600_000;
const DEALS_TIMEOUT_MS = 15_000;
const UNHURRIED = { networkMode: 'always', refetchOnWindowFocus: false, staleTime: HOUR_MS } as const;

export const fashionPreviewsQuery = (market: Market) =>
  queryOptions({
    ...UNHURRIED,
    queryKey: ['fashion-previews', market],
    queryFn: async () => (await api.categories.getFashionPreviews()).previews ?? {},
    gcTime: 24 * HOUR_MS,
  });

export const fashionChildrenQuery = (market: Market, path: string) =>
  queryOptions({
    ...UNHURRIED,
    queryKey: ['fashion-children', market, path],
    async queryFn() {
      const { children } = await api.categories.getFashionChildren(path);
      return (children ?? []).filter(
        (child) => typeof child?.path === 'string' && typeof child.name === 'string',
      );
    },
  });

/** The deals of a carousel. Prices change: after an hour they stand only until new ones are there. */
export const fashionDealsQuery = (market: Market, key: string, paths: readonly string[]) =>
  queryOptions({
    ...UNHURRIED,
    queryKey: ['fashion-deals', market, key],
    async queryFn() {
      try {
        const answer = await api.deals.list(
          { categories: [FASHION_CATEGORY], categoryPaths: paths.join('|'), limit: CAROUSEL_DEAL_COUNT },
          { timeout: DEALS_TIMEOUT_MS },
        );
        return (Array.isArray(answer) ? answer : answer.deals).slice(0, CAROUSEL_DEAL_COUNT);
      } catch (error) {
        logger.warn({ context: LOG_CONTEXTS.DEALS }, '[Fashion] aisle fetch failed:', key, error);
        throw error;
      }
    },
    refetchOnWindowFocus: true,
    gcTime: Infinity,
  });

/** Carousels on screen show their skeletons and ask again; answers still on their way are dropped. */
export const clearFashionDealsCache = (): Promise<void> =>
  queryClient.resetQueries({ queryKey: ['fashion-deals'] });
