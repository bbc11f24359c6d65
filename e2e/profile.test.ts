/*
 * Checks that changes to a shopper's picture, name, settings and notification preferences take
 * hold, and that a failed change leaves the earlier state in place. The usual course is to arm a
 * failure, act, wait for the error message, and do the same again with success. A failure from
 * failOnce is spent on one matching request, so it has to be armed right before the action it is
 * meant for. storedPictures looks past the screen to the files that are really kept in storage.
 */
import assert from 'node:assert/strict';
import { readFileSync } from 'node:fs';
import { test } from 'node:test';

import type { Page } from 'playwright-core';

import { acknowledge, button, field, heading, isSubscribed, pressUntil } from './accountSteps';
import { testApp } from './fixture';
import { shoppers } from '../dev-backend/seed/shoppers';

const app = testApp();

/**
 * The method has to match as well as the path. A failed load therefore needs GET as the second
 * argument, while saves use the default.
 */
const failOnce = (path: string, method = 'POST') =>
  app.control('POST', 'faults', { path, method, status: 500, times: 1 });

/**
 * Lists the files under the id of the first seeded shopper. That has to be the shopper the test
 * visits as, or the counts would be about somebody else's pictures.
 */
async function storedPictures(): Promise<unknown[]> {
  const answer = await fetch(`${app.url}/supabase/storage/v1/object/list/avatars`, {
    method: 'POST',
    headers: { apikey: 'development-anon-key' },
    body: JSON.stringify({ prefix: shoppers[0]?.id }),
  });
  return answer.json();
}

async function choosePhoto(page: Page, buffer: Buffer) {
  // The profile page has a button of the same name, so the search is kept to the open dialog.
  await page.getByRole('dialog').getByRole('button', { name: 'Edit profile picture' }).click();
  // The wait for the file chooser starts before the click that opens it, or the event could be
  // missed.
  const [chooser] = await Promise.all([
    page.waitForEvent('filechooser'),
    button(page, 'Choose from Library').click(),
  ]);
  await chooser.setFiles({ name: 'me.png', mimeType: 'image/png', buffer });
}

test('picture and name change, and what fails changes nothing', async () => {
  const { page } = await app.visit('/profile', { as: 'mia' });
  const photo = readFileSync('assets/images/icon.png');
  const picture = (address: string) => page.getByTestId('flying-avatar').locator(`img[src*="${address}"]`);
  const save = () =>
    page.getByRole('dialog', { name: 'Adjust Your Photo' }).getByRole('button', { name: 'Save' }).click();
  await button(page, 'Edit profile').click();

  // These bytes are no image, so the attempt fails before there is anything to adjust or save.
  await choosePhoto(page, Buffer.from('no picture'));
  await acknowledge(page, 'Failed to update profile picture');
  await failOnce('/supabase/storage/*');
  await choosePhoto(page, photo);
  await save();
  await acknowledge(page, 'Failed to update profile picture');
  // After the refused upload the old picture is still shown, and the photo is still there to
  // adjust: the next save works without choosing it again.
  await picture('people/mia').waitFor({ state: 'attached' });
  await save();
  await acknowledge(page, 'Profile picture updated');
  await picture('avatar.jpg').waitFor({ state: 'attached' });
  // One file, though two uploads were tried: the refused one has left nothing behind.
  assert.equal((await storedPictures()).length, 1);

  const edit = page.getByRole('dialog').getByRole('button', { name: 'Edit profile picture' });
  await edit.press('Enter');
  await button(page, 'Style 3 Korvanta avatar').press('Enter');
  await acknowledge(page, 'Profile picture updated');
  // Once the message is answered, the keyboard focus has to be back on the button that started the
  // change.
  await edit.and(page.locator(':focus')).waitFor();
  await picture('style-3').waitFor({ state: 'attached' });
  // Choosing a ready-made avatar also removes the uploaded photo from storage.
  assert.deepEqual(await storedPictures(), []);
  await edit.click();
  await button(page, 'Remove Photo').click();
  await page.getByRole('dialog').getByText('MH').waitFor();

  // A single space counts as no name, so the form refuses it.
  await field(page, 'Full Name').fill(' ');
  await field(page, 'Full Name').press('Enter');
  await page.getByText('Full name is required').waitFor();
  await failOnce('/supabase/rest/v1/users');
  await field(page, 'Full Name').fill(' Mia Lindqvist ');
  // This request is cut off in the browser and never reaches the backend, unlike the failure armed
  // above, which the backend answers with a 500. Each is good for one request.
  await page.route('**/update_user_full_name', (route) => route.abort(), { times: 1 });
  await button(page, 'Save').click();
  await acknowledge(page, 'Failed to update name');
  await button(page, 'Save').click();
  await acknowledge(page, 'Name updated successfully');
  await heading(page, 'Mia Lindqvist').waitFor();
  await page.close();
});

test('settings take effect at once, and a refused one goes back', async () => {
  const { page } = await app.visit('/profile', { as: 'mia' });
  const mails = page.getByRole('switch', { name: 'Email Notifications' });
  await mails.click();
  await acknowledge(page, 'Email notifications disabled');
  assert.equal(await isSubscribed(app, 'mia@korvanta.example'), false);
  await failOnce('/web/api/beehiiv/*');
  await mails.click();
  await acknowledge(page, 'Failed to update email preferences');
  // The first click turned the mails off. The second tried to turn them on and was refused, so the
  // switch has to stand at off again.
  assert.equal(await mails.isChecked(), false);
  assert.equal(await heading(page, 'Admin').count(), 0);

  await button(page, 'Edit profile picture').press('Enter');
  await page.getByRole('dialog', { name: 'Update Profile Picture' }).getByLabel('Cancel').click();

  await pressUntil(page, 'Language', 'German');
  await button(page, 'German').click();
  await heading(page, 'Profil').waitFor();
  // The German label after a reload shows that the language was stored, not just switched on the
  // open page.
  await page.reload();
  await button(page, 'Sprache').waitFor();
  await page.close();
});

test('notification preferences are kept, and cannot be changed before they have loaded', async () => {
  const { page } = await app.visit('/notification-preferences', { as: 'mia' });
  const best = page.getByRole('radio', { name: 'Best deals' });
  const walmart = page.getByRole('switch', { name: 'Walmart' });
  const saved = () => page.getByText('Changes save automatically.').waitFor();
  await button(page, 'Allow').click();
  await failOnce('/supabase/rest/v1/user_notification_preferences');
  // The same choice is made twice: the refused one must leave the radio unchecked, and only the
  // second is kept.
  await best.click();
  await acknowledge(page, "Couldn't update preferences.");
  assert.equal(await best.isChecked(), false);
  await best.click();
  await saved();
  await walmart.click();
  await saved();

  await failOnce('/supabase/rest/v1/user_notification_preferences', 'GET');
  await page.reload();
  await button(page, 'Try again').waitFor();
  // While the preferences could not be loaded no choices are drawn, so nobody can overwrite saved
  // values with defaults.
  assert.equal(await page.getByRole('radio').count(), 0);
  await button(page, 'Try again').click();
  // isChecked waits for the control but not for a particular value, so the controls have to show
  // what was saved as soon as they appear.
  assert.deepEqual([await best.isChecked(), await walmart.isChecked()], [true, true]);
  await page.getByRole('dialog').getByRole('button', { name: 'Close' }).click();
  await page.waitForURL('**/home');
  await page.close();
});
