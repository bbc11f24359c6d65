/**
 * How smoothly the home tab, the results of a search and the tech landing scroll through 500 deals, new pages
 * included, beside a bare list of the same library with plain rows, and whether a late page costs more than an
 * early one; then the same frames for the community's posts:
 * `npm run bench:scroll [home | search | tech | community]`.
 */
import { join } from 'node:path';

import { chromium } from 'playwright-core';

import { PHONE, recordFrames, scrollSteadily, slowDown, SLOWED } from './bench-frames.mjs';
import { median, serveBuild } from './bench-tools.mjs';
import { chromiumPath } from '../chromium.mjs';
import { returningVisitor } from '../returning-visitor.mjs';
import { buildWeb, exportWeb, ROOT } from '../web-build/web-build.mjs';

const PAGES = 25;
const PAGE_SIZE = 20;
const POINTS_PER_SECOND = 2500;
const STRETCHES = 5;
const FRAME_MS = 1000 / 60;
const SETTLE_MS = 500;
const LEAST_SHARE_OF_FRAMES = 2 / 3;
const LEAST_SHARE_OF_WAY = 0.95;
const MOST_TIMES_PAGE_TWO = 2;
const BARE_BUILD = join(ROOT, '.cache/bench-scroll');

/** The development catalog is too short for this: its deals come round again as other products. */
async function makeDeals(url) {
  const served = await (await fetch(`${url}rest/deals?store=all&limit=200`)).json();
  return Array.from({ length: PAGES * PAGE_SIZE }, (_, place) => {
    const deal = served[place % served.length];
    const id = `B${String(place).padStart(9, '0')}`;
    return { ...deal, [deal.asin ? 'asin' : 'product_id']: id, deal_hash: `${deal.deal_hash}${place}` };
  });
}

/** What the measured list is served, and for how long its next page is held back. */
const longList = { deals: [], hold: undefined };

async function lengthenList(request, response) {
  const { pathname, searchParams } = new URL(request.url);
  const number = Number(searchParams.get('page'));
  if (pathname !== '/rest/deals' || !number || longList.deals.length === 0) return response;
  const deals = longList.deals.slice((number - 1) * PAGE_SIZE, number * PAGE_SIZE);
  if (number > 1) await longList.hold?.(number);
  const headers = [...response.headers].filter(([name]) => !name.startsWith('content-'));
  return Response.json({ ...(await response.json()), deals }, { headers });
}

/** Pages the list to its end. Gives its deals, and what taking each page in cost the main thread. */
async function loadPages(page, url, { path, testID }) {
  const workedMs = await slowDown(page);
  const list = page.getByTestId(testID);
  const deals = await makeDeals(url);
  const [costs, held] = [[], []];
  longList.deals = deals;
  longList.hold = (number) => new Promise((release) => (held[number] = release));
  await page.goto(url + path);
  await page.getByTestId('deal-list-item').first().waitFor({ timeout: 120_000 });
  // What the app puts off until its first screen stands is no part of page 2.
  await page.waitForTimeout(10 * SETTLE_MS);

  for (let number = 2; number <= PAGES; number += 1) {
    do {
      await list.evaluate((scroller) => void (scroller.scrollTop = scroller.scrollHeight));
      await page.waitForTimeout(SETTLE_MS);
    } while (!held[number]);
    const [height, before] = [await list.evaluate((scroller) => scroller.scrollHeight), await workedMs()];
    held[number]();
    await page.waitForFunction(
      ([scroller, former]) => scroller.scrollHeight > former + 1000,
      [await list.elementHandle(), height],
    );
    await page.waitForTimeout(SETTLE_MS);
    costs[number] = (await workedMs()) - before;
  }
  return { list, deals, costs };
}

console.log('Building the bare list …');
if (!buildWeb() || !exportWeb(join(ROOT, 'scripts/benchmarks/bench-scroll/bare'), BARE_BUILD))
  process.exit(1);
const [appServer, bareServer] = [
  await serveBuild(join(ROOT, 'dist'), lengthenList),
  await serveBuild(BARE_BUILD),
];
const browser = await chromium.launch({ executablePath: chromiumPath() });

/** The frames that a loaded list and a bare one of the same length show on their way from top to bottom. */
async function countFrames(
  appPage,
  list,
  rows,
  rewind = () => list.evaluate((scroller) => void (scroller.scrollTop = 0)),
) {
  const barePage = await browser.newPage({ viewport: PHONE });
  const height = await list.evaluate((scroller) => scroller.scrollHeight);
  await barePage.goto(bareServer.url);
  await barePage.waitForFunction(() => window.showDeals);
  await barePage.evaluate((given) => window.showDeals(...given), [rows, Math.round(height / rows.length)]);
  await slowDown(barePage);
  await rewind();
  await appPage.waitForTimeout(4 * SETTLE_MS);

  // They take turns, so that whatever else the machine does slows both alike.
  const [bare, app] = [
    { page: barePage, scroller: barePage.getByTestId('bare-deals'), gaps: [] },
    { page: appPage, scroller: list, gaps: [] },
  ];
  for (const { page } of [bare, app]) {
    await page.evaluate(() => {
      window.longTasks = 0;
      const count = (found) => (window.longTasks += found.getEntries().length);
      new PerformanceObserver(count).observe({ type: 'longtask' });
    });
  }
  const stretch = (height - PHONE.height) / STRETCHES;
  for (let index = 0; index < STRETCHES; index += 1) {
    const way = { from: index * stretch, to: (index + 1) * stretch, pointsPerSecond: POINTS_PER_SECOND };
    for (const side of [bare, app]) {
      side.gaps.push(...(await recordFrames(side.page, () => scrollSteadily(side.scroller, way))));
    }
  }
  for (const side of [bare, app]) {
    side.frames = side.gaps.length;
    side.dropped = side.gaps.reduce((sum, gap) => sum + Math.max(0, Math.round(gap / FRAME_MS) - 1), 0);
    side.longTasks = await side.page.evaluate(() => window.longTasks);
  }
  const reached = (await list.evaluate((scroller) => scroller.scrollTop)) / (height - PHONE.height);
  await Promise.all([appPage.close(), barePage.close()]);
  return { bare, app, reached, share: app.frames / bare.frames };
}

const describeFrames = ({ bare, app, reached, share }) =>
  [
    `  frames   bare list ${bare.frames}, Korvanta ${app.frames}: ${(100 * share).toFixed(0)} %`,
    `  dropped  bare list ${bare.dropped}, Korvanta ${app.dropped}`,
    `  long tasks: bare list ${bare.longTasks}, Korvanta ${app.longTasks}`,
    `  Korvanta came ${(100 * reached).toFixed(0)} % of the way`,
  ].join('\n');
const pace = `at ${POINTS_PER_SECOND} points a second, the processor slowed ${SLOWED} times`;

async function measureDeals(screen) {
  const page = await browser.newPage({ viewport: PHONE });
  await page.addInitScript(returningVisitor);
  const { list, deals, costs } = await loadPages(page, appServer.url, screen);
  const frames = await countFrames(page, list, deals, async () => {
    // From the first page again, so that the others come while it scrolls.
    longList.hold = undefined;
    await page.reload();
    await page.getByTestId('deal-list-item').first().waitFor({ timeout: 120_000 });
    await page.waitForTimeout(6 * SETTLE_MS);
  });
  // A garbage collection may have slowed a single page, so the median of three neighbours is compared.
  const [early, late] = [median(costs.slice(2, 5)), median(costs.slice(-3))];
  const growth = late / early;
  console.log(`${deals.length} deals ${pace}\n${describeFrames(frames)}`);
  console.log(
    `  adding   pages 2 to 4 ${early.toFixed(0)} ms, the last three ${late.toFixed(0)} ms: ${growth.toFixed(2)} times as much`,
  );
  return [
    frames.reached < LEAST_SHARE_OF_WAY && 'The list must keep up with the scrolling to its end.',
    frames.share < LEAST_SHARE_OF_FRAMES && 'The list must show two thirds of the frames of the bare list.',
    growth > MOST_TIMES_PAGE_TWO &&
      `A late page may cost ${MOST_TIMES_PAGE_TWO} times as much as an early one.`,
  ];
}

async function measureCommunity() {
  const page = await browser.newPage({ viewport: PHONE });
  await page.addInitScript(returningVisitor);
  const feed = await (await fetch(`${appServer.url}rest/community/posts?kind=deal&limit=100`)).json();
  await page.route('**/rest/community/posts?*', (route) => route.fulfill({ json: feed }));
  await page.goto(`${appServer.url}blog`);
  await page.getByTestId('community-post-image').first().waitFor({ timeout: 120_000 });
  await page.waitForTimeout(10 * SETTLE_MS);
  await slowDown(page);
  const rows = (await makeDeals(appServer.url)).slice(0, feed.posts.length);
  const frames = await countFrames(page, page.getByTestId('community-feed-list'), rows);
  console.log(`${rows.length} posts ${pace}\n${describeFrames(frames)}`);
  return [
    frames.share < LEAST_SHARE_OF_FRAMES && 'The posts must show two thirds of the frames of the bare list.',
  ];
}

const missed = [];
for (const [tab, measure] of Object.entries({
  home: () => measureDeals({ path: 'home', testID: 'home-deals' }),
  search: () => measureDeals({ path: 'search?searchQuery=amazon', testID: 'search-results' }),
  tech: () => measureDeals({ path: 'tech', testID: 'category-landing-list' }),
  community: measureCommunity,
})) {
  if (tab === (process.argv[2] ?? tab)) missed.push(...(await measure()).filter(Boolean));
}
await browser.close();
missed.forEach((limit) => console.error(limit));
process.exit(missed.length > 0 ? 1 : 0);
