/*
 * Tests the admin's diagnostic pages in a browser: the network logger, the storage explorer,
 * memory samples, the choice of update channel and the update proof. Many checks look past the
 * page into localStorage, through stored, because what is kept there matters as much as what is
 * drawn. The tests of channels and of the proof first switch updates on from the control page with
 * switchUpdatesOn, and take the expected update ids from the backend's own seed.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';

import type { Page } from 'playwright-core';

import { button, signOut } from './accountSteps';
import { eventually } from './eventually';
import { testApp } from './fixture';
import { confirm } from './pageSteps';
import { channelUpdates } from '../dev-backend/seed/updates';

const app = testApp();

/**
 * The same words can also stand in hidden parts of the document, so only visible matches count,
 * and the first of them is taken.
 */
const text = (page: Page, shown: string | RegExp) => page.getByText(shown).filter({ visible: true }).first();
const stored = (page: Page, key: string) =>
  page.evaluate((name) => localStorage.getItem(`korvanta/default/${name}`), key);

test('requests are captured without their credentials, and go with the account', async () => {
  const { page, errors } = await app.visit('/admin/network-logger', {
    as: 'admin',
    permissions: ['clipboard-read', 'clipboard-write'],
  });
  await button(page, 'Enable capture').click();
  // The height of the controls is noted before requests come in. It must be the same afterwards,
  // or the growing list would have moved the page under the reader.
  const topOfControls = async () => (await button(page, 'Settings').boundingBox())?.y;
  const top = await topOfControls();
  await button(page, 'Settings').click();
  await page.getByRole('switch', { name: 'Capture bodies + headers' }).click();

  // Makes one failure on purpose. Its word 'mislaid' serves below as the mark of a captured body.
  await page.route('**/rest*/**/brands**', (route) =>
    route.fulfill({ status: 404, json: { error: 'mislaid' } }),
  );
  await page.goto(`${app.url}/brands`);
  await eventually(async () => assert.match((await stored(page, 'admin:network_log:buffer')) ?? '', /404/));
  // Returns to the logger without a reload, because captured bodies do not survive one, as the end
  // of this test shows. pushState raises no popstate by itself, so the event is sent by hand for
  // the router to notice.
  await page.evaluate(() => {
    history.pushState(null, '', '/admin/network-logger');
    dispatchEvent(new PopStateEvent('popstate'));
  });
  // Requests that come in meanwhile leave the list at its top.
  await page.getByTestId('request').first().waitFor();
  await eventually(async () => assert.equal(await topOfControls(), top));
  const openFailed = async () => {
    await page.getByRole('button', { name: /^Error \d/ }).click();
    await page.getByTestId('request').getByRole('button').first().click();
    await text(page, 'errorMessage').waitFor();
  };
  await openFailed();
  await text(page, /mislaid/).waitFor();
  await page.getByRole('button', { name: /^All \d/ }).click();
  await button(page, 'Copy').first().click();
  await button(page, 'Copied').waitFor();
  const copy = await page.evaluate(() => navigator.clipboard.readText());
  assert.match(copy, /\[redacted]/);
  assert.doesNotMatch(copy + (await page.locator('body').innerText()), /eyJ/);
  // The stored copy must hold neither credentials nor the body, although the page has just shown
  // that body.
  assert.doesNotMatch((await stored(page, 'admin:network_log:buffer'))!, /eyJ|mislaid/);

  await page.reload();
  // The entry itself is still there after the reload, while its body and headers are gone.
  await openFailed();
  assert.equal(await page.getByText(/mislaid|request headers/).count(), 0);

  await page.goto(`${app.url}/profile`);
  await signOut(page);
  // An emptied buffer and a removed one both pass, since null is read as empty text.
  assert.doesNotMatch((await stored(page, 'admin:network_log:buffer')) ?? '', /endpoint/);
  assert.equal(await stored(page, 'network-logger-settings'), null);
  // The failures that this test caused itself are left out; any other error still counts.
  assert.deepEqual(
    errors.filter((error) => !/404|brands/i.test(error)),
    [],
  );
  await page.close();
});

test('storage hides the session and forgets a key, and memory fills', async () => {
  const { page, errors } = await app.visit('/admin/storage-explorer', { as: 'admin' });
  await text(page, '[redacted]').waitFor();
  // Plants a key directly in localStorage and takes the value of the session along for the search
  // below.
  const session = await page.evaluate(() => {
    localStorage['korvanta/default/leftover'] = '"not json"';
    return Object.entries(localStorage).find(([key]) => key.endsWith('auth-token'))![1] as string;
  });
  // A piece of 15 characters from within the hidden session must find nothing, or the search would
  // reveal what the list conceals.
  await page.getByPlaceholder('Search keys or values…').fill(session.slice(30, 45));
  await text(page, 'No entries match your search').waitFor();
  // The key was written past the app, so the page is loaded anew to list it. The search then finds
  // it by its value and in other letter case.
  await page.reload();
  await page.getByPlaceholder('Search keys or values…').fill('NOT J');
  await button(page, 'Delete leftover').click();
  await confirm(page, 'Delete');
  await text(page, '0 categories').waitFor();
  assert.equal(await stored(page, 'leftover'), null);

  await page.goto(`${app.url}/admin/memory`);
  await text(page, /s · \(profile\)\/admin\/memory/).waitFor();
  await eventually(async () => {
    const samples = await app.control<unknown[]>('GET', 'events?service=posthog&name=admin_memory_sample');
    assert.ok(samples.length > 0);
  });
  assert.deepEqual(errors, []);
  await page.close();
});

async function switchUpdatesOn(page: Page) {
  await page.getByRole('tab', { name: 'Updates' }).click();
  await button(page, 'Updates are off in this browser').click();
}

test('an admin restarts into another channel and finds the way back', async () => {
  const { page } = await app.visit('/control', { as: 'admin' });
  await switchUpdatesOn(page);
  // A number in place of the list of previews makes the first load fail. The route serves once, so
  // Refresh gets the backend's real answer.
  await page.route('**/preview-otas*', (route) => route.fulfill({ json: { previews: 7 } }), { times: 1 });
  await page.goto(`${app.url}/admin/ota-info`);
  await text(page, /^Failed to load previews/).waitFor();
  await button(page, 'Refresh').click();
  assert.ok(await page.getByRole('radio', { name: /PR #418/ }).isDisabled());
  await button(page, 'Find preview OTA by PR number').click();
  // Only the number may count: the sign and the word around it must not keep PR 418 from being
  // found.
  await page.getByPlaceholder('PR number').fill('#418 please');
  await page.keyboard.press('Enter');
  await text(page, 'PR #418 needs the 2.0 binary · this build is 1.0.').waitFor();

  // Choosing a channel restarts the page. The wait for load begins together with the press, since
  // a wait started afterwards could miss it.
  await Promise.all([page.waitForEvent('load'), page.getByRole('radio', { name: /^beta/ }).click()]);
  await page.goto(`${app.url}/admin/ota-info`);
  for (const shown of [
    'OTA live',
    channelUpdates.get('beta')!,
    'manual_check_ok',
    'manual_reload_starting',
  ]) {
    await text(page, shown).waitFor();
  }
  // The way back: the build's default must lead to the production channel again.
  await page.getByRole('radio', { name: /^Build default/ }).click();
  await text(page, 'Currently on production').waitFor();
  await button(page, 'Check for OTA update').click();
  await text(page, 'Update available').waitFor();
  await page.close();
});

test('the proof passes for the expected update alone', async () => {
  const { page } = await app.visit('/control');
  await switchUpdatesOn(page);
  // An update that runs in a build which has marked itself for test runs.
  await page.evaluate(() => {
    const values = {
      'default/revyl_ota_e2e_shell': [location.host, '1', '1.0'],
      'updates/running': { manifest: { id: 'earlier', createdAt: '2026-01-01' } },
    };
    // Each value is encoded twice: the inner call turns it into JSON text, the outer one stores
    // that text as a JSON string. ['a'] thus becomes a quoted string with escaped quotes inside.
    for (const [key, value] of Object.entries(values))
      localStorage[`korvanta/${key}`] = JSON.stringify(JSON.stringify(value));
  });
  const proof = `${app.url}/revyl-ota-proof?runtime=1.0`;
  const status = (shown: string) => page.getByTestId('revyl-ota-proof-status').getByText(shown).waitFor();

  await page.goto(`${proof}&expected=${channelUpdates.get('beta')}`);
  await status('ERROR');
  // The page leaves this address by itself, so the test goes on as soon as the navigation is
  // committed and then waits for the query to disappear.
  await page.goto(`${proof}&expected=${channelUpdates.get('staging')}`, { waitUntil: 'commit' });
  await page.waitForURL((address) => !address.search);
  await page.goto(proof);
  await status('PASS');
  // The expected update must not remain in storage after a pass, where it could affect a later
  // proof.
  assert.equal(await stored(page, 'revyl_ota_proof_expected_update'), null);
  await page.close();
});
