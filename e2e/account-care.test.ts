/*
 * Takes the account pages through a browser: the email question, resetting and changing a
 * password, changing the address and deleting the account. Faults set through app.control make
 * chosen backend paths stall, fail or drop the connection, and the tests check what the shopper is
 * told and what is left afterwards. A fault lasts until its times are used up or the faults are
 * deleted, so the order of steps within a test matters.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';

import type { Page } from 'playwright-core';

import {
  acknowledge,
  answerEmailQuestion,
  button,
  field,
  heading,
  isSubscribed,
  lastMail,
  mailedLink,
  pressUntil,
  signUp,
  waitForGuest,
} from './accountSteps';
import { until } from './eventually';
import { testApp } from './fixture';
import { tab } from './pageSteps';

/**
 * The tests count on the same accounts at each start: two of them change Mia's password, and a
 * later one types in her first password again.
 */
const app = testApp();
const MIA = 'mia@korvanta.example';

/**
 * Asks the backend itself whether a password holds, without touching the page or its session. A
 * fault on this path would read as a wrong password, so it must be gone before the call.
 */
async function signsIn(email: string, password: string): Promise<boolean> {
  const answer = await fetch(`${app.url}/supabase/auth/v1/token?grant_type=password`, {
    method: 'POST',
    headers: { apikey: 'development-anon-key' },
    body: JSON.stringify({ email, password }),
  });
  return answer.ok;
}

/**
 * Needs a signed-out profile page and leaves its email form open, where another test goes on to
 * sign in.
 */
async function askForResetLink(page: Page) {
  await button(page, 'I already have an account').click();
  await button(page, 'continue with email').click();
  await page.getByTestId('email-input').fill(MIA);
  await button(page, 'Forgot password?').click();
  await acknowledge(page, 'Password reset link sent!');
}

test('a new shopper is asked until they answer, and goes on to what they wanted in every case', async () => {
  // A guest has no account to delete, and is offered one.
  const { page, errors } = await app.visit('/delete-account');
  await page.waitForURL('**/profile');
  // From here on as in an older browser.
  await page.addInitScript('delete URL.canParse');
  // An init script runs only at the next load, so the page has to be loaded again for it to count.
  await page.reload();
  await signUp(page, 'lena@korvanta.example', 'long-enough');
  await heading(page, 'Stay in the loop').waitFor();

  // The target decodes to /(tabs)/top; the group in parentheses does not show in the address,
  // hence the wait for /top.
  const question = `${app.url}/email-preference?next=%2F(tabs)%2Ftop`;
  // Saving stalls for 20 seconds and would then fail, yet the shopper has to reach /top and be
  // told. No times are given, so the fault must be deleted by hand.
  await app.control('POST', 'faults', { path: '/auth/v1/user', method: 'PUT', delayMs: 20_000, status: 500 });
  await page.goto(question);
  await answerEmailQuestion(page, '**/top');
  await acknowledge(page, 'Failed to save preference');
  await tab(page, 'Profile').click();
  // The button shows that the failed save has not ended the session.
  await button(page, 'Sign Out').waitFor();
  await app.control('DELETE', 'faults');

  // A "yes" that the newsletter has not taken must not become a "no".
  await page.goto(question);
  await page.getByRole('checkbox').click();
  // Fails just once, so that the same answer can succeed later in the test.
  await app.control('POST', 'faults', { path: '/web/api/beehiiv/*', status: 500, times: 1 });
  await answerEmailQuestion(page, '**/top');
  await acknowledge(page, 'Failed to save preference');
  // Nor does the profile's switch leave an answer behind when it fails.
  await tab(page, 'Profile').click();
  await app.control('POST', 'faults', { path: '/web/api/beehiiv/*', status: 500, times: 1 });
  await page.getByRole('switch', { name: 'Email Notifications' }).click();
  await acknowledge(page, 'Failed to update email preferences');
  // The support chat has missed the account as well.
  errors.length = 0;

  // That the question is still asked shows that none of the failed attempts has stored an answer.
  // Going back stores none either, or the checkbox would be missing at the next visit.
  await page.goto(question);
  await button(page, 'Go back').click();
  await page.waitForURL('**/top');

  await page.goto(question);
  await page.getByRole('checkbox').click();
  await answerEmailQuestion(page, '**/top');
  assert.equal(await isSubscribed(app, 'lena@korvanta.example'), true);

  // Once answered, the question is skipped and leads straight on to its target.
  await page.goto(question);
  await page.waitForURL('**/top');
  // This target decodes to //evil.example, which a browser takes for another host, so the page has
  // to go home instead.
  await page.goto(`${app.url}/email-preference?next=%2F%2Fevil.example`);
  await page.waitForURL('**/home');
  // The list was emptied after the provoked failures, so only errors of the later steps count.
  assert.deepEqual(errors, []);
  await page.close();
});

test('the link of a reset mail sets a new password, once', async () => {
  const { page } = await app.visit('/profile');
  await askForResetLink(page);

  const link = await mailedLink(app);
  // A service that does not answer refuses nothing, and a page that is loaded again goes on asking.
  await app.control('POST', 'faults', { path: '/supabase/auth/v1/user', status: 503, times: 100 });
  await page.goto(link);
  await page.getByText('Checking...').waitFor();
  await page.reload();
  await app.control('DELETE', 'faults');
  await heading(page, 'Set New Password').waitFor();
  // The form has to survive another load, although the link can be used only once.
  await page.reload();
  // The first round sends the password Mia already has. The refusal must leave the link usable, as
  // the second round continues in the same form.
  for (const [password, answer] of [
    ['mia-likes-deals', 'New password should be different'],
    ['a-new-one', 'Password successfully reset!'],
  ] as const) {
    await field(page, 'New Password').fill(password);
    await field(page, 'Confirm New Password').fill(password);
    await button(page, 'Reset Password').click();
    await acknowledge(page, answer);
  }
  await page.waitForURL('**/home');
  // The old password must have stopped working, not just the new one started.
  assert.deepEqual([await signsIn(MIA, 'mia-likes-deals'), await signsIn(MIA, 'a-new-one')], [false, true]);

  await page.goto(link);
  await heading(page, 'This link no longer works').waitFor();

  // Without a link it takes the old password, and no connection does not make that a wrong one.
  await page.goto(`${app.url}/reset-password`);
  await field(page, 'Current Password').fill('a-new-one');
  await field(page, 'New Password').fill('a-third-one');
  await field(page, 'Confirm New Password').fill('a-third-one');
  // Three presses follow with the fields filled only once, so a failure must not empty them. The
  // first loses the connection at the token request, the second gets a 500 when saving, and the
  // third goes through.
  await app.control('POST', 'faults', { path: '/supabase/auth/v1/token', drop: true, times: 100 });
  await button(page, 'Update Password').click();
  await acknowledge(page, 'Failed to update password');
  await app.control('DELETE', 'faults');
  await app.control('POST', 'faults', { path: '/auth/v1/user', method: 'PUT', status: 500, times: 1 });
  await button(page, 'Update Password').click();
  await acknowledge(page, 'Failed to update password');
  await button(page, 'Update Password').click();
  await acknowledge(page, 'Password updated successfully');
  assert.equal(await signsIn(MIA, 'a-third-one'), true);
  await page.close();
});

test('a reset link asks for no old password, though somebody else is signed in', async () => {
  const { page } = await app.visit('/profile');
  await askForResetLink(page);
  // Theo signs in while the link is checked in another tab: only once he opens it himself does it take his place.
  const other = await page.context().newPage();
  // The 503 answers hold the other tab at "Checking..." while the sign-in goes on in the first.
  await app.control('POST', 'faults', { path: '/supabase/auth/v1/user', status: 503, times: 100 });
  await other.goto(await mailedLink(app));
  await other.getByText('Checking...').waitFor();
  // Taken from the tab while it is still checking, to be opened again in the first tab later.
  const link = other.url();
  await page.getByTestId('email-input').fill('theo@korvanta.example');
  await page.getByTestId('password-input').fill('theo-likes-deals');
  await page.getByTestId('email-submit-button').click();
  await button(page, 'Sign Out').waitFor();
  // The faults still stand here, so the tab stops checking because of the sign-in and not because
  // the link was accepted.
  await other.getByText('Checking...').waitFor({ state: 'detached' });
  await other.close();
  await app.control('DELETE', 'faults');
  await page.goto(link);
  await heading(page, 'Set New Password').waitFor();
  await field(page, 'New Password').fill('a-new-one');
  await field(page, 'Confirm New Password').fill('a-new-one');
  await button(page, 'Reset Password').click();
  await acknowledge(page, 'Password successfully reset!');
  assert.equal(await signsIn(MIA, 'a-new-one'), true);
  await tab(page, 'Profile').click();
  // Mia's name proves that the reset has replaced Theo's session and not changed his account.
  await heading(page, 'Mia Hartwell').waitFor();
  await page.close();
});

test('a new address needs the mailed code', async () => {
  const { page } = await app.visit('/profile', { as: 'mia' });
  await button(page, 'Change Email').click();
  // The sheet follows a window that becomes too short for it.
  await page.setViewportSize({ width: 390, height: 330 });
  // In a window 330 pixels high the heading has to end up within the top 100.
  await until(async () => (await heading(page, 'Change Email').boundingBox())!.y < 100);
  await page.setViewportSize({ width: 390, height: 844 });
  // The spaces are on purpose: the address has to be accepted without them.
  await field(page, 'New Email').fill(' mia.h@korvanta.example ');
  await field(page, 'Current Password').fill('mia-likes-deals');
  await button(page, 'Send Code').click();
  await field(page, 'Verification Code').fill('000-000');
  // Five wrong codes in all: four count down from 4 to 1, and the fifth press, after the loop,
  // uses the code up.
  for (const left of ['4 attempts', '3 attempts', '2 attempts', '1 attempt']) {
    await button(page, 'Confirm').click();
    await page.getByText(`Incorrect code. ${left} left.`).waitFor();
  }
  await button(page, 'Confirm').click();
  await acknowledge(page, 'Too many incorrect attempts.');

  await button(page, 'Send Code').click();
  await field(page, 'Verification Code').waitFor();
  // The whole text of the mail goes in, so the field has to find the code within it.
  await field(page, 'Verification Code').fill((await lastMail(app)).text);
  await button(page, 'Confirm').click();
  await acknowledge(page, 'Email updated successfully');
  await page.getByTestId('profile-scroll').getByText('mia.h@korvanta.example').waitFor();
  // The latest mail must have gone to the old address, even though the account now has the new
  // one.
  assert.equal((await lastMail(app)).to, MIA);
  await page.close();
});

// What an account has to prove differs: a password, its address or nothing beyond the typed
// phrase. GIL in capitals checks that the case of the address does not matter.
for (const [name, proofs] of [
  ['bea', { 'Confirm Password': 'bea-likes-deals' }],
  ['gil', { 'Confirm Email': 'GIL@korvanta.example' }],
  ['april', {}],
] as const) {
  test(`${name} deletes the account, once the backend lets them`, async () => {
    const { page } = await app.visit('/delete-account', { as: name });
    // The quote before the name keeps a longer address that merely ends in it from matching.
    const isKnown = async () =>
      JSON.stringify(await app.control('GET', 'tables/users')).includes(`"${name}@`);
    const answer = async (choice: string) => {
      await pressUntil(page, 'Delete Account', 'Delete Forever');
      // Looks inside the dialog only, so that a button of the same name on the page is not
      // pressed.
      await page.getByRole('alertdialog').getByRole('button', { name: choice }).click();
    };
    for (const [label, proof] of Object.entries(proofs)) await field(page, label).fill(proof);
    // Small letters are not enough: the page has to complain and the account stays.
    await field(page, 'Type DELETE ACCOUNT to confirm').fill('delete account');
    await button(page, 'Delete Account').click();
    await page.getByText('Please type DELETE ACCOUNT to confirm').waitFor();
    await field(page, 'Type DELETE ACCOUNT to confirm').fill('DELETE ACCOUNT');

    // One account is enough for the ways that must not delete: cancelling, and a backend that
    // fails once.
    if (name === 'bea') {
      await answer('Cancel');
      await app.control('POST', 'faults', {
        path: '/supabase/rest/v1/rpc/delete_user',
        method: 'POST',
        status: 500,
        times: 1,
      });
      await answer('Delete Forever');
      await acknowledge(page, 'Failed to delete account');
    }
    // Shows that nothing so far has deleted the account, and that isKnown can find it, without
    // which the false further down would prove nothing.
    assert.equal(await isKnown(), true);
    await answer('Delete Forever');
    await acknowledge(page, 'Account Deleted');
    await waitForGuest(page);
    // The newsletter has to forget the address along with the account.
    assert.deepEqual([await isKnown(), await isSubscribed(app, `${name}@korvanta.example`)], [false, false]);
    assert.equal(await signsIn(`${name}@korvanta.example`, `${name}-likes-deals`), false);
    await page.close();
  });
}
