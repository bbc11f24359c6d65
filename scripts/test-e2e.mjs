// npm run test:e2e: the browser tests, against the exported build. File names as arguments run just those.
import { readdirSync } from 'node:fs';
import { availableParallelism } from 'node:os';
import { join } from 'node:path';
import { run } from 'node:test';
import { tap } from 'node:test/reporters';

import { chromiumPath } from './chromium.mjs';
import { buildWeb, ROOT } from './web-build/web-build.mjs';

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

/** Runs these files, or only their tests of these names, and gives the tests that failed. */
async function runTests(files, { concurrency, names }) {
  const failed = [];
  const passed = new Set();
  // Not `node --test`, which takes its files by the alphabet.
  const events = run({
    files,
    concurrency,
    testNamePatterns: names?.map((name) => new RegExp(`^${name.replace(/[/\\^$*+?.()|[\]{}]/g, '\\$&')}$`)),
    // A browser that hangs must not hold the run for ever.
    timeout: 600_000,
  })
    .on('test:pass', ({ name, skip }) => skip === undefined && passed.add(name))
    .on('test:fail', ({ name, file, nesting }) => nesting === 0 && failed.push({ name, file }));
  for await (const line of events.compose(tap)) process.stdout.write(line);
  // A name that did not run again has not passed either.
  const missing =
    names?.filter((name) => !passed.has(name) && !failed.some((test) => test.name === name)) ?? [];
  return [...failed, ...missing.map((name) => ({ name }))];
}

const failed = await runTests(named.length ? named : allFiles(), {
  // A file keeps a little more than one core busy.
  concurrency: Math.ceil(availableParallelism() * 0.85),
});
if (failed.length > 0) {
  // On a crowded machine a step can miss its time. What fails again, with room to itself, is broken.
  const names = failed.map(({ name }) => name);
  for (const name of names) console.log(`# once more: ${name}`);
  const files = [...new Set(failed.map(({ file }) => file).filter(Boolean))];
  if ((await runTests(files, { concurrency: 2, names })).length > 0) process.exitCode = 1;
}
