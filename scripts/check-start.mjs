/**
 * Whether the code that a start loads is within the limit of `start-limit.json`: `npm run check:start`. Who needs
 * more raises it on purpose, with `npm run check:start -- --raise`, in the same commit. What is sent has a ceiling
 * that nobody raises: above it, something else has to leave the start.
 */
import { existsSync, readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { brotliCompressSync, constants } from 'node:zlib';

import { describePart, isTeamCode, newcomers, partsOf, startCodeFile } from './start-code.js';
import { buildWeb, ROOT } from './web-build.mjs';

const LIMIT_FILE = join(ROOT, 'scripts/start-limit.json');
/** Kilobytes by which the start may grow before anybody is asked. */
const ROOM = 25;
/** As the development backend packs. */
const PACKING = { params: { [constants.BROTLI_PARAM_QUALITY]: 6 } };

const readJson = (file) => JSON.parse(readFileSync(file, 'utf8'));
const sum = (values) => Math.round(values.reduce((total, value) => total + value, 0));

function fail(...lines) {
  console.error(lines.join('\n'));
  process.exit(1);
}

if (!buildWeb()) process.exit(1);

const list = existsSync(startCodeFile(ROOT)) ? readJson(startCodeFile(ROOT)) : {};
const page = readFileSync(join(ROOT, 'dist/index.html'), 'utf8');
if (!list.scripts?.length || !list.scripts.every((script) => page.includes(script)))
  fail('The list of what a start loads is not that of this export: it was not split by screen.');

const intruders = list.modules.filter(({ file }) => isTeamCode(file));
if (intruders.length > 0)
  fail(
    'Shoppers would load code that is only for the team:',
    ...intruders.map(({ file, importer }) => `  ${file}, brought by ${importer}`),
  );

const parts = partsOf(list.modules);
const size = sum(parts.map((part) => part.size));
const sent = sum(
  list.scripts.map(
    (script) => brotliCompressSync(readFileSync(join(ROOT, 'dist', script)), PACKING).length / 1024,
  ),
);
const { sentCeiling, limit, parts: knownSizes } = readJson(LIMIT_FILE);
const grown = [
  'New or grown since the limit was written:',
  ...newcomers(parts, knownSizes).map(describePart),
];

console.log(
  `A start loads ${size} KB of code (limit ${limit}), sent as ${sent} KB (ceiling ${sentCeiling}).`,
);
if (sent > sentCeiling)
  fail(...grown, 'Something has to leave the start: load it with `later` or `import()`.');
if (process.argv.includes('--raise')) {
  const sizes = parts.filter((part) => part.size >= 1).map((part) => [part.name, Math.round(part.size)]);
  const written = { sentCeiling, limit: size + ROOM, parts: Object.fromEntries(sizes.sort()) };
  writeFileSync(LIMIT_FILE, `${JSON.stringify(written, null, 2)}\n`);
  console.log(`The limit is now ${written.limit} KB.`);
} else if (size > limit) {
  fail(...grown, 'Load it later, or raise the limit on purpose: npm run check:start -- --raise');
}
