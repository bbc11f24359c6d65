import { type FirebaseAnalytics, silentFirebaseAnalytics } from './silentFirebaseAnalytics';

export type * from './silentFirebaseAnalytics';

export const openFirebaseAnalytics = async (): Promise<FirebaseAnalytics> => silentFirebaseAnalytics;
