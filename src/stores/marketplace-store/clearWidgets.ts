import { completesWithin } from '@/lib/completesWithin';
import { LOG_CONTEXTS, logger } from '@/lib/logger';
import { hasHomeScreenWidgets } from '@/lib/platform/homeScreenWidgets';

const TIME_LIMIT_MS = 3_000;

/** Takes the old market's deals off the home screen. A widget that fails or hangs holds nothing up. */
export async function clearWidgets(): Promise<void> {
  if (!hasHomeScreenWidgets) return;
  const clearing = import('@/lib/widgets/topPicksSync')
    .then(({ topPicksSync }) => topPicksSync.showComingSoon(Date.now()))
    .catch((error) =>
      logger.warn({ context: LOG_CONTEXTS.DEALS }, '[TopPicksWidget] could not be cleared', error),
    );
  await completesWithin(clearing, TIME_LIMIT_MS);
}
