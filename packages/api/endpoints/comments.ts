import { asText } from '@korvanta/utils/texts';

import type { ApiClient } from '../client';
import { pathSegment } from '../query';
import { READ, WRITE, WRITE_TEXT } from './memberOptions';

export interface CommunityReaction {
  reaction: string;
  count: number;
  reacted: boolean;
}

export interface PublicBadge {
  id: string;
  name: string;
  tier: string;
  art_url?: string;
}

/** What a post or a comment tells of who wrote it. */
export interface AuthorFields {
  author_name?: string | null;
  author_avatar_url?: string | null;
  author_badge?: PublicBadge | null;
  /** From 0 to 1. */
  author_badge_progress?: number | null;
  author_staff_role?: string | null;
}

/** A name or picture of the wrong kind counts as not given. */
export const withReadableAuthor = <Text extends AuthorFields>(text: Text): Text => ({
  ...text,
  author_name: asText(text.author_name),
  author_avatar_url: asText(text.author_avatar_url),
});

/** A comment under a deal or a community post. */
export interface CommunityComment extends AuthorFields {
  id: string;
  post_id?: string;
  user_id: string;
  parent_id?: string | null;
  comment_text: string;
  /** ISO time. */
  created_at: string;
  is_deleted?: boolean;
  is_hidden?: boolean;
  /** On comments of the first level only. */
  replies?: CommunityComment[];
  reactions?: CommunityReaction[];
}

export interface CommentPage {
  comments: CommunityComment[];
  /** Replies included. */
  total?: number;
  next_cursor?: string | null;
  has_more?: boolean;
}

/** What a text that was refused comes back with, in place of the record it was for. */
export interface Rejection {
  rejected?: boolean;
  reason?: string | null;
}

export interface CommentAnswer extends Rejection {
  comment?: CommunityComment;
}

const threadPath = (asin: string) => `/deals/${pathSegment(asin)}/comments`;
const commentPath = (id: string) => `/comments/${pathSegment(id)}`;

export const commentsEndpoints = {
  list:
    (client: ApiClient) =>
    async (
      asin: string,
      { cursor, limit = 20 }: { cursor?: string | null; limit?: number } = {},
    ): Promise<CommentPage> =>
      client.get(threadPath(asin), { cursor, limit }, READ),

  create:
    (client: ApiClient) =>
    async (comment: {
      asin: string;
      comment_text: string;
      parent_id?: string | null;
      deal_title?: string;
    }): Promise<CommentAnswer> => {
      const { asin, comment_text, parent_id, deal_title } = comment;
      return client.post(threadPath(asin), { comment_text, parent_id, deal_title }, WRITE_TEXT);
    },

  remove:
    (client: ApiClient) =>
    async (id: string): Promise<unknown> =>
      client.delete(commentPath(id), WRITE),

  update:
    (client: ApiClient) =>
    async (
      id: string,
      { comment_text, deal_title }: { comment_text: string; deal_title?: string },
    ): Promise<CommentAnswer> =>
      client.put(commentPath(id), { comment_text, deal_title }, WRITE_TEXT),
};
