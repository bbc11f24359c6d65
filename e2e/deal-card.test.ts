/*
 * Drives deal cards and deal rows in a browser, on example pages of the admin design system. The
 * tests start in openExample, which signs in as admin, catches the answer to the page's list
 * request on its way and hands the same deals to the test. A test can thus compare what is drawn
 * or reported with what was served. Effects beyond the page are read back through app.control:
 * recorded click events and sent mails, while faults posted there make a chosen request fail.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';

import { atLeast } from './eventually';
import { testApp } from './fixture';
import { pressUntilAt } from './pageSteps';

const app = testApp();
const WITHOUT_ASIN = 'B0NOASIN01-oddity';
const CATALOG = '/admin/design-system';

interface Click {
  properties: { deal: { deal_hash: string }; surr_samples_before: string[]; surr_samples_after: string[] };
}

/** Opens an example, and gives the deals that it shows. With `search`, they are those that it finds. */
async function openExample(slug: string, search?: string) {
  const { page, errors } = await app.visit('/control', {
    as: 'admin',
    permissions: ['clipboard-read', 'clipboard-write'],
  });
  // The route has to stand before the example page is opened, or its list request would slip past;
  // that is why the visit begins at /control. A promise settles once, so later list requests still
  // get their answers but no longer change the deals handed to the test.
  const served = new Promise<{ asin?: string; deal_hash: string; title: string }[]>((resolve) => {
    void page.route('**/rest/deals?limit=18*', async (route) => {
      const url = route.request().url();
      // With search 'Hollowbrook', limit=18 becomes limit=60&query=Hollowbrook and the rest of the
      // address stays. The word goes in as it stands, so it must need no URL encoding.
      const response = await route.fetch({
        url: search ? url.replace('limit=18', `limit=60&query=${search}`) : url,
      });
      resolve(await response.json());
      await route.fulfill({ response });
    });
  });
  await page.goto(`${app.url}${CATALOG}/${slug}`);
  return { page, errors, deals: await served };
}

async function clicks(count: number): Promise<Click['properties'][]> {
  const read = () => app.control<Click[]>('GET', 'events?name=clicked_deal_card&service=posthog');
  return (await atLeast(count, read)).map(({ properties }) => properties);
}

test(
  'a double press on a card opens one page and reports its neighbours; back, and the next card opens',
  { timeout: 90_000 },
  async () => {
    const { page, errors, deals } = await openExample('LiveProductCards');
    const hashes = deals.map((deal) => deal.deal_hash);
    const cards = page.getByTestId('product-card-example-grid').getByTestId('deal-card');

    // Both presses run in one go within the page. Two Playwright clicks would be separate steps,
    // and the second could find the page already changed.
    await cards.nth(1).evaluate((card: HTMLElement) => [card.click(), card.click()]);
    await page.waitForURL(/\/deal\//);
    const reported = await clicks(1);
    // The card at index 1 has one neighbour before it, index 0, and is reported with the two after
    // it, indices 2 and 3. The single outer entry also demands that the double press was reported
    // once.
    assert.deepEqual(
      reported.map((click) => [click.surr_samples_before, click.deal.deal_hash, click.surr_samples_after]),
      [[hashes.slice(0, 1), hashes[1], hashes.slice(2, 4)]],
    );

    await page.goBack();
    await page.waitForURL(`**${CATALOG}/LiveProductCards`);
    await pressUntilAt(page, /\/deal\//, () => cards.first().click());
    assert.equal(await page.locator('button button').count(), 0);
    assert.deepEqual(errors, []);
  },
);

test('a row without ASIN opens by its hash, and so does its shared link', async () => {
  const { page, deals } = await openExample('LiveDealRows', 'Hollowbrook');
  const place = deals.findIndex((deal) => deal.deal_hash === WITHOUT_ASIN);
  const row = page.getByTestId('deal-list-item').nth(place);
  const isDealPage = (url: URL) =>
    url.pathname === '/deal/_' && url.searchParams.get('dealHash') === WITHOUT_ASIN;
  await page.getByRole('button', { name: /^Product title not available, \$/ }).waitFor();

  // One kind of row has a menu button, the other a direct share button; or() takes whichever is
  // there. Rows at even places have the menu, so place 0 needs the extra press below and place 1
  // does not.
  await row
    .locator('..')
    .getByTestId('deal-card-more-button')
    .or(row.locator('..').getByLabel('Share Deal'))
    .click();
  if (place % 2 === 0) await page.getByTestId('deal-card-share-button').click();
  await page.getByRole('alertdialog').getByRole('button', { name: 'Copy' }).click();
  const shared = await page.evaluate(() => navigator.clipboard.readText());

  await row.click();
  await page.waitForURL(isDealPage);

  // The link is the second paragraph of the shared text. Its host is dropped, so the link is tried
  // against the app under test.
  const link = new URL(shared.split('\n\n')[1] ?? '');
  await page.goto(app.url + link.pathname + link.search);
  await page.waitForURL(isDealPage);
  await page.getByText('Hollowbrook Travel Coffee Maker').filter({ visible: true }).first().waitFor();
});

test('a report asks first, says when it failed, and thanks when it arrived', async () => {
  const { page } = await openExample('LiveProductCards');
  const dialog = (name: string) => page.getByRole('alertdialog', { name });
  const menu = page.getByTestId('deal-card-more-button').first();
  async function ask(answer: string) {
    await menu.click();
    await page.getByTestId('deal-card-report-button').click();
    await dialog('Report inaccurate deal').getByRole('button', { name: answer }).click();
  }
  const report = () => ask('Report deal');

  await ask('Not now');
  // Declining must give the focus back to the button that opened the menu, or keyboard users would
  // lose their place.
  assert.ok(await menu.evaluate((button) => button === document.activeElement));

  await app.control('POST', 'faults', { path: '*/report-deal', status: 500, times: 9 });
  await report();
  await dialog('Failed to report deal').getByRole('button').click();

  await app.control('DELETE', 'faults');
  await report();
  await dialog('Thank you for reporting an inaccurate deal.').waitFor();
  // Of three rounds, one declined, one failed and one accepted, a single mail may result.
  assert.equal((await app.control<unknown[]>('GET', 'mails')).length, 1);
});

test('a promo code opens its deal, and is covered again on return', async () => {
  const { page } = await openExample('LivePromoCodeCards');
  const covered = page.getByRole('button', { name: 'Reveal Code' });
  await covered.nth(1).click();
  await page.waitForURL(/\/deal\//);
  await page.goBack();
  // nth counts from zero, so this waits until at least three buttons named 'Reveal Code' are there
  // at once.
  await covered.nth(2).waitFor();
});
