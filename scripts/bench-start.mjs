/**
 * How long the exported app takes to its first tab that answers a press, and how much JavaScript it loads until
 * then, beside a bare page of the same libraries: `npm run bench:start`. Fails above one and a half times the
 * bare page. Names the largest parts of that JavaScript, each with the file of the app that asks for it.
 */
import { readFileSync } from 'node:fs';
import { join } from 'node:path';

import { serve } from '@hono/node-server';
import { chromium } from 'playwright-core';

import { chromiumPath } from './chromium.mjs';
import { buildWeb, exportWeb, ROOT } from './web-build.mjs';
import { Backend } from '../dev-backend/backend.ts';
import { StaticFiles } from '../dev-backend/server/staticFiles.ts';

const SLOWED = 4;
const STARTS = 9;
const LIMIT = 1.5;
const BARE = join(ROOT, 'scripts/bench-start/bare');
const BARE_BUILD = join(ROOT, '.cache/bench-start');

/** An export with a backend of its own, so that both pages are served alike. */
async function serveBuild(folder) {
  const app = new Backend().createApp(new StaticFiles(folder), () => {});
  return new Promise((resolve) => {
    const server = serve({ fetch: app.fetch, port: 0 }, ({ port }) =>
      resolve({ url: `http://localhost:${port}/`, close: () => server.close() }),
    );
  });
}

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
        tab.click();
      }
    }
    setTimeout(look, 4);
  };
  look();
}

/** One start in an empty browser: milliseconds, and kilobytes of JavaScript as sent and as run. */
async function start(browser, url) {
  const context = await browser.newContext({ viewport: { width: 390, height: 844 }, locale: 'en-US' });
  const page = await context.newPage();
  const scripts = [];
  page.on('request', (request) => request.resourceType() === 'script' && scripts.push(request));
  const devTools = await context.newCDPSession(page);
  await devTools.send('Emulation.setCPUThrottlingRate', { rate: SLOWED });
  await page.addInitScript(pressTab);
  await page.goto(url, { waitUntil: 'commit' });
  await page.waitForFunction(() => window.tabAnsweredAt, undefined, { timeout: 60_000 });
  // Scripts that were asked for by then count, also those still on their way.
  await Promise.all(scripts.map(async (request) => (await request.response())?.finished()));
  const result = await page.evaluate(() => {
    const loaded = performance
      .getEntriesByType('resource')
      .filter((entry) => entry.initiatorType === 'script' && entry.startTime <= window.tabAnsweredAt);
    const kilobytes = (size) => loaded.reduce((sum, entry) => sum + entry[size], 0) / 1024;
    return [window.tabAnsweredAt, kilobytes('encodedBodySize'), kilobytes('decodedBodySize')];
  });
  await context.close();
  return result;
}

const median = (values) => values.sort((one, other) => one - other)[Math.floor(values.length / 2)];

/** The start's code in kilobytes, by library or folder, as the export has noted it down. */
function largestParts() {
  const code = JSON.parse(readFileSync(join(ROOT, '.cache/start-code.json'), 'utf8'));
  const importers = new Map(code.map(({ file, importer }) => [file, importer]));
  const isOurs = (file) => !file.includes('node_modules/');
  const askedFor = (file) => (file && !isOurs(file) ? askedFor(importers.get(file)) : file);
  const parts = new Map();
  for (const { file, size } of code) {
    const inLibrary = file
      .split('node_modules/')
      .at(-1)
      .match(/^(@[^/]+\/)?[^/]+/)[0];
    const name = isOurs(file) ? file.split('/').slice(0, 3).join('/') : inLibrary;
    const part = parts.get(name) ?? { name, size: 0, asker: isOurs(file) ? '' : askedFor(file) };
    parts.set(name, { ...part, size: part.size + size / 1024 });
  }
  return [...parts.values()].filter(({ size }) => size > 20).sort((one, other) => other.size - one.size);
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
    const result = await start(browser, page.url);
    if (round > 0) runs[index].push(result);
  }
}
await browser.close();
pages.forEach((page) => page.close());

const rows = [
  ['first tab answers', 'ms'],
  ['JavaScript, sent', 'KB'],
  ['JavaScript, run', 'KB'],
].map(([name, unit], column) => {
  const [bare, app] = runs.map((results) => median(results.map((result) => result[column])));
  return { name, unit, bare, app, ratio: app / bare };
});
console.log(`Median of ${STARTS} starts, the processor slowed ${SLOWED} times`);
console.log(`${''.padEnd(18)}${'bare page'.padStart(12)}${'Korvanta'.padStart(12)}`);
for (const { name, unit, bare, app, ratio } of rows) {
  const [left, right] = [bare, app].map((value) => `${value.toFixed(0)} ${unit}`.padStart(12));
  console.log(`${name.padEnd(18)}${left}${right}   ${ratio.toFixed(2)} times as much`);
}
console.log('\nThe largest parts of the JavaScript');
for (const { name, size, asker } of largestParts()) {
  console.log(`${size.toFixed(0).padStart(6)} KB  ${name}${asker ? `, for ${asker}` : ''}`);
}
if (rows.some(({ ratio }) => ratio > LIMIT)) {
  console.error(`The app may need ${LIMIT} times as much as the bare page.`);
  process.exitCode = 1;
}
process.exit();
