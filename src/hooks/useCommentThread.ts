import { useEffect, useMemo } from 'react';
import { useStore } from 'zustand';

import { type CommentThreadSource, createThreadStore, threadOperations } from '@/lib/comments/commentThread';
import { subscribeCommunityPostUpdates } from '@/lib/community/postUpdates';

import { useAuth } from './useAuth';

export type CommentThread = ReturnType<typeof useCommentThread>;

/**
 * One thread of comments, empty until it is asked to load and again with each new key. Its operations stay the same
 * functions until key, source or shopper change.
 */
export function useCommentThread(key: string, source: CommentThreadSource) {
  const store = useMemo(() => createThreadStore(key), [key]);
  const authorId = useAuth().user?.id;
  const operations = useMemo(() => threadOperations(store, source, authorId), [store, source, authorId]);
  useEffect(
    () =>
      subscribeCommunityPostUpdates(({ type }) => {
        if (type === 'related' && store.getState().hasLoaded) void operations.refresh();
      }),
    [store, operations],
  );
  const { removing, ...state } = useStore(store);
  return { ...state, isRemoving: removing.length > 0, ...operations };
}
