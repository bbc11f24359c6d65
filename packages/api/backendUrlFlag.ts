import { FEATURE_FLAG_KEYS } from '@korvanta/constants';
import { LOG_CONTEXTS, logger } from '@korvanta/utils/logger';

import {
  type BackendUrls,
  type BackendUrlVariant,
  isBackendUrlVariant,
  resolveBackendUrls,
} from './backendTargets';

/** What is needed of the client that loads the feature flags. */
export interface FlagsClient {
  /** Calls back on every load of the flags. Call the returned function to stop. */
  onFeatureFlags(callback: () => void): () => void;
  getFeatureFlag(key: string): unknown;
}

/**
 * Moves the client to the backend that the flag "backend-url" names, on every load of the flags, unless an override is
 * in force. Call the returned function to stop.
 */
export function applyBackendUrlFlag(
  flags: FlagsClient,
  client: { updateConfig(urls: BackendUrls): void },
  isOverridden: () => boolean = () => false,
  onApplied?: (variant: BackendUrlVariant) => void,
): () => void {
  return flags.onFeatureFlags(() => {
    const value = flags.getFeatureFlag(FEATURE_FLAG_KEYS.BACKEND_URL);
    const overridden = isOverridden();
    const known = isBackendUrlVariant(value);
    if (known && !overridden) {
      client.updateConfig(resolveBackendUrls(value));
      onApplied?.(value);
    }
    const outcome = overridden ? ' (override active, skipped)' : known ? '' : ' (unset, env URL preserved)';
    logger.debug({ context: LOG_CONTEXTS.API }, `[PostHog] backend-url flag="${String(value)}"${outcome}`);
  });
}
