// npm run check:android-start [korvanta://link …]: exports the Android bundle and starts it in Node, with the phone's
// side replaced at the bridge. Fails when the app reports an error, asks for a native module that no installed
// package provides, draws no first screen, or does not compile for the phone's engine.
import { execFile } from 'node:child_process';
import { readdirSync } from 'node:fs';
import { join } from 'node:path';
import { promisify } from 'node:util';

import { findProvidedModules } from './start-android/provided-modules.mjs';
import { startBundle } from './start-android/start.mjs';
import { ROOT } from './web-build.mjs';

const OUTPUT = join(ROOT, '.cache/android');
const COMPILERS = { linux: 'linux64-bin/hermesc', darwin: 'osx-bin/hermesc', win32: 'win64-bin/hermesc.exe' };

/** Gives what went wrong, as a list. */
const runProgram = (program, args) =>
  promisify(execFile)(program, args, { cwd: ROOT, env: { ...process.env, CI: '1' }, maxBuffer: 1e8 }).then(
    () => [],
    ({ stdout, message }) => [`${stdout}\n${message}`],
  );

function fail(problems) {
  for (const problem of problems) console.error(`\n${problem}`);
  process.exit(1);
}

const [exportProblems, provided] = await Promise.all([
  runProgram(process.execPath, [
    'node_modules/expo/bin/cli',
    'export',
    '--platform=android',
    '--no-bytecode',
    `--output-dir=${OUTPUT}`,
  ]),
  findProvidedModules(),
]);
if (exportProblems.length > 0) fail(exportProblems);

const folder = join(OUTPUT, '_expo/static/js/android');
const bundle = join(
  folder,
  readdirSync(folder).find((file) => file.endsWith('.js')),
);
const compiler = join(ROOT, 'node_modules/hermes-compiler/hermesc', COMPILERS[process.platform]);
const [compileProblems, startProblems] = await Promise.all([
  // Optimising takes most of the compiler's time, and finds no fault.
  runProgram(compiler, ['-emit-binary', '-O0', '-w', '-out', `${bundle}.hbc`, bundle]),
  startBundle(bundle, provided, process.argv.slice(2)),
]);
const problems = [...compileProblems, ...startProblems];
if (problems.length > 0)
  fail(
    problems.map((problem) =>
      problem
        .split('\n')
        .slice(0, 12)
        .map((line) => line.slice(0, 300))
        .join('\n'),
    ),
  );
// The app's timers would run on for ever.
process.exit(0);
