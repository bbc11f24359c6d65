import { useEffect, useMemo } from 'react';
import { create } from 'zustand';

import type { CommentThreadSource } from '@/lib/comments/commentThread';
import { api } from '@korvanta/api';
import type { ProductDeal } from '@korvanta/utils/deals/productDeal';

import { type CommentThread, useCommentThread } from './useCommentThread';
import { useSelectedMarket } from './useMarketplace';

/** Each market has a thread of its own below a deal. */
const threadKey = (market: string, asin: string) => asin && `${market}:${asin}`;

/** The totals of the threads that were opened: a list's deals keep the number that they came with. */
const useSeenTotals = create<Record<string, number>>(() => ({}));

export function useDealComments(asin: string, dealTitle?: string): CommentThread {
  const key = threadKey(useSelectedMarket(), asin);
  const source = useMemo<CommentThreadSource>(
    () => ({
      list: ({ cursor }, limit) => api.comments.list(asin, { cursor, limit }),
      create: (text, parentId) =>
        api.comments.create({ asin, comment_text: text, parent_id: parentId, deal_title: dealTitle }),
      update: (id, text) => api.comments.update(id, { comment_text: text, deal_title: dealTitle }),
      remove: (id) => api.comments.remove(id),
    }),
    [asin, dealTitle],
  );
  const thread = useCommentThread(key, source);
  const { hasLoaded, total } = thread;
  useEffect(() => {
    if (hasLoaded) useSeenTotals.setState({ [key]: total });
  }, [hasLoaded, key, total]);
  return thread;
}

export function useDealCommentCount(deal: ProductDeal): number {
  const key = threadKey(useSelectedMarket(), deal.asin ?? '');
  return useSeenTotals((totals) => totals[key]) ?? deal.comments_count ?? 0;
}
