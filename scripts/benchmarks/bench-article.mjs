/**
 * How soon the longest article shows its first lines, and how long the pauses are while the rest follows, beside a
 * bare page with the same text in one piece: `npm run bench:article`.
 */
import { join } from 'node:path';

import { chromium } from 'playwright-core';

import { PHONE, recordFrames, slowDown, SLOWED } from './bench-frames.mjs';
import { serveBuild } from './bench-tools.mjs';
import { chromiumPath } from '../chromium.mjs';
import { returningVisitor } from '../returning-visitor.mjs';
import { buildWeb, exportWeb, ROOT } from '../web-build/web-build.mjs';

const MOST_FOR_FIRST_LINES = 1.5;
const MOST_FOR_A_PAUSE = 0.5;
const BARE_BUILD = join(ROOT, '.cache/bench-article');

/** Milliseconds from the press on the title until the first paragraph has been painted. */
const open = (page) =>
  page
    .getByText('The Complete Guide to Saving')
    .first()
    .evaluate(async (title) => {
      const frame = () => new Promise(requestAnimationFrame);
      const start = performance.now();
      title.click();
      while (!document.body.textContent.includes('Tip 1:')) await frame();
      await frame();
      return performance.now() - start;
    });

if (!buildWeb() || !exportWeb(join(ROOT, 'scripts/benchmarks/bench-article/bare'), BARE_BUILD))
  process.exit(1);
const [appServer, bareServer] = [await serveBuild(join(ROOT, 'dist')), await serveBuild(BARE_BUILD)];
const browser = await chromium.launch({ executablePath: chromiumPath() });

const barePage = await browser.newPage({ viewport: PHONE });
await barePage.goto(bareServer.url);
await slowDown(barePage);
const bare = await open(barePage);
await barePage.close();

// From another article, so that the code is there as it is on the bare page.
const page = await browser.newPage({ viewport: PHONE });
await page.addInitScript(returningVisitor);
await page.goto(`${appServer.url}article/small-home-gym`, { waitUntil: 'networkidle' });
await slowDown(page);
const firstLines = await open(page);
const frames = await recordFrames(page, () =>
  page.waitForFunction(() => document.body.textContent.split('Tip 300:')[1]?.includes('Products in'), null, {
    timeout: 120_000,
  }),
);
const pause = Math.max(...frames);

await browser.close();
appServer.close();
bareServer.close();

const line = (name, time, most) =>
  `${name} ${Math.round(time)} ms, ${(time / bare).toFixed(2)} times that (at most ${most})`;
console.log(
  `With the processor slowed ${SLOWED} times, the bare page needs ${Math.round(bare)} ms for the text.`,
);
console.log(line('First lines:', firstLines, MOST_FOR_FIRST_LINES));
console.log(line('Longest pause after them:', pause, MOST_FOR_A_PAUSE));
process.exit(firstLines <= bare * MOST_FOR_FIRST_LINES && pause <= bare * MOST_FOR_A_PAUSE ? 0 : 1);
