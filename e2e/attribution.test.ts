/*
 * Starts the app in a browser with different attribution answers and checks what follows, both in
 * the page and in the test backend. Each test sets the attribution through `app.control` before
 * its first visit, adds faults if it wants any, and then opens a page. Results are read from two
 * sides: the tables, events and requests that the backend recorded, and the list of pending work
 * that the app keeps in localStorage. Work that may still be under way is polled with
 * `eventually`; plain assertions follow once such a wait has shown that the work is done.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';

import type { Page } from 'playwright-core';

import { eventually } from './eventually';
import { testApp } from './fixture';
import { goToFeed } from './homeFeed';

const app = testApp();

type Row = Record<string, unknown>;

const CAMPAIGN = { launch: 'first', mediaSource: 'tiktok', campaign: 'spring', referralCode: 'mia' };

const rows = (table: string) => app.control<Row[]>('GET', `tables/${table}`);
const reported = (name: string) => app.control<Row[]>('GET', `events?service=posthog&name=${name}`);
const requests = (path: string) => app.control<Row[]>('GET', `requests?method=POST&path=${path}`);

/**
 * The stored value is JSON within JSON: the outer parse gives a string, the inner one the object
 * that holds `pending`. As long as the key is absent the parse throws, which counts as one more
 * failed try. The order of the tasks matters to `deepEqual`.
 */
const expectPending = (page: Page, tasks: string[]) =>
  eventually(async () => {
    const work = await page.evaluate(
      () => localStorage['korvanta/app-preferences/appsflyer_first_launch_work'],
    );
    assert.deepEqual(JSON.parse(JSON.parse(work)).pending, tasks);
  });

test("a first launch opens the campaign's deal over home, and a second start repeats nothing", async () => {
  // The link has to name a deal that the backend really has, so one is fetched for its asin and
  // hash.
  const deals = await (await fetch(`${app.url}/rest/deals?limit=1`)).json();
  await app.control('PUT', 'attribution', {
    ...CAMPAIGN,
    link: `/dp/${deals[0].asin}?dealHash=${deals[0].deal_hash}`,
  });
  const { page, errors } = await app.visit('/');
  await page.waitForURL(/\/deal\//);
  // Going back has to find home with Discover selected, which shows that the deal was opened over
  // home and not in its place.
  await page.getByRole('button', { name: /back/i }).first().click();
  await page.getByRole('tab', { name: 'Discover', selected: true }).waitFor();
  // Without this wait the reload could cut off work of the first launch.
  await eventually(async () => assert.equal((await rows('device_ad_ids')).length, 1));

  await page.reload();
  await eventually(async () => assert.equal((await reported('referral_code_used')).length, 1));
  const registrations = await rows('attribution_registrations');
  assert.deepEqual(
    registrations.map((row) => [row.media_source, row.campaign]),
    [['tiktok', 'spring']],
  );
  assert.equal((await rows('app_referrals')).length, 1);
  assert.equal((await rows('device_ad_ids')).length, 1);
  assert.match(page.url(), /\/home$/);
  assert.deepEqual(errors, []);
  await page.close();
});

test('what failed at the first launch is done at the next, and nothing else', async () => {
  await app.control('PUT', 'attribution', CAMPAIGN);
  await app.control('POST', 'faults', { path: '*/attribution/register', status: 400 });
  await app.control('POST', 'faults', { path: '*/insert_app_referral_if_not_exists', status: 500 });
  const { page, errors } = await app.visit('/');
  await eventually(async () => {
    assert.match(errors.join(), /register \(first_launch\) failed/);
    assert.match(errors.join(), /Failed to insert app referral/);
  });
  await expectPending(page, ['register', 'referral']);
  // This event is reported although both tasks failed. It is counted again after the reload, where
  // a second one would mean that finished work was repeated.
  await eventually(async () => assert.equal((await reported('appsflyer_attribution_received')).length, 1));

  await app.control('DELETE', 'faults');
  await page.reload();
  await expectPending(page, []);
  await eventually(async () => assert.equal((await reported('attribution_tag_resolved')).length, 1));
  assert.equal((await rows('attribution_registrations')).length, 1);
  assert.equal((await rows('app_referrals')).length, 1);
  assert.equal((await reported('appsflyer_attribution_received')).length, 1);
  await page.close();
});

test("a link with somebody else's session signs nobody in, and its tokens are kept nowhere", async () => {
  // The tokens come from the backend itself. With invented ones, a sign-in that was tried and
  // refused could pass for a link that was ignored.
  const answer = await fetch(`${app.url}/supabase/auth/v1/signup`, {
    method: 'POST',
    headers: { apikey: 'development-anon-key' },
    body: JSON.stringify({ email: 'stranger@example.com', password: 'a-long-Password-1' }),
  });
  const { access_token: token, refresh_token: renewal } = await answer.json();
  const link = `korvanta://#access_token=${token}&refresh_token=${renewal}`;
  await app.control('PUT', 'attribution', { launch: 'first', link, opens: 'now' });
  const { page } = await app.visit('/');

  // That nothing was stored or requested proves something only after the link has been handled, so
  // both waits come before those checks.
  await expectPending(page, []);
  await eventually(async () => assert.equal((await reported('appsflyer_deep_link_opened')).length, 1));
  assert.ok(!(await page.evaluate(() => JSON.stringify(localStorage))).includes(token));
  assert.deepEqual(await requests('/auth/v1/token'), []);
  await page.close();
});

test('a link to an unknown place that comes over a deal leads back to the one set of tabs', async () => {
  await app.control('PUT', 'attribution', { launch: 'ordinary', link: '/nowhere', opens: 'now' });
  // Init scripts and routes act on what is loaded after they are set, so the page is first opened
  // elsewhere and the app loaded by the `goto` below.
  const { page } = await app.visit('/health');
  // On a busy machine the way to a deal takes longer than the app waits for this answer.
  await page.addInitScript('AbortSignal.timeout = () => new AbortController().signal');
  const report = page.waitForRequest('**/attribution-service/launch');
  // Holds the launch request back: the route handler only stores the function that lets it
  // continue, and the request hangs until `deliver()` is called with the deal already open.
  let deliver = () => {};
  await page.route('**/attribution-service/launch', (route) => void (deliver = () => route.continue()));
  await page.goto(app.url);
  await report;
  await goToFeed(page);
  await page.getByTestId('deal-list-item').first().click();
  await page.waitForURL(/\/(deal\/|brand-funnel)/);
  deliver();
  await page.waitForURL(/\/home$/);
  // A second home laid over the first would bring its own tabs, and the count would be 2.
  assert.equal(await page.locator('[role=tab]', { hasText: 'Discover' }).count(), 1);
  await page.close();
});
