import { create } from 'zustand';

import type { CommunityComment } from '@korvanta/api';

/** With neither, the text is a new comment. */
export interface CommentMode {
  replyingTo?: CommunityComment;
  editing?: CommunityComment;
}

interface UnsentComment extends CommentMode {
  text: string;
  /** On its way: until the backend has answered, the text stays as it is. */
  isSubmitting: boolean;
  errorMessage: string | null;
}

const NOTHING: UnsentComment = { text: '', isSubmitting: false, errorMessage: null };

const useUnsentComments = create<Record<string, UnsentComment>>(() => ({}));

/** A text waits for whoever wrote it, in the thread that it is for. */
export const unsentCommentKey = (shopperId: string | undefined, thread: string) => `${shopperId} ${thread}`;

export const readUnsentComment = (key: string): UnsentComment => useUnsentComments.getState()[key] ?? NOTHING;

export const changeUnsentComment = (key: string, change: Partial<UnsentComment>): void =>
  useUnsentComments.setState({ [key]: { ...readUnsentComment(key), ...change } });

/** An edit begins with the comment's text. When it ends, the edited text goes too. */
export function setCommentMode(key: string, { replyingTo, editing }: CommentMode): void {
  const { text, editing: before } = readUnsentComment(key);
  changeUnsentComment(key, {
    replyingTo,
    editing,
    text: editing ? editing.comment_text : before ? '' : text,
  });
}

/** What is on its way keeps its mode, or a refused edit would wait as a new comment. */
export function leaveCommentMode(key: string): void {
  if (readUnsentComment(key).isSubmitting) return;
  setCommentMode(key, {});
  changeUnsentComment(key, { errorMessage: null });
}

/**
 * What shoppers have written below a thread and not published: it outlives field and page, until the app ends. Who
 * selects less than the text is not drawn again while somebody types.
 */
export const useUnsentComment = <Part>(key: string, select: (comment: UnsentComment) => Part): Part =>
  useUnsentComments((comments) => select(comments[key] ?? NOTHING));
