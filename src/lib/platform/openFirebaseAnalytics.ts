import { TurboModuleRegistry } from 'react-native';

import { FIREBASE_APP_ID } from '@korvanta/constants';

import { type FirebaseAnalytics, silentFirebaseAnalytics } from './silentFirebaseAnalytics';

export type * from './silentFirebaseAnalytics';

/** Analytics of the app that the build's Firebase file describes. */
export async function openFirebaseAnalytics(): Promise<FirebaseAnalytics> {
  // iOS is built without the library until there is an account for it.
  if (!FIREBASE_APP_ID || !TurboModuleRegistry.get('NativeRNFBTurboApp')) return silentFirebaseAnalytics;
  const firebase = await import('@react-native-firebase/analytics');
  const analytics = firebase.getAnalytics();
  return {
    enableCollection: () => firebase.setAnalyticsCollectionEnabled(analytics, true),
    setConsent: (consent) => firebase.setConsent(analytics, { ...consent }),
    logEvent: async (name, parameters) => firebase.logEvent(analytics, name as string, parameters),
    setUserId: (userId) => firebase.setUserId(analytics, userId),
    setUserProperty: (name, value) => firebase.setUserProperty(analytics, name, value),
  };
}
