import type { ProductDeal } from '@korvanta/utils';
import { isText } from '@korvanta/utils/texts';

import type { ApiClient } from '../client';
import { isPlainRecord, only } from '../records';
import { catalogDeals } from './rawDealLists';

/** Something the shopper follows. */
export interface FavoriteItem {
  /** "brand", "category" (any collection or category landing) or "subcategory". */
  type: string;
  slug: string;
  name?: string;
  /** Of a subcategory. */
  aisleName?: string;
}

interface FavoritesFeedRequest {
  page?: number;
  limit?: number;
  cursor?: string | null;
  /** The query text of a deal list's filters. */
  filterQuery?: string;
  excludeLiked?: boolean;
}

interface FavoritesFeedPage {
  page: number;
  per_page: number;
  has_more: boolean;
  next_cursor: string | null;
  deals: ProductDeal[];
}

/** The feed pages by itself, whatever the filters say. */
function favoritesFeedFilterParams(filterQuery = ''): Record<string, string> {
  const params: Record<string, string> = {};
  new URLSearchParams(filterQuery).forEach((value, name) => {
    if (!['page', 'limit', 'cursor'].includes(name)) params[name] = value;
  });
  return params;
}

const isFavorite = (entry: unknown): entry is FavoriteItem =>
  isPlainRecord(entry) && isText(entry.type) && isText(entry.slug) && isText(entry.name ?? '');

const PRIMARY_ONLY = { skipFallback: true };

export const favoritesEndpoints = {
  list: (client: ApiClient) => async (): Promise<{ brands: FavoriteItem[]; categories: FavoriteItem[] }> => {
    const answer = await client.get<Record<string, unknown>>('/user/favorites', undefined, PRIMARY_ONLY);
    return { brands: only(answer.brands, isFavorite), categories: only(answer.categories, isFavorite) };
  },

  save:
    (client: ApiClient) =>
    ({ type, slug }: FavoriteItem): Promise<unknown> =>
      client.post('/user/favorites', { type, slug }, PRIMARY_ONLY),

  unsave:
    (client: ApiClient) =>
    ({ type, slug }: FavoriteItem): Promise<unknown> =>
      client.delete('/user/favorites', { ...PRIMARY_ONLY, params: { type, slug } }),

  feed:
    (client: ApiClient) =>
    async (request: FavoritesFeedRequest = {}): Promise<FavoritesFeedPage> => {
      const { page = 1, limit = 24, cursor, filterQuery, excludeLiked } = request;
      const params = {
        page,
        limit,
        cursor: cursor || undefined,
        ...favoritesFeedFilterParams(filterQuery),
        ...(excludeLiked && { excludeLiked: 'true' }),
      };
      const answer = await client.get<FavoritesFeedPage>('/user/favorites/feed', params, PRIMARY_ONLY);
      return {
        page: answer.page,
        per_page: answer.per_page,
        has_more: answer.has_more,
        next_cursor: answer.next_cursor ?? null,
        deals: catalogDeals(answer.deals ?? []),
      };
    },
};
