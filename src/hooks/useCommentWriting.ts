import { useEffect, useRef } from 'react';
import { useTranslations } from 'use-intl';
import { useShallow } from 'zustand/react/shallow';

import { commentFailureMessage } from '@/lib/comments/commentText';
import { showSystemAlert } from '@/lib/platform/showSystemAlert';
import { toastPresenters } from '@/lib/platform/toasts';
import {
  changeUnsentComment,
  type CommentMode,
  readUnsentComment,
  setCommentMode,
  unsentCommentKey,
  useUnsentComment,
} from '@/stores/unsent-comments-store';
import { claimProfile, isNobodyHere } from '@/stores/user-profile-store';
import type { CommunityComment } from '@korvanta/api';

import { useAuth } from './useAuth';
import type { CommentThread } from './useCommentThread';

interface Listeners {
  onPosted: (comment: CommunityComment, isReply: boolean) => void;
  onEdited: () => void;
  onRejected: (details: { reason: string; is_edit: boolean }) => void;
  onDeleted: () => void;
  onDeleteFailed: (message: string) => void;
}

/**
 * Sends what is written in a thread's input bar: a new comment, a reply or an edit. A refusal that comes while the bar
 * is out of sight is shown as a toast. The bar finds its text under `draftKey`.
 */
export function useCommentWriting(
  thread: Pick<CommentThread, 'key' | 'submit' | 'edit' | 'remove'>,
  listeners: Listeners,
  isInFront = true,
) {
  const t = useTranslations('components.deals.comments');
  const { user } = useAuth();
  const draftKey = unsentCommentKey(user?.id, thread.key);
  const state = useUnsentComment(
    draftKey,
    useShallow(({ replyingTo, editing, isSubmitting, errorMessage }) => ({
      replyingTo: editing ? undefined : replyingTo,
      editing,
      isSubmitting,
      errorMessage,
    })),
  );

  const isSeen = useRef(false);
  useEffect(() => {
    isSeen.current = isInFront;
    return () => {
      isSeen.current = false;
    };
  }, [isInFront]);

  const setErrorMessage = (errorMessage: string | null) => changeUnsentComment(draftKey, { errorMessage });
  const setMode = (mode: CommentMode) => setCommentMode(draftKey, mode);

  function switchTo(mode: CommentMode) {
    setMode(mode);
    setErrorMessage(null);
  }

  /** Returns whether the text was saved. */
  async function send(text: string): Promise<boolean> {
    const sent = readUnsentComment(draftKey);
    const { replyingTo, editing } = sent;
    const isStillHere = user ? claimProfile(user.id) : () => true;
    changeUnsentComment(draftKey, { isSubmitting: true, errorMessage: null });
    const outcome = await (editing ? thread.edit(editing.id, text) : thread.submit(text, replyingTo?.id));
    if (outcome.status !== 'posted') {
      const errorMessage = t(commentFailureMessage(outcome, !!editing));
      // At a sign-out the bar is emptied. The text comes back with the shopper, and an old "signed out" message would
      // be wrong then.
      const isSignedOut = outcome.status === 'signed_out';
      changeUnsentComment(draftKey, { ...sent, errorMessage: isSignedOut ? null : errorMessage });
      const isToToast = isSignedOut ? isStillHere() || isNobodyHere() : !isSeen.current && isStillHere();
      if (isToToast) toastPresenters.error(errorMessage, {});
      if (outcome.status === 'rejected' && isStillHere())
        listeners.onRejected({ reason: outcome.reason, is_edit: !!editing });
      return false;
    }
    const now = readUnsentComment(draftKey);
    // A reply or an edit that was chosen while this one was on its way stays chosen.
    const ended = editing
      ? now.editing === editing && { editing: undefined }
      : { text: '', ...(now.replyingTo === replyingTo && { replyingTo: undefined }) };
    changeUnsentComment(draftKey, { isSubmitting: false, ...ended });
    if (!isStillHere()) return true;
    if (editing) listeners.onEdited();
    else listeners.onPosted(outcome.comment, !!replyingTo);
    return true;
  }

  function askToDelete({ id }: CommunityComment) {
    async function remove() {
      if (!(await thread.remove(id))) return listeners.onDeleteFailed(t('deleteError'));
      // A deleted comment can be neither changed nor answered.
      const now = readUnsentComment(draftKey);
      changeUnsentComment(draftKey, {
        ...(now.editing?.id === id && { editing: undefined }),
        ...(now.replyingTo?.id === id && { replyingTo: undefined }),
      });
      listeners.onDeleted();
    }
    showSystemAlert(t('deleteConfirmTitle'), t('deleteConfirmBody'), [
      { text: t('cancel'), style: 'cancel' },
      { text: t('delete'), style: 'destructive', onPress: () => void remove() },
    ]);
  }

  return { ...state, draftKey, setErrorMessage, setMode, switchTo, send, askToDelete };
}
