import * as Application from 'expo-application';

import { APPLE_APP_ID, TIKTOK_APP_ID, TIKTOK_CLIENT_KEY } from '@korvanta/constants';

import { platformName } from './device';
import type { TikTokCredentials, TikTokEvents } from './silentTikTokEvents';

export type * from './silentTikTokEvents';

type Sdk = typeof import('react-native-tiktok-business-sdk');

/** The library is read when it is first needed, not while the app starts. */
const load = (): Promise<Sdk> => import('react-native-tiktok-business-sdk');

/** Under which name the system's store has the app. */
const STORE_ID = platformName === 'ios' ? APPLE_APP_ID : (Application.applicationId ?? '');

/** The account's keys; without them the service stays off. */
export const tiktokCredentials: TikTokCredentials = {
  appId: TIKTOK_APP_ID.trim(),
  clientKey: TIKTOK_CLIENT_KEY.trim(),
};

export const tiktokEvents: TikTokEvents = {
  initialize: async ({ appId, clientKey }, isDebug) =>
    (await load()).initializeSdk(STORE_ID, appId, clientKey, isDebug),
  identify: async (userId, userName, phone, email) => (await load()).identify(userId, userName, phone, email),
  logout: async () => (await load()).logout(),
  flush: async () => (await load()).flush(),
  trackEvent: async (name, eventId, parameters) =>
    (await load()).trackEvent(name as Parameters<Sdk['trackEvent']>[0], eventId, parameters),
  trackContentEvent: async (name, parameters) =>
    (await load()).trackContentEvent(name as Parameters<Sdk['trackContentEvent']>[0], parameters),
  trackCustomEvent: async (name) => (await load()).trackCustomEvent(name),
};
