import { useRef, useState } from 'react';
import { useTranslations } from 'use-intl';

import { showToast } from '@/components/design-system/toast';
import { logCommunityFailure } from '@/lib/community/logCommunityFailure';
import { claimProfile, isNobodyHere } from '@/stores/user-profile-store';
import { type CommunityPost, type PostAnswer, statusCodeOf } from '@korvanta/api';

import { forgetPublished, noteRefused, noteSending } from './useUnsent';

interface Options {
  sheet: 'composer' | 'editor';
  authorId: string | undefined;
  /** Where `draft` waits for its author once it is refused. */
  purpose: string;
  draft: unknown;
  isOpen: () => boolean;
  onSent: (post: CommunityPost) => void;
}

/**
 * Sends a new or changed post, one at a time. What goes wrong is told in the sheet, or by a toast once that is closed.
 * Somebody else may have the phone by then, and hears nothing.
 */
export function useSendPost({ sheet, authorId, purpose, draft, isOpen, onSent }: Options) {
  const t = useTranslations('components.pages.community');
  const [isSending, setIsSending] = useState(false);
  const [error, setError] = useState<string | null>(null);
  const isRunning = useRef(false);

  async function send(request: () => Promise<PostAnswer>) {
    if (isRunning.current || !isOpen()) return;
    const isStillHere = authorId ? claimProfile(authorId) : () => true;
    const isNewest = noteSending(authorId, purpose, draft);

    function refuse(message: string, isSignedOut = false) {
      if (!isNewest()) return;
      noteRefused(authorId, purpose, draft);
      // The session's end is about to take an open sheet along.
      if (isOpen() && !isSignedOut) return setError(message);
      if (isStillHere() || (isSignedOut && isNobodyHere())) showToast(message, { tone: 'error' });
    }

    function take({ rejected, reason, post }: PostAnswer) {
      if (rejected) return refuse(t(`${sheet}.rejected`, { reason: reason || 'other' }));
      if (!post) return;
      if (isNewest()) forgetPublished(authorId, purpose);
      if (isStillHere()) onSent(post);
    }

    function fail(failure: unknown) {
      logCommunityFailure(sheet === 'composer' ? 'post create' : 'post edit', failure);
      const status = statusCodeOf(failure);
      if (status === 429) refuse(t('composer.rateLimited'));
      else if (status === 503) refuse(t('composer.moderationUnavailable'));
      else if (status === 401) refuse(t('composer.sessionExpired'), true);
      else refuse(t(`${sheet}.genericError`));
    }

    isRunning.current = true;
    setIsSending(true);
    setError(null);
    await request().then(take, fail);
    isRunning.current = false;
    setIsSending(false);
  }

  return { send, isSending, error };
}
