import assert from 'node:assert/strict';
import { test } from 'node:test';

import type { Locator } from 'playwright-core';

import { testApp } from './fixture';
import { tab } from './pageSteps';

const app = testApp();

/** Place, size, colour and corners of everything that is painted. */
const shapesOf = (skeleton: Locator) =>
  skeleton.evaluate((root) =>
    [root, ...root.querySelectorAll('*')]
      .map((element) => {
        const { x, y, width, height } = element.getBoundingClientRect();
        const { backgroundColor, borderRadius } = getComputedStyle(element);
        return { x, y, width, height, backgroundColor, borderRadius };
      })
      .filter(({ backgroundColor }) => backgroundColor !== 'rgba(0, 0, 0, 0)'),
  );

test('the page paints the skeleton of the app before any script has run', async () => {
  const { page } = await app.visit('/control');
  await page.route('**/*.js', (script) => script.abort());
  await page.goto(app.url);
  const ofPage = await shapesOf(page.locator('#skeleton'));

  await page.unrouteAll();
  await page.route('**/app_config*', () => {});
  // A page that has lost its scripts is loaded again by itself.
  assert.deepEqual(ofPage, await shapesOf(page.getByTestId('startup-skeleton')));
  assert.equal(ofPage.length, 9);
});

test('a plain start asks early and once, and goes from one skeleton straight to the home tab', async () => {
  const { page, errors } = await app.visit('/control');
  let answerSettings = () => {};
  const settingsAnswered = new Promise<void>((resolve) => (answerSettings = resolve));
  await page.route('**/app_config*', (request) => settingsAnswered.then(() => request.continue()));
  let sendHome = () => {};
  const homeSent = new Promise<void>((resolve) => (sendHome = resolve));
  await page.route('**/piece-*.js', (script) => homeSent.then(() => script.continue()));
  const requests: string[] = [];
  const isFeed = (url: string) => url.includes('feedSource=explore');
  const isRail = (url: string) => url.includes('types=seasonal&includeDeals=true');
  page.on('request', (request) => requests.push(request.url()));

  const railAsked = page.waitForRequest((request) => isRail(request.url()));
  await page.route('**/rest/marketplace', (request) => railAsked.then(() => request.continue()));
  const feedAsked = page.waitForRequest((request) => isFeed(request.url()));
  const codeAsked = page.waitForRequest('**/piece-*.js');
  await page.goto(app.url, { waitUntil: 'commit' });
  await Promise.all([feedAsked, codeAsked]);
  await page.getByTestId('startup-skeleton').waitFor();
  assert.equal(new URL(page.url()).pathname, '/home');

  answerSettings();
  await page.getByTestId('seasonal-products-skeleton').locator('img').waitFor();
  sendHome();
  await page.getByTestId('deal-list-item').first().waitFor();
  assert.equal(await page.getByTestId('startup-skeleton').count(), 0);
  const firstPages = requests.filter((url) => isFeed(url) && /[?&]page=1(&|$)/.test(url));
  const marketRequests = requests.filter((url) => url.endsWith('/rest/marketplace'));
  const counts = [firstPages, requests.filter(isRail), marketRequests].map(({ length }) => length);
  assert.deepEqual(counts, [1, 1, 1], requests.join('\n'));

  // The next start names the tabs as this one did, before it has heard of any flag.
  await tab(page, 'Community').waitFor();
  await page.route('**/analytics/flags', () => {});
  await page.reload();
  await tab(page, 'Community').waitFor();
  assert.deepEqual(errors, []);
});
