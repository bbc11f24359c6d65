import { useEffect, useMemo } from 'react';

import { type CommentThread, useCommentThread } from '@/hooks/useCommentThread';
import type { CommentThreadSource } from '@/lib/comments/commentThread';
import {
  applyCommunityPostUpdate,
  loadInStep,
  publishCommunityPostUpdate,
  subscribeCommunityPostUpdates,
} from '@/lib/community/postUpdates';
import { api, type CommunityPost, statusCodeOf } from '@korvanta/api';

import { usePageRecord } from '../page/usePageRecord';

/** Null for a post that is gone. The lists that show it learn how its votes stand by now, unless the page was left. */
async function getCommunityPost(id: string, signal: AbortSignal): Promise<CommunityPost | null> {
  try {
    const load = async () => [(await api.community.getPost(id)).post];
    const [post] = await loadInStep(load, applyCommunityPostUpdate);
    if (!post) return null;
    const { my_vote, vote_score } = post;
    const patch = { my_vote, vote_score };
    if (!signal.aborted) publishCommunityPostUpdate({ type: 'patch', postId: id, patch });
    return post;
  } catch (error) {
    if (statusCodeOf(error) === 404 || /\bHTTP 404\b/.test(String(error))) return null;
    throw error;
  }
}

/** A post, in step with the other screens. */
export function useCommunityPost(id: string) {
  const { change, ...page } = usePageRecord('post', id, getCommunityPost);
  useEffect(
    () =>
      subscribeCommunityPostUpdates((update) => {
        if (update.type === 'patch' && update.postId === id) change((post) => ({ ...post, ...update.patch }));
      }),
    [id, change],
  );
  return page;
}

/** A post's comments, loaded at once. Every card of the post follows their number. */
export function useCommunityPostComments(postId: string): CommentThread {
  const source = useMemo<CommentThreadSource>(
    () => ({
      list: ({ page }, limit) => api.community.listComments(postId, { page, limit }),
      create: (text, parentId) =>
        api.community.createComment({ post_id: postId, comment_text: text, parent_id: parentId }),
      update: (id, text) => api.community.updateComment(id, { comment_text: text }),
      remove: (id) => api.community.removeComment(id),
    }),
    [postId],
  );
  const thread = useCommentThread(postId, source);
  const { loadInitial, hasLoaded, total } = thread;

  useEffect(() => loadInitial(), [loadInitial]);
  useEffect(() => {
    if (hasLoaded) publishCommunityPostUpdate({ type: 'patch', postId, patch: { comment_count: total } });
  }, [hasLoaded, postId, total]);
  return thread;
}
