import type { MetaUserData } from '@korvanta/analytics/userData';

import { recordServiceCall } from './serviceCalls';

export type MetaParameters = Record<string, string | number>;

/** Every field, as Android's client keeps what it was told before of one that is missing. */
export type MetaUserFields = Readonly<Record<keyof MetaUserData, string>>;

/** Meta's app events. What gives no promise may be called only after `initialize` has completed. */
export interface MetaEvents {
  initialize(): Promise<void>;
  /** Also decides whether the advertising id may be collected. */
  setAdvertiserTrackingEnabled(isEnabled: boolean): Promise<void>;
  getAdvertiserTrackingEnabled(): Promise<boolean>;
  getAnonymousId(): Promise<string | null>;
  getAdvertiserId(): Promise<string | null>;
  fetchDeferredAppLink(): Promise<string | null>;
  /** Only this value is summed up, none among the parameters. */
  logEvent(name: string, value: number, parameters: MetaParameters): void;
  flush(): void;
  setUserId(userId: string | null): void;
  setUserData(data: MetaUserFields): void;
}

let isTrackingEnabled = false;

/** Stands in where there is no account. */
export const silentMetaEvents: MetaEvents = {
  initialize: async () => {},
  setAdvertiserTrackingEnabled: async (isEnabled) => {
    isTrackingEnabled = isEnabled;
  },
  getAdvertiserTrackingEnabled: async () => isTrackingEnabled,
  getAnonymousId: async () => null,
  getAdvertiserId: async () => null,
  fetchDeferredAppLink: async () => null,
  logEvent: (name, value, parameters) =>
    recordServiceCall('meta', name, { ...parameters, _valueToSum: value }),
  flush: () => {},
  setUserId: (userId) => recordServiceCall('meta', 'setUserId', { userId }),
  setUserData: (data) => recordServiceCall('meta', 'setUserData', { ...data }),
};
