import {
  type CommunityCategory,
  type CommunitySubforumRow,
  FALLBACK_COMMUNITY_SUBFORUMS,
} from '@korvanta/constants';
import { completeCommunityCategories } from '@korvanta/utils/deals/dealCategories';

import type { ApiClient } from '../client';
import { statusCodeOf } from '../errors';
import { pathSegment } from '../query';
import {
  type CommentAnswer,
  type CommentPage,
  type CommunityReaction,
  type PublicBadge,
  type Rejection,
} from './comments';
import { type CommunityFeedPage, type CommunityFeedRequest, listCommunityPosts } from './communityFeed';
import {
  type CommunityPost,
  type CommunityPostKind,
  communityPostOf,
  communityPostsOf,
  normalizeCommunityPostCategory,
  type RawCommunityPost,
} from './communityPosts';
import { READ, WRITE, WRITE_TEXT } from './memberOptions';
import { required } from './required';

export interface NewCommunityPost {
  title: string;
  body?: string | null;
  category?: string;
  kind?: CommunityPostKind;
  image_url?: string | null;
  asin?: string | null;
  product_platform?: string | null;
  product_id?: string | null;
  subforum?: string | null;
}

export interface PostAnswer extends Rejection {
  post?: CommunityPost;
}

interface CommunityReport {
  reason: string;
  details?: string;
}

export interface CommunityUserProfile {
  name: string;
  avatar_url?: string | null;
  staff_role?: string | null;
  karma?: number;
  post_count?: number;
  comment_count?: number;
  /** From 0 to 1. */
  badge_progress?: number | null;
  member_since?: string;
  viewer_relation?: 'mute' | 'block' | null;
  showcase_badges: PublicBadge[];
  badges: PublicBadge[];
  recent_posts: CommunityPost[];
  recent_comments?: {
    id: string;
    post_id: string;
    post_title: string;
    comment_text: string;
    created_at: string;
  }[];
}

export interface CommunitySubforumsResponse {
  subforums: CommunitySubforumRow[];
  /** ISO time. */
  now: string | null;
}

type RawUserProfile = Partial<Omit<CommunityUserProfile, 'recent_posts'>> & {
  name: string;
  recent_posts?: RawCommunityPost[];
};

const postPath = (id: string) => `/community/posts/${pathSegment(id)}`;
const commentPath = (id: string) => `/community/comments/${pathSegment(id)}`;
const userPath = (id: string) => `/community/users/${pathSegment(id)}`;

function toPostAnswer({ post, ...answer }: Rejection & { post?: RawCommunityPost | null }): PostAnswer {
  return post ? { ...answer, post: normalizeCommunityPostCategory(post) } : answer;
}

function reportBody({ reason, details }: CommunityReport): CommunityReport {
  const text = details?.trim();
  return text ? { reason, details: text } : { reason };
}

async function react(
  client: ApiClient,
  path: string,
  reaction: string,
  active: boolean,
): Promise<{ reactions: CommunityReaction[] }> {
  const answer = await client.post<{ reactions?: CommunityReaction[] }>(
    `${path}/reactions`,
    { reaction, active },
    WRITE,
  );
  return { reactions: answer.reactions ?? [] };
}

export const communityEndpoints = {
  listCategories: (client: ApiClient) => async (): Promise<{ categories: CommunityCategory[] }> => {
    const { categories } = await client.get<{ categories?: string[] }>(
      '/community/categories',
      undefined,
      READ,
    );
    return { categories: completeCommunityCategories(categories ?? []) };
  },

  listPosts:
    (client: ApiClient) =>
    (request: CommunityFeedRequest = {}): Promise<CommunityFeedPage> =>
      listCommunityPosts(client, request),

  getPost:
    (client: ApiClient) =>
    async (id: string): Promise<{ post: CommunityPost }> => {
      const { post } = await client.get<{ post?: RawCommunityPost }>(postPath(id), undefined, READ);
      return { post: communityPostOf(required(post, 'post')) };
    },

  createPost:
    (client: ApiClient) =>
    async (post: NewCommunityPost): Promise<PostAnswer> => {
      const { title, body, category, kind, image_url, asin, product_platform, product_id, subforum } = post;
      return toPostAnswer(
        await client.post(
          '/community/posts',
          { title, body, category, kind, image_url, asin, product_platform, product_id, subforum },
          WRITE_TEXT,
        ),
      );
    },

  /** Where a shortened link to a deal leads. Nothing of the shopper's is in it, so any backend may answer. */
  resolveDealLink:
    (client: ApiClient) =>
    async (url: string): Promise<string> =>
      (await client.get<{ url: string }>('/community/resolve-link', { url }, { retries: 1, silent: true }))
        .url,

  votePost:
    (client: ApiClient) =>
    async (id: string, value: -1 | 0 | 1): Promise<Pick<CommunityPost, 'my_vote' | 'vote_score'>> =>
      client.post(`${postPath(id)}/vote`, { value }, WRITE),

  reactToPost: (client: ApiClient) => async (id: string, reaction: string, active: boolean) =>
    react(client, postPath(id), reaction, active),

  reactToComment: (client: ApiClient) => async (id: string, reaction: string, active: boolean) =>
    react(client, commentPath(id), reaction, active),

  removePost:
    (client: ApiClient) =>
    async (id: string): Promise<unknown> =>
      client.delete(postPath(id), WRITE),

  updatePost:
    (client: ApiClient) =>
    async (id: string, { title, body }: Pick<NewCommunityPost, 'title' | 'body'>): Promise<PostAnswer> =>
      toPostAnswer(await client.put(postPath(id), { title, body }, WRITE_TEXT)),

  reportPost:
    (client: ApiClient) =>
    async (id: string, report: CommunityReport): Promise<unknown> =>
      client.post(`${postPath(id)}/report`, reportBody(report), WRITE),

  reportComment:
    (client: ApiClient) =>
    async (id: string, report: CommunityReport): Promise<unknown> =>
      client.post(`${commentPath(id)}/report`, reportBody(report), WRITE),

  getMe: (client: ApiClient) => (): Promise<{ can_moderate?: boolean }> =>
    client.get('/community/me', undefined, READ),

  setUserRelation:
    (client: ApiClient) =>
    async (userId: string, kind: 'mute' | 'block' | 'none'): Promise<unknown> =>
      client.put(`${userPath(userId)}/relation`, { kind }, WRITE),

  listComments:
    (client: ApiClient) =>
    async (
      postId: string,
      { page = 1, limit = 20 }: { page?: number; limit?: number } = {},
    ): Promise<CommentPage> =>
      client.get(`${postPath(postId)}/comments`, { page, limit }, READ),

  createComment:
    (client: ApiClient) =>
    async (comment: {
      post_id: string;
      comment_text: string;
      parent_id?: string | null;
    }): Promise<CommentAnswer> => {
      const { post_id, comment_text, parent_id } = comment;
      return client.post(`${postPath(post_id)}/comments`, { comment_text, parent_id }, WRITE_TEXT);
    },

  removeComment:
    (client: ApiClient) =>
    async (id: string): Promise<unknown> =>
      client.delete(commentPath(id), WRITE),

  updateComment:
    (client: ApiClient) =>
    async (id: string, { comment_text }: { comment_text: string }): Promise<CommentAnswer> =>
      client.put(commentPath(id), { comment_text }, WRITE_TEXT),

  getUserProfile:
    (client: ApiClient) =>
    async (userId: string): Promise<{ user: CommunityUserProfile }> => {
      const answer = await client.get<{ user?: RawUserProfile }>(userPath(userId), undefined, READ);
      const user = required(answer.user, 'member');
      return {
        user: {
          ...user,
          showcase_badges: user.showcase_badges ?? [],
          badges: user.badges ?? [],
          recent_posts: communityPostsOf(user.recent_posts),
        },
      };
    },

  /** The forums, and the backend's time to count down by. */
  listSubforums: (client: ApiClient) => async (): Promise<CommunitySubforumsResponse> => {
    try {
      const answer = await client.get<Partial<CommunitySubforumsResponse>>(
        '/community/subforums',
        undefined,
        READ,
      );
      return { subforums: answer.subforums ?? [], now: answer.now ?? null };
    } catch (error) {
      if (statusCodeOf(error) !== 404) throw error;
      return { subforums: FALLBACK_COMMUNITY_SUBFORUMS.map((forum) => ({ ...forum })), now: null };
    }
  },
};
