import { logAuthError } from '@/lib/auth/failures';
import { clearSessionStorage } from '@/lib/storage';
import { leaveSupportChat } from '@/lib/support-chat/supportChat';
import { useBackendEnvironmentStore } from '@/stores/backend-environment-store';
import { FEATURE_FLAG_KEYS } from '@korvanta/constants';

import { useAuth } from './useAuth';
import { useFeatureFlag } from './useFeatureFlag';

/**
 * Signs out, and leaves the next person on this device neither the shopper's chat, nor what they looked at, nor
 * the backend that an admin chose.
 */
export function useSignOutAndForget(): () => Promise<void> {
  const { signOut } = useAuth();
  const flaggedBackend = useFeatureFlag(FEATURE_FLAG_KEYS.BACKEND_URL);

  return async () => {
    // The chat's trouble must not keep anybody signed in.
    await leaveSupportChat().catch((error) => logAuthError('Error leaving the support chat:', error));
    await signOut();
    const { hasOverride, clearOverride } = useBackendEnvironmentStore.getState();
    if (hasOverride) await clearOverride(flaggedBackend);
    await clearSessionStorage();
  };
}
