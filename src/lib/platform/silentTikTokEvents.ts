import { recordServiceCall } from './serviceCalls';

export interface TikTokCredentials {
  appId: string;
  clientKey: string;
}

export type TikTokParameters = Record<string, unknown>;

/** TikTok's business events. Only `initialize` may be called before it has been. */
export interface TikTokEvents {
  initialize(credentials: TikTokCredentials, isDebug: boolean): Promise<unknown>;
  identify(userId: string, userName: string, phone: string, email: string): Promise<unknown>;
  logout(): Promise<unknown>;
  flush(): Promise<unknown>;
  /** One of the service's standard events. Of those with the same id only the first counts. */
  trackEvent(name: string, eventId?: string, parameters?: TikTokParameters): Promise<unknown>;
  /** An event about products, of which Android's client knows only those in `CONTENTS`. */
  trackContentEvent(name: string, parameters: TikTokParameters): Promise<unknown>;
  trackCustomEvent(name: string): Promise<unknown>;
}

/** Stand-ins, so that the service starts and its events can be looked at. */
export const standInCredentials: TikTokCredentials = { appId: '0', clientKey: 'browser' };

const knownEventIds = new Set<string>();

export const silentTikTokEvents: TikTokEvents = {
  initialize: async () => {},
  identify: async (userId, userName, phone, email) =>
    recordServiceCall('tiktok', 'identify', { userId, userName, phone, email }),
  logout: async () => recordServiceCall('tiktok', 'logout'),
  flush: async () => {},
  async trackEvent(name, eventId, parameters) {
    if (eventId && knownEventIds.has(eventId)) return;
    if (eventId) knownEventIds.add(eventId);
    recordServiceCall('tiktok', name, parameters);
  },
  trackContentEvent: async (name, { CONTENT_ID: _unread, ...parameters }) =>
    recordServiceCall('tiktok', name, parameters),
  trackCustomEvent: async (name) => recordServiceCall('tiktok', name),
};
