// What the installed packages provide on a phone, read from their own sources.
import { execFile } from 'node:child_process';
import { existsSync, readdirSync, readFileSync } from 'node:fs';
import { basename, join } from 'node:path';
import { promisify } from 'node:util';

import { ROOT } from '../web-build/web-build.mjs';

const REACT_NATIVE = join(ROOT, 'node_modules/react-native');

/** Where each system's native sources lie, and how they name their modules. */
const SYSTEMS = {
  android: {
    skipped: /^(test|androidTest|__tests__|node_modules|ios|apple|build)$/,
    reactNativeFolders: ['ReactAndroid/src/main', 'ReactCommon/react/nativemodule'],
    folders: ['android', 'cpp'],
    sources: /\.(kt|java|cpp|h)$/,
    names: [
      /(?:NAME|REACT_CLASS|kModuleName)\w*\s*(?::\s*String)?\s*=\s*"(\w+)"/g,
      /getName\(\)[^"}]*"(\w+)"/g,
    ],
    expoFolders: ({ projects = [] }) => projects.map(({ sourceDir }) => sourceDir),
    expoSources: /\.kt$/,
  },
  ios: {
    skipped: /^(test|tests|Tests|__tests__|node_modules|android|ReactAndroid|build|Pods)$/,
    reactNativeFolders: ['React', 'Libraries', 'ReactCommon', 'ReactApple'],
    folders: ['ios', 'apple', 'cpp', 'common'],
    sources: /\.(h|m|mm|cpp|swift)$/,
    names: [
      /RCT_(?:EXPORT|EXTERN)(?:_REMAP)?_MODULE(?:_NO_LOAD)?\(\s*(\w+)/g,
      /moduleName[^{;]*\{\s*return\s*@"(\w+)"/g,
      /@implementation (?:RCT)?(\w+)(?:(?!@implementation)[\s\S])*?RCT_EXPORT_MODULE\(\s*\)/g,
      /kModuleName\w*\s*=\s*"(\w+)"/g,
    ],
    expoFolders: ({ pods = [] }) => [...new Set(pods.map(({ podspecDir }) => podspecDir))],
    expoSources: /\.swift$/,
  },
};

function* filesBelow(folder, pattern, skipped) {
  if (!existsSync(folder)) return;
  for (const entry of readdirSync(folder, { withFileTypes: true })) {
    const path = join(folder, entry.name);
    if (entry.isDirectory()) {
      if (!skipped.test(entry.name)) yield* filesBelow(path, pattern, skipped);
    } else if (pattern.test(entry.name)) yield path;
  }
}
const textOf = (folder, pattern, skipped) =>
  [...filesBelow(folder, pattern, skipped)].map((file) => readFileSync(file, 'utf8')).join('\n');

async function autolinking(command, system) {
  const program = join(ROOT, 'node_modules/expo-modules-autolinking/bin/expo-modules-autolinking.js');
  const args = [program, command, '--platform', system, '--json'];
  return JSON.parse((await promisify(execFile)(process.execPath, args, { cwd: ROOT })).stdout);
}

function nativeModuleNames({ dependencies }, { reactNativeFolders, folders, sources, names, skipped }) {
  const found = new Set();
  for (const root of [REACT_NATIVE, ...Object.values(dependencies).map((library) => library.root)]) {
    const native = (root === REACT_NATIVE ? reactNativeFolders : folders)
      .map((folder) => textOf(join(root, folder), sources, skipped))
      .join('\n');
    for (const pattern of names) for (const [, name] of native.matchAll(pattern)) found.add(name);
    // Modules with generated code are named by their specification, and known by its class on the native side.
    for (const folder of ['src', 'lib', 'Libraries', 'specs', 'dist']) {
      for (const file of filesBelow(join(root, folder), /^Native\w+\.(js|ts|tsx)$/, skipped)) {
        const specification = basename(file).replace(/\.\w+$/, '');
        for (const [, name] of readFileSync(file, 'utf8').matchAll(
          /TurboModuleRegistry\s*\.\s*get(?:Enforcing)?(?:<[^>]*>)?\(\s*['"](\w+)/g,
        )) {
          if ([`${specification}Spec`, `${specification}Cxx`, name].some((word) => native.includes(word)))
            found.add(name);
        }
      }
    }
  }
  return [...found];
}

const expoModuleNames = ({ modules }, { expoFolders, expoSources, skipped }) =>
  modules
    .flatMap(expoFolders)
    .flatMap((folder) =>
      [
        ...textOf(folder, expoSources, skipped).matchAll(/\b(?:Name\(|MODULE_NAME = |moduleName = )"(\w+)"/g),
      ].map(([, name]) => name),
    );

/** The names of the native modules that a build would hold: React Native's kind, and Expo's. */
export async function findProvidedModules(system) {
  const [reactNative, expo] = await Promise.all([
    autolinking('react-native-config', system),
    autolinking('resolve', system),
  ]);
  return {
    reactNative: nativeModuleNames(reactNative, SYSTEMS[system]),
    expo: expoModuleNames(expo, SYSTEMS[system]),
  };
}
