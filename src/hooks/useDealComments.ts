import { useMemo } from 'react';

import type { CommentThreadSource } from '@/lib/comments/commentThread';
import { api } from '@korvanta/api';

import { type CommentThread, useCommentThread } from './useCommentThread';

export function useDealComments(asin: string, dealTitle?: string): CommentThread {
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
  return useCommentThread(asin, source);
}
