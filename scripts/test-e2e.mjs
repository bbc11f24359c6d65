// npm run test:e2e: the browser tests, against the exported build. File names as arguments run just those.
import { spawn } from 'node:child_process';
import { readdirSync } from 'node:fs';
import { availableParallelism } from 'node:os';
import { join } from 'node:path';

import { chromiumPath } from './chromium.mjs';
import { buildWeb, ROOT } from './web-build.mjs';

let CHROMIUM_PATH;
try {
  CHROMIUM_PATH = chromiumPath();
} catch (error) {
  console.error(error.message);
  process.exit(1);
}
if (!buildWeb()) process.exit(1);

const named = process.argv.slice(2);
const files = named.length
  ? named
  : readdirSync(join(ROOT, 'e2e'))
      .filter((name) => name.endsWith('.test.ts'))
      .map((name) => join('e2e', name));
const tests = spawn(
  process.execPath,
  [
    '--import',
    'tsx',
    '--test',
    '--test-reporter',
    'tap',
    '--test-concurrency',
    String(Math.ceil(availableParallelism() * 0.75)),
    // A browser that hangs must not hold the run for ever.
    '--test-timeout=600000',
    ...files,
  ],
  { cwd: ROOT, stdio: 'inherit', env: { ...process.env, CHROMIUM_PATH } },
);
tests.on('exit', (code) => process.exit(code ?? 1));
