import type { FeatureFlagValue } from '@korvanta/constants';

export type EventProperties = Record<string, unknown>;
export type FlagValues = Record<string, boolean | string>;

/** What the app uses of the product-analytics service's client. */
export interface ProductAnalyticsClient {
  capture(event: string, properties?: EventProperties): void;
  screen(name: string, properties?: EventProperties): unknown;
  identify(userId: string, properties?: EventProperties): void;
  /** Forgets who the shopper was, and everything else but what is stored under these keys. */
  reset(keptKeys?: string[]): void;
  /** Adds properties that go with every later event. */
  register(properties: EventProperties): Promise<void>;
  getPersistedProperty(key: string): unknown;
  getDistinctId(): string;
  getAnonymousId(): string;
  getFeatureFlag(key: string): FeatureFlagValue;
  getFeatureFlags(): FlagValues | undefined;
  getFeatureFlagPayload(key: string): unknown;
  getFeatureFlagsAndPayloads(): { flags?: FlagValues; payloads?: Record<string, unknown> };
  /** Calls back on every load of the flags. Call the returned function to stop. */
  onFeatureFlags(callback: () => void): () => void;
  /** Lays these values over the loaded ones, and leaves out a flag that is off; null takes them all off. */
  overrideFeatureFlag(overrides: FlagValues | null): Promise<void>;
  /** Gives nothing when the flags could not be loaded. `onFeatureFlags` calls back all the same. */
  reloadFeatureFlagsAsync(): Promise<FlagValues | undefined>;
  flush(): Promise<void>;
}

/** Under this key the client keeps the properties that `register` was given. */
export const REGISTERED_PROPERTIES_KEY = 'props';
export const LOADED_FLAGS_KEY = 'feature_flag_details';
export const OVERRIDES_KEY = 'override_feature_flags';

/** What describes the phone stays, and the flags hold until the next shopper's are there. */
export const forgetPerson = (client: Pick<ProductAnalyticsClient, 'reset'>): void =>
  client.reset([
    REGISTERED_PROPERTIES_KEY,
    LOADED_FLAGS_KEY,
    'flags_endpoint_was_hit',
    // Without these the next start would count as a new installation.
    'installed_app_build',
    'installed_app_version',
    'device_id',
  ]);

/** The flag's value with an admin's own over it. Reading reports no exposure to an experiment. */
export function readFlag(client: ProductAnalyticsClient, key: string): FeatureFlagValue {
  const value = client.getFeatureFlags()?.[key];
  if (value !== undefined) return value;
  const overrides = client.getPersistedProperty(OVERRIDES_KEY) as FlagValues | null | undefined;
  return overrides?.[key] === false ? false : undefined;
}

const offers =
  <Name extends keyof ProductAnalyticsClient>(name: Name) =>
  (client: unknown): client is Pick<ProductAnalyticsClient, Name> =>
    typeof client === 'object' && client !== null && typeof Reflect.get(client, name) === 'function';

export const hasCapture = offers('capture');
export const hasFlush = offers('flush');
export const hasGetDistinctId = offers('getDistinctId');
export const hasPersistedPropertiesReader = offers('getPersistedProperty');
