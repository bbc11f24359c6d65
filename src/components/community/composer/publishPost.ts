/*
 * Publishes a post through sendOnce, which is given author, title and body as the key, the call
 * that creates the post, and a search for a copy already stored.
 */
import { announceBadgeProgress } from '@/lib/badges/badgeMetrics';
import { sendOnce } from '@/lib/community/sendOnce';
import { api, type NewCommunityPost, type PostAnswer } from '@korvanta/api';

/** A post whose answer was lost is found among its author's latest, and not published again. */
export async function publishPost(
  draft: NewCommunityPost,
  authorId: string | undefined,
): Promise<PostAnswer> {
  // Without an author nothing is searched. Title and body must match exactly, though a missing
  // body equals an empty one; category and product are not compared.
  async function findStored() {
    if (!authorId) return;
    const { user } = await api.community.getUserProfile(authorId);
    const post = user.recent_posts.find(
      ({ title, body }) => title === draft.title && (body ?? '') === (draft.body ?? ''),
    );
    return post && { post };
  }
  const answer = await sendOnce(
    [authorId, draft.title, draft.body],
    () => api.community.createPost(draft),
    findStored,
  );
  if (answer.post) announceBadgeProgress();
  return answer;
}
