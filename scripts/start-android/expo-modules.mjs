// Expo's kind of native modules. One that the start reads constants or answers from takes a line in `EXPO`.
import { getConfig } from 'expo/config/index.js';

import { ROOT } from '../web-build.mjs';
import { here, resolved, run, value } from './engine.mjs';

run(`{ class EventEmitter { addListener() { return { remove() {} }; } removeListener() {} removeAllListeners() {} emit() {} listenerCount() { return 0; } }
class NativeModule extends EventEmitter {} class SharedObject extends EventEmitter { release() {} } class SharedRef extends SharedObject {}
globalThis.expo = { EventEmitter, NativeModule, SharedObject, SharedRef, getViewConfig: () => ({ validAttributes: {}, directEventTypes: {} }) }; }`);

const EXPO = {
  ExponentConstants: {
    manifest: JSON.stringify(getConfig(ROOT, { isPublicConfig: true }).exp),
    executionEnvironment: 'bare',
    statusBarHeight: 24,
  },
  ExpoApplication: {
    applicationId: 'com.korvanta.app',
    nativeApplicationVersion: '1.0.0',
    nativeBuildVersion: '1',
    androidId: 'android-id',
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
  ExpoFontLoader: { getLoadedFonts: () => value([]), loadAsync: () => resolved(null) },
  ExpoAsset: { downloadAsync: (address) => resolved(address) },
  ExpoLinking: { getLinkingURL: () => null },
  ExpoTrackingTransparency: {
    getPermissionsAsync: () => resolved(value({ status: 'granted', granted: true })),
  },
  ExpoNotificationsEmitter: { getLastNotificationResponse: () => null },
  ExpoNotificationPermissionsModule: {
    getPermissionsAsync: () => resolved(value({ status: 'undetermined' })),
  },
  ExpoVideo: {
    VideoPlayer: run(
      '(class extends expo.SharedObject { play() {} pause() {} replace() {} replaceAsync() {} })',
    ),
  },
  KorvantaAppIcon: { supportsAlternateIcons: true, getAppIconName: () => null },
  KorvantaLaunchOrigin: { getLaunchOrigin: () => 'fresh' },
  ExpoCrypto: { getRandomBytes: (length) => run(`new Uint8Array(${length})`) },
};
const expoModules = {};
function expoModule(name) {
  const own = Object.assign(run('new expo.NativeModule()'), EXPO[name]);
  if (name === 'ExpoFetchModule') {
    const refuse = run(`() => Promise.reject(new Error('Network request failed'))`);
    own.NativeResponse = run('(class extends expo.SharedObject {})');
    own.NativeRequest = class extends here.expo.SharedObject {
      start = () => refuse();
      cancel() {}
    };
  }
  const nothing = () => resolved(null);
  // A capital begins a class of the module; everything that start-up merely calls answers with nothing.
  return new Proxy(own, {
    get(module, key) {
      if (key in module || typeof key !== 'string') return module[key];
      if (/^[A-Z][a-z]/.test(key)) return (module[key] = run('(class extends expo.SharedRef {})'));
      return /Async$|^(hide|set\w+)$/.test(key) ? nothing : undefined;
    },
  });
}

export function installExpoModules(isProvided) {
  here.expo.modules = new Proxy(
    {},
    {
      get: (own, name) =>
        typeof name === 'string' && isProvided(name) ? (expoModules[name] ??= expoModule(name)) : undefined,
    },
  );
}
