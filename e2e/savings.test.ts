import assert from 'node:assert/strict';
import { readFileSync } from 'node:fs';
import { test } from 'node:test';

import type { Page } from 'playwright-core';

import { button, field, signOut } from './accountSteps';
import { eventually } from './eventually';
import { testApp } from './fixture';
import { leaveAndReturn } from './pageSteps';

const app = testApp();

const shows = (page: Page, text: string | RegExp) => page.getByText(text, { exact: true }).last().waitFor();
const press = (page: Page, testId: string) => page.getByTestId(testId).click();
const accountAnswer = (page: Page, status: number) =>
  page.waitForResponse(
    (answer) => /^{"data":{"deal_pref/.test(answer.request().postData() ?? '') && answer.status() === status,
  );

test('the statement comes after a failure, and its receipt unlocks at midnight UTC and is shared', async () => {
  await app.control('POST', 'faults', { path: '*/user/savings', status: 500 });
  const { page } = await app.visit('/savings', { as: 'mia', timezoneId: 'America/Los_Angeles' });
  await shows(page, 'We couldn’t load your savings');
  await app.control('DELETE', 'faults');
  const now = new Date(Date.UTC(new Date().getUTCFullYear(), 10, 30, 23, 50));
  await page.clock.install({ time: now });
  await app.control('PUT', 'settings', { now });
  await button(page, 'Try again').click();
  await shows(page, 'TOP 13%');
  await shows(page, 'Saved deal');
  await button(page, 'Show more').click();
  await eventually(async () => assert.equal(await page.getByTestId('savings-purchase').count(), 30));

  assert.ok(await button(page, 'Your Korvanta Wrapped receipt unlocks December 1').isDisabled());
  await page.clock.fastForward('10:00');
  await button(page, 'Open your Korvanta Wrapped receipt').click();

  await page.route('**/*.ttf', (route) => route.abort());
  await button(page, 'Share your receipt').click();
  await page.getByRole('alertdialog').filter({ hasText: 'couldn’t share' }).getByRole('button').click();
  await page.unroute('**/*.ttf');
  const [download] = await Promise.all([
    page.waitForEvent('download'),
    button(page, 'Save to Photos').click(),
  ]);
  const picture = readFileSync(await download.path());
  assert.deepEqual([picture.readUInt32BE(16), picture.readUInt32BE(20)], [1200, 1950]);
  await page.close();
});

test('the announcement leads to the preferences, whose saves say where they are kept', async () => {
  const { page } = await app.visit('/profile', { as: 'mia', newToPreferences: true });
  await press(page, 'shopping-preferences-intro-cta');
  await press(page, 'preferences-section-blockedStores');
  await press(page, 'preference-blockedStores-ebay');
  await press(page, 'cancel-preferences-edit');
  await page.getByRole('dialog').waitFor({ state: 'detached' });
  await shows(page, 'No stores blocked.');

  await app.control('POST', 'faults', { path: '/supabase/auth/v1/user', method: 'PUT', status: 400 });
  await press(page, 'preferences-section-blockedStores');
  await press(page, 'preference-blockedStores-walmart');
  const refused = accountAnswer(page, 400);
  await press(page, 'save-shopping-preferences');
  await shows(page, 'Saved on this device. Account sync will retry when connected.');
  await refused;
  await app.control('DELETE', 'faults');
  const taken = accountAnswer(page, 200);
  await leaveAndReturn(page);
  await taken;
  await shows(page, 'Saved');
  await page.close();

  const second = await app.visit('/shopping-preferences', { as: 'mia' });
  await shows(second.page, 'Walmart');
  // The backend answers late, but it does answer.
  let answer = () => {};
  const hasAnswered = new Promise<void>((resolve) => (answer = resolve));
  await second.page.route('**/auth/v1/user', (route) => hasAnswered.then(() => route.continue()));
  await second.page.reload();
  await shows(second.page, /^Could not load all preferences/);
  await shows(second.page, 'Walmart');
  answer();
  await second.page.getByText(/^Could not load all preferences/).waitFor({ state: 'detached' });
  await second.page.close();
});

test('a guest ranks the priorities by mouse, arrows and keyboard', async () => {
  const { page, errors } = await app.visit('/shopping-preferences?section=priorities');
  const ranks = (name: string) => page.getByRole('checkbox', { name }).waitFor();
  for (const id of ['price', 'discount', 'brands']) await press(page, `preference-priorities-${id}`);
  await press(page, 'priority-up-brands');
  await ranks('2. Brands');
  await page.getByTestId('priority-handle-brands').press('ArrowUp');
  await ranks('1. Brands');

  await page.getByTestId('priority-handle-brands').hover();
  await page.mouse.down();
  await page.mouse.move(45, 600, { steps: 10 });
  await page.mouse.up();
  await ranks('3. Brands');
  await press(page, 'save-shopping-preferences');
  await shows(page, 'Saved on this device. Sign in to sync your preferences across devices.');
  assert.deepEqual(errors, []);
  await page.close();
});

test('the preferences do not wait for flags that never come', async () => {
  await app.control('POST', 'faults', { path: '/analytics*', status: 400 });
  const { page } = await app.visit('/shopping-preferences');
  await shows(page, 'No stores blocked.');
  await page.close();
});

test('a number is given and confirmed, and the profile follows', async () => {
  const { page } = await app.visit('/sms-phone-number', { as: 'mia' });
  const save = async (number: string) => {
    await field(page, 'Phone Number (optional)').fill(number);
    await button(page, 'Save').click();
  };
  await save('  ');
  await shows(page, 'Phone number is required');
  await save('415 555 0000');
  await shows(page, 'Please confirm SMS consent');
  await page.getByRole('checkbox').click();
  await save('415 555 0000');
  await shows(page, 'SMS setup could not be completed. Try again.');
  await save('415 555 0134');
  await field(page, 'Phone Number (optional)').fill('415 555 01');
  await shows(page, '+14155550134 - reply YES to confirm');
  await button(page, 'Refresh SMS confirmation').click();
  await shows(page, 'Still waiting for SMS confirmation');
  await button(page, 'Refresh SMS confirmation').click();
  await button(page, 'SMS confirmed').waitFor();
  await page.getByRole('checkbox', { checked: true, disabled: true }).waitFor();
  await button(page, 'Go back').click();
  await shows(page, 'SMS alerts enabled');
  await page.close();
});

test('a chosen icon outlasts a sign-out, and a reset brings back that of the team', async () => {
  await app.control('PUT', 'app-config/app_icon', { default: 'Summer', overrides: [] });
  const { page } = await app.visit('/app-icon', { as: 'mia' });
  const wears = (slug: string) =>
    page.locator(`link[rel~="icon"][href*="/${slug}."]`).waitFor({ state: 'attached' });
  await wears('summer');
  await page.getByRole('radio', { name: 'Style 10' }).click();
  await wears('kv-profile-10');

  await page.goto(`${app.url}/profile`);
  await signOut(page);
  await page.goto(`${app.url}/app-icon`);
  await page.getByRole('radio', { name: 'Style 10', checked: true }).waitFor();
  await wears('kv-profile-10');
  await button(page, 'Reset to automatic').click();
  await wears('summer');
  await page.close();
});
