/*
 * Checks which market the app starts in, how a shopper changes it, and what the app takes from
 * settings kept outside it. Where a test needs a country or a configuration, it sets that through
 * `app.control` and then loads the page or has it reconnect. The market is read from what it
 * changes: the tabs on show, the language, the header that requests carry and the reports that are
 * sent.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';

import type { Page } from 'playwright-core';

import { until } from './eventually';
import { testApp } from './fixture';
import { tab } from './pageSteps';

const app = testApp();

/** The market that the page's requests name from now on. */
const nextMarket = async (page: Page) => {
  // Has to be called before the press that changes the market, as it sees only requests made after
  // it. The header's name is in lower case because Playwright gives them that way.
  const request = await page.waitForRequest((made) => made.url().endsWith('/rest/marketplace'));
  return request.headers()['x-marketplace'];
};

test('a first visit from the UK lands in the UK market, and is told the way back after the tutorial', async () => {
  await app.control('PUT', 'settings', { geoCountry: 'GB' });
  const { page, errors } = await app.visit('/', { firstRun: true });
  const notice = page.getByText("You've been switched to Korvanta United Kingdom based on your location.");
  // The same button leads on from these steps, so the step itself is waited for first; otherwise a
  // press could still land on the one before.
  for (const step of ['welcome', 'features', 'promo-codes']) {
    await page.getByTestId(`onboarding-${step}`).waitFor();
    await page.getByTestId('onboarding-next-button').click();
  }
  await page.getByTestId('notification-deny-button').click();
  await page.getByTestId('onboarding-rate-us-skip').click();
  // A count doesn't wait, so it tells that the notice is absent at this very moment, with one step
  // still to go.
  assert.equal(await notice.count(), 0);
  await page.getByTestId('onboarding-referral-primary-button').click();
  await notice.waitFor();
  // The Community tab serves as the mark of the US market: the UK and Canada go without it.
  assert.equal(await tab(page, 'Community').count(), 0);

  await page.getByRole('button', { name: 'Switch to US' }).click();
  await tab(page, 'Community').waitFor();
  const reports = await app.control<{ properties: Record<string, string> }[]>(
    'GET',
    'events?service=posthog&name=market_switched',
  );
  // The newest report comes first, so the way back stands above the switch that the first start
  // made.
  assert.deepEqual(
    reports.map(({ properties }) => [properties.from_market, properties.to_market, properties.trigger]),
    [
      ['UK', 'US', 'geo_notice'],
      ['US', 'UK', 'first_launch_geo'],
    ],
  );
  assert.deepEqual(errors, []);
});

test('a deal shared from the US opens after the change of market, and is forgotten once its page is left', async () => {
  const [shared] = await (await fetch(`${app.url}/rest/deals?limit=1`)).json();
  const link = `/dp/${shared.asin}?dealHash=${encodeURIComponent(shared.deal_hash)}`;
  await app.control('PUT', 'settings', { geoCountry: 'DE' });
  const { page, errors } = await app.visit(link, { locale: 'de-DE' });
  await page.getByText('Keine Deals verfügbar').waitFor();
  await page.getByRole('button', { name: 'In die USA wechseln' }).click();
  await page.getByTestId('deal-slide-title').filter({ hasText: shared.title }).first().waitFor();
  await page.getByTestId('deal-funnel-back-button').click();
  await tab(page, 'Community').waitFor();

  // The same link again, but this time the page is left before the market changes. The switch must
  // then show the tabs and not open the deal, as it did above.
  const { page: left } = await app.visit(link, { locale: 'de-DE' });
  await left.getByRole('button', { name: 'Zurück' }).click();
  await tab(left, 'Top-Deals').waitFor();
  await left.getByRole('button', { name: 'In die USA wechseln' }).click();
  await tab(left, 'Community').waitFor();
  assert.deepEqual(errors, []);
});

test('the shopper moves to Canada, also where the markets fill the window', async () => {
  const { page, errors } = await app.visit('/region', { viewport: { width: 360, height: 560 } });
  const markets = page.getByRole('radio');
  await markets.first().waitFor();
  assert.deepEqual(await markets.allInnerTexts(), ['United States', 'Canada', 'United Kingdom', 'Germany']);
  const save = page.getByTestId('region-save');
  assert.ok(await save.isDisabled());
  // The window is 560 high, so a top edge above 500 means that the button can be reached without
  // scrolling past the markets.
  await until(async () => (await save.boundingBox())!.y < 500);

  await page.getByRole('radio', { name: 'Canada' }).click();
  const market = nextMarket(page);
  await save.click();
  assert.equal(await market, 'CA');
  await tab(page, 'Top Deals').waitFor();
  assert.equal(await tab(page, 'Community').count(), 0);

  // A full page load drops what the app held in memory, so the choice must have been stored.
  await page.goto(`${app.url}/region`);
  assert.ok(await page.getByRole('radio', { name: 'Canada' }).isChecked());
  assert.deepEqual(errors, []);
});

test('in Germany, a shortcut and the list that it opens have the same German name', async () => {
  await app.control('PUT', 'settings', { geoCountry: 'DE' });
  const { page, errors } = await app.visit('/', { locale: 'de-DE' });
  const shortcut = page.getByTestId('home-quick-action-ending-soon').filter({ hasText: 'Endet bald' });
  // By key: the notice about the country may lie over it by now.
  await shortcut.press('Enter');
  await page.waitForURL(/collection\?slug=ending_soon/);
  await page.getByTestId('collection-list').getByText('Endet bald', { exact: true }).waitFor();
  assert.deepEqual(errors, []);
});

test('a market start that fails can be tried again', async () => {
  await app.control('PUT', 'settings', { geoCountry: 'GB' });
  const { page } = await app.visit('/control');
  // An init script runs only on later page loads, ahead of the page's own scripts. That is why
  // another address is visited first and the app's start is loaded after this. Only the first
  // report of the switch throws; the retry happens in the same load, where `hasFailed` is already
  // true, and gets through.
  await page.addInitScript(() => {
    const { stringify } = JSON;
    let hasFailed = false;
    JSON.stringify = (value, ...rest) => {
      if (value?.trigger === 'first_launch_geo' && !hasFailed) {
        hasFailed = true;
        throw new Error('no room');
      }
      return stringify(value, ...(rest as []));
    };
  });
  await page.goto(app.url);
  const alert = page.getByRole('alertdialog', { name: 'Country switch failed' });
  await alert.waitFor();
  // Escape must not close the alert, however often it is pressed, or the Retry button below would
  // be gone.
  for (let press = 0; press < 4; press += 1) await page.keyboard.press('Escape');
  await alert.getByRole('button', { name: 'Retry' }).click();
  await tab(page, 'Top Deals').waitFor();
  assert.equal(await alert.count(), 0);
});

test('the team renames a tab, and the app shows it when the shopper comes back', async () => {
  const { page } = await app.visit('/');
  await tab(page, 'Top Deals').waitFor();
  // A title of null leaves the tab with the app's own.
  const own = { title: null, icon: null };
  const titles = { home: own, hot: { title: 'Hottest', icon: null }, 'name-brand-deals': own, profile: own };
  await app.control('PUT', 'app-config/tab_titles', titles);
  await page.context().setOffline(true);
  await page.getByText('No Internet Connection').waitFor();
  await page.context().setOffline(false);
  await tab(page, 'Hottest').waitFor();

  // A bare string where an object belongs: the app has to fall back to its own title, so 'Top
  // Deals' is back after the reload.
  await app.control('PUT', 'app-config/tab_titles', { ...titles, hot: 'Broken' });
  await page.reload();
  await tab(page, 'Top Deals').waitFor();
});

test('an admin points the app at another backend', async () => {
  const { page } = await app.visit('/');
  await tab(page, 'Top Deals').waitFor();
  // The stored value is JSON, so the quotes are part of it.
  await page.evaluate(() => localStorage.setItem('korvanta/default/admin:backend_environment', '"blue"'));
  // Matches the end of the path only, since the part before it is what changes, from `/rest` to
  // `/rest-blue`.
  const request = page.waitForRequest((made) => made.url().endsWith('/marketplace'));
  await page.reload();
  assert.match((await request).url(), /\/rest-blue\/marketplace$/);
});
