// npm test: everything that CI runs. The web build and the unit tests come first, and the browser tests after them; all
// else has no time limits, and takes whatever processor time those leave.
import { spawn } from 'node:child_process';
import { mkdtempSync, readFileSync, rmSync } from 'node:fs';
import { constants, setPriority, tmpdir } from 'node:os';
import { join } from 'node:path';

import { ROOT } from './web-build/web-build.mjs';

const scratch = mkdtempSync(join(tmpdir(), 'korvanta-test-'));
const unitResults = join(scratch, 'unit.json');
const bin = (path) => [process.execPath, join(ROOT, 'node_modules', path)];

/** Each step counts as one test, unless it can tell how many it ran. */
const BUILD_AND_UNIT_TESTS = [
  { name: 'web export and the size of its start', command: [process.execPath, 'scripts/check-start.mjs'] },
  {
    name: 'unit tests',
    command: [...bin('jest/bin/jest.js'), '--json', `--outputFile=${unitResults}`, '--maxWorkers=50%'],
    count: () => {
      const { numPassedTests, numFailedTests, numFailedTestSuites } = JSON.parse(
        readFileSync(unitResults, 'utf8'),
      );
      return [numPassedTests, Math.max(numFailedTests, numFailedTestSuites)];
    },
  },
];
/** On a developer's machine these two remember what they have checked. */
const [LINT_CACHE, TYPES_CACHE] = process.env.CI
  ? [[], []]
  : [
      ['--cache', '--cache-location', '.cache/eslint/'],
      ['--incremental', '--tsBuildInfoFile', '.cache/types.tsbuildinfo'],
    ];
/** The longest first. */
const OTHER_CHECKS = [
  { name: 'phones', command: [process.execPath, 'scripts/check-phone.mjs'] },
  { name: 'lint', command: [...bin('eslint/bin/eslint.js'), '.', '--max-warnings', '0', ...LINT_CACHE] },
  { name: 'types', command: [...bin('typescript/bin/tsc'), '--noEmit', ...TYPES_CACHE] },
  { name: 'format', command: [...bin('prettier/bin/prettier.cjs'), '--check', '--log-level', 'warn', '.'] },
  {
    name: 'import directions and cycles',
    command: [...bin('dependency-cruiser/bin/dependency-cruise.mjs'), 'src', 'packages', 'dev-backend'],
  },
  { name: 'messages', command: [process.execPath, '--import', 'tsx', 'scripts/check-messages.ts'] },
  {
    name: 'phone projects',
    command: [process.execPath, '--import', 'tsx', 'scripts/check-native-project.ts'],
  },
];
/** The addresses of the app as types; the type check needs them, and they are not kept in git. */
const ROUTE_TYPES = { name: 'route types', command: [...bin('expo/bin/cli'), 'customize', 'tsconfig.json'] };
const BROWSER = {
  name: 'browser tests',
  command: [process.execPath, 'scripts/test-e2e.mjs'],
  // What fails runs a second time, which counts.
  count: (output) => {
    const numbers = (word) => [...output.matchAll(new RegExp(`^# ${word} (\\d+)$`, 'gm'))].map(([, n]) => +n);
    const failures = numbers('fail').at(-1) ?? 0;
    return [(numbers('tests')[0] ?? failures) - failures, failures];
  },
};

let passed = 0;
let failed = 0;

function runStep({ name, command: [program, ...args], count }, { givesWay = false } = {}) {
  const started = Date.now();
  return new Promise((resolve) => {
    const step = spawn(program, args, {
      cwd: ROOT,
      env: { ...process.env, CI: '1' },
      stdio: ['ignore', 'pipe', 'pipe'],
    });
    if (givesWay) setPriority(step.pid, constants.priority.PRIORITY_BELOW_NORMAL);
    let output = '';
    for (const stream of [step.stdout, step.stderr]) stream.on('data', (chunk) => (output += chunk));
    step.on('close', (code) => {
      let counts = [0, 0];
      try {
        counts = count?.(output) ?? counts;
      } catch {
        // The step ended before it had counted anything: its exit code tells.
      }
      // A step that failed without a failed test of its own still is a failure.
      if (code !== 0 && counts[1] === 0) counts[1] = 1;
      if (code === 0 && counts[0] === 0) counts[0] = 1;
      passed += counts[0];
      failed += counts[1];
      if (code !== 0) console.log(`\n${output.trimEnd()}\n`);
      const seconds = ((Date.now() - started) / 1000).toFixed(0);
      console.log(
        `${code === 0 ? '✓' : '✗'} ${name}: ${counts[0]} passed, ${counts[1]} failed (${seconds} s)`,
      );
      if (code === 0) {
        for (const [, name] of output.matchAll(/^# once more: (.*)$/gm))
          console.log(`  passed at the second try only: ${name}`);
      }
      resolve(code === 0);
    });
  });
}

const waiting = [...OTHER_CHECKS];
async function runOtherChecks() {
  for (let next = waiting.shift(); next; next = waiting.shift()) await runStep(next, { givesWay: true });
}
async function runBrowserTests() {
  await Promise.all(BUILD_AND_UNIT_TESTS.map((step) => runStep(step)));
  await runStep(BROWSER);
}
await runStep(ROUTE_TYPES);
await Promise.all([runBrowserTests(), runOtherChecks(), runOtherChecks(), runOtherChecks()]);
rmSync(scratch, { recursive: true, force: true });

console.log(`${passed} passed, ${failed} failed`);
process.exit(failed > 0 ? 1 : 0);
