import assert from 'node:assert/strict';
import { test } from 'node:test';

import type { Page } from 'playwright-core';

import { atLeast, eventually } from './eventually';
import { testApp } from './fixture';
import { leaveAndReturn, selectedTab } from './pageSteps';

const app = testApp();

/** A browser with updates switched on, on the control page. */
async function shopperWithUpdates() {
  const { page } = await app.visit('/control');
  await page.getByRole('tab', { name: 'Updates' }).click();
  await page.getByRole('button', { name: 'Updates are off in this browser' }).click();
  await page.getByRole('button', { name: 'Updates are on in this browser' }).waitFor();
  return page;
}

/** On a busy machine the gate's three seconds can pass before anything has arrived, so here they last longer. */
async function stretchGate(page: Page) {
  await page.addInitScript(`{
    const [now, wait] = [Date.now(), setTimeout];
    Date.now = () => now;
    window.setTimeout = (run, ms, ...rest) => wait(run, ms === 3000 ? 25000 : ms, ...rest);
  }`);
}

/** The events of the update log, oldest first. */
const logOf = (page: Page) =>
  page.evaluate(() => {
    const entries: { event: string }[] = JSON.parse(
      JSON.parse(localStorage['korvanta/default/ota_logs'] ?? '"[]"'),
    );
    return entries.map(({ event }) => event).reverse();
  });

const expectLogged = (page: Page, event: string, times = 1) =>
  eventually(async () => assert.equal((await logOf(page)).filter((each) => each === event).length, times));

const reported = (name: string) => app.control<unknown[]>('GET', `events?service=posthog&name=${name}`);

const checks = () =>
  app.control<{ status?: number; headers: Record<string, string> }[]>('GET', 'requests?path=/updates/check');

test('an update restarts the app once behind its skeleton, and the link is still followed', async () => {
  await app.control('PUT', 'flags/ota-reload-enabled', { value: true });
  await app.control('PUT', 'updates', { answer: 'update' });
  const page = await shopperWithUpdates();
  await stretchGate(page);
  await page.goto(`${app.url}/community`, { waitUntil: 'commit' });

  await selectedTab(page, 'Community').waitFor();
  await expectLogged(page, 'reload_starting');
  await expectLogged(page, 'app_launch_top_level', 2);
  await leaveAndReturn(page);
  await eventually(async () => assert.equal((await reported('ota_update_applied')).length, 1));
  await page.close();
});

test('an update that never comes to run is given up after two attempts', async () => {
  await app.control('PUT', 'flags/ota-reload-enabled', { value: true });
  await app.control('PUT', 'updates', { answer: 'broken' });
  const page = await shopperWithUpdates();
  await stretchGate(page);
  await page.goto(app.url, { waitUntil: 'commit' });

  await selectedTab(page, 'Discover').waitFor();
  await expectLogged(page, 'reload_loop_guard_tripped');
  await expectLogged(page, 'reload_starting', 2);
  await expectLogged(page, 'emergency_launch', 2);
  await page.close();
});

test('without the flag, failing downloads are tried again unseen, and the next start runs the update', async () => {
  const page = await shopperWithUpdates();
  await page.clock.install();
  await page.goto(app.url);
  await selectedTab(page, 'Discover').waitFor();

  // The check at launch has to end before the control page's order, or it would use that up.
  await eventually(async () => assert.equal((await checks())[0]?.status, 200));
  await app.control('PUT', 'updates', { answer: 'update', failingDownloads: 1 });
  await leaveAndReturn(page);
  await expectLogged(page, 'check_failed');
  await page.clock.fastForward(10_000);
  await expectLogged(page, 'downloaded_will_apply_next_launch');
  await expectLogged(page, 'app_launch_top_level');

  await page.reload();
  await eventually(async () => assert.equal((await reported('ota_update_applied')).length, 1));
  await page.close();
});

test('a start waits for no flags where updates did not restart the app last time', async () => {
  const page = await shopperWithUpdates();
  await page.goto(app.url);
  await page.waitForFunction(
    () => localStorage['korvanta/app-preferences/ota_reload_was_enabled'] === 'false',
  );
  await stretchGate(page);
  await app.control('POST', 'faults', { path: '/analytics/flags', delayMs: 60_000, times: 100 });
  await page.reload({ waitUntil: 'commit' });
  await selectedTab(page, 'Discover').waitFor({ timeout: 15_000 });
  await page.close();
});

test('an expired preview leads back to the ordinary channel and to the link', async () => {
  await app.control('PUT', 'updates', { answer: 'rollback' });
  const page = await shopperWithUpdates();
  await page.evaluate(() => (localStorage['korvanta/default/ota_channel_override'] = '"preview-pr-7"'));
  await page.goto(`${app.url}/community`);
  await selectedTab(page, 'Community').waitFor();
  await atLeast(1, checks);

  await app.control('DELETE', 'requests');
  await leaveAndReturn(page);
  await expectLogged(page, 'app_launch_top_level', 2);
  await selectedTab(page, 'Community').waitFor();
  await eventually(async () => {
    assert.deepEqual((await checks()).map(({ headers }) => headers['expo-channel-name']).reverse(), [
      'preview-pr-7',
      'production',
    ]);
  });
  await page.close();
});
