/*
 * Drives the app in a browser against a development backend to check where a tapped push leads,
 * when a shopper is asked about permission, and whose push token is stored. The tests work with
 * two pages of one browser context: a control page, on which permissions are set and pushes are
 * sent, and the app's page beside it. startWith builds that pair and hands back the app's page
 * with a press function bound to the control page. Results are read from the screen and, through
 * app.control, from the backend's tables, events and requests, with retries where they may arrive
 * late.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';

import type { Page } from 'playwright-core';

import { answerEmailQuestion, fillSignUp, signOut } from './accountSteps';
import { eventually, until } from './eventually';
import { testApp } from './fixture';
import { leaveAndReturn, selectedTab, tab } from './pageSteps';

const app = testApp();

const rows = (table: string) => app.control<Record<string, unknown>[]>('GET', `tables/${table}`);
/**
 * The whole table is compared, so the expected list has to be in alphabetical order and grows with
 * the test: two pushes that were tapped give arrived, arrived, click, click.
 */
const expectActions = (actions: string[]) =>
  eventually(async () =>
    assert.deepEqual((await rows('notification_actions')).map(({ action }) => action).sort(), actions),
  );

/** By keyboard: two quick presses of a pointer on one spot count as one double press. */
const likeFirst = (page: Page) =>
  page
    .getByTestId('home-deals')
    .getByRole('button', { name: 'Like deal', exact: true })
    .first()
    .press('Enter');

/** Mia's app, or a guest's, started after the permission was set on the control page beside it. */
async function startWith(permission: 'granted' | 'denied', shopper: { as?: string } = { as: 'mia' }) {
  const { page: control } = await app.visit('/control', shopper);
  const showTab = () => control.getByRole('tab', { name: 'Notifications' }).click();
  // Each press selects the Notifications tab first, so it works whichever tab the control page was
  // showing.
  const press = async (name: string) => {
    await showTab();
    await control.getByRole('button', { name, exact: true }).click();
  };
  await press(permission);
  const page = await control.context().newPage();
  await page.goto(app.url);
  await selectedTab(page, 'Discover').waitFor();
  // A token is expected only where permission was given. An empty table reads as the text
  // "undefined", which does not match, so the check is tried again. Calling this with "granted"
  // for anybody but Mia would not get past it.
  if (permission === 'granted') {
    await eventually(async () => assert.match(String((await rows('push_tokens'))[0]?.owner), /^mia@/));
  }
  return { page, press };
}

test('a tapped push opens its deal, past an open sheet, and never a foreign link; others lead to their tab', async () => {
  const { page, press } = await startWith('granted');
  await tab(page, 'Community').click();
  await page.getByTestId('community-sort-button').click();
  await page.getByTestId('community-sort-top').waitFor();
  // The sort sheet is still open on the app's page while the push is sent, so the tap has to lead
  // past it.
  await press('Send a deal with a foreign link');
  await page.getByTestId('notification-banner').click();
  await page.waitForURL(/\/deal\//);
  await expectActions(['arrived', 'click']);
  await page.getByTestId('notification-cover').waitFor({ state: 'detached' });
  await page.getByTestId('community-sort-top').waitFor({ state: 'detached' });

  await page.getByRole('button', { name: 'Go back' }).click();
  await selectedTab(page, 'Community').waitFor();
  // Hidden tabs are counted as well: a second Discover tab would mean that opening the deal had
  // stacked another set of tabs on the first.
  assert.equal(await page.getByRole('tab', { name: 'Discover', includeHidden: true }).count(), 1);

  await press('Send the top deals');
  await page.getByTestId('notification-banner').click();
  await selectedTab(page, 'Top Deals').waitFor();
  await expectActions(['arrived', 'arrived', 'click', 'click']);
  // The control page and the app's page: neither tap, nor the foreign link, has opened a third.
  assert.equal(page.context().pages().length, 2);

  await press('Send a deal of another country');
  await page.getByTestId('notification-banner').click();
  await page.getByText('No deals available').waitFor();
  // Long before it gives up waiting for its page.
  await page.getByTestId('notification-cover').waitFor({ state: 'detached', timeout: 5000 });
  await page.context().close();
});

test('a tap that starts the app opens its deal over home, once', async () => {
  const { page: first, press } = await startWith('granted');
  const context = first.context();
  // With the app's page gone, only the control page keeps the context alive, and the next push
  // meets no running app.
  await first.close();
  // The wait for the new page is set up before the press, since a page that opened in between
  // would be missed.
  const [page] = await Promise.all([
    context.waitForEvent('page'),
    press('Start the app by a deal with a receipt'),
  ]);
  await page.waitForURL(/\/deal\//);
  await expectActions(['arrived', 'click']);
  await page.getByRole('button', { name: /back/i }).first().click();
  await selectedTab(page, 'Discover').waitFor();

  // A second start must not open the same deal again: the app comes up on Discover, with still one
  // receipt and no further action.
  await page.goto(app.url);
  await selectedTab(page, 'Discover').waitFor();
  const receipts = 'requests?method=POST&path=record_verified_notification_open';
  await eventually(async () => assert.equal((await app.control<unknown[]>('GET', receipts)).length, 1));
  await expectActions(['arrived', 'click']);
  await context.close();
});

test('who has refused notifications is asked once after a like, and again after having allowed them', async () => {
  // A badge for the like would take the prompts' turn.
  await app.control('PUT', 'flags/profile-badges-v2', { value: false });
  const { page, press } = await startWith('denied');
  const reported = (name: string) => app.control<unknown[]>('GET', `events?service=posthog&name=${name}`);
  // Holds the first like back until the app has stored a permission status.
  await page.waitForFunction(
    () => localStorage['korvanta/default/notification_permission:last_known_status'],
  );

  await likeFirst(page);
  await page.getByRole('button', { name: 'Turn notifications on' }).click();
  await page.getByRole('button', { name: 'Allow', exact: true }).click();
  await eventually(async () => assert.equal((await reported('notification_permission_changed')).length, 1));

  await press('denied');
  await likeFirst(page);
  await page.getByRole('button', { name: 'Not now' }).click();
  await likeFirst(page);
  // Three likes, two prompts: the first like leads to "Allow", the second to "Not now", and the
  // third brings none. The third like is waited for before the prompts are counted.
  await eventually(async () => assert.equal((await reported('liked_deal')).length, 3));
  assert.equal((await reported('notification_reenable_prompt_shown')).length, 2);
  assert.equal((await reported('notification_reenable_prompt_dismissed')).length, 1);
  await page.context().close();
});

test('who joins by a like answers the question about mails first, and is asked at the next like', async () => {
  await app.control('PUT', 'flags/profile-badges-v2', { value: false });
  // The like is saved when the sign-up has left the screen.
  await app.control('POST', 'faults', { method: 'POST', path: '*liked_products', delayMs: 1500 });
  // The empty object takes the place of the default shopper, which makes this visitor a guest.
  const { page } = await startWith('denied', {});
  await likeFirst(page);
  await fillSignUp(page, 'lena@korvanta.example', 'long-enough');
  // The like has to be reported while the question about mails is still unanswered, so that the
  // two really meet.
  await eventually(async () =>
    assert.equal((await app.control<unknown[]>('GET', 'events?service=posthog&name=liked_deal')).length, 1),
  );
  await answerEmailQuestion(page);
  await likeFirst(page);
  await page.getByRole('button', { name: 'Turn notifications on' }).waitFor();
  await page.context().close();
});

test('a sign-out does not wait for a silent backend, and the phone is nobody’s once the app is back', async () => {
  const { page } = await startWith('granted');
  await tab(page, 'Profile').click();
  const procedures = '/supabase/rest/v1/rpc';
  await app.control('POST', 'faults', {
    path: `${procedures}/unlink_push_token`,
    delayMs: 30_000,
    status: 500,
  });
  // The call that would give the token to someone else is dropped too, so Mia still owns it after
  // signing out.
  await app.control('POST', 'faults', { path: `${procedures}/reassign_push_token`, drop: true, times: 99 });
  const begin = Date.now();
  await signOut(page);
  // The unlink call is held for 30 seconds, so finishing within 20 shows that the sign-out did not
  // wait for its answer.
  assert.ok(Date.now() - begin < 20_000);
  assert.match(String((await rows('push_tokens'))[0]?.owner), /^mia@/);
  await app.control('DELETE', 'faults');
  // Only a row whose owner is null will do. A missing row gives undefined, and the app is sent
  // away and brought back once more.
  await until(
    async () => (await rows('push_tokens'))[0]?.owner === null,
    async () => {
      await leaveAndReturn(page);
      // The app hears of a return a moment later, unless it leaves again by then.
      await page.waitForResponse(/reassign_push_token/, { timeout: 2_000 }).catch(() => {});
    },
  );
  await page.context().close();
});
