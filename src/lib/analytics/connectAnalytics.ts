import { trackingService } from '@/lib/attribution/TrackingService';
import { LOG_CONTEXTS, logger } from '@/lib/logger';
import { openProductAnalytics } from '@/lib/platform/openProductAnalytics';
import { runningVersion } from '@/lib/platform/runningVersion';
import type { ProductAnalyticsClient } from '@korvanta/analytics/client';

import { FlagExperiments } from './FlagExperiments';

/** The product-analytics client and what hangs on it for as long as the app runs. */
export interface AnalyticsConnection {
  client: ProductAnalyticsClient;
  experiments: FlagExperiments;
}

let connection: AnalyticsConnection | Promise<AnalyticsConnection> | undefined;

function connect(client: ProductAnalyticsClient): AnalyticsConnection {
  client
    .register(runningVersion)
    .catch((error) => logger.warn({ context: LOG_CONTEXTS.API }, '[Analytics] register failed', error));
  trackingService.setPostHogInstance(client);
  return { client, experiments: new FlagExperiments(client) };
}

/** Opens the process's one connection before any screen asks for something; a promise while code is fetched. */
export function connectAnalytics(): AnalyticsConnection | Promise<AnalyticsConnection> {
  if (!connection) {
    const client = openProductAnalytics();
    connection = client instanceof Promise ? client.then(connect) : connect(client);
  }
  return connection;
}
