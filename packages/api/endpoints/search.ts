import { textsOf } from '@korvanta/utils/texts';

import type { ApiClient } from '../client';
import { only } from '../records';
import { type BrandSummary, readBrands } from './brands';
import { type Collection, isCollection } from './collections';

export interface SearchSuggestions {
  suggestions?: string[];
  suggestion_variant?: string;
  suggestion_model_version?: string;
  suggestion_experiment_variant?: string;
  suggestion_reranker_eligible?: boolean;
  brands?: BrandSummary[];
  collections?: Pick<Collection, 'slug' | 'title'>[];
}

export interface ParsedSearch {
  success: boolean;
  /** The filters that were read from the query. */
  parameters?: {
    query?: string;
    sort_by?: string;
    min_price?: number;
    max_price?: number;
    minPrice?: number;
    maxPrice?: number;
    min_rating?: number;
    min_ratings_count?: number;
    percent_off?: number;
    has_coupon?: boolean;
    has_promo_code?: boolean;
    has_price_drop?: boolean;
    has_lightning_deal?: boolean;
  };
}

export const searchEndpoints = {
  /** One odd entry must not cost the shopper the others, nor the page. */
  getSuggestions:
    (client: ApiClient) =>
    async (query: string): Promise<SearchSuggestions> => {
      const answer = await client.post<SearchSuggestions | null>(
        '/search_suggestions/',
        { query },
        { timeout: 3000, skipFallback: true },
      );
      return {
        ...answer,
        suggestions: textsOf(answer?.suggestions),
        brands: readBrands(answer?.brands),
        collections: only(answer?.collections, isCollection),
      };
    },
};

export const aiSearchEndpoints = {
  parse:
    (client: ApiClient) =>
    (query: string): Promise<ParsedSearch> =>
      client.post('/ai_search/parse', { query: query.trim() }),
};

export const trendingEndpoints = {
  getSearches: (client: ApiClient) => (): Promise<{ queries?: unknown[] }> =>
    client.get('/trending_searches', undefined, { retries: 1, skipFallback: true, silent: true }),
};
