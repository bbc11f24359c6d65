// React Native's kind of native modules: constants and answers where the start reads them, silence elsewhere.
import { guarded, here, resolved, run, timer, value } from './engine.mjs';

const SCREEN = { width: 1080, height: 2340, scale: 2.625, fontScale: 1, densityDpi: 420 };
const CONSTANTS = {
  PlatformConstants: {
    isTesting: false,
    reactNativeVersion: { major: 0, minor: 86, patch: 3 },
    Version: 35,
    Release: '15',
    Model: 'Phone',
    Brand: 'brand',
    uiMode: 'normal',
  },
  SourceCode: { scriptURL: 'assets://index.android.bundle' },
  DeviceInfo: {
    Dimensions: { windowPhysicalPixels: SCREEN, screenPhysicalPixels: SCREEN },
    isEdgeToEdge: true,
  },
  I18nManager: { isRTL: false, doLeftAndRightSwapInRTL: true, localeIdentifier: 'en_US' },
  AppState: { initialAppState: 'active' },
  BlobModule: { BLOB_URI_SCHEME: 'content', BLOB_URI_HOST: 'blobs' },
};
const ANSWERS = {
  'Appearance.getColorScheme': () => 'light',
  'IntentAndroid.getInitialURL': () => resolved(null),
  'AppState.getCurrentAppState': (done) => done(value({ app_state: 'active' })),
  'AccessibilityInfo.isReduceMotionEnabled': (done) => done(false),
  'RNCNetInfo.getCurrentState': () =>
    resolved(value({ type: 'wifi', isConnected: true, isInternetReachable: true, details: {} })),
  'RNCAsyncStorage.multiGet': (keys, done) => done(null, value(keys.map((key) => [key, null]))),
  'RNCAsyncStorage.getAllKeys': (done) => done(null, value([])),
  'NativeMicrotasksCxx.queueMicrotask': (call) => queueMicrotask(guarded(call)),
  'NativeReactNativeFeatureFlagsCxx.*': () => false,
  'NativeDOMCxx.linkRootNode': () => ({}),
  'NativeDOMCxx.getBoundingClientRect': () => value([0, 0, 411, 890]),
  'NativeDOMCxx.getChildNodes': () => value([]),
  'NativeDOMCxx.isConnected': () => true,
  'NativeDOMCxx.measure': (node, done) => done(0, 0, 411, 890, 0, 0),
  // All that loads after the first screen waits for this.
  'NativeIdleCallbacksCxx.requestIdleCallback': (call) =>
    timer(() => call({ didTimeout: false, timeRemaining: () => 50 }), 5),
  'NativeIdleCallbacksCxx.cancelIdleCallback': (id) => clearTimeout(id),
  'RNGestureHandlerModule.install': () => true,
  'WorkletsModule.installTurboModule': () => {
    const handle = run('() => ({})');
    here.__workletsModuleProxy = new Proxy(
      {},
      {
        get: (own, name) =>
          typeof name === 'string' && name !== 'then' ? (own[name] ??= () => handle()) : undefined,
      },
    );
    return true;
  },
  'ReanimatedModule.installTurboModule': () => {
    here.__reanimatedModuleProxy = new Proxy(
      {},
      {
        get: (own, name) =>
          typeof name === 'string' && name !== 'then' ? (own[name] ??= () => undefined) : undefined,
      },
    );
    return true;
  },
  'NitroModules.install': () => {
    here.NitroModulesProxy = {
      createHybridObject: (name) =>
        name === 'MMKVFactory'
          ? { createMMKV: keyValueStore, initializeMMKV() {} }
          : { getBaseDirectory: () => '/data' },
      box: (object) => ({ unbox: () => object }),
      isHybridObject: () => false,
      hasHybridObject: () => true,
    };
    return null;
  },
};
function keyValueStore() {
  const values = new Map();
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
