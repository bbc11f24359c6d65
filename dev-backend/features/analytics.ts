import { Hono } from 'hono';

import { defineFeature } from '../feature';

const KEPT_EVENTS = 2_000;

interface SentEvent {
  uuid?: string;
  event?: string;
  distinct_id?: string;
  properties?: Record<string, unknown>;
  timestamp?: string;
  /** Which of the app's analytics services the event was meant for. */
  service?: string;
}

/** Feature flags, and the events that the app reports; both show on the control page. */
export default defineFeature((backend) => {
  const flags = () => {
    const entries = [...backend.flags];
    const payloads = entries.flatMap(([key, { payload }]) => (payload === undefined ? [] : [[key, payload]]));
    return {
      featureFlags: Object.fromEntries(entries.map(([key, { value }]) => [key, value])),
      featureFlagPayloads: Object.fromEntries(payloads),
    };
  };

  /** The same in the words of each generation of the analytics service's client. */
  const decide = () => {
    const { featureFlags, featureFlagPayloads } = flags();
    const asText = Object.entries(featureFlagPayloads).map(([key, payload]) => [
      key,
      JSON.stringify(payload),
    ]);
    const details = [...backend.flags].map(([key, { value, payload }], index) => [
      key,
      {
        key,
        enabled: value !== false,
        variant: typeof value === 'string' ? value : undefined,
        reason: { code: 'condition_match', condition_index: 0, description: 'Matched condition set 1' },
        metadata: {
          id: index + 1,
          version: 1,
          payload: payload === undefined ? undefined : JSON.stringify(payload),
        },
      },
    ]);
    return {
      flags: Object.fromEntries(details),
      featureFlags,
      featureFlagPayloads: Object.fromEntries(asText),
      errorsWhileComputingFlags: false,
      requestId: `flags-${backend.nextId()}`,
      sessionRecording: false,
      surveys: false,
      config: { enable_collect_everything: true },
    };
  };

  const recorded = new Set<string>();
  const record = (sent: SentEvent, fallbackId?: string) => {
    if (sent.uuid && recorded.has(sent.uuid)) return;
    if (sent.uuid) recorded.add(sent.uuid);
    backend.events.unshift({
      at: sent.timestamp ?? backend.clock.iso(),
      service: sent.service ?? 'posthog',
      name: String(sent.event ?? ''),
      userId: String(sent.distinct_id ?? sent.properties?.distinct_id ?? fallbackId ?? ''),
      properties: sent.properties ?? {},
    });
  };

  const routes = new Hono()
    .get('/flags', (c) => c.json(flags()))
    .on('POST', ['/flags', '/flags/', '/decide', '/decide/'], (c) => c.json(decide()))
    .get('/array/:key/config', (c) =>
      c.json({ supportedCompression: [], hasFeatureFlags: true, surveys: false }),
    )
    .get('/api/surveys/', (c) => c.json({ surveys: [] }))
    .on('POST', ['/batch', '/batch/', '/capture', '/capture/', '/e/', '/i/v0/e/', '/engage/'], async (c) => {
      const body = await c.req.json<SentEvent & { batch?: SentEvent[] }>();
      for (const event of body.batch ?? [body]) record(event, body.distinct_id);
      backend.events.splice(KEPT_EVENTS);
      for (const uuid of recorded) if (recorded.size > KEPT_EVENTS) recorded.delete(uuid);
      return c.json({ status: 1 });
    });
  return { root: new Hono().route('/analytics', routes) };
});
