/**
 * Presses, types, scrolls and goes back at random, as a restless shopper would. It fails when an error reaches the page
 * or the log, when it finds no way home, or when the app on its home tab holds over half as much memory again at the
 * end as after the first five minutes: `npm run walk:random -- [--minutes 30] [--browsers 4] [--seeds 1,2,3,4]`.
 *
 * The seed also chooses the visitor. It fixes the random choices but not the app's timing, so a second walk may differ
 * from the first: a finding comes with its last steps and a picture.
 */
import { cpSync, mkdirSync, mkdtempSync, rmSync } from 'node:fs';
import { join } from 'node:path';
import { parseArgs } from 'node:util';

import { walk } from './walk-random/walk.mjs';
import { buildWeb, ROOT } from './web-build/web-build.mjs';

const FOLDER = join(ROOT, '.cache/walk-random');

const { values } = parseArgs({
  options: {
    minutes: { type: 'string', default: '30' },
    browsers: { type: 'string' },
    seeds: { type: 'string' },
  },
});
const minutes = Number(values.minutes);
const given = values.seeds?.split(',').map(Number) ?? [1];
const browsers = Number(values.browsers ?? (values.seeds ? given.length : 4));
if (!(minutes > 0) || ![browsers, ...given].every((number) => Number.isInteger(number) && number > 0)) {
  console.error('Minutes must be above zero; browsers and seeds are whole numbers from 1.');
  process.exit(2);
}
const seeds = Array.from(
  { length: browsers },
  (_, place) => given[place] ?? Math.max(...given) + place + 1 - given.length,
);

if (!buildWeb()) process.exit(1);
// A copy, so that one can mend and build while the walk goes on.
mkdirSync(FOLDER, { recursive: true });
const build = mkdtempSync(join(FOLDER, 'build-'));
cpSync(join(ROOT, 'dist'), build, { recursive: true });
process.on('exit', () => rmSync(build, { recursive: true }));
// The driver would only close the browsers.
process.on('SIGTERM', () => process.exit(143));

console.log(`Walking for ${minutes} minutes with the seeds ${seeds.join(', ')}`);
const walks = await Promise.all(seeds.map((seed) => walk({ seed, minutes, build, pictures: FOLDER })));
for (const { summary } of walks) console.log(summary);
process.exit(walks.some(({ hasFailed }) => hasFailed) ? 1 : 0);
