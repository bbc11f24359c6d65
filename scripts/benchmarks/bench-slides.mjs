/**
 * How many frames come late while a shopper swipes through deals, beside a bare pager of the same library with the
 * same pictures: `npm run bench:slides [deal|top] [SWIPES]`. Fails when that is more than two in a hundred more.
 */
import { join } from 'node:path';

import { chromium } from 'playwright-core';

import { PHONE, recordFrames, slowDown, SLOWED } from './bench-frames.mjs';
import { serveBuild } from './bench-tools.mjs';
import { chromiumPath } from '../chromium.mjs';
import { returningVisitor } from '../returning-visitor.mjs';
import { buildWeb, exportWeb, ROOT } from '../web-build/web-build.mjs';

const WALKS = {
  deal: { path: 'deal/B0HOODIE00', pager: 'deal-funnel-pager', swipes: 60 },
  top: {
    path: 'top',
    pager: 'top-deals-list',
    swipes: 200,
    hint: 'scroll-indicator-overlay',
    // One for each further quarter of the walk.
    collections: ['top50_promo_codes', 'ending_soon', 'hot_all_day'],
  },
};
const SWIPES_IN_A_TURN = 10;
/** The time for each swipe of a quick shopper: the glide, and a glance at the deal. */
const SWIPE_MS = 1000;
/** A frame's 16.7 ms, and what the clock jitters. */
const LATE_MS = 18;
const MOST_MORE_IN_A_HUNDRED = 2;
const BARE_BUILD = join(ROOT, '.cache/bench-scroll');

/** Glides on by one page, as soon as there is one. Gives the picture of the page that it has left. */
const swipe = (pager) =>
  pager.evaluate(async (element, milliseconds) => {
    const pause = (time) => new Promise((resolve) => setTimeout(resolve, time));
    // In the top tab a page is lower than its list, which runs on beneath the tab bar.
    const marks = element.querySelectorAll(':scope > div > div > [style*=scroll-snap-align]');
    const height = Number.parseFloat(marks[1]?.style.marginTop) || element.clientHeight;
    const top = (Math.round(element.scrollTop / height) + 1) * height;
    let waited = 0;
    while (element.scrollHeight < top + height - 1) {
      if ((waited += 50) > 15_000) throw new Error('No further deal follows.');
      await pause(50);
    }
    const [x, y] = [innerWidth / 2, innerHeight / 3];
    // They take no pointer, so `elementsFromPoint` finds none of them.
    const picture = [...element.querySelectorAll('img')].find((image) => {
      const edges = image.getBoundingClientRect();
      return edges.left <= x && x < edges.right && edges.top <= y && y < edges.bottom;
    })?.src;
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
  side.turns.push({ frames, work: (await side.workedMs()) - before });
  return pictures;
}

async function openSide(browser, address, testId) {
  const page = await browser.newPage({ viewport: PHONE });
  await page.addInitScript(returningVisitor);
  await page.goto(address);
  return { page, pager: page.getByTestId(testId), turns: [], workedMs: await slowDown(page) };
}

function lateInAHundred(turns) {
  const frames = turns.flatMap((turn) => turn.frames);
  return (100 * frames.filter((time) => time > LATE_MS).length) / frames.length;
}

function print(name, turns) {
  const work = turns.reduce((sum, turn) => sum + turn.work, 0) / (turns.length * SWIPES_IN_A_TURN);
  const late = `${lateInAHundred(turns).toFixed(1)} in a hundred frames late`;
  console.log(`  ${name.padEnd(14)}${late}, ${work.toFixed(0)} ms of work for a swipe`);
}

/** Whether the walk keeps the limit. */
async function measure({ path, pager, swipes, hint, collections = [] }) {
  const app = await openSide(browser, appServer.url + path, pager);
  const bare = await openSide(browser, bareServer.url, 'bare-pager');
  await app.pager.waitFor({ timeout: 120_000 });
  if (hint) await app.page.getByTestId(hint).click();
  await bare.page.waitForFunction(() => window.showPictures);
  // What the app puts off until its first screen stands is no part of a swipe.
  await app.page.waitForTimeout(5 * SWIPE_MS);

  // They take turns, so that whatever else the machine does slows both alike.
  const turnsInACollection = Math.ceil(swipes / SWIPES_IN_A_TURN / (collections.length + 1));
  const shown = [];
  while (shown.length < swipes) {
    const next = collections[app.turns.length / turnsInACollection - 1];
    if (next) {
      await app.page.getByTestId(`category-${next}`).click();
      await app.page.waitForTimeout(2 * SWIPE_MS);
    }
    shown.push(...(await takeTurn(app)));
    await bare.page.evaluate((pictures) => window.showPictures(pictures), [...shown, shown[0]]);
    await takeTurn(bare);
  }
  await Promise.all([app.page.close(), bare.page.close()]);

  console.log(
    `/${path}: ${shown.length} swipes over ${new Set(shown).size} pictures, the processor slowed ${SLOWED} times`,
  );
  print('bare pager', bare.turns);
  print('Korvanta', app.turns);
  if (collections.length > 0) {
    print(`the first ${turnsInACollection * SWIPES_IN_A_TURN}`, app.turns.slice(0, turnsInACollection));
    print(`the last ${turnsInACollection * SWIPES_IN_A_TURN}`, app.turns.slice(-turnsInACollection));
  }
  return lateInAHundred(app.turns) - lateInAHundred(bare.turns) <= MOST_MORE_IN_A_HUNDRED;
}

console.log('Building the bare pager …');
if (!buildWeb() || !exportWeb(join(ROOT, 'scripts/benchmarks/bench-scroll/bare'), BARE_BUILD))
  process.exit(1);
const [appServer, bareServer] = [await serveBuild(join(ROOT, 'dist')), await serveBuild(BARE_BUILD)];
const browser = await chromium.launch({ executablePath: chromiumPath() });
const [onlyWalk, swipes] = process.argv.slice(2);
let hasMissed = false;
for (const [name, walk] of Object.entries(WALKS)) {
  if (onlyWalk && onlyWalk !== name) continue;
  if (!(await measure({ ...walk, swipes: Number(swipes) || walk.swipes }))) hasMissed = true;
}
await browser.close();
if (hasMissed) console.error(`At most ${MOST_MORE_IN_A_HUNDRED} in a hundred more may be late.`);
process.exit(hasMissed ? 1 : 0);
