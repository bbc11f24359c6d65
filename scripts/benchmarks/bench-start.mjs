/**
 * How soon the exported app paints, answers a press on a tab and shows a deal, and how much JavaScript it loads,
 * beside a bare page of the same libraries that is built alike and lists the same deals: `npm run bench:start`.
 * Names the largest parts of that JavaScript, each with the files of the app that ask for it.
 */
import { readFileSync } from 'node:fs';
import { join } from 'node:path';

import { chromium } from 'playwright-core';

import { median, serveBuild } from './bench-tools.mjs';
import { chromiumPath } from '../chromium.mjs';
import { returningVisitor } from '../returning-visitor.mjs';
import { describePart, partsOf, startCodeFile } from '../web-build/start-code.js';
import { buildWeb, exportWeb, ROOT } from '../web-build/web-build.mjs';

const SLOWED = 4;
const STARTS = 11;
/** 9 Mbit/s with 100 ms of delay. */
const PHONE_NETWORK = {
  offline: false,
  latency: 100,
  downloadThroughput: 9e6 / 8,
  uploadThroughput: 3e6 / 8,
};
const LIMITS = {
  timesTheFloor: 1.75,
  firstPaintMs: 200,
  sentKilobytes: JSON.parse(readFileSync(join(ROOT, 'scripts/start-limit.json'), 'utf8')).sentKilobytes,
};
const BARE = join(ROOT, 'scripts/benchmarks/bench-start/bare');
const BARE_BUILD = join(ROOT, '.cache/bench-start');

/** Runs in the page: presses the profile tab from the moment it can be touched, until its address is there. */
function pressTab() {
  let pressedAt = -Infinity;
  const look = () => {
    const now = performance.now();
    if (location.pathname === '/profile') {
      window.tabAnsweredAt = now;
      return;
    }
    const tab = document.querySelector('[data-testid="profile-tab"]');
    if (tab && now - pressedAt > 500) {
      const { left, top, width, height } = tab.getBoundingClientRect();
      const touched = document.elementFromPoint(left + width / 2, top + height / 2);
      if (tab.contains(touched)) {
        pressedAt = now;
        window.tabPressedAt = now;
        tab.click();
      }
    }
    setTimeout(look, 4);
  };
  look();
}

/** Runs in the page: notes when the first deal of a shelf is there, and the first of the list below the shelves. */
function awaitDeals() {
  const observer = new MutationObserver(() => {
    if (document.querySelector('[data-testid="deal-card"]')) window.shelfShownAt ??= performance.now();
    if (document.querySelector('[data-testid="deal-list-item"]')) window.dealShownAt ??= performance.now();
    if (window.shelfShownAt && window.dealShownAt) observer.disconnect();
  });
  observer.observe(document, { childList: true, subtree: true });
}

async function openPage(browser, url, watch, [command, slowness]) {
  const context = await browser.newContext({ viewport: { width: 390, height: 844 }, locale: 'en-US' });
  const page = await context.newPage();
  await page.addInitScript(returningVisitor);
  const scripts = [];
  page.on('request', (request) => request.resourceType() === 'script' && scripts.push(request));
  const devTools = await context.newCDPSession(page);
  await devTools.send('Network.enable');
  await devTools.send(command, slowness);
  await page.addInitScript(watch);
  await page.goto(url, { waitUntil: 'commit' });
  return { page, scripts };
}

/** One start in an empty browser with a slow processor: milliseconds, and kilobytes of JavaScript until then. */
async function startSlowed(browser, url) {
  const { page, scripts } = await openPage(browser, url, pressTab, [
    'Emulation.setCPUThrottlingRate',
    { rate: SLOWED },
  ]);
  await page.waitForFunction(() => window.tabAnsweredAt, undefined, { timeout: 60_000 });
  // Scripts that were asked for by then count, also those still on their way.
  await Promise.all(scripts.map(async (request) => (await request.response())?.finished()));
  const result = await page.evaluate(() => {
    // What the press itself asks for belongs to the next screen.
    const loaded = performance
      .getEntriesByType('resource')
      .filter((entry) => entry.initiatorType === 'script' && entry.startTime <= window.tabPressedAt);
    const kilobytes = (size) => loaded.reduce((sum, entry) => sum + entry[size], 0) / 1024;
    return {
      firstTab: window.tabAnsweredAt,
      sent: kilobytes('encodedBodySize'),
      unpacked: kilobytes('decodedBodySize'),
    };
  });
  await page.context().close();
  return result;
}

/** One start in an empty browser on a phone's network, in which nothing is pressed. */
async function startOnPhoneNetwork(browser, url) {
  const { page } = await openPage(browser, url, awaitDeals, [
    'Network.emulateNetworkConditions',
    PHONE_NETWORK,
  ]);
  await page.waitForFunction(
    () => window.shelfShownAt && window.dealShownAt && performance.getEntriesByName('first-paint').length > 0,
    undefined,
    { timeout: 60_000 },
  );
  const result = await page.evaluate(() => ({
    firstPaint: performance.getEntriesByName('first-paint')[0].startTime,
    firstShelf: window.shelfShownAt,
    firstDeal: window.dealShownAt,
  }));
  await page.context().close();
  return result;
}

if (!buildWeb()) process.exit(1);
console.log('Building the bare page …');
if (!exportWeb(BARE, BARE_BUILD)) process.exit(1);
const pages = [await serveBuild(BARE_BUILD), await serveBuild(join(ROOT, 'dist'))];
const browser = await chromium.launch({ executablePath: chromiumPath() });

// The two take turns, so that whatever else the machine does slows both alike. The first round warms up the server.
const runs = pages.map(() => []);
for (let round = 0; round <= STARTS; round += 1) {
  for (const [index, page] of pages.entries()) {
    const result = {
      ...(await startSlowed(browser, page.url)),
      ...(await startOnPhoneNetwork(browser, page.url)),
    };
    if (round > 0) runs[index].push(result);
  }
}
await browser.close();
pages.forEach((page) => page.close());

const [bare, app] = runs.map((results) =>
  Object.fromEntries(
    Object.keys(results[0]).map((key) => [key, median(results.map((result) => result[key]))]),
  ),
);
function printRow(name, key, unit) {
  const [left, right] = [bare, app].map((page) => `${page[key].toFixed(0)} ${unit}`.padStart(12));
  console.log(`  ${name.padEnd(24)}${left}${right}   ${(app[key] / bare[key]).toFixed(2)} times as much`);
}
console.log(
  `${`Median of ${STARTS} starts`.padEnd(26)}${'bare page'.padStart(12)}${'Korvanta'.padStart(12)}`,
);
console.log(`The processor slowed ${SLOWED} times`);
printRow('first tab answers', 'firstTab', 'ms');
printRow('JavaScript, sent', 'sent', 'KB');
printRow('JavaScript, unpacked', 'unpacked', 'KB');
console.log('9 Mbit/s, 100 ms of delay');
printRow('first paint', 'firstPaint', 'ms');
printRow('first deal on a shelf', 'firstShelf', 'ms');
printRow('first deal in the list', 'firstDeal', 'ms');

console.log('\nThe largest parts of the JavaScript');
const { modules } = JSON.parse(readFileSync(startCodeFile(ROOT), 'utf8'));
for (const part of partsOf(modules)) if (part.size > 20) console.log(describePart(part));

const misses = [
  app.firstTab > LIMITS.timesTheFloor * bare.firstTab &&
    `The first tab may take ${LIMITS.timesTheFloor} times as long as that of the bare page.`,
  app.sent > LIMITS.sentKilobytes && `At most ${LIMITS.sentKilobytes} KB may be sent.`,
  app.firstPaint > LIMITS.firstPaintMs && `The first paint is due within ${LIMITS.firstPaintMs} ms.`,
].filter(Boolean);
for (const miss of misses) console.error(miss);
process.exit(misses.length > 0 ? 1 : 0);
