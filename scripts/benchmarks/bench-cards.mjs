/**
 * What a deal card and a list row cost to mount and to reuse, beside a bare row of a picture, a title and a price:
 * `npm run bench:cards`. Fails when either costs more than seven times the bare row.
 */
import { join } from 'node:path';

import { chromium } from 'playwright-core';

import { median, serveBuild } from './bench-tools.mjs';
import { transformBackendDealToProductDeal } from '../../packages/utils/deals/catalogDeal.ts';
import { chromiumPath } from '../chromium.mjs';
import { exportWeb, ROOT } from '../web-build/web-build.mjs';

const SLOWED = 4;
const ITEMS = 200;
const ROUNDS = 9;
const LIMIT = 7;
const KINDS = ['bare', 'card', 'row'];
const BUILD = join(ROOT, '.cache/bench-cards');

console.log('Building the page of cards …');
if (!exportWeb(join(ROOT, 'scripts/benchmarks/bench-cards/page'), BUILD)) process.exit(1);
const server = await serveBuild(BUILD);
const served = await (await fetch(`${server.url}rest/deals?platform=amazon&limit=100`)).json();
const deals = Array.from({ length: ITEMS }, (_, place) =>
  transformBackendDealToProductDeal(served[place % served.length]),
);

const browser = await chromium.launch({ executablePath: chromiumPath() });
const page = await browser.newPage({ viewport: { width: 390, height: 844 } });
page.on('pageerror', (error) => {
  console.error(error);
  process.exit(1);
});
await page.goto(server.url);
await page.waitForFunction(() => window.measure);
const devTools = await page.context().newCDPSession(page);
await devTools.send('Emulation.setCPUThrottlingRate', { rate: SLOWED });

// They take turns, so that whatever else the machine does slows all alike. Not the fastest round counts: a
// bare one can slip through between two pauses of the slowed processor.
const runs = KINDS.map(() => []);
for (let round = 0; round < ROUNDS; round += 1) {
  for (const [index, kind] of KINDS.entries()) {
    const times = await page.evaluate((given) => window.measure(...given), [kind, deals]);
    runs[index].push(times);
  }
}
await browser.close();
server.close();

console.log(
  `Milliseconds per item, median of ${ROUNDS} rounds of ${ITEMS}, the processor slowed ${SLOWED} times`,
);
console.log(`${''.padEnd(14)}${'bare row'.padStart(10)}${'card'.padStart(18)}${'list row'.padStart(18)}`);
for (const [column, step] of ['mount', 'another deal', 'the same deal'].entries()) {
  const [bare, card, row] = runs.map((rounds) => median(rounds.map((times) => times[column])));
  const beside = (value) =>
    `${value.toFixed(2)}${column < 2 ? ` (${(value / bare).toFixed(1)} times)` : ''}`.padStart(18);
  console.log(`${step.padEnd(14)}${bare.toFixed(2).padStart(10)}${beside(card)}${beside(row)}`);
  if (column < 2 && Math.max(card, row) > LIMIT * bare) process.exitCode = 1;
}
if (process.exitCode) console.error(`A card or row may cost ${LIMIT} times as much as the bare row.`);
process.exit();
