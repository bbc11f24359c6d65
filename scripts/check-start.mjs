/**
 * Whether a start sends no more code than it may: `npm run check:start`. Above that, something else has to leave the
 * start. The size of the unpacked code is only told, as nobody waits for it.
 */
import { existsSync, readFileSync, statSync } from 'node:fs';
import { join } from 'node:path';

import { describePart, isTeamCode, partsOf, startCodeFile } from './web-build/start-code.js';
import { buildWeb, ROOT } from './web-build/web-build.mjs';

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
const sent = sum(list.scripts.map((script) => statSync(join(ROOT, 'dist', `${script}.br`)).size / 1024));
const limit = readJson(join(ROOT, 'scripts/start-limit.json'));

console.log(
  `A start sends ${sent} KB of code (at most ${limit.sentKilobytes}), unpacked ${size} KB (usual: ${limit.usualKilobytes}).`,
);
if (sent > limit.sentKilobytes)
  fail(
    'Load something later, with `later` or `import()`. The largest parts:',
    ...parts.slice(0, 30).map(describePart),
  );
