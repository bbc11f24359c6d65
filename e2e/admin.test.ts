import assert from 'node:assert/strict';
import { test } from 'node:test';

import type { Locator, Page } from 'playwright-core';

import { signOut } from './accountSteps';
import { eventually } from './eventually';
import { testApp } from './fixture';
import { tab } from './pageSteps';

const app = testApp();

const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name });
const radio = (page: Page, name: string | RegExp) => page.getByRole('radio', { name });
const logged = (page: Page, text: string) =>
  page.getByTestId('log-entry').filter({ hasText: text }).waitFor();
const requests = (path: string) => app.control<unknown[]>('GET', `requests?path=${path}`);
const asAdmin = (tool: string) => app.visit(`/admin/${tool}`, { as: 'admin' });

test('shoppers are sent home, and who may change updates gets no further than that', async () => {
  const { page } = await app.visit('/admin/feature-flags', { as: 'mia' });
  await tab(page, 'Profile').click();
  await page.getByText('Mia Hartwell').first().waitFor();
  assert.equal(await page.getByText('API Settings').count(), 0);
  await page.context().close();

  const { page: uma } = await app.visit('/admin/ota-info', { as: 'uma' });
  await uma.getByText('OTA Update Info').first().waitFor();
  await uma.goto(`${app.url}/admin/api-settings`);
  await uma.waitForURL('**/home');
  await uma.context().close();
});

test('the chosen backend gives the deals, also when it is a preview that is down', async () => {
  const { page } = await asAdmin('api-settings');
  async function browseWith(choice: RegExp) {
    await radio(page, choice).click();
    await radio(page, choice).and(page.locator('[aria-checked=true]')).waitFor();
    await app.control('DELETE', 'requests');
    await page.goto(`${app.url}/search?pendingSearch=lamp`);
    await page
      .getByTestId(/^deal-(card|list-item)$/)
      .first()
      .waitFor();
    await page.goto(`${app.url}/admin/api-settings`);
  }
  await browseWith(/Blue \(Canary\)/);
  assert.notEqual((await requests('/rest-blue/deals')).length, 0);
  await browseWith(/Use PostHog flag/);
  assert.equal((await requests('/rest-blue')).length, 0);
  await browseWith(/PR #398/);
  assert.notEqual((await requests('/rest-fallback/deals')).length, 0);

  await app.control('POST', 'faults', { path: '/previews', status: 500 });
  await page.reload();
  await page.getByText('Could not load preview backends').waitFor();

  await page.goto(`${app.url}/profile`);
  await signOut(page);
  await app.control('DELETE', 'requests');
  await tab(page, 'Name Brand').click();
  await eventually(async () => assert.notEqual((await requests('/name_brands')).length, 0));
  assert.equal((await requests('/rest-fallback')).length, 0);
  await page.context().close();
});

test('a flag that is switched off takes its feature away, until the override goes', async () => {
  const { page, errors } = await asAdmin('feature-flags');
  const card = page.getByTestId('flag-community-v2');
  await page.getByRole('textbox', { name: 'Search flags' }).fill(' COMMUNITY-V2 ');
  await card.getByRole('switch').click();
  await card.getByText('Override · Off').waitFor();
  await page.goto(app.url);
  await tab(page, 'News').waitFor();

  await page.goto(`${app.url}/admin/feature-flags`);
  await button(page, 'Use PostHog').click();
  await card.getByText('On', { exact: true }).waitFor();
  await page.goto(app.url);
  await tab(page, 'Community').waitFor();
  assert.deepEqual(errors, []);
  await page.context().close();
});

test('an admin who tries the outage screen finds the way out of it', async () => {
  const { page } = await asAdmin('feature-flags');
  const gate = page.getByTestId('flag-outage-gate');
  await gate.getByRole('switch').click();
  await button(page, 'Check Status').click();
  await tab(page, 'Discover').waitFor();
  await page.goto(`${app.url}/admin/feature-flags`);
  await gate.getByText('Off', { exact: true }).waitFor();
  await page.context().close();
});

test('the benches log an install, a retailer and a spin, which is not credited', async () => {
  const { page, errors } = await asAdmin('attribution');
  await button(page, /^TikTok/).click();
  await logged(page, 'fired (check DB + PostHog)');
  await button(page, 'Preview deeplink').click();
  await logged(page, 'tag=');

  await page.goto(`${app.url}/admin/deeplink-test`);
  await page.context().route(/lowes\.com/, (route) => route.fulfill({ body: '' }));
  await button(page, "Open Lowe's").click();
  await logged(page, 'lowes · id=3131025');

  await page.goto(`${app.url}/admin/spin-wheel-test`);
  await radio(page, /10 Entries/).click();
  await button(page, 'Open spin popup').click();
  await button(page, /^SPIN (NOW|AGAIN)/i).click();
  await logged(page, 'Won 10 entries');
  assert.equal((await requests('award_daily_spin_entries')).length, 0);
  assert.deepEqual(errors, []);
  await page.context().close();
});

test('a test push arrives and opens its deal; without the permission there is no token', async () => {
  for (const answer of ["Don't allow", 'Allow']) {
    const { page } = await asAdmin('fire-notification');
    await radio(page, /^#1\b/).click();
    await button(page, 'Send real test push (#1)').click();
    const asin = /B0\w{8}/.exec(await radio(page, /^#1\b/).innerText())?.[0];
    await page.getByRole('button', { name: answer, exact: true }).click();
    if (answer === 'Allow') {
      await page.getByRole('button', { name: 'OK', exact: true }).click();
      await page.getByTestId('notification-banner').click();
      await page.waitForURL(new RegExp(`/deal/${asin}`));
    } else {
      await page.getByText('This device has no push token').waitFor();
    }
    await page.context().close();
  }
});

test('streamer mode hides the aids of the top deals, and the scroll button leads down a list', async () => {
  const { page } = await asAdmin('ui-debug');
  await page.getByRole('switch', { name: 'Scroll to bottom FAB' }).click();
  await page.getByText('2 active').waitFor();
  await page.goto(`${app.url}/top`);
  await page.getByTestId('scroll-indicator-overlay').click();
  const jump = page.getByLabel('Jump to last curated deal');
  await jump.waitFor();
  await tab(page, 'Profile').click();
  await page.getByRole('switch', { name: 'Streamer Mode' }).click();
  await jump.waitFor({ state: 'detached' });

  await button(page, 'Fire Test Notification').click();
  await radio(page, /^#0\b/).waitFor();
  await button(page, 'Scroll to bottom').click();
  await radio(page, /^#49\b/).waitFor();
  await page.context().close();
});

test('both glass bars follow a finger and the keyboard, also with less motion', async () => {
  const { page, errors } = await app.visit('/admin/design-system/GlassTabBar', {
    as: 'admin',
    reducedMotion: 'reduce',
  });
  async function moveTo(target: Locator) {
    const box = (await target.boundingBox())!;
    await page.mouse.move(box.x + box.width / 2, box.y + box.height / 2, { steps: 8 });
  }
  for (const bar of [page.getByTestId('glass-bar'), page.getByTestId('glass-rail')]) {
    const tabs = bar.getByRole('tab');
    const expectSelected = (label: string) =>
      eventually(async () => assert.equal(await bar.getByRole('tab', { selected: true }).innerText(), label));
    await tabs.first().hover();
    await page.mouse.down();
    await moveTo(tabs.nth(2));
    await page.mouse.up();
    await expectSelected('Brands');
    await tabs.nth(1).press('Enter');
    await expectSelected('News');
  }
  assert.deepEqual(errors, []);
  await page.context().close();
});
