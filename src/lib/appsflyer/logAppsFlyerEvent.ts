import { LOG_CONTEXTS, logger } from '@/lib/logger';
import { appAttribution } from '@/lib/platform/appAttribution';

/** Hands an event to the attribution service and does not wait for its delivery. */
export function logAppsFlyerEvent(name: string, values: Record<string, unknown>): void {
  appAttribution
    .logEvent(name, values)
    .catch((error) =>
      logger.warn({ context: LOG_CONTEXTS.API }, `AppsFlyer event ${name} not delivered:`, error),
    );
}
