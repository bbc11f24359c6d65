import { type CommentPage, type CommunityComment, withReadableAuthor } from '@korvanta/api';
import { isRecord } from '@korvanta/utils/isRecord';
import { asText } from '@korvanta/utils/texts';

export interface CommentThreadState {
  /** Top-level comments, each with its replies. */
  comments: CommunityComment[];
  /** Of the whole thread, replies included. */
  total: number;
  page: number;
  cursor: string | undefined;
  hasMore: boolean;
}

export const EMPTY_THREAD: CommentThreadState = {
  comments: [],
  total: 0,
  page: 0,
  cursor: undefined,
  hasMore: false,
};

/** What it takes to put a removed comment back. */
export type RemovedCommentSnapshot =
  | {
      kind: 'top-level';
      comment: CommunityComment;
      previousId?: string;
      nextId?: string;
      tombstoned: boolean;
    }
  | { kind: 'reply'; parentId: string; reply: CommunityComment; index: number };

export type CommentUpdater = (comment: CommunityComment) => CommunityComment;

const repliesOf = (comment: CommunityComment) => comment.replies ?? [];
const placeOf = (comments: CommunityComment[], id?: string) => comments.findIndex((other) => other.id === id);
const without = (comments: CommunityComment[], id: string) => comments.filter((other) => other.id !== id);

const inserted = (comments: CommunityComment[], place: number, comment: CommunityComment) => [
  ...comments.slice(0, place),
  comment,
  ...comments.slice(place),
];

const counted = (state: CommentThreadState, change: number) => ({
  ...state,
  total: Math.max(state.total + change, 0),
});

export const findLoadedComment = (comments: CommunityComment[], id: string): CommunityComment | null =>
  comments.flatMap((comment) => [comment, ...repliesOf(comment)]).find((other) => other.id === id) ?? null;

/** An odd comment costs neither the others nor the page. */
const readable = (comments: CommunityComment[] | null | undefined): CommunityComment[] =>
  (comments ?? []).filter(isRecord).map((comment) => ({
    ...withReadableAuthor(comment),
    comment_text: asText(comment.comment_text) ?? '',
    replies: readable(comment.replies),
  }));

export function withPage(state: CommentThreadState, page: number, answer: CommentPage): CommentThreadState {
  const kept = page === 1 ? [] : state.comments;
  // Comments written meanwhile shift the backend's pages.
  const comments = [...kept, ...readable(answer.comments).filter(({ id }) => placeOf(kept, id) < 0)];
  return {
    comments,
    total: typeof answer.total === 'number' ? answer.total : comments.length,
    page,
    cursor: answer.next_cursor ?? undefined,
    hasMore: answer.has_more ?? false,
  };
}

/** All other comments keep their identity, but for the parent of a changed reply. */
export function withChanged(
  state: CommentThreadState,
  id: string,
  update: CommentUpdater,
): CommentThreadState {
  function visit(comment: CommunityComment): CommunityComment {
    if (comment.id === id) return update(comment);
    return placeOf(repliesOf(comment), id) < 0
      ? comment
      : { ...comment, replies: repliesOf(comment).map(visit) };
  }
  return { ...state, comments: state.comments.map(visit) };
}

const withReplies = (
  state: CommentThreadState,
  parentId: string,
  change: (replies: CommunityComment[]) => CommunityComment[],
) => withChanged(state, parentId, (parent) => ({ ...parent, replies: change(repliesOf(parent)) }));

export function withPosted(
  state: CommentThreadState,
  comment: CommunityComment,
  parentId?: string,
): CommentThreadState {
  // A page may have brought it along already.
  if (findLoadedComment(state.comments, comment.id)) return state;
  const next = parentId
    ? withReplies(state, parentId, (replies) => [...replies, comment])
    : { ...state, comments: [comment, ...state.comments] };
  return counted(next, 1);
}

export function getRemovedCommentSnapshot(
  { comments }: CommentThreadState,
  id: string,
): RemovedCommentSnapshot | null {
  const place = placeOf(comments, id);
  const comment = comments[place];
  if (comment) {
    const neighbours = { previousId: comments[place - 1]?.id, nextId: comments[place + 1]?.id };
    return { kind: 'top-level', comment, ...neighbours, tombstoned: repliesOf(comment).length > 0 };
  }
  for (const parent of comments) {
    const index = placeOf(repliesOf(parent), id);
    const reply = repliesOf(parent)[index];
    if (reply) return { kind: 'reply', parentId: parent.id, reply, index };
  }
  return null;
}

/** A comment with replies keeps its place, emptied. */
export function withRemoved(state: CommentThreadState, removed: RemovedCommentSnapshot): CommentThreadState {
  const fewer = counted(state, -1);
  if (removed.kind === 'reply') {
    return withReplies(fewer, removed.parentId, (replies) => without(replies, removed.reply.id));
  }
  const { id } = removed.comment;
  if (!removed.tombstoned) return { ...fewer, comments: without(fewer.comments, id) };
  return withChanged(fewer, id, (comment) => ({ ...comment, comment_text: '', is_deleted: true }));
}

export const withoutComments = (state: CommentThreadState, ids: string[]): CommentThreadState =>
  ids.reduce((rest, id) => {
    const removed = getRemovedCommentSnapshot(rest, id);
    // One with replies stays in the page, emptied, and is no longer counted there.
    return removed && !findLoadedComment(rest.comments, id)?.is_deleted ? withRemoved(rest, removed) : rest;
  }, state);

/** Puts a comment back as near to its place as the thread, which may have changed meanwhile, allows. */
export function withRestored(state: CommentThreadState, removed: RemovedCommentSnapshot): CommentThreadState {
  const { comments } = state;
  const more = counted(state, 1);
  if (removed.kind === 'reply') {
    const { parentId, reply, index } = removed;
    if (placeOf(comments, parentId) < 0 || findLoadedComment(comments, reply.id)) return state;
    return withReplies(more, parentId, (replies) => inserted(replies, index, reply));
  }

  const { id, comment_text, is_deleted } = removed.comment;
  const listed = comments[placeOf(comments, id)];
  if (listed) {
    if (!removed.tombstoned || !listed.is_deleted) return state;
    return withChanged(more, id, (comment) => ({ ...comment, comment_text, is_deleted }));
  }
  const next = placeOf(comments, removed.nextId);
  const previous = placeOf(comments, removed.previousId);
  const place = next >= 0 ? next : previous >= 0 ? previous + 1 : comments.length;
  return { ...more, comments: inserted(comments, place, removed.comment) };
}
