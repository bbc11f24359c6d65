import type { ProductAnalyticsClient } from '@korvanta/analytics/client';
import { listFlags } from '@korvanta/analytics/listFlags';
import { apiClient, applyBackendUrlFlag, customEnvApiUrl } from '@korvanta/api';
import { useEffect, useState } from 'react';

import { FlagExperiments } from '@/lib/analytics/FlagExperiments';
import { trackingService } from '@/lib/attribution/TrackingService';
import { LOG_CONTEXTS, logger } from '@/lib/logger';
import { deviceInfo } from '@/lib/platform/device-info';
import { runningUpdate } from '@/lib/platform/updates';
import { useBackendEnvironmentStore } from '@/stores/backend-environment-store';

/** What belongs to a client for as long as the app runs, however often its provider is mounted. */
interface Connection {
  experiments: FlagExperiments;
  areFlagsReady: boolean;
}

const connections = new WeakMap<ProductAnalyticsClient, Connection>();

/** Facts about the running code that go with every event. */
const buildProperties = () => ({
  ota_runtimeVersion: runningUpdate.runtimeVersion ?? 'unknown',
  ota_updateId: runningUpdate.updateId ?? 'embedded',
  ota_channel: runningUpdate.channel ?? 'none',
  ota_isEmbedded: runningUpdate.isEmbeddedLaunch,
  app_jsVersion: deviceInfo.jsVersion ?? 'unknown',
});

function connect(client: ProductAnalyticsClient): Connection {
  const known = connections.get(client);
  if (known) return known;
  client
    .register(buildProperties())
    .catch((error) => logger.warn({ context: LOG_CONTEXTS.API }, '[Analytics] register failed', error));
  const connection = { experiments: new FlagExperiments(client), areFlagsReady: false };
  connections.set(client, connection);
  return connection;
}

const isReady = (client: ProductAnalyticsClient | null): boolean =>
  client !== null && connections.get(client)?.areFlagsReady === true;

const isBackendChosen = () => Boolean(customEnvApiUrl()) || useBackendEnvironmentStore.getState().hasOverride;

/** Lets requests, tracking and the choice of the backend follow the client; tells whether its flags are there. */
export function useConnectedClient(client: ProductAnalyticsClient | null): boolean {
  const [areFlagsReady, setFlagsReady] = useState(() => isReady(client));

  useEffect(() => {
    trackingService.setPostHogInstance(client);
    if (!client) return;
    const connection = connect(client);
    const stopBackendFlag = applyBackendUrlFlag(client, apiClient, isBackendChosen, (variant) =>
      useBackendEnvironmentStore.getState().syncFromFlag(variant),
    );
    const stopFlagLoads = client.onFeatureFlags(() => {
      connection.areFlagsReady = true;
      setFlagsReady(true);
      connection.experiments.flagsLoaded();
      logger.log({ context: LOG_CONTEXTS.FLAGS }, listFlags(client));
    });
    return () => {
      stopBackendFlag();
      stopFlagLoads();
    };
  }, [client]);

  return areFlagsReady || isReady(client);
}
