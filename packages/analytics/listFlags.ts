import type { ProductAnalyticsClient } from './client';

function markOf(value: unknown, hasPayload: boolean): string {
  if (typeof value === 'string') return `→ ${value}`;
  if (value === true) return '✓';
  return hasPayload ? '✗ (no variant matched)' : '✗';
}

/** The flags that the client has loaded, one a line, for the log. */
export function listFlags(client: ProductAnalyticsClient): string {
  const { flags = {}, payloads = {} } = client.getFeatureFlagsAndPayloads();
  const keys = Object.keys(flags).sort();
  const lines = keys.map((key) => {
    const payload = payloads[key] ?? undefined;
    const brought = payload === undefined ? '' : ` ${JSON.stringify(payload)}`;
    return `  ${markOf(flags[key], payload !== undefined)}  ${key}${brought}`;
  });
  const distinctId = client.getDistinctId() || 'unknown';
  return [`posthog flags (${keys.length}) · distinct_id=${distinctId}`, ...lines].join('\n');
}
