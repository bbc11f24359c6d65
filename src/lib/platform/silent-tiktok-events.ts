import { recordServiceCall } from './service-calls';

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
  /** One of the service's standard events; `detail` is the call's second argument. */
  trackEvent(name: string, detail?: string, parameters?: TikTokParameters): Promise<unknown>;
  /** An event about products. */
  trackContentEvent(name: string, parameters: TikTokParameters): Promise<unknown>;
  trackCustomEvent(name: string): Promise<unknown>;
}

/** Stand-ins, so that the service starts and its events can be looked at. */
export const standInCredentials: TikTokCredentials = { appId: '0', clientKey: 'browser' };

export const silentTikTokEvents: TikTokEvents = {
  initialize: async () => {},
  identify: async (userId, userName, phone, email) =>
    recordServiceCall('tiktok', 'identify', { userId, userName, phone, email }),
  logout: async () => recordServiceCall('tiktok', 'logout'),
  flush: async () => {},
  trackEvent: async (name, detail, parameters) =>
    recordServiceCall('tiktok', name, { ...parameters, ...(detail && { detail }) }),
  trackContentEvent: async (name, parameters) => recordServiceCall('tiktok', name, parameters),
  trackCustomEvent: async (name) => recordServiceCall('tiktok', name),
};
