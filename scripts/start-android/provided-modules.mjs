// What the installed packages provide on Android, read from their own sources.
import { execFile } from 'node:child_process';
import { existsSync, readdirSync, readFileSync } from 'node:fs';
import { basename, join } from 'node:path';
import { promisify } from 'node:util';

import { ROOT } from '../web-build.mjs';

const SKIPPED = /^(test|androidTest|__tests__|node_modules|ios|apple|build)$/;
function* filesBelow(folder, pattern) {
  if (!existsSync(folder)) return;
  for (const entry of readdirSync(folder, { withFileTypes: true })) {
    const path = join(folder, entry.name);
    if (entry.isDirectory()) {
      if (!SKIPPED.test(entry.name)) yield* filesBelow(path, pattern);
    } else if (pattern.test(entry.name)) yield path;
  }
}
const textOf = (folder, pattern) =>
  [...filesBelow(folder, pattern)].map((file) => readFileSync(file, 'utf8')).join('\n');

async function autolinking(command) {
  const program = join(ROOT, 'node_modules/expo-modules-autolinking/bin/expo-modules-autolinking.js');
  const args = [program, command, '--platform', 'android', '--json'];
  return JSON.parse((await promisify(execFile)(process.execPath, args, { cwd: ROOT })).stdout);
}

function nativeModuleNames({ dependencies }) {
  const names = new Set();
  const reactNative = join(ROOT, 'node_modules/react-native');
  for (const root of [reactNative, ...Object.values(dependencies).map(({ root }) => root)]) {
    const folders =
      root === reactNative ? ['ReactAndroid/src/main', 'ReactCommon/react/nativemodule'] : ['android', 'cpp'];
    const native = folders.map((folder) => textOf(join(root, folder), /\.(kt|java|cpp|h)$/)).join('\n');
    for (const [, name] of native.matchAll(
      /(?:NAME|REACT_CLASS|kModuleName)\w*\s*(?::\s*String)?\s*=\s*"(\w+)"/g,
    ))
      names.add(name);
    for (const [, name] of native.matchAll(/getName\(\)[^"}]*"(\w+)"/g)) names.add(name);
    // Modules with generated code are named by their specification, and known by its class on the native side.
    for (const folder of ['src', 'lib', 'Libraries', 'specs', 'dist']) {
      for (const file of filesBelow(join(root, folder), /^Native\w+\.(js|ts|tsx)$/)) {
        const specification = basename(file).replace(/\.\w+$/, '');
        for (const [, name] of readFileSync(file, 'utf8').matchAll(
          /TurboModuleRegistry\s*\.\s*get(?:Enforcing)?(?:<[^>]*>)?\(\s*['"](\w+)/g,
        )) {
          if (
            native.includes(`${specification}Spec`) ||
            native.includes(`${specification}Cxx`) ||
            native.includes(name)
          )
            names.add(name);
        }
      }
    }
  }
  return names;
}

function expoModuleNames({ modules }) {
  const sources = modules.flatMap(({ projects = [] }) => projects.map(({ sourceDir }) => sourceDir));
  return new Set(
    sources.flatMap((folder) =>
      [...textOf(folder, /\.kt$/).matchAll(/\b(?:Name\(|MODULE_NAME = )"(\w+)"/g)].map(([, name]) => name),
    ),
  );
}

/** The names of the native modules that a build would hold: React Native's kind, and Expo's. */
export async function findProvidedModules() {
  const [reactNative, expo] = await Promise.all([
    autolinking('react-native-config').then(nativeModuleNames),
    autolinking('resolve').then(expoModuleNames),
  ]);
  return { reactNative, expo };
}
