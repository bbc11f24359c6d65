import { readFileSync } from 'node:fs';
import { basename } from 'node:path';
import { setTimeout as pause } from 'node:timers/promises';
import vm from 'node:vm';

import { callable, guarded, phone, problems, report, value } from './engine.mjs';
import { installExpoModules } from './expo-modules.mjs';
import { installReactNativeModules } from './react-native-modules.mjs';
import { textsOnScreen } from './renderer.mjs';

/** Asked for by libraries that do without: development tools, other platforms, older and newer systems. */
const OPTIONAL = new Set([
  'EXDevLauncher',
  'ExpoGo',
  'ExpoObserve',
  'FBAuthenticationToken',
  'FrameRateLogger',
  'KeyboardObserver',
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

const TURN_MS = 50;
const MOST_TURNS = 200;

/** Waits until the same texts have stood for some turns. Turns, not seconds: a busy machine only makes them longer. */
async function settledTexts(quietTurns) {
  let texts = '';
  for (let turn = 0, quiet = 0; turn < MOST_TURNS && quiet < quietTurns; turn++) {
    await pause(TURN_MS);
    const before = texts;
    texts = textsOnScreen().join(' · ');
    quiet = texts && texts === before ? quiet + 1 : 0;
  }
  return texts.slice(0, 160);
}

/** Starts the bundle and opens the links one by one. Gives what went wrong. */
export async function startBundle(bundle, provided, links) {
  const offering = (names) => (name) => {
    if (!names.has(name) && !OPTIONAL.has(name))
      report(`No installed package provides the native module ${name}.`);
    return names.has(name);
  };
  installReactNativeModules(offering(provided.reactNative));
  installExpoModules(offering(provided.expo));
  process.on('uncaughtException', report).on('unhandledRejection', report);

  guarded(() => {
    new vm.Script(readFileSync(bundle, 'utf8'), { filename: basename(bundle) }).runInContext(phone);
    callable.AppRegistry().runApplication('main', value({ rootTag: 1, initialProps: {}, fabric: true }));
  })();
  // Long enough for what loads after the first screen.
  const firstScreen = await settledTexts(30);
  console.log(`First screen: ${firstScreen || 'nothing'}`);
  if (!firstScreen) report('The first screen stayed empty.');
  for (const url of firstScreen ? links : []) {
    guarded(() => callable.RCTDeviceEventEmitter().emit('url', value({ url })))();
    console.log(`${url}: ${(await settledTexts(4)) || 'nothing'}`);
  }
  // Without a backend the app says that its requests failed; that is how it should be.
  return [...new Set(problems)].filter((problem) => !problem.includes('Network request failed'));
}
