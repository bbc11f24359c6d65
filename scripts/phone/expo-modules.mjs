// Expo's kind of native modules. One that the app reads constants or answers from takes a line in `EXPO`.
import { getConfig } from 'expo/config/index.js';

import { here, IOS, resolved, run, value } from './engine.mjs';
import { launch } from './launch.mjs';
import { fetchModule } from './network.mjs';
import { leave } from './ways-out.mjs';
import { ROOT } from '../web-build/web-build.mjs';

const keptSecrets = new Map();
const APP_ICONS = { supportsAlternateIcons: true, getAppIconName: () => null };
const EXPO = {
  ExponentConstants: {
    manifest: JSON.stringify(getConfig(ROOT, { isPublicConfig: true }).exp),
    executionEnvironment: 'bare',
    statusBarHeight: 24,
  },
  ExpoAlternateAppIcons: APP_ICONS,
  ExpoApplication: {
    applicationId: 'com.korvanta.app',
    nativeApplicationVersion: '1.0.0',
    nativeBuildVersion: '1',
    androidId: 'android-id',
    getIosIdForVendorAsync: () => resolved('ios-id'),
  },
  ExpoUpdates: {
    isEnabled: false,
    isEmbeddedLaunch: true,
    isEmergencyLaunch: false,
    runtimeVersion: '',
    channel: '',
    initialContext: {},
  },
  ExpoDevice: { isDevice: true, manufacturer: 'Maker', modelName: 'Phone', osVersion: '15', deviceType: 1 },
  ExpoLocalization: {
    getLocales: () =>
      value([{ languageTag: 'en-US', languageCode: 'en', regionCode: 'US', textDirection: 'ltr' }]),
    getCalendars: () => value([{ calendar: 'gregory', timeZone: 'America/New_York' }]),
  },
  ExpoFetchModule: fetchModule,
  ExpoClipboard: { setStringAsync: () => resolved(true) },
  ExpoFontLoader: { getLoadedFonts: () => value([]), loadAsync: () => resolved(null) },
  ExpoAsset: { downloadAsync: (address) => resolved(address) },
  ExpoLinking: { getLinkingURL: () => launch.lastLink },
  ExpoQuickActions: {
    get initial() {
      return launch.action && value(launch.action);
    },
  },
  ExpoSecureStore: {
    getValueWithKeyAsync: (key) => resolved(keptSecrets.get(key) ?? null),
    setValueWithKeyAsync: (text, key) => resolved(void keptSecrets.set(key, text)),
    deleteValueWithKeyAsync: (key) => resolved(void keptSecrets.delete(key)),
  },
  ExpoTrackingTransparency: {
    getPermissionsAsync: () => resolved(value({ status: 'granted', granted: true })),
  },
  ExpoNotificationsEmitter: { getLastNotificationResponse: () => launch.tap && value(launch.tap) },
  ExpoNotificationPermissionsModule: {
    getPermissionsAsync: () => resolved(value({ status: 'undetermined' })),
  },
  ExpoNotificationScheduler: { getAllScheduledNotificationsAsync: () => resolved(value([])) },
  ExpoVideo: {
    VideoPlayer: run(
      '(class extends expo.SharedObject { play() {} pause() {} replace() {} replaceAsync() {} })',
    ),
  },
  ExpoWebBrowser: {
    getCustomTabsSupportingBrowsersAsync: () => resolved(value({ preferredBrowserPackage: 'browser' })),
    openBrowserAsync: (url) => {
      leave(url);
      return resolved(value({ type: IOS ? 'cancel' : 'opened' }));
    },
  },
  KorvantaAppIcon: APP_ICONS,
  KorvantaLaunchOrigin: { getLaunchOrigin: () => launch.origin },
  ExpoCrypto: {
    getRandomValues: (bytes) => void bytes.set(crypto.getRandomValues(new Uint8Array(bytes.length))),
    getRandomBytes: (length) => run(`new Uint8Array(${length})`),
    randomUUID: () => crypto.randomUUID(),
  },
};

const nothing = () => resolved(null);
// A capital begins a class of the module; everything that is merely called answers with nothing.
const expoModule = (name) =>
  new Proxy(Object.assign(run('new expo.NativeModule()'), EXPO[name]), {
    get(module, key) {
      if (key in module || typeof key !== 'string') return module[key];
      if (/^[A-Z][a-z]/.test(key)) return (module[key] = run('(class extends expo.SharedRef {})'));
      return /Async$|^(hide|set\w+)$/.test(key) ? nothing : undefined;
    },
  });

const expoModules = {};
export function installExpoModules(isProvided) {
  here.expo.modules = new Proxy(
    {},
    {
      get: (own, name) =>
        typeof name === 'string' && isProvided(name) ? (expoModules[name] ??= expoModule(name)) : undefined,
    },
  );
}
