import type { PostHogOptions } from 'posthog-react-native';

import { redactIncomingLink } from '@/lib/redactLink';
import { appPreferencesMmkv } from '@/lib/storage';

import { runningVersion } from './runningVersion';

/** Screens and presses are reported by the app itself; crashes of the script are reported on their own. */
export const POSTHOG_OPTIONS: PostHogOptions = {
  disabled: false,
  captureAppLifecycleEvents: true,
  // The client tells of an update before anybody can register something, and still holds what the last version did.
  customAppProperties: (ofTheDevice) => ({ ...ofTheDevice, ...runningVersion }),
  enableSessionReplay: false,
  disableRemoteConfig: true,
  // The client would ask for the flags only once, and only after it has its configuration. `loadFirstFlags` asks in its
  // place.
  preloadFeatureFlags: false,
  sendFeatureFlagEvent: true,
  errorTracking: { autocapture: { uncaughtExceptions: true, unhandledRejections: true } },
  // The client tells by itself which link opened the app, and that can be one to sign in with.
  before_send(event) {
    const { url } = event.properties ?? {};
    if (event.event !== 'Application Opened' || typeof url !== 'string') return event;
    return { ...event, properties: { ...event.properties, url: redactIncomingLink(url) } };
  },
  customStorage: {
    getItem: (key) => appPreferencesMmkv.getString(key) ?? null,
    setItem: (key, value) => appPreferencesMmkv.set(key, value),
  },
};
