import { LOG_CONTEXTS, logger } from '@/lib/logger';
import { shouldRevylSkipOnboardingNow } from '@/lib/revyl/onboardingSkip';
import { storage } from '@/lib/storage';
import { STORAGE_KEYS_ONBOARDING } from '@korvanta/constants';

/** What cannot be read counts as not seen. */
export const hasSeenTutorial = async (): Promise<boolean> =>
  shouldRevylSkipOnboardingNow() || (await storage.getItem(STORAGE_KEYS_ONBOARDING.IS_COMPLETED)) === 'true';

/** Never fails: on a device that cannot store it, the tutorial comes again at the next start. */
export const markTutorialSeen = (): Promise<void> =>
  storage
    .setItem(STORAGE_KEYS_ONBOARDING.IS_COMPLETED, 'true')
    .catch((error) =>
      logger.warn({ context: LOG_CONTEXTS.UI }, 'Failed to persist onboarding completion:', error),
    );
