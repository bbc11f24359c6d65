/*
 * Follows likes, hidden deals, followed collections and the history through the browser and
 * compares them with what the backend holds. The tests watch two sides: labels in the page, such
 * as "Like deal" turning into "Unlike deal", and the answers or row counts of the backend.
 * `answerTo` has to start listening before the press that causes the request, which is why the two
 * share a `Promise.all`, or the promise is kept and awaited after the press.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';

import type { Locator, Page } from 'playwright-core';

import { pressUntil } from './accountSteps';
import { until } from './eventually';
import { testApp } from './fixture';
import { goToFeed } from './homeFeed';
import { leaveAndReturn, scrollUntil } from './pageSteps';

const app = testApp();

/**
 * `exact` counts only for plain strings, where it keeps "Like deal" from matching "Unlike deal";
 * patterns ignore it.
 */
const button = (within: Page | Locator, name: string | RegExp) =>
  within.getByRole('button', { name, exact: true });
const failNext = (method: string, path: string, times = 1) =>
  app.control('POST', 'faults', { method, path, times, status: 403, body: { message: 'refused' } });
/**
 * The path is found anywhere in the address, so `liked_products` also fits `disliked_products`.
 * Any status will do, refusals included.
 */
const answerTo = (page: Page, method: string, path: string) =>
  page.waitForResponse((answer) => answer.request().method() === method && answer.url().includes(path));
/**
 * Counts the rows of the whole table and not of one account, so the tests compare it with a count
 * taken earlier instead of a fixed number.
 */
const likeRows = async () => (await app.control<unknown[]>('GET', 'tables/liked_products')).length;

test("a heart is the account's: refused, pressed twice, seen in a second browser, gone with the shopper", async () => {
  const { page, errors } = await app.visit('/deal/B0HOODIE00', { as: 'theo' });
  const heart = (on: Page, label: string) => on.getByTestId('like-button').first().and(button(on, label));
  const before = await likeRows();

  await failNext('POST', '*liked_products');
  await Promise.all([answerTo(page, 'POST', 'liked_products'), heart(page, 'Like deal').click()]);
  await page.getByText('Failed to like product').waitFor();
  // Holds the like back for 1.5 seconds, so that the second press comes while it is still under
  // way. If the deletion overtook it, the late like would leave a row and the count would be
  // `before + 1`.
  await app.control('POST', 'faults', { method: 'POST', path: '*liked_products', delayMs: 1500 });
  const deleted = answerTo(page, 'DELETE', 'liked_products');
  await heart(page, 'Like deal').dblclick();
  await deleted;
  assert.equal(await likeRows(), before);

  await Promise.all([answerTo(page, 'POST', 'liked_products'), heart(page, 'Like deal').click()]);
  await page.reload();
  await heart(page, 'Unlike deal').waitFor();

  const guest = (await app.visit('/deal/B0HOODIE00')).page;
  // The guest's page cannot know yet that the account chosen below already likes this deal.
  // Carrying out the press after the sign-in must not add a second row: the count stays at `before
  // + 1`.
  await heart(guest, 'Like deal').click();
  const [popup] = await Promise.all([
    guest.waitForEvent('popup'),
    button(guest, 'Continue with Google').click(),
  ]);
  await popup.getByRole('link', { name: /theo@/ }).click();
  await heart(guest, 'Unlike deal').waitFor();
  assert.deepEqual([await likeRows(), errors], [before + 1, []]);

  // Also once the deal has ended.
  await app.control('PATCH', 'deals/B0HOODIE00-sample', { endsInMinutes: -1 });
  await page.goto(`${app.url}/deal/_?singleItem=true&dealHash=B0HOODIE00-sample`);
  await page.getByText('Expired', { exact: true }).waitFor();
  await Promise.all([answerTo(page, 'DELETE', 'liked_products'), heart(page, 'Unlike deal').click()]);
  await app.control('PATCH', 'deals/B0HOODIE00-sample', { endsInMinutes: 60 });
  await page.close();
  await leaveAndReturn(guest);
  // "Like deal" can be pressed only after this browser has noticed, on its return, that the like
  // was taken away in the other one.
  await heart(guest, 'Like deal').click();
  await heart(guest, 'Unlike deal').waitFor();

  await guest.goto(`${app.url}/profile`);
  await button(guest, 'Sign Out').click();
  await button(guest, 'Cancel').press('Escape');
  await guest.getByRole('alertdialog').waitFor({ state: 'detached' });
  await pressUntil(guest, 'Sign Out', 'Yes, Sign Out');
  await button(guest, 'Yes, Sign Out').click();
  await button(guest, 'Create free account').waitFor();
  await guest.goto(`${app.url}/deal/B0HOODIE00`);
  await heart(guest, 'Like deal').waitFor();
  await guest.close();
});

test('a guest’s heart is carried out after the sign-in, but not once they have left it', async () => {
  const { page } = await app.visit('/home');
  const hearts = page.getByTestId('like-button');
  // This heart is given up with Escape. The final count of `before + 1` shows that only the later
  // one was carried out.
  await hearts.nth(1).click();
  await page.getByTestId('auth-mode-switch').waitFor();
  await page.keyboard.press('Escape');
  await page.getByTestId('auth-mode-switch').waitFor({ state: 'detached' });

  const before = await likeRows();
  await hearts.first().click();
  await page.getByTestId('auth-mode-switch').click();
  await button(page, 'continue with email').click();
  await page.getByTestId('email-input').fill('theo@korvanta.example');
  await page.getByTestId('password-input').fill('wrong');
  await page.getByTestId('password-input').press('Enter');
  await page.getByRole('alertdialog').getByRole('button').click();
  await page.locator('[data-testid=password-input]:focus').fill('theo-likes-deals');
  const saved = answerTo(page, 'POST', 'liked_products');
  await page.getByTestId('email-submit-button').click();
  await saved;
  await hearts.first().and(button(page, 'Unlike deal')).waitFor();
  assert.equal(await likeRows(), before + 1);
  await page.close();
});

test('a hidden deal leaves the list where it is and comes back, by "Undo" or when it is refused', async () => {
  const { page } = await app.visit('/home', { as: 'theo' });
  await goToFeed(page);
  const place = () => page.getByTestId('home-deals').evaluate((list) => list.scrollTop);
  // Takes the first row whose top lies between 180 and 620 pixels, less than 220 away from 400.
  // The row is then found by its name, so the returned locator stands for the deal and not for its
  // place in the list.
  async function hideFirst() {
    // One that is in full view: scrolling to another would have the list give its row to the next deal.
    const name = await page
      .getByTestId('deal-list-item')
      .evaluateAll((rows) =>
        rows.find((row) => Math.abs(row.getBoundingClientRect().top - 400) < 220)?.getAttribute('aria-label'),
      );
    const row = page.getByTestId('deal-list-item').and(button(page, name!));
    await row.locator('..').getByTestId('deal-card-more-button').press('Enter');
    const answered = answerTo(page, 'POST', 'disliked_products');
    await page.getByTestId('deal-card-not-interested-button').press('Enter');
    await answered;
    return row;
  }
  await page.keyboard.press('Tab');
  const before = await place();
  const hidden = await hideFirst();
  await hidden.waitFor({ state: 'detached' });
  assert.equal(await place(), before);
  // The message comes next, wherever the keyboard is, and leads back to the deal that has moved up.
  await page.keyboard.press('Tab');
  // A single Tab must have reached "Undo": the button matches only while it holds the focus.
  await button(page, 'Undo').and(page.locator(':focus')).press('Enter');
  await hidden.waitFor();
  await page.waitForFunction(() => {
    const menu = document.querySelector('[data-testid=deal-card-more-button]:focus');
    return menu && Math.abs(menu.getBoundingClientRect().top - 400) < 400;
  });

  await failNext('POST', '*disliked_products');
  // Returns after the refusal too, as `answerTo` accepts any status. The deal may be gone for a
  // moment, so its row is waited for below.
  const refused = await hideFirst();
  await page.getByText("Couldn't hide this deal").waitFor();
  await refused.waitFor();
  await page.close();
});

test('the favorites: unlike in the rail, remove follows, and on through all likes into the recommendations', async () => {
  await failNext('GET', '*/liked_products');
  const { page, errors } = await app.visit('/favorites', { as: 'ines' });
  await page.getByText('Oops, something went wrong!').waitFor();
  assert.equal(await page.getByText(/\d saved/).count(), 0);
  await button(page, /try again|retry/i).click();
  // Three removals lead from 55 to the 52 at the end: one in the rail, one by keyboard in the
  // list, and the collection. The refused removal must not count.
  await page.getByText('55 saved').waitFor();

  const tile = page.getByTestId('favorite-deal-tile').first();
  const name = (await tile.getByTestId('deal-card').getAttribute('aria-label'))!;
  await button(tile, 'Unlike deal').click();
  await button(page.getByTestId('favorites-liked-carousel'), name).waitFor({ state: 'detached' });

  await button(page, 'View all').click();
  const list = page.getByTestId('liked-deals-list');
  await list
    .getByTestId(/^liked-deal-/)
    .first()
    .waitFor();
  const unlike = button(list, 'Unlike deal').first();
  await unlike.focus();
  await page.keyboard.press('Shift+Tab');
  await page.keyboard.press('Tab');
  // `first()` is looked up anew each time and would find the next row after the press, so this row
  // is pinned by its own test id.
  const left = list.getByTestId(
    (await list
      .getByTestId(/^liked-deal-/)
      .first()
      .getAttribute('data-testid'))!,
  );
  await page.keyboard.press('Enter');
  await left.waitFor({ state: 'detached' });
  // The list takes the row of the deal that left for one far below, but the keyboard goes on with the next deal.
  await until(() =>
    page.evaluate(() => {
      const { top, bottom } = document.activeElement!.getBoundingClientRect();
      return document.activeElement!.matches('[aria-label="Unlike deal"]') && top > 0 && bottom < innerHeight;
    }),
  );
  await app.control('POST', 'faults', { path: '/rest/deals', status: 200, body: [] });
  await button(list, /Promo Code/)
    .last()
    .click();
  await button(page, 'Reset filters').click();
  await scrollUntil(list, list.getByTestId(/^liked-rec-/));
  await list.evaluate((scroller) => scroller.scrollTo(0, 0));
  await button(list, 'Go back').click();

  await button(page, 'Collections').click();
  const remove = page.getByTestId('remove-favorite-collection-tech');
  // Refused up to 99 times, so that a repeated try does not get through either. The faults are
  // cleared before the press that is meant to work.
  await failNext('DELETE', '*user/favorites', 99);
  await Promise.all([answerTo(page, 'DELETE', 'favorites'), remove.click()]);
  await remove.waitFor();
  await app.control('DELETE', 'faults');
  await remove.click();
  await page.getByText('No followed collections').waitFor();
  await page.getByText('52 saved').waitFor();
  assert.deepEqual(errors, []);
  await page.close();
});

test('a double press on the heart of a liked deal leaves the next one liked, which moves up', async () => {
  const { page } = await app.visit('/favorites/liked-deals', { as: 'ines' });
  const deals = page.getByTestId(/^liked-deal-/);
  await deals.nth(1).waitFor();
  const [pressed, next] = await deals.evaluateAll((rows) => rows.map((row) => row.dataset.testid!));
  // The first press takes the row away and the next one moves up under the pointer, where the
  // second press must not unlike it.
  await button(deals.first(), 'Unlike deal').dblclick();
  await page.getByTestId(pressed!).waitFor({ state: 'detached' });
  assert.ok(await page.getByTestId(next!).isVisible());
  await page.close();
});

test('no like is left out for its store or condition; after the last, one that was recommended is the list', async () => {
  // Wren has blocked Walmart.
  const { page } = await app.visit('/favorites/liked-deals', { as: 'wren' });
  const liked: Locator[] = [];
  for (const kind of ['store=walmart', 'store=ebay&condition=renewed']) {
    // Asks the backend directly for one deal of each kind, so the search for it does not depend on
    // what the page chooses to show.
    const answer = await fetch(`${app.url}/rest/deals?limit=1&${kind}`);
    const [{ product_id: id, deal_hash: hash }] = await answer.json();
    await page.goto(`${app.url}/deal/${id}?dealHash=${hash}`);
    const heart = page.getByTestId('like-button').first();
    await Promise.all([answerTo(page, 'POST', 'liked_products'), heart.click()]);
    liked.push(page.getByTestId(`liked-deal-${id}`));
  }
  await page.goto(`${app.url}/favorites/liked-deals`);
  const recommended = page.getByTestId(/^liked-rec-/).first();
  await button(recommended, 'Like deal').click();
  // Only the first `rec` is replaced, which is the one in the prefix: `liked-rec-7` becomes
  // `liked-deal-7`, whatever the id contains.
  const likedLater = (await recommended.getAttribute('data-testid'))!.replace('rec', 'deal');
  // Each press needs its row in the list, so a like left out for its store or condition would stop
  // the loop here.
  for (const deal of [...liked, page.getByTestId(likedLater)]) await button(deal, 'Unlike deal').click();
  await page.getByTestId('liked-deals-empty').waitFor();
  await page.close();
});

test("the history is the account's or the device's, and back from a link leads home", async () => {
  const { page, errors } = await app.visit('/history', { as: 'ines' });
  await page.getByTestId('deal-card').first().waitFor();
  // No number of times is given here, so the fault is taken away explicitly before "Retry".
  await app.control('POST', 'faults', { path: '/rest*/user/skipped-deals', status: 404 });
  await button(page, 'Skipped').click();
  await page.getByText('Oops, something went wrong!').waitFor();
  await app.control('DELETE', 'faults');
  await button(page, 'Retry').click();
  await page.getByText('No skipped deals yet').waitFor();
  await page.close();

  const guest = (await app.visit('/history')).page;
  await guest.getByText('No recently viewed deals yet').waitFor();
  // The page was opened by its address, so there is no earlier screen of the app to return to and
  // the way back is home.
  await button(guest, 'Go back').click();
  await guest.waitForURL('**/home');
  await guest
    .getByTestId(/^seasonal-deal-/)
    .first()
    .click();
  await guest.waitForURL('**/deal/**');
  await guest.goto(`${app.url}/history`);
  // Without `first()` this wait allows just one match, so a second card would fail it. Nobody is
  // signed in and the page was loaded anew, so the viewed deal has to come from what the device
  // kept.
  await guest.getByTestId('deal-card').waitFor();
  assert.deepEqual(errors, []);
  await guest.close();
});
