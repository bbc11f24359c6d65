// A phone that holds the app: starts it, opens addresses, presses, goes back, and says what is open.
import { readFileSync } from 'node:fs';
import { basename } from 'node:path';
import vm from 'node:vm';

import { guarded, pass, report } from './clock.mjs';
import { callable, IOS, phone, value } from './engine.mjs';
import { installExpoModules } from './expo-modules.mjs';
import { ask, ORIGIN } from './network.mjs';
import { installReactNativeModules, kept } from './react-native-modules.mjs';
import { tellNode } from './renderer.mjs';
import { layers, seenNodes } from './screen.mjs';
import { textOf } from './windows.mjs';

const { shopperNamed } = await import('../../dev-backend/seed/shoppers.ts');

/** Asked for by libraries that do without: development tools, other platforms, older and newer systems. */
const OPTIONAL = new Set([
  'ActionSheetManager',
  'EXDevLauncher',
  'ExpoAppleAuthentication',
  'ExpoGo',
  'ExpoObserve',
  'FBAuthenticationToken',
  'FrameRateLogger',
  'KeyboardObserver',
  'KorvantaAppIcon',
  'LinkingManager',
  'ModalManager',
  'NativeModulesProxy',
  'NativeUnimoduleProxy',
  'PlatformLocalStorage',
  'RNC_AsyncSQLiteDBStorage',
  'RNEdgeToEdge',
  'RNVectorIconsManager',
  'RNVectorIconsModule',
]);

/** A new session of this shopper, on whatever phone. */
export async function openSession(name) {
  const { email, password } = shopperNamed(name);
  const answer = await ask(`${ORIGIN}/supabase/auth/v1/token?grant_type=password`, {
    method: 'POST',
    headers: { apikey: 'development-anon-key' },
    body: JSON.stringify({ email, password }),
  });
  return answer.json();
}

/** Runs the script, for a guest or as this shopper, who has seen the tutorial. Draws nothing, as for a widget. */
export async function load(bundle, provided, shopper) {
  const offering = (names) => (name) => {
    if (!names.has(name) && !OPTIONAL.has(name))
      report(`No installed package provides the native module ${name}.`);
    return names.has(name);
  };
  installReactNativeModules(offering(new Set(provided.reactNative)));
  installExpoModules(offering(new Set(provided.expo)));
  process.on('uncaughtException', report).on('unhandledRejection', report);
  kept.set('onboarding_flow:is_completed', 'true');
  if (shopper) kept.set('sb-localhost-auth-token', JSON.stringify(await openSession(shopper)));

  guarded(() =>
    new vm.Script(readFileSync(bundle, 'utf8'), { filename: basename(bundle) }).runInContext(phone),
  )();
}

/** Each start of the app in one process has a root of its own. Nothing is drawn before time passes. */
export const draw = (rootTag) =>
  guarded(() =>
    callable.AppRegistry().runApplication('main', value({ rootTag, initialProps: {}, fabric: true })),
  )();

export async function start(bundle, provided, shopper) {
  await load(bundle, provided, shopper);
  draw(1);
}

export const emit = (event, payload) =>
  guarded(() => callable.RCTDeviceEventEmitter().emit(event, payload && value(payload)))();

export async function open(address) {
  emit('url', { url: address.includes('://') ? address : `korvanta://${address}` });
  await pass(2000);
}
/** The first thing on the screen of this testID, or that screen readers would call so. */
const named = (name) =>
  seenNodes().find((node) => {
    const { accessibilityLabel, testID, onClick } = node.handle?.memoizedProps ?? {};
    return (
      testID === name ||
      accessibilityLabel === name ||
      (onClick && !accessibilityLabel && textOf(node).startsWith(name))
    );
  }) ?? report(`There is no "${name}" on the screen.`);

async function tellNamed(name, event, payload) {
  const node = named(name);
  if (node) tellNode(node, event, payload);
  await pass(1500);
}
export const press = (name) => tellNamed(name, 'topClick', { target: 1 });
export const type = (name, text) => tellNamed(name, 'topChange', { text, eventCount: 1 });

/** The back key goes to the topmost window, or else to the app. An iPhone has swipes in its place, and the tab bar. */
export async function back() {
  const { kind, node } = layers().at(-1);
  if (kind === 'window') tellNode(node, 'topRequestClose');
  else if (!IOS) emit('hardwareBackPress');
  else if (kind === 'sheet') tellNode(node, 'topClick', { target: 1 });
  else if (kind === 'tab') return press('home-tab');
  else tellNode(node, 'topDismissed', { dismissCount: 1 });
  await pass(1000);
}
