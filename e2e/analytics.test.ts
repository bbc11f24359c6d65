import assert from 'node:assert/strict';
import { test } from 'node:test';

import type { Page } from 'playwright-core';

import { answerEmailQuestion, signOut, signUp } from './accountSteps';
import { atLeast } from './eventually';
import { testApp } from './fixture';
import type { ReportedEvent } from '../dev-backend/backend';

const app = testApp();

/** The events of this name, in the order in which they were reported, once there are so many. */
async function reported(name: string, count = 1): Promise<ReportedEvent[]> {
  const read = () => app.control<ReportedEvent[]>('GET', `events?name=${encodeURIComponent(name)}`);
  return (await atLeast(count, read)).reverse();
}

/** Under which number the opened page keeps the module that exports this name. */
async function moduleNumber(page: Page, name: string): Promise<number> {
  const loaded = await page.evaluate(() =>
    performance.getEntriesByType('resource').map((entry) => entry.name),
  );
  const scripts = loaded.filter((address) => address.endsWith('.js'));
  const code = await Promise.all(scripts.map(async (address) => (await fetch(address)).text()));
  // Behind the code of a module come its number and those of its imports, then the next module.
  const exported = new RegExp(`(\\.${name}=|"${name}",)[^]*?,(\\d+),[[{][^()]*\\)[;,]?\\s*(__|$)`);
  return Number(exported.exec(code.join('\n'))?.[2]);
}

test('an event about a deal reaches the five services one after the other, each in its own words', async () => {
  const { page } = await app.visit('/home');
  await reported('fb_mobile_activate_app');
  const modules = [await moduleNumber(page, 'connectAnalytics'), await moduleNumber(page, 'createAnalytics')];
  await page.evaluate(([connection, facade]) => {
    const open = Reflect.get(window, '__r');
    const { client } = open(connection).connectAnalytics();
    const deal = { asin: 'B01', deal_hash: 'B01-1', title: 'Kettle', price: 9, currency: 'USD' };
    const origin = { source: 'home', source_path_breakdown: ['home'] };
    open(facade)
      .createAnalytics(client)
      .track('liked_deal', { deal, ...origin });
  }, modules);

  await reported('ADD_TO_WISHLIST');
  const newestFirst = await app.control<ReportedEvent[]>('GET', 'events');
  const first = newestFirst.findIndex(({ name }) => name === 'ADD_TO_WISHLIST');
  const legs = newestFirst.slice(first, first + 5).reverse();
  assert.deepEqual(
    legs.map(({ service, name }) => `${service}: ${name}`),
    [
      'posthog: liked_deal',
      'appsflyer: liked_deal',
      'meta: fb_mobile_add_to_wishlist',
      'firebase: add_to_wishlist',
      'tiktok: ADD_TO_WISHLIST',
    ],
  );
  assert.deepEqual(
    legs.map(({ properties }) => properties._valueToSum ?? properties.value ?? properties.VALUE),
    [undefined, undefined, 9, 9, 9],
  );
});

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
  await app.control('POST', 'faults', { path: '/analytics/batch', drop: true });
  const refused = page.waitForEvent('requestfailed');
  await page.getByRole('tab', { name: 'Profile' }).click();
  await refused;
  await app.control('DELETE', 'faults');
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
  await app.control('PUT', 'flags/outage-gate', { value: true, payload: { title: 'Back at noon' } });
  await page.getByText('Back at noon').waitFor();
  await app.control('PUT', 'flags/outage-gate', { value: false });
  await profile.waitFor();
});

test('flags that fail at the first start come later, and every shopper is a person of their own', async () => {
  await app.control('POST', 'faults', { path: '/analytics/flags', status: 503, times: 1 });
  const { page } = await app.visit('/profile');
  const addresses = ['lena@korvanta.example', 'noor@korvanta.example'];
  for (const address of addresses) {
    await signUp(page, address, 'long-enough');
    await answerEmailQuestion(page);
    await page.getByRole('tab', { name: 'Community' }).waitFor();
    await page.getByRole('tab', { name: 'Profile' }).click();
    await signOut(page);
  }

  const people = (await reported('user_signed_up', 2)).map(({ userId }) => userId);
  assert.equal(new Set(people).size, 2);
  const told = async (name: string, field: string) =>
    (await reported(name, 2)).map(({ properties }) => properties[field]);
  assert.deepEqual(await told('setCustomerUserId', 'userId'), people);
  assert.deepEqual(await told('Registration', 'method'), ['email', 'email']);
  const emails = await told('setUserData', 'email');
  assert.deepEqual(emails.filter((email, place) => email !== emails[place - 1]).slice(0, 3), [
    addresses[0],
    '',
    addresses[1],
  ]);
});
