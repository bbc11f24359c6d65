import assert from 'node:assert/strict';
import { test } from 'node:test';

import type { Page } from 'playwright-core';

import { button, signOut } from './accountSteps';
import { testApp } from './fixture';
import { shown, tab } from './pageSteps';
import { shopperNamed } from '../dev-backend/seed/shoppers';

const app = testApp();

/** Mia ends all her sessions on another phone. */
async function endElsewhere() {
  const service = `${app.url}/supabase/auth/v1`;
  const { email, password } = shopperNamed('mia')!;
  const answer = await fetch(`${service}/token?grant_type=password`, {
    method: 'POST',
    body: JSON.stringify({ email, password }),
  });
  const headers = { authorization: `Bearer ${(await answer.json()).access_token}` };
  await fetch(`${service}/logout?scope=global`, { method: 'POST', headers });
}

async function signInAs(page: Page, name: string) {
  await button(page, 'I already have an account').click();
  const email = page.getByTestId('email-input');
  const byEmail = button(page, 'continue with email');
  // Whoever signed in by e-mail before finds the fields at once.
  await email.or(byEmail).waitFor();
  if (await byEmail.isVisible()) await byEmail.click();
  await email.fill(`${name}@korvanta.example`);
  await page.getByTestId('password-input').fill(`${name}-likes-deals`);
  await page.getByTestId('email-submit-button').click();
  await button(page, 'Sign Out').waitFor();
}

test('a post that is refused as the session has ended waits for its author, and for nobody else', async () => {
  const { page } = await app.visit('/blog', { as: 'mia' });
  // After each sign-out, the phone no longer knows who has been shown around.
  await page.addLocatorHandler(button(page, 'Skip'), (skip) => skip.click());
  const title = page.getByTestId('community-composer-title');
  const compose = () => shown(page, 'community-compose-fab').click();
  await compose();
  await title.fill('Look what I found');
  await page.getByTestId('community-composer-body').fill('Half an hour of work');
  await endElsewhere();
  await page.getByTestId('community-composer-submit').click();
  await page.getByText('Your session expired. Sign in again to post.').waitFor();
  await title.waitFor({ state: 'detached' });

  for (const [name, text] of [
    ['theo', ''],
    ['mia', 'Look what I found'],
  ] as const) {
    await tab(page, 'Profile').click();
    await signInAs(page, name);
    await tab(page, 'Community').click();
    await compose();
    assert.equal(await title.inputValue(), text);
    if (name === 'mia') break;
    await page.getByTestId('community-composer-close').click();
    await title.waitFor({ state: 'detached' });
    await tab(page, 'Profile').click();
    await signOut(page);
  }
  await page.getByTestId('community-composer-submit').click();
  await page.getByTestId('community-post-card').filter({ hasText: 'Half an hour of work' }).waitFor();
  await compose();
  assert.equal(await title.inputValue(), '');
});

test('so does a change of a post', async () => {
  const { page } = await app.visit('/blog', { as: 'mia' });
  await page.addLocatorHandler(button(page, 'Skip'), (skip) => skip.click());
  const body = page.getByTestId('community-editor-body');
  const edit = async () => {
    const own = shown(page, 'community-post-card').filter({ hasText: 'Mine to change' });
    await own.getByTestId('community-post-menu').click();
    await button(page, 'Edit post').click();
  };
  await shown(page, 'community-compose-fab').click();
  await page.getByTestId('community-composer-title').fill('Mine to change');
  await page.getByTestId('community-composer-submit').click();
  await page.getByTestId('community-composer-title').waitFor({ state: 'detached' });
  await edit();
  await body.fill('Half an hour of work');
  await endElsewhere();
  await page.getByTestId('community-editor-save').click();
  await page.getByText('Your session expired. Sign in again to post.').waitFor();
  await body.waitFor({ state: 'detached' });

  await tab(page, 'Profile').click();
  await signInAs(page, 'mia');
  await tab(page, 'Community').click();
  await edit();
  assert.equal(await body.inputValue(), 'Half an hour of work');
});

test('a comment that is refused as the session has ended says so', async () => {
  const { page } = await app.visit('/deal/B0HOODIE00', { as: 'mia' });
  await page.getByTestId('deal-comments-button').first().click();
  await page.getByTestId('comment-composer-input').fill('Runs a size small.');
  await endElsewhere();
  await page.getByTestId('comment-composer-submit').click();
  await page.getByText('Your session expired. Sign in again to comment.').waitFor();
});
