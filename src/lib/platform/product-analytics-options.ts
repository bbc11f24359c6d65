import type { PostHogOptions } from 'posthog-react-native';

import { appPreferencesMmkv } from '@/lib/storage';

/** Screens and presses are reported by the app itself; crashes of the script are reported on their own. */
export const POSTHOG_OPTIONS: PostHogOptions = {
  disabled: false,
  captureAppLifecycleEvents: true,
  enableSessionReplay: false,
  disableRemoteConfig: true,
  sendFeatureFlagEvent: true,
  errorTracking: { autocapture: { uncaughtExceptions: true, unhandledRejections: true } },
  customStorage: {
    getItem: (key) => appPreferencesMmkv.getString(key) ?? null,
    setItem: (key, value) => appPreferencesMmkv.set(key, value),
  },
};
