/*
 * Checks badges, the spin wheel and two giveaways, above all that what a shopper has won or chosen
 * outlasts failed requests. fail arms a fault on a backend path and mend lifts the faults again,
 * so a test can show the error first and then let the same action succeed. requestsTo reads back
 * the POST requests the backend has noted, which tells whether something was sent once, or
 * repeated unchanged. ticketSays compares the number of entries on the giveaway page.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';

import type { Page } from 'playwright-core';

import { acknowledge, button, field, heading } from './accountSteps';
import { eventually } from './eventually';
import { testApp } from './fixture';
import { shopperNamed } from '../dev-backend/seed/shoppers';

const app = testApp();

const CALM = { reducedMotion: 'reduce' } as const;
/**
 * A second argument replaces the default as a whole: a fault with only a delay is slow, but is not
 * dropped.
 */
const fail = (path: string, how: object = { drop: true }) =>
  app.control('POST', 'faults', { path, method: 'POST', ...how });
/**
 * Lifts all faults at once, not just the latest one.
 */
const mend = () => app.control('DELETE', 'faults');
const requestsTo = (path: string) =>
  app.control<{ body?: unknown }[]>('GET', `requests?method=POST&path=${path}`);
/**
 * The match is exact, so waiting for "1" is not satisfied by "10".
 */
const ticketSays = (page: Page, entries: string) =>
  page.getByTestId('giveaway-entries').getByText(entries, { exact: true }).waitFor();

test('a new tier is celebrated once, and the profile shows the chosen badges in their order', async () => {
  const { page, errors } = await app.visit('/profile', { as: 'mia', watchesBadges: true });
  const showcase = page.getByTestId('badge-showcase');
  await showcase.waitFor();
  // Raised after the first load, so the reload is the first to meet the new tier.
  await app.control('PUT', 'badges/raise', { shopper: 'mia', badge: 'pixel_perfect' });
  await page.reload();
  await page.getByText('Badge unlocked!').waitFor();
  await button(page, 'Show it off').click();
  await page.waitForURL('**/badges');

  await button(page, 'Deal Detective').click();
  await page.getByText('131 searches').hover();
  await page.mouse.down();
  // Pulls the opened badge down in eight small moves, so that the page sees a drag and not a jump,
  // and lets go near the bottom to close it.
  await page.mouse.move(195, 800, { steps: 8 });
  await page.mouse.up();
  await page.getByTestId('badge-detail-hero').waitFor({ state: 'detached' });

  await button(page, 'Lots of Love').click();
  await page.getByTestId('badge-hero-share').click();
  await page.getByText(/^I earned the Lots of Love badge on Korvanta! https:/).waitFor();
  await button(page, 'Cancel').last().click();
  await page.keyboard.press('Escape');
  await page.getByTestId('badge-detail-hero').waitFor({ state: 'detached' });

  // Chosen on another phone.
  await app.control('PATCH', `tables/users/${shopperNamed('mia')!.id}`, {
    display_badges: ['deal_detective'],
  });
  await button(page, 'Edit showcase').click();
  // This page was loaded before that change, so finding the badge ticked shows that the picker
  // knows the newer choice.
  await page.getByRole('checkbox', { name: 'Deal Detective', checked: true }).click();
  for (const name of ['Pixel Perfect', 'Lots of Love', 'Wheely Fun'])
    await page.getByRole('checkbox', { name }).click();
  // Three badges are chosen now, and a fourth can no longer be ticked.
  assert.ok(await page.getByRole('checkbox', { name: 'Deal Detective' }).isDisabled());
  // Puts Wheely Fun first: Pixel Perfect, Lots of Love, Wheely Fun becomes Wheely Fun, Pixel
  // Perfect, Lots of Love, the order the profile is checked for.
  await page.getByTestId('badge-picker-feature-wheely_fun').click();
  await fail('update_my_display_badges');
  await button(page, 'Save').click();
  await acknowledge(page, "Couldn't save badges");
  await mend();
  await button(page, 'Save').click();
  await heading(page, 'Profile Badges').waitFor({ state: 'detached' });

  await page.goto(`${app.url}/profile`);
  // The s flag lets the dots run across the line breaks between the badges.
  assert.match(await showcase.innerText(), /Wheely Fun.*Pixel Perfect.*Lots of Love/s);
  await showcase.click();
  await page.waitForURL('**/badges');
  assert.equal(await page.getByText('Badge unlocked!').count(), 0);
  // The save that was made to fail may be logged. Every other error counts.
  assert.deepEqual(
    errors.filter((error) => !error.includes('display badges')),
    [],
  );
  await page.close();
});

test('the wheel comes where the top picks end, and a spin that is left unfinished is still there', async () => {
  const { page } = await app.visit('/top', { as: 'admin', offersWheel: true });
  await page.getByTestId('scroll-indicator-overlay').click();
  await page.mouse.move(195, 400);
  // dispatchEvent fires the click even if something lies over the button. When the wheel has not
  // come within three seconds, the jump and the scroll are both done again.
  await eventually(async () => {
    // The jump loads pages first, and gives way to a swipe or to a feed that is not there yet.
    await page.getByTestId('admin-jump-to-curated-end').dispatchEvent('click');
    await page
      .getByTestId('admin-jump-to-curated-end')
      .getByRole('progressbar')
      .waitFor({ state: 'detached' });
    await page.mouse.wheel(0, 700);
    await button(page, 'SPIN NOW').waitFor({ timeout: 3000 });
  });
  await button(page, 'SPIN NOW').click();
  // Closed right after the press, while motion is still allowed, so the spin is broken off before
  // its result.
  await page.getByTestId('spin-wheel-close').click();
  await page.getByTestId('spin-wheel-close').waitFor({ state: 'detached' });

  await page.emulateMedia(CALM);
  await page.goto(`${app.url}/top?showSpinWheel=true`);
  await button(page, 'SPIN NOW').click();
  await button(page, 'Continue').click();
  await page.getByTestId('spin-wheel-close').waitFor({ state: 'detached' });
  // The wheel was started twice, but entries were asked for only once.
  assert.equal((await requestsTo('award_daily_spin_entries')).length, 1);
  await page.close();
});

test('a win survives a cut save and a lost answer, and counts once', async () => {
  const slice = (value: number) => ({
    label: `${value}`,
    color: '#3B82F6',
    textColor: '#FFFFFF',
    value,
    probability: 1,
  });
  // Ten slices of equal chance, each with its own value: a win that was drawn anew on a later try
  // would most likely differ and show up below.
  await app.control('PUT', 'app-config/spin_wheel_segments', {
    segments: [1, 2, 3, 4, 5, 6, 7, 8, 9, 10].map(slice),
  });
  await fail('check_daily_spin_claimed', { delayMs: 1500, times: 1 });
  const { page } = await app.visit('/top?showSpinWheel=true', {
    as: 'theo',
    timezoneId: 'Asia/Tokyo',
    ...CALM,
  });
  await page.getByTestId('spin-wheel-close').waitFor();
  // The answer about today's spin is held back for 1.5 seconds. Until it comes, the wheel must not
  // claim that the spin is used up.
  assert.equal(await page.getByText('Come back tomorrow!').count(), 0);
  // With drop the save fails on its way. With loseAnswer only the answer is lost, so the next
  // press repeats a win that may already be counted.
  for (const how of [{ drop: true }, { loseAnswer: true }]) {
    await fail('award_daily_spin_entries', how);
    await button(page, 'SPIN NOW').click();
    await page.getByText('Something went wrong saving your entries').waitFor();
    await mend();
  }
  await button(page, 'SPIN NOW').click();
  await page.getByText('Come back tomorrow!').waitFor();
  assert.equal(await page.getByTestId('scroll-indicator-overlay').count(), 0);
  const hourInNewYork = Number(
    new Date().toLocaleString('en-GB', { timeZone: 'America/New_York', hour: '2-digit' }),
  );
  const [, hours = '0'] = /in (\d+) ?h/.exec(await page.getByText('Next spin available').innerText()) ?? [];
  // The next spin comes at midnight in New York, although the browser is set to Tokyo. At 15:20
  // there, 8 full hours are left, and 23 - 15 is 8. One hour of difference is allowed, and a text
  // without hours counts as 0.
  assert.ok(Math.abs(Number(hours) - (23 - hourInNewYork)) <= 1);

  const reported = new Set(
    (await requestsTo('award_daily_spin_entries')).map(({ body }) => JSON.stringify(body)),
  );
  // All tries sent the same body, so the win was kept and not drawn again.
  assert.equal(reported.size, 1);
  await page.getByRole('link', { name: 'Learn more about the giveaway' }).click();
  // The first number in that body has to be the number of entries on the ticket: the repeated
  // saves have not added up.
  await ticketSays(page, /\d+/.exec([...reported].join())![0]);
  await page.close();
});

test('a friend’s code brings both an entry, and the draw ends the giveaway', async () => {
  await fail('get_user_giveaway_entries_new');
  await fail('referral_codes', { status: 500, times: 100 });
  const { page } = await app.visit('/giveaway', { as: 'gil', ...CALM });
  // A dash, not a zero: entries that could not be loaded must not look like none.
  await ticketSays(page, '—');
  await button(page, 'Join Giveaway').click();
  await page.getByText("Your code couldn't be created.").waitFor();
  await mend();
  await button(page, 'Try again').click();
  await page.getByTestId('referral-code').getByText('GIL', { exact: true }).waitFor();
  await field(page, "Friend's code").fill('nobody');
  await button(page, 'Submit').click();
  await page.getByText('Invalid referral code').waitFor();
  // The spaces around the code must not make it invalid.
  await field(page, "Friend's code").fill(' MIA ');
  // The referral goes through and just its answer is lost, yet the shopper has to be told that the
  // code was applied.
  await fail('insert_app_referral_if_not_exists', { loseAnswer: true });
  await page.keyboard.press('Enter');
  await acknowledge(page, 'Code applied');
  await mend();
  assert.equal(await field(page, "Friend's code").count(), 0);
  await page.getByTestId('giveaway-code-back').click();
  await ticketSays(page, '1');
  await page.close();

  await app.control('PUT', 'draw', { inSeconds: 3600 });
  const { page: mias } = await app.visit('/control', { as: 'mia', ...CALM });
  // Mia starts on the control page so that the clock can be replaced before the giveaway is opened
  // and sets its timers.
  await mias.clock.install();
  await mias.goto(`${app.url}/giveaway`);
  // Mia did nothing herself: her entry comes from Gil using her code.
  await ticketSays(mias, '1');
  await mias.clock.fastForward('01:00:00');
  await heading(mias, 'Win a $500 Gift Card (Ended)').waitFor();
  await mias.close();
});

test('the partner’s giveaway tells a lost connection from a wrong code', async () => {
  const { page } = await app.visit('/harlid-giveaway', { as: 'mia', ...CALM });
  async function enter(code: string, answer: string) {
    await field(page, "Enter this week's code").fill(code);
    await button(page, 'Enter').click();
    await page.getByText(answer).waitFor();
  }
  await fail('redeem_harlid_code');
  await enter('tidy-2024', 'Something went wrong. Try again.');
  await mend();
  await enter('messy', "That code didn't match");
  // The very code that failed while the connection was cut now works, so the first failure was not
  // held against it.
  await enter('tidy-2024', '#1204');
  await eventually(async () =>
    assert.equal(
      (await app.control<unknown[]>('GET', 'events?name=harlid_giveaway_entered')).length > 0,
      true,
    ),
  );
  await page.close();
});
