import { useState } from 'react';
import { useTranslations } from 'use-intl';

import { commentFailureMessage } from '@/lib/comments/commentText';
import { showSystemAlert } from '@/lib/platform/system-alert';
import type { CommunityComment } from '@korvanta/api';

import type { CommentThread } from './useCommentThread';

interface Listeners {
  onPosted: (comment: CommunityComment, isReply: boolean) => void;
  onEdited: () => void;
  onRejected: (details: { reason: string; is_edit: boolean }) => void;
  onDeleted: () => void;
  onDeleteFailed: (message: string) => void;
}

/** With neither, the text is a new comment. */
interface Mode {
  replyingTo?: CommunityComment;
  editing?: CommunityComment;
}

/** What the text in a thread's input bar is for, and what became of it. */
export function useCommentWriting(
  thread: Pick<CommentThread, 'submit' | 'edit' | 'remove'>,
  listeners: Listeners,
) {
  const t = useTranslations('components.deals.comments');
  const [mode, setMode] = useState<Mode>({});
  const [errorMessage, setErrorMessage] = useState<string | null>(null);
  const { replyingTo, editing } = mode;

  function switchTo(next: Mode) {
    setMode(next);
    setErrorMessage(null);
  }

  /** Gives whether the text was saved. */
  async function send(text: string): Promise<boolean> {
    setErrorMessage(null);
    const outcome = await (editing ? thread.edit(editing.id, text) : thread.submit(text, replyingTo?.id));
    if (outcome.status !== 'posted') {
      setErrorMessage(t(commentFailureMessage(outcome, !!editing)));
      if (outcome.status === 'rejected') listeners.onRejected({ reason: outcome.reason, is_edit: !!editing });
      return false;
    }
    // A reply or an edit that was chosen while this one was on its way stays chosen.
    setMode((current) => (current === mode ? {} : current));
    if (editing) listeners.onEdited();
    else listeners.onPosted(outcome.comment, !!replyingTo);
    return true;
  }

  function askToDelete({ id }: CommunityComment) {
    async function remove() {
      if (!(await thread.remove(id))) return listeners.onDeleteFailed(t('deleteError'));
      // What is gone can be neither changed nor answered.
      setMode((current) => ((current.editing ?? current.replyingTo)?.id === id ? {} : current));
      listeners.onDeleted();
    }
    showSystemAlert(t('deleteConfirmTitle'), t('deleteConfirmBody'), [
      { text: t('cancel'), style: 'cancel' },
      { text: t('delete'), style: 'destructive', onPress: () => void remove() },
    ]);
  }

  return { replyingTo, editing, errorMessage, setErrorMessage, setMode, switchTo, send, askToDelete };
}
