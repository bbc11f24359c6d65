/*
 * Breaks the app on purpose and checks that a way on stays open: script files are lost or replaced
 * on their way to the page, texts are made to throw, the network or the sign-in server goes quiet.
 * Damage done with `page.route` has to be set up before the app asks for the file in question, so
 * several tests start on `/health` and go on from there. What the app has stored or reported is
 * read back to tell how far it has come.
 */
import assert from 'node:assert/strict';
import { readFileSync } from 'node:fs';
import { describe, test } from 'node:test';

import type { Page } from 'playwright-core';

import { WEB_HOST } from '@korvanta/constants';

import { eventually, until } from './eventually';
import { testApp } from './fixture';
import { pressUntilAt, tab } from './pageSteps';

const app = testApp();

const PIECES = '**/piece-*.js';
const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true });
/**
 * Hidden copies are left out, so a count of 0 means that no failure is on show, not that none is
 * in the page.
 */
const failure = (page: Page) => page.getByText("This page couldn't load").filter({ visible: true });
const stored = (page: Page) => page.evaluate(() => JSON.stringify(localStorage));
const reachPath = (page: Page, path: string) => page.waitForURL((url) => url.pathname === path);

/** Opens the app with code that goes wrong where it asks for these texts, until `isMended` is set in the page. */
async function visitBroken(
  path: string,
  texts: string,
  broken = `(globalThis.isMended?"${texts}":null.broken)`,
) {
  const visit = await app.visit('/health');
  await visit.page.route('**/*.js', async (route) => {
    const code = readFileSync(`dist${new URL(route.request().url()).pathname}`, 'utf8');
    // Only a whole argument is replaced: `t("save")` would become
    // `t(globalThis.isMended?"save":null.broken)`, and reading from null throws until `isMended`
    // is set. A longer key that merely begins with the same words is left alone, because the
    // closing quote and bracket belong to the match.
    const body = code.replaceAll(`("${texts}")`, broken).replaceAll(`('${texts}')`, broken);
    await (body === code ? route.continue() : route.fulfill({ contentType: 'text/javascript', body }));
  });
  await visit.page.goto(app.url + path);
  return visit;
}

// Up to three of these run at once, so each does its damage on the browser's side and none plants
// a fault in the backend.
describe('whatever fails', { concurrency: 3 }, () => {
  test('a tab whose code is lost says so, is not reopened, and comes with "Try again"', async () => {
    const { page } = await app.visit('/');
    // The tabs stand before the first tab's own code has come.
    await page.getByTestId('deal-list-item').first().waitFor();
    await page.route(PIECES, (route) => route.abort());
    await tab(page, 'Name Brand').click();
    await failure(page).waitFor();
    // The lost tab must be gone from the stored route, or the next start could open it again.
    await page.waitForFunction(() => !JSON.stringify(localStorage).includes('last-route-state'));
    await button(page, 'Go Home').click();
    await reachPath(page, '/home');

    await tab(page, 'Name Brand').click();
    // Listens before the press, so that a quick failure is not missed. It shows that "Try again"
    // really asks for the code once more.
    const lostAgain = page.waitForEvent('requestfailed');
    await button(page, 'Try again').click();
    await lostAgain;
    await failure(page).waitFor();
    await page.unroute(PIECES);
    await button(page, 'Try again').click();
    // The route is stored again once the tab has opened, so the count below, which does not wait,
    // comes late enough.
    await page.waitForFunction(() => JSON.stringify(localStorage).includes('/name-brand-deals'));
    assert.equal(await failure(page).count(), 0);
  });

  test('a feed whose code is lost says so under its header, and comes with "Try again"; lost texts follow', async () => {
    const { page } = await app.visit('/health', { locale: 'de-DE' });
    await page.route(PIECES, (route) => route.abort());
    await page.goto(app.url);
    await failure(page).waitFor();
    await page.unroute(PIECES);
    // The app's own next try may come before the press.
    await until(
      () => page.getByTestId('home-deals').isVisible(),
      () =>
        button(page, 'Try again')
          .click({ timeout: 500 })
          .catch(() => {}),
    );
    // The failure above was found by its English words although the page asks for German. This
    // label shows that the German texts came after all.
    await tab(page, 'Markenartikel').waitFor();
  });

  test('a press after a deployment leads on in the newer version, but not over a half-written comment', async () => {
    const { page } = await app.visit('/community/posts/post-13', { as: 'theo' });
    const comment = page.getByTestId('community-comment-input');
    await comment.fill('And ice cu');
    // As some hosts do, this one sends the app's page for what it no longer has.
    const newer = { contentType: 'text/html', body: '<script src="/_expo/static/js/web/entry-newer.js">' };
    await page.route(PIECES, (route) => route.fulfill(newer));
    await page.route(`${app.url}/community/**`, async (route) => {
      // Requests made by scripts get the newer page as well. Only a full load of the address gets
      // through, and from then on the pieces are delivered again.
      if (!route.request().isNavigationRequest()) return route.fulfill(newer);
      await page.unroute(PIECES);
      return route.continue();
    });

    const openAuthor = () => page.getByTestId('community-post-author').click();
    const asked = page.waitForResponse(`${app.url}/community/**`);
    await openAuthor();
    await asked;
    // A full load would lose the text in the field, so the failure is shown instead.
    await failure(page).waitFor();
    await page.goBack();
    // The page is done with a lost script after two seconds. Until then, the next press does not count.
    await page.evaluate(() => new Promise((resolve) => setTimeout(resolve, 2000)));
    assert.equal(await comment.inputValue(), 'And ice cu');
    // With the field empty there is nothing left to lose, and the same press may now lead to a
    // full load.
    await comment.fill('');
    await pressUntilAt(page, /users/, openAuthor);
    await page.getByTestId('community-profile-stats').waitFor();
  });

  test('an overlay that throws goes alone', async () => {
    const { page, errors } = await visitBroken('/', 'components.marketplace');
    while (!errors.some((error) => error.includes('failed to render'))) await page.waitForEvent('console');
    await tab(page, 'Profile').click();
    await reachPath(page, '/profile');
  });

  test('a sheet whose content throws can be closed', async () => {
    // The button inside the sheet gets a record for its label.
    const { page } = await visitBroken('/region', 'save', '("save")&&{}');
    // React throws on a plain object where it expects something to show, so the content of the
    // sheet fails while "Close" remains.
    await failure(page).waitFor();
    await page.getByRole('dialog').getByRole('button', { name: 'Close' }).click();
    await reachPath(page, '/home');
  });

  test('a screen over the tabs that throws has a way home', async () => {
    const { page } = await visitBroken('/region', 'components.marketplace.regionSwitcher');
    await button(page, 'Go Home').click();
    await reachPath(page, '/home');
    await failure(page).waitFor({ state: 'detached' });
  });

  test('a layout that throws leaves a way home too', async () => {
    const { page } = await visitBroken('/top', 'components.layout.tabs');
    await page.getByTestId('root-failure').waitFor();
    // Home lies inside the same layout, so it can open only once the layout no longer throws.
    await page.evaluate('globalThis.isMended = true');
    await button(page, 'Go Home').click();
    await tab(page, 'Discover').waitFor();
    await reachPath(page, '/home');
  });

  test('odd addresses, and those of the web site, open their screen', async () => {
    const { page } = await app.visit('/health');
    for (const [typed, path] of [
      ['//home?x=1', '/home'],
      ['/top?state=x&toString=x', '/top'],
      ['/collections/toys?dealHash=amazon%3AB0ABCDEF12', '/deal/_'],
      ['/dp/a%3Fb', '/deal/a%3Fb'],
      ['/meta?utm_source=ads', '/home'],
    ] as const) {
      // Joined as plain text: resolved as a link, `//home` would name a host. The stored route
      // outlives each load, so neighbouring rows need different paths, or the state of one could
      // pass for the next.
      await page.goto(app.url + typed);
      await page.waitForFunction(
        (href) => localStorage['korvanta/default/navigation:last-route-state']?.includes(href),
        path,
      );
    }
  });

  test('the keyboard stays in the offline sheet', async () => {
    const { page } = await app.visit('/');
    await tab(page, 'Discover').waitFor();
    await page.context().setOffline(true);
    const sheet = page.getByRole('dialog', { name: 'No Internet Connection' });
    await sheet.waitFor();
    for (const key of ['Tab', 'Tab', 'Shift+Tab']) {
      await page.keyboard.press(key);
      assert.ok(await sheet.evaluate((element) => element.contains(document.activeElement)));
    }
  });
});

test('tokens in links reach neither the reports nor the store', async () => {
  const { page } = await app.visit('/collections/toys?dealHash=amazon%3AB0ABCDEF12&token_hash=SECRET', {
    as: 'admin',
  });
  const reported = async () => JSON.stringify(await app.control('GET', 'events'));
  await eventually(async () => assert.match(await reported(), /\/deal\/_/));
  assert.doesNotMatch(await stored(page), /SECRET/);

  await page.goto(`${app.url}/admin/deeplink-test`);
  await page.getByRole('textbox', { name: 'Link' }).fill(`https://ca.${WEB_HOST}/dp/B0CANADA12?token=SECRET`);
  await button(page, 'Find its route').click();
  await page.waitForURL('**/deal/B0CANADA12?token=SECRET');
  // The report must have arrived first: an empty list would contain no token either.
  await eventually(async () => assert.match(await reported(), /\/deal\/B0CANADA12/));
  assert.doesNotMatch((await stored(page)) + (await reported()), /SECRET/);
});

test('a shopper whose token has run out gets deals while the sign-in server is silent', async () => {
  const { page } = await app.visit('/', { as: 'mia' });
  await tab(page, 'Discover').waitFor();
  // Neither answered nor refused, the request stays open, so whatever waits for it gets no
  // further.
  await page.route('**/auth/v1/token*', () => {});
  // Two hours, or 7,200,000 ms, ahead for the page alone, so that on the reload the stored token
  // has run out by the page's clock.
  await page.clock.setSystemTime(Date.now() + 2 * 3_600_000);
  await page.reload();
  await page.getByTestId('deal-list-item').first().waitFor({ state: 'attached' });
  // The session has to be kept: a token that could not be renewed yet is no sign-out.
  assert.match(await stored(page), /refresh_token/);
});
