import type { MetaUserData } from '@korvanta/analytics/userData';
import { META_APP_ID, META_CLIENT_TOKEN } from '@korvanta/constants';

import { type MetaEvents, silentMetaEvents } from './silentMetaEvents';

export type * from './silentMetaEvents';

type Sdk = typeof import('react-native-fbsdk-next');

let loaded: Sdk | undefined;

/** The library is read when it is first needed, not while the app starts. */
async function load(): Promise<Sdk> {
  loaded ??= await import('react-native-fbsdk-next');
  return loaded;
}

const vendorMetaEvents: MetaEvents = {
  async initialize() {
    const { Settings } = await load();
    Settings.setAppID(META_APP_ID);
    if (META_CLIENT_TOKEN) Settings.setClientToken(META_CLIENT_TOKEN);
    Settings.initializeSDK();
  },
  async setAdvertiserTrackingEnabled(isEnabled) {
    const { Settings } = await load();
    Settings.setAdvertiserIDCollectionEnabled(isEnabled);
    await Settings.setAdvertiserTrackingEnabled(isEnabled);
  },
  getAdvertiserTrackingEnabled: async () => (await load()).Settings.getAdvertiserTrackingEnabled(),
  getAnonymousId: async () => (await load()).AppEventsLogger.getAnonymousID(),
  getAdvertiserId: async () => (await load()).AppEventsLogger.getAdvertiserID(),
  fetchDeferredAppLink: async () => (await load()).AppLink.fetchDeferredAppLink(),
  logEvent: (name, value, parameters) => loaded?.AppEventsLogger.logEvent(name, value, parameters),
  flush: () => loaded?.AppEventsLogger.flush(),
  setUserId: (userId) => loaded?.AppEventsLogger.setUserID(userId),
  setUserData: (data) => loaded?.AppEventsLogger.setUserData(data as MetaUserData),
};

export const metaEvents: MetaEvents = META_APP_ID ? vendorMetaEvents : silentMetaEvents;
