// React Native's kind of native modules: constants and answers where the app reads them, silence elsewhere.
import { cancel, guarded, sinceStart, whenIdle } from './clock.mjs';
import { here, IOS, resolved, value } from './engine.mjs';
import { launch } from './launch.mjs';
import { LAUNCHER, leave, SUPPORT_CHAT } from './ways-out.mjs';

const PIXELS = { width: 1080, height: 2340, scale: 2.625, fontScale: 1, densityDpi: 420 };
const POINTS = { width: 390, height: 844, scale: 3, fontScale: 1 };
const VERSION = { isTesting: false, reactNativeVersion: { major: 0, minor: 86, patch: 3 } };
const CONSTANTS = {
  I18nManager: { isRTL: false, doLeftAndRightSwapInRTL: true, localeIdentifier: 'en_US' },
  AppState: { initialAppState: 'active' },
  BlobModule: { BLOB_URI_SCHEME: 'content', BLOB_URI_HOST: 'blobs' },
  ...(IOS
    ? {
        PlatformConstants: { ...VERSION, osVersion: '18.5', systemName: 'iOS', interfaceIdiom: 'phone' },
        SourceCode: { scriptURL: 'file:///app/main.jsbundle' },
        DeviceInfo: { Dimensions: { window: POINTS, screen: POINTS } },
        SettingsManager: { settings: { AppleLocale: 'en_US', AppleLanguages: ['en-US'] } },
        StatusBarManager: { HEIGHT: 47, DEFAULT_BACKGROUND_COLOR: 0 },
      }
    : {
        PlatformConstants: {
          ...VERSION,
          Version: 35,
          Release: '15',
          Model: 'Phone',
          Brand: 'brand',
          uiMode: 'normal',
        },
        SourceCode: { scriptURL: 'assets://index.android.bundle' },
        DeviceInfo: {
          Dimensions: { windowPhysicalPixels: PIXELS, screenPhysicalPixels: PIXELS },
          isEdgeToEdge: true,
        },
      }),
};

const open = (address) => {
  leave(address);
  return resolved(true);
};
const ANSWERS = {
  'AccessibilityInfo.isReduceMotionEnabled': (done) => done(false),
  'AccessibilityManager.getCurrentReduceMotionState': (done) => done(false),
  'Appearance.getColorScheme': () => 'light',
  'AppState.getCurrentAppState': (done) => done(value({ app_state: 'active' })),
  'DeviceEventManager.invokeDefaultBackPressHandler': () => leave(LAUNCHER),
  'IntentAndroid.canOpenURL': () => resolved(true),
  'IntentAndroid.getInitialURL': () => resolved(launch.link),
  'IntentAndroid.openURL': open,
  'LinkingManager.canOpenURL': () => resolved(true),
  'LinkingManager.getInitialURL': () => resolved(null),
  'LinkingManager.openURL': open,
  'NativeCrispModule.show': () => leave(SUPPORT_CHAT),
  'NativeDOMCxx.getBoundingClientRect': () => value([0, 0, 411, 890]),
  'NativeDOMCxx.getChildNodes': () => value([]),
  'NativeDOMCxx.isConnected': () => true,
  'NativeDOMCxx.linkRootNode': () => ({}),
  'NativeDOMCxx.measure': (node, done) => done(0, 0, 411, 890, 0, 0),
  'NativeDOMCxx.measureInWindow': (node, done) => done(20, 300, 120, 44),
  // All that loads after the first screen waits for this.
  'NativeIdleCallbacksCxx.requestIdleCallback': whenIdle,
  'NativeIdleCallbacksCxx.cancelIdleCallback': cancel,
  'NativeMicrotasksCxx.queueMicrotask': (call) => queueMicrotask(guarded(call)),
  'NativePerformanceCxx.now': sinceStart,
  'NativeReactNativeFeatureFlagsCxx.*': () => false,
  'NativeVoltraAndroid.getActiveWidgets': () => resolved(value([])),
  'NativeVoltra.getActiveWidgets': () => resolved(value([])),
  'NitroModules.install': () => {
    here.NitroModulesProxy = {
      createHybridObject: (name) =>
        name === 'MMKVFactory'
          ? { createMMKV: keyValueStore, initializeMMKV() {} }
          : { getBaseDirectory: () => '/data', getAppGroupDirectory: () => undefined },
      box: (object) => ({ unbox: () => object }),
      isHybridObject: () => false,
      hasHybridObject: () => true,
    };
    return null;
  },
  'RNCAsyncStorage.clear': (done) => done(null),
  'RNCAsyncStorage.getAllKeys': (done) => done(null, value([])),
  'RNCAsyncStorage.multiGet': (keys, done) => done(null, value(keys.map((key) => [key, null]))),
  'RNCAsyncStorage.multiRemove': (keys, done) => done(null),
  'RNCAsyncStorage.multiSet': (pairs, done) => done(null),
  'RNCNetInfo.getCurrentState': () =>
    resolved(value({ type: 'wifi', isConnected: true, isInternetReachable: true, details: {} })),
  'RNGestureHandlerModule.install': () => true,
  'ShareModule.share': () => resolved(value({ action: 'sharedAction' })),
  'StatusBarManager.getHeight': (done) => done(value({ height: 47 })),
};

/** The phone's key-value store. What a walk puts in before the start, the app finds there. */
export const kept = new Map();
function keyValueStore({ id = 'mmkv.default' } = {}) {
  const values = id === 'mmkv.default' ? kept : new Map();
  const typed = (type) => (key) => (typeof values.get(key) === type ? values.get(key) : undefined);
  return {
    getString: typed('string'),
    getBoolean: typed('boolean'),
    getNumber: typed('number'),
    set: (key, next) => void values.set(key, next),
    remove: (key) => values.delete(key),
    contains: (key) => values.has(key),
    getAllKeys: () => value([...values.keys()]),
    clearAll: () => values.clear(),
    addOnValueChangedListener: () => ({ remove() {} }),
    checkContentChanged() {},
  };
}

const nativeModules = {};
const nativeModule = (name) =>
  (nativeModules[name] ??= new Proxy(
    { getConstants: () => value(CONSTANTS[name] ?? {}) },
    {
      get: (own, call) =>
        typeof call !== 'string' || call === 'then'
          ? undefined
          : (own[call] ??= ANSWERS[`${name}.${call}`] ?? ANSWERS[`${name}.*`] ?? (() => undefined)),
    },
  ));

export function installReactNativeModules(isProvided) {
  here.__turboModuleProxy = (name) => (isProvided(name) ? nativeModule(name) : null);
  here.nativeModuleProxy = new Proxy(
    {},
    {
      get: (own, name) => (typeof name === 'string' && isProvided(name) ? nativeModule(name) : undefined),
    },
  );
}
