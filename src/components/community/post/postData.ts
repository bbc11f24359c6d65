import { useEffect, useMemo } from 'react';

import { type CommentThread, useCommentThread } from '@/hooks/useCommentThread';
import type { CommentThreadSource } from '@/lib/comments/commentThread';
import { publishCommunityPostUpdate, subscribeCommunityPostUpdates } from '@/lib/community/postUpdates';
import { api, type CommunityPost, statusCodeOf } from '@korvanta/api';

import { usePageRecord } from '../page/usePageRecord';

/** Null for a post that is gone. The lists that show it learn how its votes stand by now. */
async function getCommunityPost(id: string): Promise<CommunityPost | null> {
  try {
    const { post } = await api.community.getPost(id);
    const { my_vote, vote_score } = post;
    publishCommunityPostUpdate({ type: 'patch', postId: id, patch: { my_vote, vote_score } });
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
