/*
 * Drives the home tab in a browser and checks both what it asks the backend for and what the
 * shopper then sees. The small helpers find the list of deals, scroll that list itself rather than
 * the window, and read page numbers from request addresses; `openHome` and `pull` build on them. A
 * wait for an answer starts before the press that causes the request and is awaited after it,
 * since an answer that came in between would be missed.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';

import type { Page } from 'playwright-core';

import { until } from './eventually';
import { testApp } from './fixture';
import { goToFeed } from './homeFeed';
import { leaveAndReturn } from './pageSteps';

const app = testApp();

const list = (page: Page) => page.getByTestId('home-deals');
const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true });
const scrollTo = (page: Page, y: number) =>
  list(page).evaluate((scroller, top) => void (scroller.scrollTop = top), y);
const pageOf = (url: string) => new URL(url).searchParams.get('page');
const listAnswer = (page: Page, query: string) =>
  page.waitForResponse((answer) => answer.url().includes('/deals?') && new RegExp(query).test(answer.url()));

async function untilAtTop(page: Page) {
  await page.waitForFunction((scroller) => scroller?.scrollTop === 0, await list(page).elementHandle());
  await page.getByTestId('home-pinned-filters').waitFor({ state: 'hidden' });
}

async function openHome() {
  const visit = await app.visit('/home');
  await visit.page.getByTestId('deal-list-item').first().waitFor();
  return visit;
}

/** Pulls, and gives the pages that were asked for until one of them had deals. */
async function pull(page: Page): Promise<(string | null)[]> {
  await scrollTo(page, 0);
  await untilAtTop(page);
  const pages: (string | null)[] = [];
  // A page is noted before its body is read, so one without deals stays in the result: if page 4
  // comes back empty and page 1 has deals, `pull` gives ['4', '1']. Only an answer with deals ends
  // the wait.
  const filled = page.waitForResponse(async (answer) => {
    if (!answer.url().includes('/deals?')) return false;
    pages.push(pageOf(answer.url()));
    return (await answer.json()).deals.length > 0;
  });
  await page.mouse.move(200, 320);
  await page.mouse.down();
  await page.mouse.move(200, 720, { steps: 5 });
  await page.mouse.up();
  await filled;
  // The answer comes before the list has dealt with it. Waiting for this padding on the first
  // child keeps a second pull, or a look at the top deal, from starting too early.
  await page.waitForFunction(
    (scroller) => getComputedStyle(scroller!.firstElementChild!).paddingTop === '51px',
    await list(page).elementHandle(),
  );
  return pages;
}

test('the bar pins itself, a new order leads back to it, and the tab keeps that order', async () => {
  const { page, errors } = await openHome();
  await scrollTo(page, 4000);
  await button(page, 'Search Korvanta').waitFor();
  // Roles leave out hidden elements, so 1 means that the bar and its pinned copy aren't both
  // exposed at once.
  assert.equal(await button(page, 'Sort: Featured').count(), 1);
  assert.equal(await button(page, 'Open favorites').count(), 0);

  await button(page, 'Sort: Featured').click();
  await page.getByRole('radio', { name: 'Price Low to High' }).click();
  await page.waitForFunction((scroller) => scroller!.scrollTop < 2500, await list(page).elementHandle());
  await page.getByRole('radiogroup').waitFor({ state: 'detached' });
  const sorting = page.getByRole('button', { name: /^Sort: (?!Featured)/ });
  const offsetOf = (row: string) =>
    page
      .getByTestId(`${row}-scroll-view`)
      .first()
      .evaluate(({ scrollLeft }) => scrollLeft);
  await page.getByTestId('category-filter-scroll-view').evaluate((row) => void (row.scrollLeft = 300));

  await scrollTo(page, 3500);
  await button(page, 'Search Korvanta').waitFor();
  await page.getByRole('tab', { name: 'Profile' }).click();
  await list(page).waitFor({ state: 'hidden' });
  // The second callback runs after the frame of the first was drawn, so home has really been
  // hidden for a frame before the way back is tried.
  await page.evaluate(
    () => new Promise((drawn) => requestAnimationFrame(() => requestAnimationFrame(drawn))),
  );
  await page.getByRole('tab', { name: 'Discover' }).click();
  await button(page, 'Search Korvanta').waitFor();
  assert.ok((await list(page).evaluate(({ scrollTop }) => scrollTop)) > 3000);
  // The press before came back to the tab at its old place, past 3000; this one, with the tab
  // already open, goes to the top.
  await page.getByRole('tab', { name: 'Discover' }).click();
  await untilAtTop(page);
  await sorting.waitFor();
  // The bar and its pinned copy move as one, the categories by themselves.
  assert.equal(await offsetOf('category-filter'), 300);
  assert.notEqual(await offsetOf('deal-filters'), 300);
  // The lowest prices are on the first page.
  assert.deepEqual(await pull(page), ['1']);
  assert.deepEqual(errors, []);
});

test('"Explore" leads past the shelves, which may shrink unseen and be scrolled back to', async () => {
  const { page, errors } = await app.visit('/home', { as: 'mia', viewport: { width: 820, height: 844 } });
  await button(page, 'Explore').press('Enter');
  await page.locator('[data-testid=explore-all-filters-button]:focus').waitFor();
  // Once the bar is pinned, the categories under it fade.
  await button(page, 'Tech').click({ trial: true });
  assert.equal(await button(page, 'Search Korvanta').count(), 0);
  const bar = list(page).getByTestId('explore-all-filters-button');
  // The bar's place within the scrolled content, which scrolling alone doesn't change: 120 from
  // the window's top at a scrollTop of 900 gives 1020, and so does 20 at 1000.
  const barOffset = () =>
    bar.evaluate(
      (filters) =>
        filters.getBoundingClientRect().top + filters.closest('[data-testid=home-deals]')!.scrollTop,
    );

  await scrollTo(page, 6000);
  const shelf = page.getByTestId('carousel-top_50');
  // With `contentVisibilityAuto`, the check also fails for an element whose rendering the browser
  // skips. The window may be resized only after that, so that the shelves change width while
  // nobody sees them.
  await until(() => shelf.evaluate((rail) => !rail.checkVisibility({ contentVisibilityAuto: true })));
  const wideOffset = await barOffset();
  await page.setViewportSize({ width: 390, height: 844 });
  await scrollTo(page, wideOffset - 100);
  // From 1500, say, the bar has to come to less than 1250, as the shelves take their smaller
  // height.
  await until(async () => (await barOffset()) < wideOffset - 250);
  assert.deepEqual(errors, []);
});

test('each pull brings the next page, and the first again after the last', async () => {
  const { page } = await openHome();
  const topDeal = () => page.getByTestId('deal-list-item').first().getAttribute('aria-label');
  const shown = new Set([await topDeal()]);
  for (const number of ['2', '3']) {
    assert.deepEqual(await pull(page), [number]);
    shown.add(await topDeal());
  }
  assert.equal(shown.size, 3);

  const narrowed = listAnswer(page, 'Musical');
  await button(page, 'Musical Instruments').click();
  await narrowed;
  await page.getByText('Updating deals...').waitFor({ state: 'detached' });
  const pages = await pull(page);
  // ['2', '1'] passes: the pull asked for the page after the first, found no deals there and began
  // again. ['1'] alone fails.
  assert.ok(pages[0] !== '1' && pages.includes('1'), `asked for ${pages}`);
  await page.getByTestId('deal-list-item').first().waitFor();
});

test('a return to the app brings fresh deals and shortcuts', async () => {
  const { page } = await openHome();
  const rows = await app.control<{ id: string; config_key: string }[]>('GET', 'tables/app_config');
  const label = { en: 'View all stores', es: null };
  await app.control(
    'PATCH',
    `tables/app_config/${rows.find((row) => row.config_key === 'home_quick_actions')?.id}`,
    {
      config_data: { items: [{ id: 'stores', label, enabled: true, target: { type: 'view_all_stores' } }] },
    },
  );

  const asked: (string | null)[] = [];
  // Holds the request back until the notice is on screen, which proves that it shows while the
  // deals are still on their way.
  await page.route('**/rest/deals?*', async (route) => {
    asked.push(pageOf(route.request().url()));
    await page.getByText('Updating deals...').waitFor();
    await route.continue();
  });
  const fresh = listAnswer(page, 'page=1');
  await leaveAndReturn(page);
  await fresh;
  await page.getByText('Updating deals...').waitFor({ state: 'detached' });
  assert.deepEqual(asked, ['1']);
  await page.unroute('**/rest/deals?*');

  await button(page, 'View all stores').click();
  await page.getByText('Shop by store').waitFor();
  const walmart = listAnswer(page, 'store=walmart');
  await page.getByRole('radio', { name: 'Walmart' }).click();
  await walmart;
  await button(page, 'Store: Walmart').waitFor();
});

test('who comes back from a shop finds the deal again that led there; after half an hour, fresh ones', async () => {
  const { page, errors } = await openHome();
  await goToFeed(page);
  await scrollTo(page, 6000);
  // Labels of the deals whose top edge lies between 180 and 620 in the window. The same labels
  // before and after mean the same place in the list.
  const inView = () =>
    page
      .getByTestId('deal-list-item')
      .evaluateAll((rows) =>
        rows.flatMap((row) => (Math.abs(row.getBoundingClientRect().top - 400) < 220 ? row.ariaLabel : [])),
      );
  await until(async () => (await inView()).length > 0);
  const before = await inView();
  await button(page, before[0]!).click();
  await page.getByTestId('deal-funnel-back-button').waitFor();
  await leaveAndReturn(page);
  const asked: string[] = [];
  page.on('request', (request) => void asked.push(request.url()));
  // The shelf's answer shows that home has sent requests again; without that wait, finding none
  // for page 1 would prove nothing.
  const shelf = page.waitForResponse(/carousel\/ending_soon/);
  await page.getByTestId('deal-funnel-back-button').click();
  await shelf;
  assert.deepEqual(
    asked.filter((url) => url.includes('/deals?') && pageOf(url) === '1'),
    [],
  );
  assert.deepEqual(await inView(), before);

  // Only the date jumps, by 1,800,000 ms; timers in the page run on as usual.
  await page.clock.setFixedTime(Date.now() + 30 * 60_000);
  const fresh = listAnswer(page, 'page=1');
  await leaveAndReturn(page);
  await fresh;
  assert.deepEqual(errors, []);
});

test("on a second visit, too, the browser's Back leads to where the deal was found", async () => {
  const { page, errors } = await openHome();
  await page.reload();
  await goToFeed(page);
  await page.getByTestId('deal-list-item').nth(2).click();
  await page.waitForURL(/\/deal\//);
  await page.goBack();
  // The bar is pinned only past the shelves, so seeing it means that the list didn't start again
  // from the top.
  await page.getByTestId('home-pinned-filters').waitFor();
  assert.deepEqual(errors, []);
});

test('without a network the deals stay, also after a return to the app', async () => {
  const { page } = await openHome();
  await page.getByTestId('carousel-ending_soon').getByTestId('deal-card').first().waitFor();
  const asked: boolean[] = [];
  let isOffline = true;
  await page.context().setOffline(true);
  await page.getByText('No Internet Connection').waitFor();
  // Notes whether the network was still off when the deals were asked for. The flag turns before
  // the network does, so a request sent right on reconnecting counts as online. The final [false]
  // stands for a single request, with none made offline.
  page.on('request', (request) => request.url().includes('/deals?') && asked.push(isOffline));

  const shelves = page.waitForEvent('requestfailed', (request) => request.url().includes('carousel'));
  await leaveAndReturn(page);
  await shelves;
  await page.getByTestId('deal-list-item').first().waitFor();

  isOffline = false;
  const fresh = listAnswer(page, 'page=1');
  await page.context().setOffline(false);
  await fresh;
  assert.deepEqual(asked, [false]);
});
