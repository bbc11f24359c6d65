import type { CommunityFeedActivity, CommunityFeedPage, CommunityPost } from '@korvanta/api';
import { isRecord } from '@korvanta/utils/isRecord';
import { asText } from '@korvanta/utils/texts';

export const COMMUNITY_ACTIVITY_CONTRIBUTORS = 5;

const contributorOf = (post: CommunityPost) => ({
  user_id: post.user_id,
  name: post.author_name,
  avatar_url: post.author_avatar_url,
  badge_progress: post.author_badge_progress,
});

export function deriveCommunityFeedActivity(posts: readonly CommunityPost[]): CommunityFeedActivity {
  const newestFirst = posts
    .filter((post) => !post.is_hidden)
    .sort((a, b) => Date.parse(b.created_at) - Date.parse(a.created_at));
  return {
    last_post_at: newestFirst[0]?.created_at ?? null,
    recent_contributors: newestFirst
      .filter((post, index) => newestFirst.findIndex(({ user_id }) => user_id === post.user_id) === index)
      .slice(0, COMMUNITY_ACTIVITY_CONTRIBUTORS)
      .map(contributorOf),
  };
}

export function resolveCommunityFeedActivity({
  activity,
  featured = [],
  posts,
}: CommunityFeedPage): CommunityFeedActivity {
  if (!activity) return deriveCommunityFeedActivity([...featured, ...posts]);
  const contributors = Array.isArray(activity.recent_contributors) ? activity.recent_contributors : [];
  return {
    ...activity,
    recent_contributors: contributors.filter(isRecord).map((contributor) => ({
      ...contributor,
      name: asText(contributor.name),
      avatar_url: asText(contributor.avatar_url),
    })),
  };
}

export const hasCommunityFeedActivity = (
  activity: CommunityFeedActivity | null,
): activity is CommunityFeedActivity & { last_post_at: string } => Boolean(activity?.last_post_at);

export function activityAfterPostCreated(
  activity: CommunityFeedActivity | null,
  post: CommunityPost,
): CommunityFeedActivity {
  const others = activity?.recent_contributors.filter(({ user_id }) => user_id !== post.user_id) ?? [];
  return {
    last_post_at: post.created_at,
    recent_contributors: [contributorOf(post), ...others].slice(0, COMMUNITY_ACTIVITY_CONTRIBUTORS),
  };
}

export function activityAfterPostRemoved(
  activity: CommunityFeedActivity | null,
  removed: CommunityPost,
  remaining: readonly CommunityPost[],
): CommunityFeedActivity | null {
  if (!activity) return null;
  const wasShown =
    removed.created_at === activity.last_post_at ||
    activity.recent_contributors.some(({ user_id }) => user_id === removed.user_id);
  return wasShown ? deriveCommunityFeedActivity(remaining) : activity;
}
