import assert from 'node:assert/strict';
import { after, before, beforeEach, test } from 'node:test';

import { type App, openApp } from './fixture';

interface ReportedEvent {
  service: string;
  name: string;
  userId: string;
  properties: Record<string, unknown>;
}

let app: App;
before(async () => {
  app = await openApp();
});
after(() => app.close());

/** What can be set and read on the backend's control page. */
const control = async (method: string, path: string, body?: object) => {
  const reply = await fetch(`${app.url}/control/api/${path}`, { method, body: body && JSON.stringify(body) });
  assert.ok(reply.ok, `${method} ${path}`);
  return reply.json();
};
beforeEach(() => control('POST', 'reset'));

/** The events of this name, in the order in which they were reported, once there are so many. */
async function reported(name: string, count = 1): Promise<ReportedEvent[]> {
  for (let tries = 0; tries < 100; tries++) {
    const events: ReportedEvent[] = await control('GET', `events?name=${encodeURIComponent(name)}`);
    if (events.length >= count) return events.reverse();
    await new Promise((resolve) => setTimeout(resolve, 100));
  }
  throw new Error(`${name} was not reported ${count} times`);
}

test('screens are reported with the build and the guest, and without what a sign-in link carries', async () => {
  const { page, errors } = await app.visit('/home?code=secret&sort=new#access_token=secret');
  await page.getByRole('tab', { name: 'Profile' }).click();
  const screens = await reported('$screen', 2);
  assert.deepEqual(
    screens.map(({ properties }) => properties.$screen_name),
    ['/home', '/profile'],
  );
  assert.equal(screens[0]?.properties.sort, 'new');
  assert.equal(screens[0]?.properties.ota_updateId, 'embedded');
  assert.doesNotMatch(JSON.stringify(screens), /secret/);
  assert.equal(new Set(screens.map(({ userId }) => userId)).size, 1);
  const [opened] = await reported('screen_view');
  assert.equal(opened?.service, 'firebase');
  assert.deepEqual(errors, []);
});

test('what is reported while nothing gets through arrives later, once', async () => {
  const { page } = await app.visit('/home');
  await reported('$screen');
  await control('POST', 'faults', { path: '/analytics/batch', drop: true });
  const refused = page.waitForEvent('requestfailed');
  await page.getByRole('tab', { name: 'Profile' }).click();
  await refused;
  await control('DELETE', 'faults');
  await page.getByRole('tab', { name: 'Discover' }).click();
  const screens = await reported('$screen', 3);
  assert.deepEqual(
    screens.map(({ properties }) => properties.$screen_name),
    ['/home', '/profile', '/home'],
  );
});

test('a flag that is switched while the app runs takes effect', async () => {
  const { page } = await app.visit('/home');
  const profile = page.getByRole('tab', { name: 'Profile' });
  await profile.waitFor();
  await control('PUT', 'flags/outage-gate', { value: true, payload: { title: 'Back at noon' } });
  await page.getByText('Back at noon').waitFor();
  await control('PUT', 'flags/outage-gate', { value: false });
  await profile.waitFor();
});
