/*
 * Drives the deal filters in a browser and checks both sides of them: what the sheets and the row
 * show, and the query that the list then sends. `asked` ties an action to the list request it
 * causes, `pull` drags a slider, and `gone` waits until a sheet has left the document before the
 * next step. The tests share one backend that is reset before each, but within a test the steps
 * build on each other: a filter chosen early is still expected later.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';

import type { Locator, Page } from 'playwright-core';

import { priceToSlider } from '@korvanta/utils/deals/priceScale';

import { eventually } from './eventually';
import { testApp } from './fixture';
import { goToFeed } from './homeFeed';

const app = testApp();

const sheet = (page: Page) => page.getByRole('dialog');
/** Of a pinned row there are two: the later one lies on top. */
const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).last();
const gone = (page: Page) => page.getByTestId('sheet-backdrop').waitFor({ state: 'detached' });

/** Does something, and gives the query of the list's request that follows. */
async function asked(page: Page, act: () => Promise<unknown>): Promise<Record<string, string>> {
  // The wait is set up before `act` runs, since an answer that came sooner would be missed. The
  // `?` in the pattern keeps out requests such as those for `/deals/brands`. A parameter that was
  // not sent reads as undefined.
  const [answer] = await Promise.all([page.waitForResponse((to) => to.url().includes('/deals?')), act()]);
  return Object.fromEntries(new URL(answer.url()).searchParams);
}

async function closeByBackdrop(page: Page): Promise<void> {
  // A click goes to the middle by default; this one goes near the top, where the sheet does not
  // cover the backdrop.
  await page.getByTestId('sheet-backdrop').click({ position: { x: 100, y: 20 } });
  await gone(page);
}

/** From one share of the track to another. */
async function pull(page: Page, slider: string, from: number, to: number): Promise<void> {
  // Hovering waits until the heading has stopped moving, so the sheet has finished opening before
  // anything in it is measured.
  await sheet(page).getByRole('heading').first().hover();
  // Scrolls the sliders into reach. Unlike a locator's `evaluate`, `evaluateAll` does not wait for
  // a match, so a sheet without this panel, such as the one for price alone, is simply passed
  // over.
  await page.getByTestId('filters-panel').evaluateAll(([panel]) => panel && (panel.scrollTop = 600));
  await page.getByTestId(slider).hover();
  const { x, y, width } = (await page.getByTestId(slider).boundingBox())!;
  // The track is taken to begin and end 15 pixels inside the box: with a width of 330, share 0
  // lies at x + 15, 0.5 at x + 165 and 1 at x + 315.
  const at = (share: number) => x + 15 + share * (width - 30);
  await page.mouse.move(at(from), y + 23);
  await page.mouse.down();
  await page.mouse.move(at(to), y + 23, { steps: 8 });
  await page.mouse.up();
}

test('the list follows the panel, and the row shows what is chosen', async () => {
  const { page, errors } = await app.visit('/home');
  await goToFeed(page);
  await button(page, 'All Filters').click();
  // Empties the log, so that the comparison below sees only what the three pulls cause.
  await app.control('DELETE', 'requests');
  // `priceToSlider` counts in thousandths of the track, while `pull` takes a share from 0 to 1.
  await asked(page, () => pull(page, 'price-slider', 0, priceToSlider(25) / 1000));
  await asked(page, () => pull(page, 'price-slider', 1, priceToSlider(100) / 1000));
  await asked(page, () => pull(page, 'discount-slider', 0, 0.25));
  const requests = await app.control<{ path: string; query: Record<string, string> }[]>('GET', 'requests');
  // The log has the newest request first, hence the `reverse`. Three rows for three pulls also
  // show that a drag asks for the first page once, not at each of its eight moves. A quarter of
  // the discount track comes out as 20.
  assert.deepEqual(
    requests
      .filter(({ path, query }) => path === '/rest/deals' && query.page === '1' && query.minPrice)
      .map(({ query }) => [query.minPrice, query.maxPrice, query.percentOff])
      .reverse(),
    [
      ['25', undefined, '0'],
      ['25', '100', '0'],
      ['25', '100', '20'],
    ],
  );
  await closeByBackdrop(page);
  await button(page, '20% or more').waitFor();

  await button(page, '$25-$100').click();
  // The upper thumb starts where $100 lies. The scale is not linear: the middle of the track is
  // $125, although it ends at $999+. From there the arrow keys go by steps, to $150 and, down from
  // the end, to $750.
  await pull(page, 'price-slider', priceToSlider(100) / 1000, 0.5);
  await sheet(page).getByText('$25 - $125').waitFor();
  const most = sheet(page).getByRole('slider', { name: 'Price, Max' });
  await most.press('ArrowRight');
  await sheet(page).getByText('$25 - $150').waitFor();
  await most.press('End');
  await sheet(page).getByText('$25 - $999+').waitFor();
  await most.press('ArrowLeft');
  await sheet(page).getByText('$25 - $750').waitFor();
  // Closing the price sheet by its backdrop keeps the choice, unlike the size sheet below.
  assert.equal((await asked(page, () => closeByBackdrop(page))).maxPrice, '750');

  await button(page, 'Size').click();
  await page.getByTestId('size-option-S').click();
  await closeByBackdrop(page);
  await button(page, 'Size').click();
  await page.getByTestId('size-option-M').click();
  // S was chosen in a sheet that was closed without Apply, so it must be forgotten. Had it been
  // kept, the query would hold S as well as M.
  assert.equal((await asked(page, () => button(page, 'Apply').click())).preferredSizes, '["M"]');
  await gone(page);
  await button(page, 'Size: M').waitFor();

  await button(page, 'All Filters').click();
  // After clearing, the prices and sizes are left out of the query, but the discount is still
  // sent, as 0.
  const cleared = await asked(page, () => button(page, 'Clear all').click());
  assert.deepEqual(
    [cleared.minPrice, cleared.percentOff, cleared.preferredSizes],
    [undefined, '0', undefined],
  );
  assert.deepEqual(errors, []);
});

test('a sheet of the pinned row keeps what is chosen in it when the list behind it begins anew', async () => {
  const { page, errors } = await app.visit('/home');
  async function chooseMeanwhile(act: () => Promise<void>, pinned: Locator) {
    // Must come before `act`, whose request is the one to be held back. The 1.5 seconds leave time
    // to open the sheet and choose a size while the old list still stands.
    await app.control('POST', 'faults', { path: '/rest/deals', delayMs: 1500, times: 1 });
    await act();
    await button(page, 'Size').click();
    await page.getByTestId('size-option-S').click();
    // `hidden` is also met when nothing matches any more. This is the moment at which the list has
    // begun anew and the row that the sheet was opened from is gone; Apply must still send the S
    // chosen before it.
    await pinned.waitFor({ state: 'hidden' });
    await Promise.all([page.waitForResponse(/preferredSizes=%5B%22S%22%5D/), button(page, 'Apply').click()]);
    await gone(page);
  }

  await goToFeed(page);
  await chooseMeanwhile(
    () => button(page, 'Promo Codes Only').click(),
    page.getByTestId('home-pinned-filters'),
  );
  // The keyboard goes on from the row in the list.
  await page.getByTestId('home-deals').locator('[data-testid=size-filter-button]:focus').waitFor();

  await page.goto(`${app.url}/search?searchQuery=black`);
  await page.getByTestId('deal-list-item').first().waitFor();
  // Scrolls far enough for the row within the list to become inert, which the next wait confirms.
  // When the new search starts the list over, nothing in it is inert any longer.
  await page.getByTestId('search-results').evaluate((list) => list.scrollBy(0, 900));
  const covered = page.getByTestId('search-results').locator('[inert]');
  await covered.waitFor({ state: 'attached' });
  const field = page.getByTestId('search-bar-input');
  await field.fill('lamp');
  await chooseMeanwhile(() => field.press('Enter'), covered);
  assert.deepEqual(errors, []);
});

test('brands that fail leave the rest working; a set is saved, applied elsewhere and deleted', async () => {
  await app.control('POST', 'faults', { path: '*/deals/brands', status: 500, times: 99 });
  const { page } = await app.visit('/home');
  await goToFeed(page);
  await button(page, 'All Filters').click();
  await page.getByText("Couldn't load brands. Try again shortly.").waitFor();
  await page.getByRole('checkbox', { name: 'Tech' }).click();
  await page.getByRole('checkbox', { name: 'Home & Kitchen' }).click();
  await closeByBackdrop(page);

  // Brands can load from here on, and opening the panel again must be enough to get them.
  await app.control('DELETE', 'faults');
  await button(page, 'All Filters').click();
  await button(page, 'View all brands').click();
  // What is pressed stays under the finger while other brands load above it.
  const lastChip = button(page, '12h');
  // Scrolled first, because a click would scroll by itself when needed and so spoil the place
  // measured next.
  await lastChip.scrollIntoViewIfNeeded();
  const place = await lastChip.boundingBox();
  for (let presses = 0; presses < 2; presses++) {
    await Promise.all([page.waitForResponse(/deals\?/), lastChip.click()]);
    // A pressed chip springs back first.
    await eventually(async () => assert.deepEqual(await lastChip.boundingBox(), place));
  }
  const search = page.getByLabel('Search available brands');
  await search.fill('vel');
  // Focus leaves the field and comes back, and Enter must then leave it there.
  for (const key of ['Tab', 'Shift+Tab', 'Enter']) await page.keyboard.press(key);
  await search.and(page.locator(':focus')).waitFor();
  await page.getByTestId('brand-option-Velmora').first().click();
  await button(page, 'Apply Filters').click();
  await gone(page);
  await button(page, 'All Filters').click();
  // A chosen brand moves to the front, so after reopening, Velmora is expected first and checked.
  const firstBrand = page.getByTestId(/^brand-option-/).first();
  await firstBrand.and(page.getByRole('checkbox', { name: 'Velmora', checked: true })).waitFor();
  await page.keyboard.press('Tab');
  await button(page, 'View all categories').press('Enter');
  // The button that unfolds the categories hands the focus on to this one.
  const unfolded = page.getByRole('checkbox', { name: 'Clothing, Shoes & Jewelry' });
  await unfolded.and(page.locator(':focus')).waitFor();

  // Saves twice under one name: first with Velmora, then with it unchecked. The set applied
  // further down must be the second, which is why its `brandName` is undefined.
  for (const change of [undefined, firstBrand]) {
    await change?.click();
    await button(page, 'Save').click();
    await page.getByLabel('Name this filter').fill(' Cheap tech ');
    await page.keyboard.press('Enter');
  }
  await button(page, 'Apply Filters').waitFor();

  await page.goto(`${app.url}/home/promo-codes`);
  await page.getByTestId('deal-list-item').filter({ visible: true }).first().waitFor();
  await button(page, 'Saved').click();
  const onLocked = await asked(page, () => button(page, 'Cheap tech').click());
  // The two categories travel as one parameter, joined by a bar.
  assert.deepEqual(
    [onLocked.categories, onLocked.brandName, onLocked.hasPriceDrop],
    ['Tech|Home & Kitchen', undefined, 'false'],
  );

  await page.goto(`${app.url}/search?pendingSearch=lamp`);
  await button(page, 'Saved').click();
  await button(page, 'Cheap tech').click();
  await gone(page);
  await button(page, 'Saved').click();
  await sheet(page).getByText('Active').waitFor();
  await button(page, 'Delete Cheap tech').click();
  await gone(page);
  await button(page, 'All Filters').click();
  // Deleting a set only removes it from the saved ones; the filters it had applied stay on.
  await page.getByRole('checkbox', { name: 'Tech', checked: true }).waitFor();
});

test('within a search, the panel offers the brands of its results alone', async () => {
  const { page } = await app.visit('/search?searchQuery=black');
  await button(page, 'All Filters').click();
  await button(page, 'View all brands').click();
  const search = page.getByLabel('Search available brands');
  // This brand is not among the results for "black", so it must not be found. The next one is, and
  // matches although typed in lower case.
  await search.fill('waggerly');
  await page.getByText('No brands found').waitFor();
  await search.fill('4quill');
  const chosen = page.getByTestId('brand-option-4Quill').first();
  await chosen.click();
  await button(page, 'Apply Filters').click();
  await gone(page);

  // It is not among the largest few, but under these filters it has a deal as well.
  await button(page, 'All Filters').click();
  await asked(page, () => button(page, 'Coupon').click());
  await chosen.and(page.getByRole('checkbox', { checked: true })).waitFor();
});

// Blocks Amazon, visits four kinds of list that are then empty, and unblocks it from the last of
// them.
test('a list that blocked stores have emptied names them, and leads to where they are unblocked', async () => {
  await app.control('PUT', 'settings', { geoCountry: 'GB' });
  const { page } = await app.visit('/shopping-preferences');
  await page.getByTestId('preferences-section-blockedStores').click();
  await page.getByTestId('preference-blockedStores-amazon').click();
  await page.getByTestId('save-shopping-preferences').click();
  await page.getByRole('dialog').waitFor({ state: 'detached' });
  for (const address of [
    '/top',
    '/tech',
    '/name-brand-category?category=clothing',
    '/brand-funnel?brandName=Ardisse',
  ]) {
    await page.goto(app.url + address);
    await page.getByText('Deals from Amazon are hidden by your shopping preferences.').waitFor();
    // `count` does not wait, so it is only meaningful after the text above has appeared.
    assert.equal(await page.getByRole('button', { name: /Reset filters|Look for more deals/ }).count(), 0);
  }
  await button(page, 'Manage shopping preferences').click();
  await page.waitForURL(/shopping-preferences/);
  await page.getByTestId('preferences-section-blockedStores').click();
  // The same option again, which now lifts the block.
  await page.getByTestId('preference-blockedStores-amazon').click();
  await page.getByTestId('save-shopping-preferences').click();
  await page.getByRole('dialog').waitFor({ state: 'detached' });
  await button(page, 'Go back').click();
  // Back on the last list, deals must show without a reload.
  await page.getByTestId('deal-slide-price').first().waitFor();
});
