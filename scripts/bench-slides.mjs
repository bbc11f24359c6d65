/**
 * How many frames come late while a shopper swipes through 60 deals, beside a bare pager of the same library with
 * the same pictures: `npm run bench:slides`. Fails when that is more than two in a hundred more.
 */
import { join } from 'node:path';

import { chromium } from 'playwright-core';

import { PHONE, recordFrames, slowDown, SLOWED } from './bench-frames.mjs';
import { serveBuild } from './bench-tools.mjs';
import { chromiumPath } from './chromium.mjs';
import { buildWeb, exportWeb, ROOT } from './web-build.mjs';

const SWIPES = 60;
const SWIPES_IN_A_TURN = 10;
/** A quick shopper: the glide, and a glance at the deal. */
const SWIPE_MS = 1000;
/** A frame's 16.7 ms, and what the clock jitters. */
const LATE_MS = 18;
const MOST_MORE_IN_A_HUNDRED = 2;
const BARE_BUILD = join(ROOT, '.cache/bench-scroll');

/** Glides on by one page, as soon as there is one. Gives the picture of the page that it has left. */
const swipe = (pager) =>
  pager.evaluate(async (element, milliseconds) => {
    const pause = (time) => new Promise((resolve) => setTimeout(resolve, time));
    const top = (Math.round(element.scrollTop / element.clientHeight) + 1) * element.clientHeight;
    let waited = 0;
    while (element.scrollHeight <= top + 1) {
      if ((waited += 50) > 15_000) throw new Error('No further deal follows.');
      await pause(50);
    }
    const picture = document
      .elementsFromPoint(innerWidth / 2, innerHeight / 3)
      .find((found) => found.src)?.src;
    // Not `scrollTo`, which the scroller has replaced by one of its own.
    element.scroll({ top, behavior: 'smooth' });
    await pause(milliseconds);
    while (Math.abs(element.scrollTop - top) > 1) {
      if ((waited += 50) > 15_000) throw new Error('The pager did not reach its next page.');
      await pause(50);
    }
    return picture;
  }, SWIPE_MS);

async function takeTurn(side) {
  const pictures = [];
  const before = await side.workedMs();
  const frames = await recordFrames(side.page, async () => {
    while (pictures.length < SWIPES_IN_A_TURN) pictures.push(await swipe(side.pager));
  });
  side.frames.push(...frames);
  side.work += (await side.workedMs()) - before;
  return pictures;
}

async function openSide(browser, address, testId) {
  const page = await browser.newPage({ viewport: PHONE });
  await page.goto(address);
  return { page, pager: page.getByTestId(testId), frames: [], work: 0, workedMs: await slowDown(page) };
}

console.log('Building the bare pager …');
if (!buildWeb() || !exportWeb(join(ROOT, 'scripts/bench-scroll/bare'), BARE_BUILD)) process.exit(1);
const [appServer, bareServer] = [await serveBuild(join(ROOT, 'dist')), await serveBuild(BARE_BUILD)];
const browser = await chromium.launch({ executablePath: chromiumPath() });
const app = await openSide(browser, `${appServer.url}deal/B0HOODIE00`, 'deal-funnel-pager');
const bare = await openSide(browser, bareServer.url, 'bare-pager');
await app.pager.waitFor({ timeout: 120_000 });
await bare.page.waitForFunction(() => window.showPictures);
// What the app puts off until its first screen stands is no part of a swipe.
await app.page.waitForTimeout(5 * SWIPE_MS);

// They take turns, so that whatever else the machine does slows both alike.
const shown = [];
while (shown.length < SWIPES) {
  shown.push(...(await takeTurn(app)));
  await bare.page.evaluate((pictures) => window.showPictures(pictures), [...shown, shown[0]]);
  await takeTurn(bare);
}
await browser.close();

const lateInAHundred = ({ frames }) => (100 * frames.filter((time) => time > LATE_MS).length) / frames.length;
console.log(`${SWIPES} swipes over ${new Set(shown).size} pictures, the processor slowed ${SLOWED} times`);
for (const [name, side] of Object.entries({ 'bare pager': bare, Korvanta: app })) {
  const late = `${lateInAHundred(side).toFixed(1)} in a hundred of ${side.frames.length} frames late`;
  console.log(`  ${name.padEnd(12)}${late}, ${(side.work / SWIPES).toFixed(0)} ms of work for a swipe`);
}
const hasMissed = lateInAHundred(app) - lateInAHundred(bare) > MOST_MORE_IN_A_HUNDRED;
if (hasMissed) console.error(`At most ${MOST_MORE_IN_A_HUNDRED} in a hundred more may be late.`);
process.exit(hasMissed ? 1 : 0);
