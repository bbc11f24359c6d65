import { AppState } from 'react-native';

import { appPreferencesMmkv, readJson } from '@/lib/storage';
import {
  type EventProperties,
  type FlagValues,
  LOADED_FLAGS_KEY,
  OVERRIDES_KEY,
  type ProductAnalyticsClient,
  REGISTERED_PROPERTIES_KEY,
} from '@korvanta/analytics/client';
import { LONGEST_WAIT_MS, TransferGuard } from '@korvanta/api/TransferGuard';
import { POSTHOG_HOST } from '@korvanta/constants';
import { pause } from '@korvanta/utils/pause';
import { randomUuid } from '@korvanta/utils/randomUuid';

import { LocalEventQueue } from './LocalEventQueue';
import { onServiceCall } from './serviceCalls';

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

const NO_FLAGS: LoadedFlags = { featureFlags: {}, featureFlagPayloads: {} };

/**
 * Product analytics for builds without an account: events go to the development backend, and its flags hold,
 * also when somebody switches one while the app runs. Until they are there, it behaves as the service's client.
 */
export class LocalAnalyticsClient implements ProductAnalyticsClient {
  private identity = storedIdentity();
  private loaded: LoadedFlags | null = null;
  private overrides: FlagValues | null = null;
  private flags: FlagValues | undefined;
  private isFollowingFlags = false;
  private readonly listeners = new Set<() => void>();
  private readonly queue = new LocalEventQueue();

  constructor() {
    this.save();
    onServiceCall(({ service, name, properties }) => this.send(service, name, properties));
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

  reset(keptKeys: string[] = []): void {
    const { props } = this.identity;
    this.identity = { ...newIdentity(), ...(keptKeys.includes(REGISTERED_PROPERTIES_KEY) && { props }) };
    this.save();
    this.overrides = null;
    if (!keptKeys.includes(LOADED_FLAGS_KEY)) this.receive(NO_FLAGS);
    void this.reloadFeatureFlagsAsync();
  }

  async register(properties: EventProperties): Promise<void> {
    this.identity = { ...this.identity, props: { ...this.identity.props, ...properties } };
    this.save();
  }

  getPersistedProperty(key: string): unknown {
    return { [REGISTERED_PROPERTIES_KEY]: this.identity.props, [OVERRIDES_KEY]: this.overrides }[key];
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
    this.receive(next ?? this.loaded ?? NO_FLAGS);
    if (next) void this.followFlags();
    return next?.featureFlags;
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
    const overrides = Object.entries(this.overrides ?? {});
    this.flags = { ...this.loaded.featureFlags, ...this.overrides };
    for (const [key, value] of overrides) if (value === false) delete this.flags[key];
    for (const listener of [...this.listeners]) listener();
  }

  private async followFlags(): Promise<void> {
    if (this.isFollowingFlags) return;
    this.isFollowingFlags = true;
    let failures = 0;
    for (;;) {
      await pause(LOOK_AGAIN_MS * 2 ** Math.min(failures, 5));
      const next = AppState.currentState === 'background' ? this.loaded : await this.fetchFlags();
      if (next && JSON.stringify(next) !== JSON.stringify(this.loaded)) this.receive(next);
      failures = next ? 0 : failures + 1;
    }
  }
}
