import { type FirebaseAnalytics, silentFirebaseAnalytics } from './silent-firebase-analytics';

export type * from './silent-firebase-analytics';

export const openFirebaseAnalytics = async (): Promise<FirebaseAnalytics> => silentFirebaseAnalytics;
