import { useCallback, useEffect, useState } from 'react';

import { logAuthError } from '@/lib/auth/failures';
import { storage } from '@/lib/storage';
import { STORAGE_KEYS_AUTH } from '@korvanta/constants';

const KEY = STORAGE_KEYS_AUTH.AUTH_PROMPT_VIEWED;

/** Whether the invitation to sign in has been seen on this device. Its actions keep their identity. */
export function useAuthPrompt() {
  const [isAuthPromptSeen, setIsSeen] = useState(false);
  const [loaded, setLoaded] = useState(false);

  const checkAuthPrompt = useCallback(
    () =>
      storage
        .getItem(KEY)
        .then((stored) => setIsSeen(stored === 'true'))
        .catch((error) => logAuthError('Error checking auth prompt status:', error))
        .then(() => setLoaded(true)),
    [],
  );

  const markAuthPromptSeen = useCallback(
    () =>
      storage
        .setItem(KEY, 'true')
        .then(() => setIsSeen(true))
        .catch((error) => logAuthError('Error setting auth prompt status:', error)),
    [],
  );

  useEffect(() => void checkAuthPrompt(), [checkAuthPrompt]);

  return { isAuthPromptSeen, loaded, markAuthPromptSeen, checkAuthPrompt };
}
