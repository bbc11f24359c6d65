import { recordServiceCall } from './serviceCalls';

export type FirebaseParameters = Record<string, unknown>;

/** In characters. The service drops a longer text whole. */
export const LONGEST_FIREBASE_TEXT = 100;

interface FirebaseConsent {
  analytics_storage: boolean;
  ad_storage: boolean;
  ad_user_data: boolean;
  ad_personalization: boolean;
}

/** Firebase Analytics of the default app, obtained by `openFirebaseAnalytics`. */
export interface FirebaseAnalytics {
  enableCollection(): Promise<void>;
  setConsent(consent: FirebaseConsent): Promise<void>;
  logEvent(name: string, parameters: FirebaseParameters): Promise<void>;
  setUserId(userId: string): Promise<void>;
  setUserProperty(name: string, value: string): Promise<void>;
}

const isTooLong = (value: unknown) => typeof value === 'string' && [...value].length > LONGEST_FIREBASE_TEXT;

const whatIsKept = (parameters: FirebaseParameters): FirebaseParameters =>
  JSON.parse(JSON.stringify(parameters, (_, value) => (isTooLong(value) ? undefined : value)));

/** Stands in where there is no account. */
export const silentFirebaseAnalytics: FirebaseAnalytics = {
  enableCollection: async () => {},
  setConsent: async () => {},
  logEvent: async (name, parameters) => recordServiceCall('firebase', name, whatIsKept(parameters)),
  setUserId: async (userId) => recordServiceCall('firebase', 'setUserId', { userId }),
  setUserProperty: async (name, value) => recordServiceCall('firebase', 'setUserProperty', { [name]: value }),
};
