import type { CommunityPost } from '@korvanta/api';

export const communityPost = (id: string, fields: Partial<CommunityPost> = {}): CommunityPost => ({
  id,
  user_id: `author-${id}`,
  title: `Post ${id}`,
  category: 'tech',
  created_at: '2026-01-01T10:00:00Z',
  vote_score: 10,
  ...fields,
});
