// npm run test:e2e: the browser tests, against the exported build. File names as arguments run just those.
import { readdirSync } from 'node:fs';
import { availableParallelism } from 'node:os';
import { join } from 'node:path';
import { run } from 'node:test';
import { tap } from 'node:test/reporters';

import { chromiumPath } from './chromium.mjs';
import { buildWeb, ROOT } from './web-build.mjs';

/** These begin first, so that no long file is left to run alone at the end. */
const LONGEST = [
  'catalog',
  'failures',
  'admin',
  'rewards',
  'shell',
  'deal-page',
  'prompts',
  'news',
  'top-deals',
];

try {
  process.env.CHROMIUM_PATH = chromiumPath();
} catch (error) {
  console.error(error.message);
  process.exit(1);
}
if (!buildWeb()) process.exit(1);

function allFiles() {
  const names = readdirSync(join(ROOT, 'e2e')).filter((name) => name.endsWith('.test.ts'));
  const longest = LONGEST.map((name) => `${name}.test.ts`).filter((name) => names.includes(name));
  return [...new Set([...longest, ...names])].map((name) => join('e2e', name));
}

const named = process.argv.slice(2);
process.chdir(ROOT);
process.env.NODE_OPTIONS = `${process.env.NODE_OPTIONS ?? ''} --import tsx`;
// Not `node --test`, which takes its files by the alphabet.
run({
  files: named.length ? named : allFiles(),
  // A file keeps a little more than one core busy.
  concurrency: Math.ceil(availableParallelism() * 0.85),
  // A browser that hangs must not hold the run for ever.
  timeout: 600_000,
})
  .on('test:fail', () => (process.exitCode = 1))
  .compose(tap)
  .pipe(process.stdout);
