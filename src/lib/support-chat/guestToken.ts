import { logger } from '@/lib/logger';
import { secureStore } from '@/lib/platform/secureStore';
import { STORAGE_KEYS_SUPPORT } from '@korvanta/constants';
import { randomUuid } from '@korvanta/utils/randomUuid';

const { CRISP_GUEST_TOKEN } = STORAGE_KEYS_SUPPORT;

const newToken = (prefix: string) => `${prefix}_${Date.now()}_${randomUuid().slice(-9)}`;

/** Never fails: where nothing can be kept, the guest gets a token for this once. */
export async function getOrCreateGuestToken(): Promise<string> {
  try {
    const stored = await secureStore.getItem(CRISP_GUEST_TOKEN);
    if (stored) return stored;
    const token = newToken('guest');
    await secureStore.setItem(CRISP_GUEST_TOKEN, token);
    return token;
  } catch (error) {
    logger.error('[CrispChat] Failed to get/create guest token:', error);
    return newToken('guest_fallback');
  }
}

/** The next guest starts a conversation of their own. */
export const forgetGuestToken = (): Promise<void> =>
  secureStore
    .removeItem(CRISP_GUEST_TOKEN)
    .catch((error) => logger.error('[CrispChat] Failed to forget the guest token:', error));
