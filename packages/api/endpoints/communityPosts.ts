import type { CommunityCategory } from '@korvanta/constants';
import { normalizeCommunityCategory } from '@korvanta/utils/deals/dealCategories';
import { asText, isText } from '@korvanta/utils/texts';

import { isPlainRecord } from '../records';
import { type AuthorFields, withReadableAuthor } from './comments';

export type CommunityPostKind = 'deal' | 'feedback';

export interface CommunityPost extends AuthorFields {
  id: string;
  user_id: string;
  title: string;
  body?: string | null;
  /** Absent counts as "deal". */
  kind?: CommunityPostKind;
  category: CommunityCategory;
  /** Slug of the forum, if it stands in one. */
  subforum?: string | null;
  store?: string | null;
  asin?: string | null;
  product_platform?: string | null;
  product_id?: string | null;
  image_url?: string | null;
  /** ISO time. */
  created_at: string;
  is_featured?: boolean;
  is_popular?: boolean;
  is_hidden?: boolean;
  vote_score: number;
  my_vote?: -1 | 0 | 1;
  comment_count?: number;
}

export type RawCommunityPost = Omit<CommunityPost, 'category'> & { category?: string | null };

export const normalizeCommunityPostCategory = (post: RawCommunityPost): CommunityPost => ({
  ...withReadableAuthor(post),
  category: normalizeCommunityCategory(post.category) ?? 'other',
});

/** A post on its own shows what it has, also without a title. */
export const communityPostOf = (post: RawCommunityPost): CommunityPost =>
  normalizeCommunityPostCategory({ ...post, title: asText(post.title) ?? '', body: asText(post.body) });

/** An entry without a title costs neither the others nor the page. */
export const communityPostsOf = (list: RawCommunityPost[] | null | undefined): CommunityPost[] =>
  (list ?? [])
    .filter((post) => isPlainRecord(post) && isText(post.title))
    .map(normalizeCommunityPostCategory);
