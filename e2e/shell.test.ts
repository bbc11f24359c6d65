import assert from 'node:assert/strict';
import { test } from 'node:test';

import type { Page } from 'playwright-core';

import { WEB_HOST } from '@korvanta/constants';

import { testApp } from './fixture';
import { pressUntilAt, tab } from './pageSteps';

const app = testApp();

const LANGUAGES = {
  'en-US': ['Discover', 'Community', 'Top Deals', 'Name Brand', 'Profile'],
  'es-ES': ['Descubrir', 'Comunidad', 'Mejores ofertas', 'Ofertas de Marca', 'Perfil'],
  'de-DE': ['Entdecken', 'Community', 'Top-Deals', 'Markenartikel', 'Profil'],
};
for (const [locale, names] of Object.entries(LANGUAGES)) {
  test(`the tabs in ${locale}`, async () => {
    const { page, errors } = await app.visit('/', { locale });
    await tab(page, names[0]!).waitFor();
    assert.deepEqual(await page.getByRole('tab').allInnerTexts(), names);
    assert.equal(await page.locator('html').getAttribute('lang'), locale.slice(0, 2));
    const paths: string[] = [];
    for (const name of names) {
      await tab(page, name).click();
      await page.getByRole('tab', { name: name, selected: true }).last().waitFor();
      paths.push(new URL(page.url()).pathname);
    }
    assert.deepEqual(paths, ['/home', '/blog', '/top', '/name-brand-deals', '/profile']);

    await page.reload();
    await page.getByRole('tab', { name: names[4], selected: true }).last().waitFor();
    assert.equal(new URL(page.url()).pathname, '/profile');
    assert.deepEqual(errors, []);
  });
}

test('the skeleton stands until the app is ready', async () => {
  await app.control('POST', 'faults', { path: 'app_config', delayMs: 1500 });
  const { page, errors } = await app.visit('/control');
  // On a busy machine the skeleton can be gone by the time the page counts as loaded.
  await page.goto(app.url, { waitUntil: 'commit' });
  await page.getByTestId('startup-skeleton').waitFor();
  await tab(page, 'Discover').waitFor();
  assert.equal(await page.getByTestId('startup-skeleton').count(), 0);
  assert.deepEqual(errors, []);
});

test('a tab keeps its place, and goes back to its root when it is pressed again', async () => {
  const { page } = await app.visit('/home/collections');
  await tab(page, 'Community').click({ delay: 600 });
  await page.waitForURL('**/blog');
  await tab(page, 'Profile').click();
  await page.waitForURL('**/profile');
  await page.goBack();
  await page.waitForURL('**/blog');
  await tab(page, 'Discover').click();
  await page.waitForURL('**/home/collections');
  // A press that comes before the switch has settled is taken as part of it.
  await pressUntilAt(page, /\/home$/, () => tab(page, 'Discover').click());
});

test('without a connection a sheet covers the app, and goes when it is back', async () => {
  const { page } = await app.visit('/home');
  await tab(page, 'Discover').waitFor();
  await page.context().setOffline(true);
  await page.getByText('No Internet Connection').waitFor();
  await page.getByRole('button', { name: 'Retry' }).click();
  await page.getByText('No Internet Connection').waitFor();
  await page.context().setOffline(false);
  await page.getByText('No Internet Connection').waitFor({ state: 'detached' });
});

test('a deal, an article and the profile that could not be loaded come with the connection', async () => {
  await app.control('POST', 'faults', { path: '/*/v1/user', status: 503, times: 100 });
  await app.control('POST', 'faults', { path: '/rest*', status: 503, times: 1000 });
  const pages = [
    ['/deal/B0HOODIE00', "We couldn't load this deal", 'Copy Code'],
    ['/article/how-we-compare-prices', "We couldn't load this story", 'Lena Voss'],
    ['/profile', "We couldn't load your profile", 'Deal Detective'],
  ] as const;
  const visits = pages.map(async ([path, failure, content]) => {
    const { page } = await app.visit(path, { as: 'mia' });
    await page.getByText(failure).waitFor();
    return { page, content };
  });
  const failed = await Promise.all(visits);
  await app.control('DELETE', 'faults');
  await Promise.all(
    failed.map(async ({ page, content }) => {
      await page.context().setOffline(true);
      await page.getByText('No Internet Connection').waitFor();
      await page.context().setOffline(false);
      await page.getByText(content).first().waitFor();
    }),
  );
});

test('an outage replaces the app until it is over', async () => {
  await app.control('PUT', 'flags/outage-gate', { value: true, payload: { title: 'Back at noon', body: 7 } });
  const { page, errors } = await app.visit('/top');
  await page.getByText('Back at noon').waitFor();
  await page.getByText('our team is working on a fix').waitFor();
  assert.equal(await page.getByRole('tab').count(), 0);

  await app.control('PUT', 'flags/outage-gate', { value: false });
  // A start that is still asking for its flags can hear of the end by itself.
  const isOver = tab(page, 'Top Deals').waitFor();
  await Promise.race([page.getByRole('button', { name: 'Check Status' }).click(), isOver]);
  await isOver;
  assert.equal(new URL(page.url()).pathname, '/top');
  assert.deepEqual(errors, []);
});

test('an outage does not lose the screen that the link of a mail has opened', async () => {
  const { page } = await app.visit('/reset-password');
  const title = page.getByRole('heading', { name: 'Set New Password' });
  await title.waitFor();
  await app.control('PUT', 'flags/outage-gate', { value: true });
  await title.waitFor({ state: 'detached' });
  await app.control('PUT', 'flags/outage-gate', { value: false });
  await page.getByRole('button', { name: 'Check Status' }).click();
  await title.waitFor();
});

test('an address that leads nowhere has a way home', async () => {
  const { page } = await app.visit('/no-such-page');
  await page.getByText('Page not found').waitFor();
  await page.getByRole('button', { name: 'Go Home' }).click();
  await page.waitForURL('**/home');
});

for (const [path, feature, leadsTo] of [
  ['/beauty', 'category_pages', '/home'],
  ['/blog/authors', 'collections', '/home'],
  ['/home', 'explore', '/blog'],
] as const) {
  test(`${path} goes away with the feature that it belongs to`, async () => {
    const { page, errors } = await app.visit('/');
    await tab(page, 'Discover').waitFor();
    await app.control('PUT', 'markets/US', { [feature]: false });
    let answer = () => {};
    const isAnswered = new Promise<void>((resolve) => (answer = resolve));
    await page.route('**/rest/marketplace', (route) => isAnswered.then(() => route.continue()));

    // The open stack asks what the market offers.
    const question = page.waitForRequest('**/rest/marketplace');
    await page.goto(app.url + path);
    await question;
    assert.equal(new URL(page.url()).pathname, path);
    answer();
    await page.waitForURL(`**${leadsTo}`);
    await tab(page, 'Profile').waitFor();
    assert.deepEqual(errors, []);
  });
}

/** Hands a link to the running app, as a phone does. */
async function receiveLink(page: Page, link: string) {
  await page.getByRole('textbox', { name: 'Link' }).fill(link);
  await page.getByRole('button', { name: 'Find its route' }).click();
}

test('a link opens its screen', async () => {
  const { page } = await app.visit('/admin/deeplink-test', { as: 'admin' });
  await receiveLink(page, 'korvanta://af/top?from=mail');
  assert.equal(await page.getByTestId('mapped-route').innerText(), '/(tabs)/top?from=mail');
  await page.getByRole('button', { name: 'Open', exact: true }).click();
  await page.waitForURL('**/top?from=mail');
});

test('a link of another market starts the app anew there, with home below its screen', async () => {
  const { page, errors } = await app.visit('/admin/deeplink-test', { as: 'admin' });
  await receiveLink(page, `https://ca.${WEB_HOST}/dp/B0ABCDEF12?ref=mail`);
  await page.waitForURL('**/deal/B0ABCDEF12?ref=mail');
  await page.goBack();
  await tab(page, 'Top Deals').waitFor();
  assert.equal(new URL(page.url()).pathname, '/home');
  assert.equal(await tab(page, 'Community').count(), 0);
  assert.deepEqual(errors, []);
});
