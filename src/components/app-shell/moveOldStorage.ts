import { connectAnalytics } from '@/lib/analytics/connectAnalytics';
import { createAnalytics } from '@/lib/analytics/createAnalytics';
import { LOG_CONTEXTS, logger } from '@/lib/logger';
import { migrateFromAsyncStorageIfNeeded, migrateOnboardingKeys } from '@/lib/storage';

const UI = { context: LOG_CONTEXTS.UI };

/** Brings what earlier versions have stored to where the screens read it. Never fails. */
export async function moveOldStorage(): Promise<void> {
  // The move is reported, but does not wait for the code that reports.
  const analytics = Promise.resolve(connectAnalytics()).then(({ client }) => createAnalytics(client));
  const report = (tell: (to: Awaited<typeof analytics>) => unknown) =>
    void analytics
      .then(tell)
      .catch((error) => logger.warn(UI, 'The move of the storage was not told:', error));
  try {
    await migrateFromAsyncStorageIfNeeded({
      track: (event, properties) => report((to) => to.track(event, properties)),
      registerProperties: (properties) => report((to) => to.registerProperties(properties)),
    });
    await migrateOnboardingKeys();
    logger.debug({ context: LOG_CONTEXTS.DEBUG }, '[Migrations] complete');
  } catch (error) {
    logger.warn(UI, 'Failed to run startup migrations:', error);
  }
}
