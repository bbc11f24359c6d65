import { AppState } from 'react-native';

import { appPreferencesMmkv, readJson } from '@/lib/storage';
import {
  type EventProperties,
  type FlagValues,
  type ProductAnalyticsClient,
  REGISTERED_PROPERTIES_KEY,
} from '@korvanta/analytics/client';
import { LONGEST_WAIT_MS, TransferGuard } from '@korvanta/api/TransferGuard';
import { POSTHOG_HOST } from '@korvanta/constants';
import { pause } from '@korvanta/utils/pause';
import { randomUuid } from '@korvanta/utils/randomUuid';

import { LocalEventQueue } from './LocalEventQueue';
import { onServiceCall } from './service-calls';

const STORAGE_KEY = 'local-analytics';
const LOOK_AGAIN_MS = 3_000;

interface Identity {
  anonymousId: string;
  distinctId: string;
  props: EventProperties;
}

interface LoadedFlags {
  featureFlags: FlagValues;
  featureFlagPayloads: Record<string, unknown>;
}

function newIdentity(): Identity {
  const anonymousId = randomUuid();
  return { anonymousId, distinctId: anonymousId, props: {} };
}

function storedIdentity(): Identity {
  const stored = readJson(appPreferencesMmkv, STORAGE_KEY) as Identity | null | undefined;
  return stored?.anonymousId && stored.distinctId ? { ...stored, props: stored.props ?? {} } : newIdentity();
}

/**
 * Product analytics for builds without an account: events go to the development backend, and its flags hold,
 * also when somebody switches one while the app runs.
 */
export class LocalAnalyticsClient implements ProductAnalyticsClient {
  private identity = storedIdentity();
  private loaded: LoadedFlags | null = null;
  private overrides: FlagValues | null = null;
  private flags: FlagValues | undefined;
  private readonly listeners = new Set<() => void>();
  private readonly queue = new LocalEventQueue();

  constructor() {
    this.save();
    onServiceCall(({ service, name, properties }) => this.send(service, name, properties));
    void this.keepFlagsFresh();
  }

  capture(event: string, properties: EventProperties = {}): void {
    this.send('posthog', event, { ...this.identity.props, ...properties });
  }

  screen(name: string, properties: EventProperties = {}): void {
    this.capture('$screen', { ...properties, $screen_name: name });
  }

  identify(userId: string, properties: EventProperties = {}): void {
    this.identity = { ...this.identity, distinctId: userId };
    this.save();
    this.capture('$identify', { $anon_distinct_id: this.identity.anonymousId, $set: properties });
  }

  reset(): void {
    this.identity = newIdentity();
    this.save();
  }

  async register(properties: EventProperties): Promise<void> {
    this.identity = { ...this.identity, props: { ...this.identity.props, ...properties } };
    this.save();
  }

  getPersistedProperty(key: string): unknown {
    return key === REGISTERED_PROPERTIES_KEY ? this.identity.props : undefined;
  }

  getDistinctId = () => this.identity.distinctId;
  getAnonymousId = () => this.identity.anonymousId;

  getFeatureFlag = (key: string) => this.flags?.[key];
  getFeatureFlags = () => this.flags;
  getFeatureFlagPayload = (key: string) => this.loaded?.featureFlagPayloads[key];
  getFeatureFlagsAndPayloads = () => ({
    flags: this.flags,
    payloads: this.loaded?.featureFlagPayloads,
  });

  onFeatureFlags(callback: () => void): () => void {
    const listener = () => callback();
    this.listeners.add(listener);
    return () => this.listeners.delete(listener);
  }

  async overrideFeatureFlag(overrides: FlagValues | null): Promise<void> {
    this.overrides = overrides;
    this.publish();
  }

  async reloadFeatureFlagsAsync(): Promise<FlagValues | undefined> {
    const next = await this.fetchFlags();
    if (next) this.receive(next);
    return this.flags;
  }

  flush = () => this.queue.flush();

  private send(service: string, event: string, properties: EventProperties): void {
    this.queue.add({
      service,
      event,
      distinct_id: this.identity.distinctId,
      properties,
      timestamp: new Date().toISOString(),
    });
  }

  private save(): void {
    appPreferencesMmkv.set(STORAGE_KEY, JSON.stringify(this.identity));
  }

  private async fetchFlags(): Promise<LoadedFlags | null> {
    const guard = new TransferGuard(LONGEST_WAIT_MS);
    try {
      const reply = await fetch(`${POSTHOG_HOST}/flags`, { signal: guard.signal });
      return reply.ok ? ((await reply.json()) as LoadedFlags) : null;
    } catch {
      return null;
    } finally {
      guard.release();
    }
  }

  private receive(next: LoadedFlags): void {
    this.loaded = next;
    this.publish();
  }

  private publish(): void {
    if (!this.loaded) return;
    this.flags = { ...this.loaded.featureFlags, ...this.overrides };
    for (const listener of [...this.listeners]) listener();
  }

  private async keepFlagsFresh(): Promise<void> {
    let failures = 0;
    for (;;) {
      const next = AppState.currentState === 'background' ? this.loaded : await this.fetchFlags();
      if (next && JSON.stringify(next) !== JSON.stringify(this.loaded)) this.receive(next);
      failures = next ? 0 : failures + 1;
      await pause(LOOK_AGAIN_MS * 2 ** Math.min(failures, 5));
    }
  }
}
