import type { ApiClient } from '../client';
import { isApiError } from '../errors';
import { isPlainRecord } from '../records';
import {
  type CommunityPost,
  type CommunityPostKind,
  communityPostsOf,
  type RawCommunityPost,
} from './communityPosts';
import { READ } from './memberOptions';
import { required } from './required';

export interface CommunityFeedActivity {
  last_post_at: string | null;
  /** Newest poster first. */
  recent_contributors: {
    user_id: string;
    name?: string | null;
    avatar_url?: string | null;
    badge_progress?: number | null;
  }[];
}

export interface CommunityFeedRequest {
  sort?: string;
  category?: string | null;
  kind?: CommunityPostKind | 'all';
  subforum?: string | null;
  store?: string | null;
  q?: string;
  cursor?: string | null;
  limit?: number;
}

export interface CommunityFeedPage {
  posts: CommunityPost[];
  featured?: CommunityPost[];
  /** Hidden after reports. */
  hidden?: CommunityPost[];
  activity?: CommunityFeedActivity;
  next_cursor?: string | null;
  has_more?: boolean;
  page?: number;
  per_page?: number;
}

type RawFeedPage = Omit<CommunityFeedPage, 'posts' | 'featured' | 'hidden'> &
  Partial<Record<'posts' | 'featured' | 'hidden', RawCommunityPost[] | null>>;

async function fetchFeedPage(
  client: ApiClient,
  { sort = 'hot', category, kind, subforum, store, q, cursor, limit = 20 }: CommunityFeedRequest,
): Promise<CommunityFeedPage> {
  const query = { sort, category, kind, subforum, store, q: q?.trim() || undefined, cursor, limit };
  const answer = await client.get<RawFeedPage>('/community/posts', query, READ);
  const { posts, featured, hidden, ...page } = required(answer, 'community posts');
  return {
    ...page,
    posts: communityPostsOf(posts),
    ...(featured && { featured: communityPostsOf(featured) }),
    ...(hidden && { hidden: communityPostsOf(hidden) }),
  };
}

/*
 * Not every backend knows the kind "all". For one that doesn't, the feed is put together from a page of each
 * kind, and its cursor holds the cursors of both.
 */

const KINDS: readonly CommunityPostKind[] = ['deal', 'feedback'];
const CURSOR_PREFIX = 'kinds:';

type KindCursors = Partial<Record<CommunityPostKind, string>>;

const encodeCompatKindsCursor = (cursors: KindCursors): string => CURSOR_PREFIX + JSON.stringify(cursors);

function decodeCompatKindsCursor(text: string): KindCursors | null {
  if (!text.startsWith(CURSOR_PREFIX)) return null;
  try {
    const cursors: unknown = JSON.parse(text.slice(CURSOR_PREFIX.length));
    return isPlainRecord(cursors) ? cursors : null;
  } catch {
    return null;
  }
}

const isUnsupportedFeedKindError = (error: unknown): boolean =>
  isApiError(error) && error.statusCode === 400 && error.message.includes('invalid_kind');

const byAge = (a: CommunityPost, b: CommunityPost) => Date.parse(b.created_at) - Date.parse(a.created_at);
const byScore = (a: CommunityPost, b: CommunityPost) => b.vote_score - a.vote_score || byAge(a, b);

async function listAllKindsCompat(
  client: ApiClient,
  request: CommunityFeedRequest,
  cursors: KindCursors | null,
): Promise<CommunityFeedPage> {
  const kinds = KINDS.filter((kind) => !cursors || kind in cursors);
  const pages = await Promise.all(
    kinds.map((kind) => fetchFeedPage(client, { ...request, kind, cursor: cursors?.[kind] || undefined })),
  );
  const next: KindCursors = {};
  pages.forEach(({ has_more, next_cursor }, index) => {
    if (has_more && next_cursor) next[kinds[index]!] = next_cursor;
  });
  const has_more = Object.keys(next).length > 0;
  return {
    posts: pages.flatMap(({ posts }) => posts).sort(request.sort === 'recent' ? byAge : byScore),
    page: pages[0]?.page ?? 1,
    per_page: request.limit ?? 20,
    has_more,
    next_cursor: has_more ? encodeCompatKindsCursor(next) : undefined,
  };
}

const clientsWithoutKindAll = new WeakSet<ApiClient>();

export async function listCommunityPosts(
  client: ApiClient,
  request: CommunityFeedRequest,
): Promise<CommunityFeedPage> {
  if (request.kind !== 'all') return fetchFeedPage(client, request);

  const cursors = request.cursor ? decodeCompatKindsCursor(request.cursor) : null;
  if (cursors || clientsWithoutKindAll.has(client)) return listAllKindsCompat(client, request, cursors);
  try {
    return await fetchFeedPage(client, request);
  } catch (error) {
    if (!isUnsupportedFeedKindError(error)) throw error;
    clientsWithoutKindAll.add(client);
    return listAllKindsCompat(client, request, null);
  }
}
