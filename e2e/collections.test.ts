/*
 * Walks through collections, name brands and promo codes in a browser, and checks that lists keep
 * their place and that pages recover when the catalog fails. Faults set through `app.control` make
 * chosen backend paths answer with an error until they are deleted; a test that checks recovery
 * deletes them before it presses the retry button. The small helpers find elements by role and
 * name or wait for a scroll offset, so that the tests read as a visitor's steps.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';

import type { Page } from 'playwright-core';

import { testApp } from './fixture';

const app = testApp();

/**
 * `exact` keeps "Beauty" from also finding "Beauty & Skincare"; it has no effect on a regular
 * expression. Where a name occurs more than once, the first is taken.
 */
const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name, exact: true }).first();
const heading = (page: Page, name: string) => page.getByRole('heading', { name, exact: true }).first();
const firstDeal = (page: Page) => page.getByTestId('collection-list').getByTestId('deal-title-text').first();

/** Waits until the list of a collection stands within a few points of an offset. */
const listStandsAt = (page: Page, offset: number) =>
  page.waitForFunction(
    (wanted) =>
      Math.abs((document.querySelector('[data-testid="collection-list"]')?.scrollTop ?? -99) - wanted) < 25,
    offset,
  );

/** A press that follows another too soon opens nothing, so the page's clock is put forward. */
const outwaitDoubleTap = (page: Page) =>
  page.evaluate('{ const { now } = Date; Date.now = () => now() + 1000; } 0');

/**
 * The wheel turns whatever lies under the mouse, so the mouse is first put over the page's
 * content.
 */
async function wheel(page: Page, down: number) {
  await page.mouse.move(200, 700);
  await page.mouse.wheel(0, down);
}

test('the hub opens a collection, which is found again where it was left', async () => {
  const { page, errors } = await app.visit('/home/collections');
  await heading(page, 'Featured Collections').waitFor();
  await button(page, '50% Off & More').click();
  await heading(page, '50% Off & More Deals').waitFor();
  await page.locator('html[data-status-bar="light"]').waitFor();
  await firstDeal(page).waitFor();
  await wheel(page, 900);
  // The offset is settled before the deal is opened, so that the same 900 can be asked for after
  // coming back. A list at 880 passes, one at 870 does not.
  await listStandsAt(page, 900);

  await outwaitDoubleTap(page);
  await page.mouse.click(90, 400);
  await page.getByTestId('deal-funnel-pager').waitFor();
  await page.goBack();
  await listStandsAt(page, 900);

  // This time the collection itself is left and opened again from the hub, and its offset has to
  // outlast that too.
  await page.getByTestId('collection-header-back-button').click();
  await page.locator('html[data-status-bar="dark"]').waitFor();
  // Each call wraps the clock it finds, so unless the page was loaded anew in between, it now runs
  // 2000 ms ahead.
  await outwaitDoubleTap(page);
  await button(page, '50% Off & More').click();
  await listStandsAt(page, 900);

  await page.getByTestId('collection-header-filters-button').click();
  await page.getByText('Newest', { exact: true }).click();
  await button(page, 'Apply Filters').click();
  // Other filters make another list, which begins at the top. A list that is missing does not pass
  // for 0, since it counts as -99.
  await listStandsAt(page, 0);
  await button(page, 'Clear Filters').waitFor();
  // Checked before the fault is set, because the failures it causes could add errors of their own.
  assert.deepEqual(errors, []);

  await app.control('POST', 'faults', { path: '/rest*/collections', status: 503 });
  // Loads the app anew, so that collections held in memory cannot hide the fault.
  await page.goto(`${app.url}/home/collections`);
  await button(page, 'Beauty & Skincare').click();
  await page.waitForURL(/\/beauty\?/);
  await page.close();
});

test("a creator's picks come back after a failure, and an unknown collection has a way home", async () => {
  await app.control('POST', 'faults', { path: '/rest*/deals', status: 400 });
  const { page } = await app.visit('/collection/layout?slug=creator_nora');
  await button(page, 'Retry').waitFor();
  // The fault goes first; a retry that still met it would only fail again.
  await app.control('DELETE', 'faults');
  await button(page, 'Retry').click();
  await heading(page, "Nora's favorites").waitFor();
  await wheel(page, 200);
  // Polls for the width, as the avatar may take several frames to reach 44 after the scroll.
  await page.waitForFunction(
    () => document.querySelector('[data-testid="collection-creator-avatar"]')?.clientWidth === 44,
  );

  // Only the catalog can tell that a collection does not exist.
  await app.control('POST', 'faults', { path: '/rest*/collections', status: 404 });
  // Every plain JavaScript object inherits a property called `constructor`, so a lookup by slug
  // that does not check for own properties would find something under this name.
  await page.goto(`${app.url}/collection?slug=constructor`);
  await heading(page, 'Oops, something went wrong!').waitFor();
  await app.control('DELETE', 'faults');
  // With the fault gone, the retry gets the catalog's real answer, and only then is the way home
  // looked for.
  await page.getByRole('button', { name: 'Retry' }).click();
  await page.getByRole('button', { name: /home/i }).click();
  await page.waitForURL(/\/home$/);
  await page.close();
});

test('the name-brand tab recovers, takes the colour of the brand in view and opens a deal', async () => {
  await app.control('POST', 'faults', { path: '/rest*/name_brands', status: 400 });
  const { page } = await app.visit('/name-brand-deals');
  const brands = page.getByTestId('brands-quick-list');
  // Besides waiting for the brands, the hover leaves the mouse over their list, where the sideways
  // wheel below has to act.
  await brands.getByRole('button').first().hover();
  const ambient = page.getByTestId('name-brand-ambient');
  // Read before the scroll; afterwards any colour that differs from this one will do.
  const before = await ambient.evaluate((node) => node.style.backgroundColor);
  await page.mouse.wheel(282, 0);
  await page.waitForFunction(
    (color) =>
      document.querySelector<HTMLElement>('[data-testid="name-brand-ambient"]')?.style.backgroundColor !==
      color,
    before,
  );

  await button(page, 'Try Again').waitFor();
  await app.control('DELETE', 'faults');
  await button(page, 'Try Again').click();
  // Steps up to the parent of the card, so that the search for buttons takes in all that stands
  // beside it.
  const beauty = page.getByTestId('brand-category-card-beauty').locator('..');
  await beauty.getByRole('button').last().click();
  await page.waitForURL(/\/deal\/.*name_brand_category_card/);

  await page.goto(`${app.url}/name-brand-category?category=unknown`);
  await page.getByTestId('name-brand-category-empty').getByRole('button').click();
  await page.waitForURL(/\/name-brand-deals$/);
  await page.close();
});

test('the promo-codes page reveals a code and opens a category; without its collections it still lists deals', async () => {
  const { page, errors } = await app.visit('/home/promo-codes');
  await page
    .getByTestId('featured-promo-carousel')
    .getByRole('button', { name: /Reveal Code/ })
    .first()
    .click();
  await page.waitForURL(/\/deal\/.*collectionSlug=top50_promo_codes/);

  // Lets every request below a matching collection path fail, the card's picture among them. The
  // route holds for this page only and not for `other`.
  await page.route('**/collections/promo_codes_beauty*/**', (route) => route.abort());
  await page.goto(`${app.url}/home/promo-codes`);
  // `count()` does not wait. The zeros below mean something only when the row of categories is
  // already there.
  await button(page, 'Fitness').waitFor();
  // The name is in the picture, and written where that is lost.
  await button(page, 'Beauty').getByText('Beauty').waitFor();
  assert.equal(await button(page, 'Sports').count(), 0);
  assert.equal(await button(page, 'Promo Codes Only').count(), 0);
  await button(page, 'Beauty').click();
  await page.waitForURL(/\/beauty\?.*has_promo_code=true/);
  assert.deepEqual(errors, []);
  await page.close();

  await app.control('POST', 'faults', { path: '/rest*/collections', status: 400 });
  const { page: other } = await app.visit('/promo-codes');
  await button(other, 'Learn how to apply promo codes on Amazon').waitFor();
  // Once deals are listed, the missing heading is a result and not just a page that is still
  // loading.
  await other.getByTestId('deal-title-text').first().waitFor();
  assert.equal(await heading(other, 'Browse by Category').count(), 0);
  await other.close();
});
