/*
 * Tests the home list of deals in a browser: paging, the pills for promo codes, store and order,
 * failed pages, blocked stores and the choice in Canada. The tests compare two sides: the rows
 * that are drawn, which drawnDeals reads with their places, and the requests that were made, which
 * queries reads from the backend's record. The control API also sets faults and the country. Since
 * rows are reused while scrolling, places count and not the order in the document.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';

import type { Page } from 'playwright-core';

import { until } from './eventually';
import { testApp } from './fixture';
import { goToFeed } from './homeFeed';
import { scrollUntil } from './pageSteps';

const app = testApp();

const FAILURE = 'Oops, something went wrong!';

const list = (page: Page) => page.getByTestId('home-deals');
/** Of a pinned row there are two: the later one lies on top. */
const pill = (page: Page, name: string) => page.getByRole('button', { name }).last();
/**
 * Call this before the step that sends the request: waitForResponse does not see answers that came
 * earlier.
 */
const listAnswer = (page: Page) => page.waitForResponse((answer) => answer.url().includes('/deals?'));

async function queries(): Promise<Record<string, string>[]> {
  const requests = await app.control<{ path: string; query: Record<string, string> }[]>(
    'GET',
    'requests?path=/deals',
  );
  // The exact path leaves out longer ones that also begin with /deals. After the reverse the
  // oldest request comes first, so at(-1) is the latest.
  return requests
    .filter(({ path }) => path === '/rest/deals')
    .map(({ query }) => query)
    .reverse();
}

/** The drawn deals by their distance from the top of the list, in that order. */
const drawnDeals = (page: Page) =>
  list(page).evaluate((scroller) => {
    // This is where the top of the whole scrolled content would lie on screen. With the list at 60
    // and scrolled by 1000 it is -940, so a row seen at 160 gets y = 1100, whatever the scroll
    // position.
    const top = scroller.getBoundingClientRect().top - scroller.scrollTop;
    return [...scroller.querySelectorAll('[data-testid="deal-list-item"]')]
      .map((deal) => ({
        y: Math.round(deal.getBoundingClientRect().top - top),
        name: deal.getAttribute('aria-label') ?? '',
        text: deal.parentElement?.textContent ?? '',
      }))
      .sort((first, second) => first.y - second.y);
  });

/**
 * The order matters: the wait for the answer begins before the choice that triggers it, and the
 * function returns only when the sheet and the 'Updating deals...' notice are gone. Otherwise the
 * next step could still meet the old list or press the closing sheet.
 */
async function choose(page: Page, pillName: string, choice: string): Promise<void> {
  await pill(page, pillName).click();
  const answer = listAnswer(page);
  await page.getByRole('radio', { name: choice }).click();
  await answer;
  await page.getByRole('radiogroup').waitFor({ state: 'detached' });
  await page.getByText('Updating deals...').first().waitFor({ state: 'detached' });
}

async function openHome(options?: Parameters<typeof app.visit>[1]) {
  const visit = await app.visit('/home', options);
  await visit.page.getByTestId('deal-list-item').first().waitFor();
  return visit;
}

test('the list pages on, follows store and order, and comes back from promo codes', async () => {
  const { page, errors } = await openHome();
  await goToFeed(page);
  const drawnCodes = async () => (await drawnDeals(page)).map(({ text }) => text.includes('Promo Code'));
  await pill(page, 'Promo Codes Only').click();
  // The length check is needed because an empty list contains no false either and would pass as
  // filtered.
  await until(async () => (await drawnCodes()).length > 0 && !(await drawnCodes()).includes(false));
  await pill(page, 'Promo Codes Only').click();
  await until(async () => (await drawnCodes()).includes(false));

  const slates = () =>
    app.control<{ properties: { page: number; items: { deal_hash: string }[] } }[]>(
      'GET',
      'events?service=posthog&name=feed_slate_view',
    );
  await scrollUntil(list(page), async () => (await slates()).some(({ properties }) => properties.page === 5));
  // A page can be reported more than once, and a Map keeps the last entry for a key. After the
  // reverse, that is the report that stood first in the answer.
  const pages = new Map(
    (await slates()).reverse().map(({ properties }) => [properties.page, properties.items]),
  );
  const hashes = [1, 2, 3, 4, 5].flatMap((number) => pages.get(number) ?? []).map((item) => item.deal_hash);
  // The set drops duplicates, so a deal that came on two of the five pages would bring the number
  // below 100.
  assert.equal(new Set(hashes).size, 100);

  // By now the rows have been reused, and stand in the document in any order.
  const focusedAt = () =>
    list(page).evaluate(
      (scroller) => document.activeElement!.getBoundingClientRect().top + scroller.scrollTop,
    );
  // Starts from a row in view, with its top between 200 and 600 pixels. The focus then walks
  // upwards through rows whose document order no longer follows their places.
  await list(page).evaluate((scroller) =>
    [...scroller.querySelectorAll<HTMLElement>('[data-testid="deal-list-item"]')]
      .find((deal) => Math.abs(deal.getBoundingClientRect().top - 400) < 200)!
      .focus(),
  );
  for (let presses = 0; presses < 30; presses++) {
    const from = await focusedAt();
    await page.keyboard.press('Shift+Tab');
    // The second frame callback runs only after the first frame has been through, which gives the
    // list time to redraw its rows before the focus is measured.
    await page.evaluate(
      () => new Promise((drawn) => requestAnimationFrame(() => requestAnimationFrame(drawn))),
    );
    // Scrolling is already counted in, so this is the way within the content: from 4400 to 4200
    // the focus rose by 200. A larger leap, or a clear move down, means that Tab followed the
    // document order and not the visible one.
    const risen = from - (await focusedAt());
    assert.ok(risen > -50 && risen < 700, `the focus rose by ${risen}`);
  }

  await choose(page, 'Store: All Stores', 'Walmart');
  await choose(page, 'Sort: Featured', 'Price Low to High');
  assert.deepEqual(
    (await queries())
      .filter(({ store, page }) => store !== 'all' && page === '1')
      .map(({ store, sortBy, page }) => [store, sortBy, page]),
    [
      ['walmart', 'lgbm', '1'],
      ['walmart', 'priceAscending', '1'],
    ],
  );
  // Waits until the first drawn row lies less than 300 pixels below the visible top, so the new
  // order is shown from its start. With no row drawn the result is NaN, both comparisons are
  // false, and the wait goes on.
  await until(async () => {
    const scrolled = await list(page).evaluate((scroller) => scroller.scrollTop);
    const belowTop = ((await drawnDeals(page))[0]?.y ?? NaN) - scrolled;
    return belowTop > 0 && belowTop < 300;
  });
  const deals = (await drawnDeals(page)).slice(0, 4);
  const prices = deals.map(({ name }) => Number(/\$([\d.]+)/.exec(name)?.[1]));
  assert.ok(deals.every(({ text }) => text.includes('Walmart')));
  // A price that can't be read becomes NaN and is filtered out on the left side only. The lengths
  // then differ, so the comparison demands a readable price on each row as well as rising order.
  assert.deepEqual(
    prices.filter(Boolean),
    [...prices].sort((a, b) => a - b),
  );
  assert.deepEqual(errors, []);
});

test('a next page and a first page that fail say so, and recover', async () => {
  const { page } = await openHome();
  // So many failures outlast any repeated requests; the fault ends when recover deletes it.
  const fail = () => app.control('POST', 'faults', { path: '*/deals', status: 500, times: 99 });
  // Returns the page number that Retry asks for. After a failed scroll it must be '2', not a
  // restart from the top; after a changed filter it is '1'.
  const recover = async () => {
    await app.control('DELETE', 'faults');
    const answer = listAnswer(page);
    await page.getByRole('button', { name: 'Retry' }).click();
    return new URL((await answer).url()).searchParams.get('page');
  };

  await fail();
  await scrollUntil(list(page), page.getByText(FAILURE));
  // While the failure shows, no deal row is in the document, although the first page had arrived.
  assert.deepEqual(await drawnDeals(page), []);
  assert.equal(await recover(), '2');
  await page.getByText(FAILURE).waitFor({ state: 'hidden' });

  await fail();
  await pill(page, 'Promo Codes Only').click();
  await page.getByText(FAILURE).waitFor();
  assert.deepEqual(await drawnDeals(page), []);
  assert.equal(await recover(), '1');
  await page.getByTestId('deal-list-item').first().waitFor();
});

test('a store that the account blocks is neither shown nor asked for', async () => {
  const { page } = await openHome({ as: 'wren' });
  await until(async () => (await queries()).at(-1)?.store === 'amazon,bestbuy,target');
  await until(async () => (await drawnDeals(page)).every(({ text }) => !text.includes('Walmart')));

  // Empties the record, so that the check at the end covers only what is asked after the reload
  // and the choice of the blocked store.
  await app.control('DELETE', 'requests');
  await page.reload();
  await goToFeed(page);
  await pill(page, 'Store: All Stores').click();
  await page.getByRole('radio', { name: 'Walmart' }).click();
  await page.getByText('No deals found').waitFor();
  // Neither the plain 'all' nor a list that names walmart may be asked for;
  // 'amazon,bestbuy,target' passes. A request without a store counts as harmless here through the
  // default.
  assert.deepEqual(
    (await queries()).filter(({ store = '' }) => /^all$|walmart/.test(store)),
    [],
  );
});

test('an admin in Canada is offered its one store, and nine ways to sort', async () => {
  // Set before the visit, so that the home page loads with Canada as its country from the start.
  await app.control('PUT', 'settings', { geoCountry: 'CA' });
  const { page } = await openHome({ as: 'admin' });
  await goToFeed(page);
  await pill(page, 'Store: All Stores').click();
  await page.getByRole('radio', { name: 'Amazon', checked: true }).waitFor();
  assert.equal(await page.getByRole('radio').count(), 1);
  await page.getByRole('dialog').getByRole('button', { name: 'Close' }).click();
  await page.getByRole('radiogroup').waitFor({ state: 'detached' });

  await pill(page, 'Sort: Featured').click();
  await page.getByRole('radio', { name: 'Most Liked' }).waitFor();
  assert.equal(await page.getByRole('radio').count(), 9);
});
