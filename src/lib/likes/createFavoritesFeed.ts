import { createStore } from 'zustand/vanilla';

import { api } from '@korvanta/api';
import type { ProductDeal } from '@korvanta/utils/deals/productDeal';

const PAGE_SIZE = 24;

export interface FavoritesFeedQuery {
  filterQuery: string;
  excludeLiked: boolean;
}

interface FeedState {
  deals: readonly ProductDeal[];
  /** As the last answer named it. */
  page: number;
  hasMore: boolean;
  /** Of a first page only. */
  loading: boolean;
  /** A first page has come or failed. */
  initialLoaded: boolean;
  error: Error | null;
  paginationError: Error | null;
}

/** The recommendations for one query, one page at a time. Without a query nothing loads. */
export function createFavoritesFeed(query: FavoritesFeedQuery | undefined) {
  const store = createStore<FeedState>(() => ({
    deals: [],
    page: 1,
    hasMore: false,
    loading: !!query,
    initialLoaded: false,
    error: null,
    paginationError: null,
  }));
  const cursorRef = { current: null as string | null };
  let isInFlight = false;

  async function loadPage(page: number): Promise<void> {
    if (!query || isInFlight) return;
    isInFlight = true;
    const isFirst = page === 1;
    store.setState({ loading: isFirst, error: null, paginationError: null });
    let outcome: Partial<FeedState>;
    try {
      const cursor = isFirst ? null : cursorRef.current;
      const answer = await api.favorites.feed({ ...query, page, limit: PAGE_SIZE, cursor });
      cursorRef.current = answer.next_cursor;
      outcome = {
        deals: isFirst ? answer.deals : [...store.getState().deals, ...answer.deals],
        page: answer.page,
        hasMore: answer.has_more === true && !!answer.next_cursor,
      };
    } catch (failure) {
      const error = failure instanceof Error ? failure : new Error('favorites feed failed');
      outcome = isFirst ? { error } : { paginationError: error };
    }
    isInFlight = false;
    store.setState({ ...outcome, loading: false, initialLoaded: true });
  }

  async function loadMore(): Promise<void> {
    const { hasMore, page } = store.getState();
    if (hasMore) await loadPage(page + 1);
  }

  return { store, cursorRef, loadPage, loadMore };
}
