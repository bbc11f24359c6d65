/*
 * Takes a new shopper through the tutorial in three settings: with no arm of the flag set, with
 * the sign-up arm, and with a failing backend. `setArm`, the campaign link and the first deal are
 * prepared before `visit`, because the app starts with them. `next`, `swipe` and `press` then move
 * between slides, and the outcome is read from the backend's tables and events, the address and
 * the browser's storage.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';

import type { Page } from 'playwright-core';

import { button, signUp } from './accountSteps';
import { eventually } from './eventually';
import { testApp } from './fixture';

const app = testApp();

type Row = Record<string, unknown>;

const rows = (table: string) => app.control<Row[]>('GET', `tables/${table}`);
/**
 * Without a payload the key drops out of the JSON body.
 */
const setArm = (value: unknown, payload?: object) =>
  app.control('PUT', 'flags/onboarding-refresh-v2', { value, payload });
const shown = (page: Page, step: string) => page.getByTestId(`onboarding-${step}`).waitFor();
const press = (page: Page, name: string) => page.getByTestId(`onboarding-${name}`).click();
const ended = (page: Page) => page.getByTestId('onboarding').waitFor({ state: 'detached' });

/**
 * `steps` names the slides that are expected to come, not the one at hand: from the first slide,
 * `next(page, 'search', 'stores')` presses twice and ends on the stores.
 */
async function next(page: Page, ...steps: string[]) {
  for (const step of steps) {
    // The second press is not for the slide that has just come.
    await page.getByTestId('onboarding-next-button').dblclick();
    await shown(page, step);
  }
}

/**
 * A negative `by` moves the finger left, to the following slide; a positive one goes back. The
 * start, 195, is the middle of the 390 pixel wide phone.
 */
async function swipe(page: Page, from: string, by: number) {
  await page.getByTestId(`onboarding-${from}`).hover();
  const { y } = (await page.getByTestId(`onboarding-${from}`).boundingBox())!;
  await page.mouse.move(195, y + 10);
  await page.mouse.down();
  await page.mouse.move(195 + by, y + 10, { steps: 6 });
  await page.mouse.up();
}

/**
 * Ends in a query, so it fits behind `/dp/` as well as `/deal/`.
 */
async function firstDeal(): Promise<string> {
  const [deal] = await (await fetch(`${app.url}/rest/deals?limit=1`)).json();
  return `${deal.asin}?dealHash=${deal.deal_hash}`;
}

test("without an arm: the older tutorial with notifications and a friend's code, then the campaign's link, once", async () => {
  await app.control('PUT', 'attribution', { launch: 'first', link: `/dp/${await firstDeal()}` });
  const { page, errors } = await app.visit('/', { firstRun: true });
  await page.getByRole('heading', { name: /We're a Free App/ }).waitFor();
  // There is nothing to go back to from the first slide, so it must stay: the swipe starts from
  // it.
  await page.keyboard.press('Escape');
  await swipe(page, 'welcome', -150);
  await swipe(page, 'features', 150);
  await shown(page, 'welcome');
  await next(page, 'features', 'promo-codes', 'notifications');
  await page.getByTestId('notification-allow-button').click();
  await page.getByRole('alertdialog').getByRole('button', { name: 'Allow', exact: true }).click();

  await page.getByTestId('onboarding-rate-us-skip').waitFor();
  // Here Escape goes back to the notifications. They are allowed by now, so the button leads
  // straight on to the rating.
  await page.keyboard.press('Escape');
  await press(page, 'next-button');
  await press(page, 'rate-us-skip');
  await press(page, 'referral-reveal');
  const code = page.getByPlaceholder('Enter friend code');
  await code.fill('nobody');
  await page.getByText("This isn't a valid referral code").waitFor();
  // Quotes, spaces and capitals do not count: the code is stored as "mia".
  await code.fill(' "Mia" ');
  await page.getByText('You and your friend Mia will').waitFor();
  // The campaign's link has to wait: the address is still the home page and changes to the deal
  // only after the last slide.
  assert.match(page.url(), /\/home$/);
  await button(page, 'Unlock Rewards').dblclick();
  await page.waitForURL(/\/deal\//);

  await eventually(async () => {
    const events = await app.control<Row[]>('GET', 'events?service=posthog');
    // Just one of the two groups matches, and `join` turns the other into nothing:
    // `onboarding_step_rate_us` gives "rate_us". Other events give an empty list, which `flatMap`
    // drops.
    const steps = events.flatMap(
      ({ name }) => /onboarding_step_(.+)|user_(completed)_onb/.exec(String(name))?.slice(1).join('') ?? [],
    );
    // The log has the newest first. The swipe back to the welcome slide adds no second "welcome",
    // while going back from the rating does add a second "notifications".
    assert.deepEqual(steps.reverse(), [
      'welcome',
      'features',
      'features',
      'promo_codes',
      'notifications',
      'rate_us',
      'notifications',
      'rate_us',
      'referrals',
      'completed',
    ]);
  });
  // One token, though the notifications slide was passed twice, and one referral, though its
  // button was pressed twice.
  assert.equal((await rows('push_tokens')).length, 1);
  assert.deepEqual(
    (await rows('app_referrals')).map((row) => row.code),
    ['mia'],
  );

  await page.goto(app.url);
  // The press waits for the app to be up; `count` alone would find no tutorial on a page that is
  // still loading.
  await page.getByRole('tab', { name: 'Discover', selected: true }).click();
  assert.equal(await page.getByTestId('onboarding').count(), 0);
  assert.deepEqual(errors, []);
  await page.close();
});

test('the sign-up arm: answers outlive a restart and reach the new account', async () => {
  await setArm('test-signup', { slides: { features: false, promoCodes: false, notifications: false } });
  const { page, errors } = await app.visit('/', { firstRun: true });
  await next(page, 'search', 'stores');
  await press(page, 'store-target');
  await press(page, 'preferences-continue');
  await shown(page, 'memberships');

  // The tutorial starts over, but the store chosen before is not pressed again: a second press
  // could undo it. It must still be in what is uploaded at the end.
  await page.reload();
  await next(page, 'search', 'stores');
  await press(page, 'preferences-continue');
  await press(page, 'amazon_prime-yes');
  const answer = page.getByTestId('onboarding-amazon_prime-yes').getByText('Yes', { exact: true });
  // The label must fit its box and not be cut off.
  assert.ok(await answer.evaluate((label) => label.scrollWidth <= label.clientWidth));
  await press(page, 'preferences-continue');
  await press(page, 'referral-primary-button');
  // Set up before signing up and awaited only afterwards, so that the upload cannot slip by in
  // between.
  const uploaded = page.waitForResponse((answer) =>
    /^{"data":{"onboarding_shopping/.test(answer.request().postData() ?? ''),
  );
  await signUp(page, 'lena@example.com', 'a-long-Password-1');
  await ended(page);

  const { stores, memberships } = (await (await uploaded).json()).user_metadata
    .onboarding_shopping_preferences_v1;
  assert.deepEqual([stores.value, memberships.value.amazon_prime], [['target'], 'yes']);
  assert.deepEqual(errors, []);
  await page.close();
});

test('with a failing backend everything can be passed over, and the deal that started the app is there', async () => {
  await setArm(true, { slides: { features: false, promoCodes: false, search: false } });
  const { page } = await app.visit(`/deal/${await firstDeal()}`, { firstRun: true });
  await next(page, 'notifications');
  await page.keyboard.press('Escape');
  await shown(page, 'welcome');
  await next(page, 'notifications');
  // Begins only once the app has loaded, and hits the account service alone, not the deals.
  await app.control('POST', 'faults', { path: '/supabase/*', status: 500, times: 100 });
  await page.getByTestId('notification-deny-button').click();
  await press(page, 'preferences-skip');
  await shown(page, 'memberships');
  await page.keyboard.press('Escape');
  await shown(page, 'stores');
  await press(page, 'preferences-skip');
  await shown(page, 'memberships');
  await press(page, 'preferences-skip');
  await press(page, 'referral-reveal');
  await page.getByPlaceholder('Enter friend code').fill('mia');
  // The code exists, but the lookup fails, so it is shown as not valid. It is kept all the same:
  // after the faults are lifted and the page reloaded, it must reach the table below.
  await page.getByText("This isn't a valid referral code").waitFor();
  await button(page, 'Skip for now').click();
  await ended(page);

  assert.match(page.url(), /\/deal\//);
  // The stored value is itself JSON, a string in quotes, hence the doubled quotes.
  assert.equal(
    await page.evaluate(() => localStorage['korvanta/default/onboarding_flow:is_completed']),
    '"true"',
  );

  await app.control('DELETE', 'faults');
  await page.reload();
  await eventually(async () =>
    assert.deepEqual(
      (await rows('app_referrals')).map((row) => row.code),
      ['mia'],
    ),
  );
  await page.close();
});
