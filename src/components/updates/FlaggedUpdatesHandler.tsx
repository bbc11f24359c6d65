import { useEffect, useState } from 'react';

import { homeTopCollectionsConfig } from '@/constants/homeCollections';
import { useFeatureFlag, useFeatureFlagPayload } from '@/hooks/useFeatureFlag';
import { usePostHogContext } from '@/lib/analytics/PostHogContext';
import { warmCollectionSection } from '@/lib/collections/sectionPages';
import { warmSeasonalCollections } from '@/lib/seasonal/seasonal-collections';
import { appPreferencesMmkv } from '@/lib/storage';
import { safeFlagPayload } from '@/stores/feature-flag-overrides';
import { FEATURE_FLAG_KEYS } from '@korvanta/constants';

import { UpdatesHandler } from './UpdatesHandler';

export interface FlaggedUpdatesHandlerProps {
  deadline: number;
  isStartupSettled: boolean;
  onStartupSettled(isSettled: boolean): void;
}

export const useOtaReloadEnabled = (): boolean =>
  useFeatureFlag(FEATURE_FLAG_KEYS.OTA_RELOAD_ENABLED) === true;

/** Whether updates could restart the app when the flags were last there: a start that is still without them goes by it. */
const LAST_RELOAD_FLAG_KEY = 'ota_reload_was_enabled';

const SHELF_LIMIT = 10;

function warmHomeCollections(): void {
  warmSeasonalCollections();
  for (const { slug, limit } of homeTopCollectionsConfig)
    void warmCollectionSection(slug, limit ?? SHELF_LIMIT);
}

/** The update handler as the remote flags want it. */
export function FlaggedUpdatesHandler({
  deadline,
  isStartupSettled,
  onStartupSettled,
}: FlaggedUpdatesHandlerProps) {
  const { featureFlagsReady } = usePostHogContext();
  const isEnabled = useFeatureFlag(FEATURE_FLAG_KEYS.OTA_UPDATES_ENABLED) !== false;
  const payload = safeFlagPayload(useFeatureFlagPayload(FEATURE_FLAG_KEYS.OTA_UPDATES_ENABLED));
  const isReloadEnabled = useOtaReloadEnabled();
  const [wasReloadOff] = useState(() => appPreferencesMmkv.getBoolean(LAST_RELOAD_FLAG_KEY) === false);
  useEffect(() => {
    if (featureFlagsReady) appPreferencesMmkv.set(LAST_RELOAD_FLAG_KEY, isReloadEnabled);
  }, [featureFlagsReady, isReloadEnabled]);

  // The wait for an update is time in which the home tab's shelves can load.
  useEffect(() => {
    if (isStartupSettled) return;
    const timer = setTimeout(warmHomeCollections, 0);
    return () => clearTimeout(timer);
  }, [isStartupSettled]);

  return (
    <UpdatesHandler
      deadline={deadline}
      enabled={isEnabled}
      // A handler whose code came late must not restart an app that is in use already.
      reloadOnDownload={isReloadEnabled && !isStartupSettled}
      gateStartup={featureFlagsReady ? isReloadEnabled : !wasReloadOff}
      featureFlagsReady={featureFlagsReady}
      onStartupSettled={onStartupSettled}
      channelOverride={typeof payload?.channel === 'string' ? payload.channel : null}
      checkOnForeground={payload?.checkOnForeground !== false}
    />
  );
}
