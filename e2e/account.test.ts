import assert from 'node:assert/strict';
import { test } from 'node:test';

import type { Page } from 'playwright-core';

import {
  acknowledge,
  answerEmailQuestion,
  button,
  heading,
  mailedLink,
  pressUntil,
  signOut,
  signUp,
  waitForGuest,
} from './accountSteps';
import { eventually, until } from './eventually';
import { testApp } from './fixture';
import { leaveAndReturn, pressUntilAt, shown, tab } from './pageSteps';
import { shopperNamed } from '../dev-backend/seed/shoppers';

const app = testApp();

async function chooseGoogleAccount(page: Page, choice: RegExp) {
  const [popup] = await Promise.all([
    page.waitForEvent('popup'),
    button(page, 'Continue with Google').click(),
  ]);
  await Promise.all([popup.waitForEvent('close'), popup.getByRole('link', { name: choice }).click()]);
}

/** What product analytics was told about accounts, oldest first, once the last of it has arrived. */
const accountEvents = (last: string) =>
  eventually(async () => {
    const events = await app.control<{ name: string; userId: string }[]>('GET', 'events?service=posthog');
    assert.ok(
      events.some(({ name }) => name === last),
      `${last} was not reported`,
    );
    return events.reverse().filter(({ name }) => /sign|log(in|ged)|email/.test(name));
  });

test('a shopper signs up, stays signed in, and signs out while the backend is down', async () => {
  const { page, errors } = await app.visit('/profile');
  await signUp(page, 'lena@korvanta.example', 'short');
  await acknowledge(page, 'Password should be at least 6 characters.');
  await page.getByTestId('password-input').fill('long-enough');
  await page.getByTestId('password-input').press('Enter');
  await page.getByTestId('email-input').waitFor({ state: 'detached' });
  await accountEvents('email_verified');
  await answerEmailQuestion(page);
  await page.goto(`${app.url}/profile`);
  await heading(page, 'Lena Okafor').waitFor();
  assert.deepEqual(errors, []);

  await app.control('POST', 'faults', { path: '/supabase/*', drop: true, times: 100 });
  await signOut(page);
  const events = await accountEvents('user_logged_out');
  assert.deepEqual(
    events.map(({ name }) => name),
    [
      'signup_email_failed',
      'signup_email_success',
      'user_signed_up',
      'email_verified',
      'profile_signed_out',
      'user_logged_out',
    ],
  );
  assert.equal(new Set(events.slice(1).map(({ userId }) => userId)).size, 1);

  await app.control('DELETE', 'faults');
  await page.reload();
  await button(page, 'I already have an account').click();
  await page.getByTestId('email-submit-button').locator('../..').getByText('Last used').waitFor();
  await page.getByTestId('email-input').fill('lena@korvanta.example');
  await page.getByTestId('password-input').fill('long-enough');
  await page.getByTestId('email-submit-button').click();
  await heading(page, 'Lena Okafor').waitFor();
});

test('the link of the awaited mail signs in, and that of a stranger does not', async () => {
  const { page } = await app.visit('/profile');
  await signUp(page, 'lena+confirm@korvanta.example', 'long-enough');
  await acknowledge(page, 'Please check your inbox for email verification!');
  await heading(page, 'Sign in').waitFor();
  assert.equal(await page.getByTestId('email-input').inputValue(), 'lena+confirm@korvanta.example');

  const strangers = new URLSearchParams({ account: 'theo@korvanta.example', redirect_to: `${app.url}/top` });
  await Promise.all([
    page.waitForResponse('**/auth/v1/user'),
    page.goto(`${app.url}/supabase/auth/v1/authorize?${strangers}`),
  ]);
  await page.getByRole('tab', { name: 'Profile' }).click();
  await waitForGuest(page);

  await page.goto(await mailedLink(app));
  await heading(page, 'Stay in the loop').waitFor();
  assert.equal(page.url(), `${app.url}/email-preference`);

  const { page: other } = await app.visit('/top');
  await other.goto(await mailedLink(app));
  await other.getByText('This link no longer works').waitFor();
});

test('a sign-up with the address of an account says so', async () => {
  const { page } = await app.visit('/profile');
  await signUp(page, 'mia@korvanta.example', 'not-hers');
  await acknowledge(page, 'User already registered');
});

test('Google: cancelling changes nothing, choosing an account signs in', async () => {
  const { page, errors } = await app.visit('/profile');
  await button(page, 'Create free account').click();
  await chooseGoogleAccount(page, /Cancel/);
  await chooseGoogleAccount(page, /Somebody new/);
  await answerEmailQuestion(page);
  await page.getByRole('tab', { name: 'Profile' }).click();
  await page.getByRole('switch', { name: 'Email Notifications', checked: false }).waitFor();
  await heading(page, 'Robin Newcomer').waitFor();
  await button(page, 'Edit profile picture').getByText('RN').waitFor();
  const events = await accountEvents('user_signed_up');
  assert.deepEqual(
    events.map(({ name }) => name),
    ['login_google_success', 'af_login', 'user_signed_up'],
  );

  await signOut(page);
  await button(page, 'I already have an account').click();
  await button(page, 'Continue with Google').locator('../..').getByText('Last used').waitFor();
  assert.deepEqual(errors, []);
});

test('a double press on "Sign Out" leaves time to read the question', async () => {
  const { page } = await app.visit('/profile', { as: 'mia' });
  const answer = button(page, 'Yes, Sign Out');
  await pressUntil(page, 'Sign Out', 'Yes, Sign Out');
  const spot = await answer.boundingBox();
  await button(page, 'Cancel').click();

  // What still loads above the button would move it on.
  await page.waitForLoadState('networkidle');
  // Scrolls it to the place where the dialog's answer will appear.
  const offset = async () => {
    // Waits until the button stands still.
    await button(page, 'Sign Out').hover();
    return (await button(page, 'Sign Out').boundingBox())!.y - spot!.y;
  };
  await page.mouse.move(spot!.x, spot!.y);
  await until(
    async () => Math.abs(await offset()) < 3,
    async () => page.mouse.wheel(0, await offset()),
  );
  await page.mouse.dblclick(spot!.x + spot!.width / 2, spot!.y + spot!.height / 2);
  await answer.click({ trial: true });
});

test('admin pages send a shopper home, and a session that the backend refuses ends quietly', async () => {
  const { page } = await app.visit('/admin/deeplink-test', { as: 'mia' });
  await page.waitForURL('**/home');

  await app.control('POST', 'faults', { path: '/supabase/auth/*', status: 403, times: 100, body: {} });
  await page.goto(`${app.url}/profile`);
  await waitForGuest(page);
  assert.equal(await page.getByRole('alertdialog').count(), 0);
});

test('an answer that comes after the sign-out signs nobody in again', async () => {
  const { page } = await app.visit('/profile', { as: 'mia' });
  let release = () => {};
  const held = new Promise<void>((resolve) => (release = resolve));
  await page.getByRole('switch').waitFor();
  await page.route('**/auth/v1/user', async (route) => {
    const response = await route.fetch();
    await held;
    await route.fulfill({ response });
  });
  await app.control('POST', 'faults', { path: '/supabase/auth/v1/logout', drop: true, times: 100 });
  await page.getByRole('switch').click();
  await signOut(page);
  release();
  await page.getByRole('alertdialog').waitFor();
  await page.reload();
  await waitForGuest(page);
});

test('a sign-out leaves the other phone signed in, and a new password does not', async () => {
  const { page: phone } = await app.visit('/profile', { as: 'mia' });
  const { page: tablet } = await app.visit('/profile', { as: 'mia' });
  await signOut(tablet);
  await phone.reload();
  await heading(phone, 'Mia Hartwell').waitFor();

  const service = `${app.url}/supabase/auth/v1`;
  const { email, password } = shopperNamed('mia')!;
  const answer = await fetch(`${service}/token?grant_type=password`, {
    method: 'POST',
    body: JSON.stringify({ email, password }),
  });
  await fetch(`${service}/user`, {
    method: 'PUT',
    headers: { authorization: `Bearer ${(await answer.json()).access_token}` },
    body: JSON.stringify({ password: 'mia-likes-bargains' }),
  });
  await phone.reload();
  await waitForGuest(phone);
});

test('Mia is signed out by the server, and Theo finds nothing of hers', async () => {
  const { page } = await app.visit('/home', { as: 'mia' });
  const openHoodie = async () => {
    await shown(page, 'search-landing-input').fill('hoodie');
    await shown(page, 'search-landing-input').press('Enter');
    const hoodie = shown(page, 'search-results').getByRole('button', { name: /Hoodie/ });
    await pressUntilAt(page, /\/deal\//, () => hoodie.first().click());
    await shown(page, 'deal-comments-button').first().click();
    return page.getByTestId('comment-composer-input');
  };
  const heart = (label: string) => shown(page, 'like-button').first().and(button(page, label));
  await shown(page, 'home-search-button').getByRole('button').click();
  await (await openHoodie()).fill('Runs a size small.');
  await page.keyboard.press('Escape');
  await heart('Like deal').click();
  await heart('Unlike deal').waitFor();
  await page.goBack();
  await shown(page, 'search-back-button').click();
  await shown(page, 'search-landing-input').waitFor();
  await page.goBack();
  await tab(page, 'Community').click();
  await shown(page, 'community-search-input').fill('walnut');
  await tab(page, 'Profile').click();
  await button(page, 'Sign Out').waitFor();

  const session = await page.evaluate(
    `JSON.parse(JSON.parse(localStorage[Object.keys(localStorage).find((key) => key.endsWith('-auth-token'))]))`,
  );
  await fetch(`${app.url}/supabase/auth/v1/logout`, {
    method: 'POST',
    headers: { authorization: `Bearer ${(session as { access_token: string }).access_token}` },
  });
  // Its token runs out after an hour, and is not renewed.
  await page.clock.setSystemTime(Date.now() + 3_590_000);
  await leaveAndReturn(page);
  await waitForGuest(page);
  const left = new Date(await page.evaluate(() => Date.now())).toISOString();

  await button(page, 'I already have an account').click();
  await button(page, 'continue with email').click();
  await page.getByTestId('email-input').fill('theo@korvanta.example');
  await page.getByTestId('password-input').fill('theo-likes-deals');
  await page.getByTestId('email-submit-button').click();
  await heading(page, 'Theo Lindqvist').waitFor();
  await tab(page, 'Community').click();
  await button(page, 'Skip').click();
  assert.equal(await shown(page, 'community-search-input').inputValue(), '');
  await tab(page, 'Discover').click();
  await shown(page, 'home-search-button').getByRole('button').click();
  await page.getByText('Searches you make will appear here.').waitFor();
  assert.equal(await shown(page, 'search-landing-input').inputValue(), '');
  assert.equal(await (await openHoodie()).inputValue(), '');
  await page.keyboard.press('Escape');
  await heart('Like deal').waitFor();
  await accountEvents('user_logged_in');
  const events = await app.control<{ at: string; userId: string }[]>('GET', 'events');
  const mia = shopperNamed('mia')!.id;
  assert.deepEqual(
    events.filter(({ at, userId }) => at > left && userId === mia),
    [],
  );
});
