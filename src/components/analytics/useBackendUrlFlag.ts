import { useEffect } from 'react';

import { useBackendEnvironmentStore } from '@/stores/backend-environment-store';
import type { ProductAnalyticsClient } from '@korvanta/analytics/client';
import { apiClient, applyBackendUrlFlag, customEnvApiUrl } from '@korvanta/api';

const isBackendChosen = () => Boolean(customEnvApiUrl()) || useBackendEnvironmentStore.getState().hasOverride;

/** Moves the app to the backend that the flag names, unless the build or an admin has chosen another. */
export function useBackendUrlFlag(client: ProductAnalyticsClient | null): void {
  useEffect(() => {
    if (!client) return;
    return applyBackendUrlFlag(client, apiClient, isBackendChosen, (variant) =>
      useBackendEnvironmentStore.getState().syncFromFlag(variant),
    );
  }, [client]);
}
