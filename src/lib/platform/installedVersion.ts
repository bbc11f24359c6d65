import { deviceInfo } from './deviceInfo';

/** A browser has installed nothing: it answers with the version that the app was built as. */
export const installedVersion: string | null = deviceInfo.appVersion ?? deviceInfo.jsVersion ?? null;
