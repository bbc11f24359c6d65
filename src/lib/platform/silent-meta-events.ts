import type { MetaUserData } from '@korvanta/analytics/userData';

import { recordServiceCall } from './service-calls';

export type MetaParameters = Record<string, string | number>;

/** Meta's app events. What gives no promise may be called only after `initialize` has completed. */
export interface MetaEvents {
  initialize(): Promise<void>;
  /** Also decides whether the advertising id may be collected. */
  setAdvertiserTrackingEnabled(isEnabled: boolean): Promise<void>;
  getAdvertiserTrackingEnabled(): Promise<boolean>;
  getAnonymousId(): Promise<string | null>;
  getAdvertiserId(): Promise<string | null>;
  fetchDeferredAppLink(): Promise<string | null>;
  logEvent(name: string, parameters: MetaParameters): void;
  flush(): void;
  setUserId(userId: string | null): void;
  setUserData(data: MetaUserData): void;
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
  logEvent: (name, parameters) => recordServiceCall('meta', name, parameters),
  flush: () => {},
  setUserId: (userId) => recordServiceCall('meta', 'setUserId', { userId }),
  setUserData: (data) => recordServiceCall('meta', 'setUserData', { ...data }),
};
