import { useEffect, useState } from 'react';

import { buildFlagRows, type FeatureFlagRow, type FlagSnapshot } from '@/lib/admin/flagRows';
import { usePostHog } from '@/lib/analytics/PostHogContext';
import { LOG_CONTEXTS, logger } from '@/lib/logger';
import {
  applyFeatureFlagOverrides,
  overrideForToggle,
  useFeatureFlagOverridesStore,
} from '@/stores/feature-flag-overrides';

const ALL = '*';

const noteFailure = (error: unknown) =>
  logger.warn({ context: LOG_CONTEXTS.FLAGS }, '[FeatureFlags] The flags were not loaded again:', error);

/** The flags as they stand on this device, and the ways to change that. */
export function useFlagEditor() {
  const client = usePostHog();
  const { overrides, setOverride, clearOverride, clearAll } = useFeatureFlagOverridesStore();
  const [reported, setReported] = useState<FlagSnapshot>();
  const [busyKey, setBusyKey] = useState<string | null>(null);
  const [refreshing, setRefreshing] = useState(false);

  useEffect(() => {
    client?.reloadFeatureFlagsAsync().catch(noteFailure);
    return client?.onFeatureFlags(() => setReported(client.getFeatureFlagsAndPayloads()));
  }, [client]);

  async function change(key: string, store: () => void) {
    setBusyKey(key);
    store();
    await applyFeatureFlagOverrides(client, useFeatureFlagOverridesStore.getState().overrides).catch(
      noteFailure,
    );
    setReported(client?.getFeatureFlagsAndPayloads());
    setBusyKey(null);
  }

  async function refresh() {
    if (!client) return;
    setRefreshing(true);
    await client.reloadFeatureFlagsAsync().catch(noteFailure);
    setRefreshing(false);
  }

  return {
    client,
    rows: client ? buildFlagRows(reported ?? client.getFeatureFlagsAndPayloads(), overrides) : [],
    overrideCount: Object.keys(overrides).length,
    isAnyBusy: busyKey !== null,
    isBusy: (key: string) => busyKey === key || busyKey === ALL,
    toggle: ({ key, value }: FeatureFlagRow, isOn: boolean) =>
      change(key, () => setOverride(key, overrideForToggle(isOn, value))),
    reset: (key: string) => change(key, () => clearOverride(key)),
    resetAll: () => change(ALL, clearAll),
    refreshing,
    refresh,
  };
}
