import { create } from 'zustand';

import type { CommunityComment } from '@korvanta/api';

/** With neither, the text is a new comment. */
export interface CommentMode {
  replyingTo?: CommunityComment;
  editing?: CommunityComment;
}

interface UnsentComment extends CommentMode {
  text: string;
  /** An edit has a text of its own: the new comment or reply that was begun before it waits until it ends. */
  editedText: string;
  /** On its way: until the backend has answered, the text stays as it is. */
  isSubmitting: boolean;
  errorMessage: string | null;
}

const NOTHING: UnsentComment = {
  text: '',
  editedText: '',
  replyingTo: undefined,
  editing: undefined,
  isSubmitting: false,
  errorMessage: null,
};

const useUnsentComments = create<Record<string, UnsentComment>>(() => ({}));

/** A text waits for whoever wrote it, in the thread that it is for. */
export const unsentCommentKey = (shopperId: string | undefined, thread: string) => `${shopperId} ${thread}`;

export const readUnsentComment = (key: string): UnsentComment => useUnsentComments.getState()[key] ?? NOTHING;

export const changeUnsentComment = (key: string, change: Partial<UnsentComment>): void =>
  useUnsentComments.setState({ [key]: { ...readUnsentComment(key), ...change } });

/** What the field shows. */
export const writtenText = ({ editing, editedText, text }: UnsentComment): string =>
  editing ? editedText : text;

export const writeComment = (key: string, text: string): void =>
  changeUnsentComment(key, readUnsentComment(key).editing ? { editedText: text } : { text });

/** An edit begins with the comment's text. With neither given, the present mode ends. */
export function setCommentMode(key: string, { replyingTo, editing }: CommentMode): void {
  if (editing) return changeUnsentComment(key, { editing, editedText: editing.comment_text });
  const before = readUnsentComment(key);
  changeUnsentComment(key, { editing, replyingTo: replyingTo ?? (before.editing && before.replyingTo) });
}

/** What is on its way keeps its mode, or a refused edit would wait as a new comment. */
export function leaveCommentMode(key: string): void {
  if (readUnsentComment(key).isSubmitting) return;
  changeUnsentComment(key, { replyingTo: undefined, editing: undefined, errorMessage: null });
}

/**
 * What shoppers have written below a thread and not published: it outlives field and page, until the app ends. Who
 * selects less than the text is not drawn again while somebody types.
 */
export const useUnsentComment = <Part>(key: string, select: (comment: UnsentComment) => Part): Part =>
  useUnsentComments((comments) => select(comments[key] ?? NOTHING));
