import { useRef, useState } from 'react';
import { useTranslations } from 'use-intl';

import { showToast } from '@/components/design-system/toast';
import { logCommunityFailure } from '@/lib/community/logCommunityFailure';
import { type CommunityPost, type PostAnswer, statusCodeOf } from '@korvanta/api';

interface Options {
  sheet: 'composer' | 'editor';
  isOpen: () => boolean;
  onSent: (post: CommunityPost) => void;
  /** Refused after the sheet was closed, which has emptied it. */
  onRefusedLate?: () => void;
}

/** Sends a new or changed post, one at a time. What goes wrong is told in the sheet, or by a toast once that is closed. */
export function useSendPost({ sheet, isOpen, onSent, onRefusedLate }: Options) {
  const t = useTranslations('components.pages.community');
  const [isSending, setIsSending] = useState(false);
  const [error, setError] = useState<string | null>(null);
  const isRunning = useRef(false);

  function tell(message: string) {
    if (isOpen()) return setError(message);
    onRefusedLate?.();
    showToast(message, { tone: 'error' });
  }

  function take({ rejected, reason, post }: PostAnswer) {
    if (rejected) tell(t(`${sheet}.rejected`, { reason: reason || 'other' }));
    else if (post) onSent(post);
  }

  function fail(failure: unknown) {
    logCommunityFailure(sheet === 'composer' ? 'post create' : 'post edit', failure);
    const status = statusCodeOf(failure);
    if (status === 429) tell(t('composer.rateLimited'));
    else if (status === 503) tell(t('composer.moderationUnavailable'));
    else if (status === 401)
      // The session's end is about to take the sheet along.
      showToast(t('composer.sessionExpired'), { tone: 'error' });
    else tell(t(`${sheet}.genericError`));
  }

  async function send(request: () => Promise<PostAnswer>) {
    if (isRunning.current || !isOpen()) return;
    isRunning.current = true;
    setIsSending(true);
    setError(null);
    await request().then(take, fail);
    isRunning.current = false;
    setIsSending(false);
  }

  return { send, isSending, error };
}
