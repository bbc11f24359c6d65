import { useSyncExternalStore } from 'react';

import { LOG_CONTEXTS, logger } from '@/lib/logger';
import { copyToClipboard } from '@/lib/platform/clipboard';
import { showSystemAlert } from '@/lib/platform/showSystemAlert';
import { useBackendEnvironmentStore } from '@/stores/backend-environment-store';
import { apiClient } from '@korvanta/api';

import { RowsCard } from '../parts/page';
import { ConfigRow } from '../parts/rows';

type Config = ReturnType<typeof apiClient.getConfig>;

/** The REST client's settings as they are at each drawing. They come as a copy, so their text is compared. */
export function useClientConfig(): Config {
  const text = useSyncExternalStore(useBackendEnvironmentStore.subscribe, () =>
    JSON.stringify(apiClient.getConfig()),
  );
  return JSON.parse(text);
}

export const copyAddress = (label: string, address: string): Promise<void> =>
  copyToClipboard(address).then(
    () => showSystemAlert('Copied', `${label} copied to clipboard`),
    (error) => logger.warn({ context: LOG_CONTEXTS.UI }, 'Not copied:', error),
  );

const onOrOff = (isOn: boolean | undefined) => (isOn ? 'On' : 'Off');

export function ClientConfig({ config }: { config: Config }) {
  const { primaryUrl, fallbackUrl, retryDelays } = config;
  return (
    <RowsCard>
      <ConfigRow
        label="Primary URL"
        value={primaryUrl}
        onCopy={() => copyAddress('Primary URL', primaryUrl)}
      />
      <ConfigRow
        label="Fallback URL"
        value={fallbackUrl || 'N/A'}
        onCopy={() => copyAddress('Fallback URL', fallbackUrl ?? '')}
      />
      <ConfigRow label="Timeout" value={`${config.timeout}ms`} />
      <ConfigRow label="Slow threshold" value={`${config.slowRequestThreshold}ms`} />
      <ConfigRow label="Max retries" value={String(config.maxRetries)} />
      <ConfigRow label="Retry delays" value={retryDelays?.map((ms) => `${ms / 1000}s`).join(', ') ?? 'N/A'} />
      <ConfigRow label="Fallback" value={onOrOff(config.enableFallback)} />
      <ConfigRow label="Request ID" value={onOrOff(config.enableRequestId)} />
      <ConfigRow label="Logging" value={onOrOff(config.enableLogging)} />
    </RowsCard>
  );
}
