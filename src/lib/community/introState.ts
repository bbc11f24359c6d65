import { LOG_CONTEXTS, logger } from '@/lib/logger';
import { storage } from '@/lib/storage/storage';
import { STORAGE_KEYS_ONBOARDING } from '@korvanta/constants';

/** Alone, it only spares the shopper the welcome step. */
const WELCOME_SEEN = 'community_intro_seen';
const TUTORIAL_SEEN = 'community_tutorial_seen';
const COHORT = 'community_intro_cohort';

export interface DueIntro {
  showWelcome: boolean;
  /** Knew the app before it had a community. */
  isExistingUser: boolean;
}

const logFailure = (message: string, error: unknown) =>
  logger.error({ context: LOG_CONTEXTS.UI }, message, error);

/** Null once the shopper has been shown around. What cannot be read counts as absent. */
export async function readDueIntro(): Promise<DueIntro | null> {
  const [welcome, tutorial, cohort] = await Promise.all(
    [WELCOME_SEEN, TUTORIAL_SEEN, COHORT].map((key) => storage.getItem(key)),
  );
  if (tutorial !== null) return null;
  return { showWelcome: welcome === null, isExistingUser: welcome === null && cohort === 'existing' };
}

export function storeIntroSeen(): void {
  Promise.all([WELCOME_SEEN, TUTORIAL_SEEN].map((key) => storage.setItem(key, '1'))).catch((error) =>
    logFailure('Failed to persist community intro state:', error),
  );
}

/** Notes once whether the app's own tutorial had been completed by then. Never fails. */
export async function recordCommunityIntroCohort(): Promise<void> {
  try {
    if (await storage.getItem(COHORT)) return;
    const isOnboarded = (await storage.getItem(STORAGE_KEYS_ONBOARDING.IS_COMPLETED)) === 'true';
    await storage.setItem(COHORT, isOnboarded ? 'existing' : 'new');
  } catch (error) {
    logFailure('Failed to record community intro cohort:', error);
  }
}
