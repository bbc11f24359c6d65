import type { FeatureFlagValue } from '@korvanta/constants';

export type EventProperties = Record<string, unknown>;
export type FlagValues = Record<string, boolean | string>;

/** What the app uses of the product-analytics service's client. */
export interface ProductAnalyticsClient {
  capture(event: string, properties?: EventProperties): void;
  screen(name: string, properties?: EventProperties): unknown;
  identify(userId: string, properties?: EventProperties): void;
  reset(): void;
  /** Adds properties that go with every later event. */
  register(properties: EventProperties): Promise<void>;
  getPersistedProperty(key: string): unknown;
  getDistinctId(): string;
  getAnonymousId(): string;
  getFeatureFlag(key: string): FeatureFlagValue;
  getFeatureFlags(): FlagValues | undefined;
  getFeatureFlagPayload(key: string): unknown;
  getFeatureFlagsAndPayloads(): { flags?: FlagValues; payloads?: Record<string, unknown> };
  /** Calls back on every load of the flags; gives the operation that ends this. */
  onFeatureFlags(callback: () => void): () => void;
  /** Lays these values over the loaded ones; null takes them all off. */
  overrideFeatureFlag(overrides: FlagValues | null): Promise<void>;
  reloadFeatureFlagsAsync(): Promise<unknown>;
  flush(): Promise<void>;
}

/** Under this key the client keeps the properties that `register` was given. */
export const REGISTERED_PROPERTIES_KEY = 'props';

const offers =
  <Name extends keyof ProductAnalyticsClient>(name: Name) =>
  (client: unknown): client is Pick<ProductAnalyticsClient, Name> =>
    typeof client === 'object' && client !== null && typeof Reflect.get(client, name) === 'function';

export const hasCapture = offers('capture');
export const hasFlush = offers('flush');
export const hasGetDistinctId = offers('getDistinctId');
export const hasPersistedPropertiesReader = offers('getPersistedProperty');
