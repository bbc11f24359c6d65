/*
 * Checks the questions and offers that the app puts before a shopper: the survey after a store was
 * opened, the rating question, popups, membership offers, the support chat and the survey after a
 * spin. visit wraps app.visit and replaces window.open in the page by a recorder, so the tests can
 * read from window.opened what would have opened. hasCount and reported then compare the backend's
 * rows and events with an expected number. The recorder lives in the page and is lost on a reload,
 * after which a test that needs it has to install it again.
 */
import assert from 'node:assert/strict';
import { readFileSync } from 'node:fs';
import { test } from 'node:test';

import type { Page } from 'playwright-core';

import { answerEmailQuestion, button, field, fillSignUp, heading, signOut } from './accountSteps';
import { eventually, until } from './eventually';
import { testApp, type VisitOptions } from './fixture';

const app = testApp();
const DEAL = '/deal/B0ONEPIC00?singleItem=true';

/** The shops are out of reach here: what would open is kept instead. */
async function visit(path: string, options?: VisitOptions) {
  // The options come last, so a test can still ask for full motion.
  const visitor = await app.visit(path, { reducedMotion: 'reduce', ...options });
  // The replacement returns an object because null would look like a blocked window. The closing 0
  // matters: Playwright calls a function that an evaluated string yields, and without it the
  // recorder itself would be called and note an entry of its own.
  await visitor.page.evaluate('window.opened = []; window.open = (url) => (window.opened.push(url), {}); 0');
  return visitor;
}

const gone = { state: 'detached' } as const;
/**
 * Passes as soon as the number fits, so a surplus that arrives later goes unnoticed.
 */
const hasCount = (list: string, count: number) =>
  eventually(async () => assert.equal((await app.control<unknown[]>('GET', list)).length, count));
const reported = (name: string, count: number) => hasCount(`events?service=posthog&name=${name}`, count);

async function getDealAndAnswer(page: Page, answer: string) {
  await page.getByTestId('deal-slide-open-store').click();
  await button(page, answer).click();
}

test('a liked deal is thanked for and leads to the store’s question, once', async () => {
  const { page, errors } = await visit(DEAL, { as: 'theo', surveyed: true });
  await getDealAndAnswer(page, 'Liked it');
  await page.getByText('Thanks for the feedback!').waitFor();
  await page.getByRole('alertdialog', { name: 'Rate Korvanta' }).waitFor();
  // The rating question has the role alertdialog, which this search does not match, so a count of
  // zero means the survey has closed.
  assert.equal(await page.getByRole('dialog').count(), 0);
  await button(page, 'Not now').click();
  await reported('deal_feedback_store_review_triggered', 1);

  await page.getByTestId('deal-slide-open-store').click();
  // The second press goes straight to the store: two openings are recorded, while the survey has
  // still been shown just once.
  await page.waitForFunction('window.opened.length === 2');
  assert.equal(await page.evaluate(`localStorage.getItem('korvanta/default/pending_review_prompt')`), null);
  await reported('deal_feedback_modal_shown', 1);
  assert.deepEqual(errors, []);
  await page.close();
});

test('a guest who liked a deal and joins is back at it, and has saved it', async () => {
  const { page } = await visit(DEAL, { surveyed: true });
  await getDealAndAnswer(page, 'Liked it');
  await button(page, 'Not now').click();
  await fillSignUp(page, 'lena@korvanta.example', 'long-enough');
  // The sign-up has to end at the deal's own address, where the button now offers to take the like
  // back.
  await answerEmailQuestion(page, `**${DEAL}`);
  await button(page, 'Unlike deal').waitFor();
  await page.close();
});

test('a finger beside the survey closes it, and presses nothing beneath', async () => {
  const { page } = await visit(DEAL, { surveyed: true, hasTouch: true });
  const store = page.getByTestId('deal-slide-open-store');
  // The position is taken before the survey covers the button. The later taps at 30 and 20 pixels
  // from its corner land where the store button lies beneath.
  const { x, y } = (await store.boundingBox())!;
  await store.tap();
  const survey = page.getByTestId('deal-survey');
  await survey.waitFor();
  await until(
    async () => (await survey.count()) === 0,
    async () => {
      await page.touchscreen.tap(x + 30, y + 20);
      // For a moment after it has come, it takes no press.
      await survey.waitFor({ ...gone, timeout: 1000 }).catch(() => {});
    },
  );
  // The one opening is from the first tap. A tap that went through the survey to the button would
  // have made it two.
  assert.equal(await page.evaluate('window.opened.length'), 1);
  await page.close();
});

test('a purchase that was refused is tried again, and recorded once', async () => {
  const { page } = await visit(DEAL, { as: 'theo', surveyed: true });
  await page.getByTestId('deal-slide-open-store').click();
  await button(page, 'Bought it').waitFor();
  // Fifty refusals are more than one press should use up, so the purchase keeps failing until the
  // faults are deleted.
  await app.control('POST', 'faults', { path: '*/deal-interactions', status: 400, times: 50 });
  // The second press is not meant for "See your savings", which comes to stand there.
  await button(page, 'Bought it').dblclick();
  await button(page, 'Try again').waitFor();
  // The keyboard focus has to be inside the modal once the failure is shown.
  await page.locator('[aria-modal=true]:focus-within').waitFor();
  await app.control('DELETE', 'faults');
  await button(page, 'Try again').click();
  await page.getByTestId('savings-counter').waitFor();

  type Request = { body?: { interaction_type?: string; event_id?: string } };
  const tries = (await app.control<Request[]>('GET', 'requests?path=deal-interactions')).filter(
    ({ body }) => body?.interaction_type === 'deal_bought',
  );
  assert.ok(tries.length > 1);
  // Every try carries the same event id, by which repeated requests can be told to be one
  // purchase.
  assert.equal(new Set(tries.map(({ body }) => body?.event_id)).size, 1);
  await button(page, 'Not now').click();
  await page.getByRole('alertdialog', { name: 'Rate Korvanta' }).waitFor();
  await page.close();
});

test('a closed popup stays away, and nothing gets past a mandatory update', async () => {
  // Priority 50 puts this popup before the one added below with priority 1, so the order of the
  // two is certain.
  await app.control('PATCH', 'tables/promotional_popups/row-1', { audience: 'all', priority: 50 });
  await app.control('POST', 'tables/promotional_popups', {
    id: 'next',
    type: 'promotional',
    title: 'Next in line',
    audience: 'all',
    display_frequency: 'always',
    platforms: ['native'],
    is_active: true,
    priority: 1,
    start_date: null,
    end_date: null,
  });
  const { page, errors } = await visit('/home', { meetsPopup: true });
  await heading(page, "Today's promo codes").waitFor();
  await button(page, 'Close popup').click();
  // Both rows have to be written before the reload, which could otherwise cut their requests off.
  await hasCount('tables/popup_events', 2);
  await page.reload();
  await heading(page, 'Next in line').waitFor();

  await app.control('PATCH', 'tables/promotional_popups/row-7', { is_active: true });
  let requests = 0;
  // Loses the popup's script once. Each piece is looked up in the built files under dist, and the
  // counter goes up only for one that contains the popup's name, because && stops before it
  // otherwise. The first such request is aborted, and the next one goes through.
  await page.route('**/piece-*.js', async (route) => {
    const script = readFileSync(`dist${new URL(route.request().url()).pathname}`, 'utf8');
    const isLost = script.includes('"promotional-popup"') && ++requests === 1;
    await (isLost ? route.abort() : route.continue());
  });
  await page.reload();
  await button(page, 'Update').waitFor();
  await page.evaluate('window.opened = []; window.open = (url) => (window.opened.push(url), {}); 0');
  // Neither Escape nor a click beside the popup may close it. Had one done so, popup_dismissed
  // below would be two instead of the one from the first popup.
  await page.keyboard.press('Escape');
  await page.mouse.click(195, 100);
  await button(page, 'Update').click();
  await page.waitForFunction(`window.opened[0]?.includes('play.google.com')`);
  await reported('popup_cta_clicked', 1);
  await reported('popup_dismissed', 1);
  // Even after its button has led to the store, the popup stays.
  assert.ok(await heading(page, 'Time to update').isVisible());
  // Exactly one error is allowed, and it has to be about the script that was lost on purpose.
  assert.deepEqual(
    errors.map((error) => error.includes('did not load')),
    [true],
  );
  await page.close();
});

test('on one phone everybody sees only their own lines in the chat', async () => {
  const { page } = await visit('/profile', { as: 'mia' });
  // Compares the lines already there with the expected ones before writing a new one, so each call
  // leaves a line behind that the next speaker must not see. The lines are read once, without
  // waiting, which is why the speaker's name is waited for first.
  async function chat(speaker: string, earlier: string[]) {
    await button(page, 'Help & Support').click();
    const panel = page.getByRole('dialog', { name: 'Support chat' });
    await panel.getByRole('heading', { name: speaker }).waitFor();
    assert.deepEqual(await panel.getByRole('log').locator('p').allTextContents(), earlier);
    await field(page, 'Write to support').fill(`${speaker} here`);
    await page.keyboard.press('Enter');
    await panel.getByRole('button', { name: 'Close' }).click();
  }
  async function signIn(name: string) {
    await button(page, 'I already have an account').click();
    // Once the address was the way last used, its form comes at once.
    if (name === 'theo') await button(page, 'continue with email').click();
    await page.getByTestId('email-input').fill(`${name}@korvanta.example`);
    await page.getByTestId('password-input').fill(`${name}-likes-deals`);
    await page.getByTestId('email-submit-button').click();
    await page.getByTestId('email-input').waitFor(gone);
    // The form goes with the session's arrival; the way that was used is noted a request later.
    await page.waitForFunction(
      `localStorage.getItem('korvanta/app-preferences/auth_flow:last_login_method')`,
    );
    await page.goto(`${app.url}/profile`);
  }

  await chat('Mia', []);
  await signOut(page);
  await chat('Guest', []);
  await signIn('theo');
  await chat('Theo', []);
  await signOut(page);
  // The earlier guest wrote "Guest here" on this phone, yet this one starts with an empty chat.
  // Only Mia, signing in again, finds her own line.
  await chat('Guest', []);
  await signIn('mia');
  await chat('Mia', ['Mia here']);
  await page.close();
});

test('offers open, give way to the next and end by themselves; feedback is sent once', async () => {
  const { page, errors } = await visit('/profile', { as: 'olive' });
  const prime = page.getByTestId('membership-offer-open-amazon_prime');
  // The same button shows three offers in turn: "Last call" until it is declined, "Movies and
  // more" until its time is up, then "Free delivery".
  await prime.filter({ hasText: 'Last call' }).click();
  await page.waitForFunction(`window.opened[0]?.includes('amazonprime')`);
  await hasCount('tables/popup_events', 1);
  await page.getByTestId('membership-offer-info-amazon_prime').first().click();
  await button(page, 'Not now').click();
  await prime.filter({ hasText: 'Movies and more' }).waitFor();

  await button(page, 'Send Feedback').click();
  await page.getByTestId('feedback-input').fill('  More teapots  ');
  await page.getByTestId('send-feedback-button').click();
  await button(page, 'Done').click();
  await reported('app_feedback_submitted', 1);

  // The clock is replaced before the reload, so the timers that the app sets at its start obey
  // fastForward.
  await page.clock.install();
  // The offer ends 45 seconds from now, just as far as the clock is moved on below.
  await app.control('PATCH', 'tables/promotional_popups/row-5', {
    end_date: new Date(Date.now() + 45_000).toISOString(),
  });
  await page.reload();
  await prime.filter({ hasText: 'Movies and more' }).waitFor();
  await page.clock.fastForward(45_000);
  await prime.filter({ hasText: 'Free delivery' }).waitFor();

  const row = page.getByTestId('profile-promo-carousel');
  // The row moves by itself only while motion is allowed. Each try lets ten more seconds pass,
  // until it has scrolled.
  await eventually(async () => {
    await page.emulateMedia({ reducedMotion: 'no-preference' });
    await page.clock.fastForward(10_000);
    assert.ok(await row.evaluate(({ scrollLeft }) => scrollLeft > 0));
  });
  await page.emulateMedia({ reducedMotion: 'reduce' });

  await button(page, 'Loving the deals?').click();
  await button(page, 'Maybe later').click();
  await page.waitForURL('**/profile');
  assert.deepEqual(errors, []);
  await page.close();
});

test('the third spin offers the survey, which keeps its answers when refused and then brings a spin; a badge waits for all that', async () => {
  const { page } = await visit('/top?showSpinWheel=true', { as: 'theo', watchesBadges: true });
  // Two spins are already noted, so the next one is the third. The inner quotes belong to the
  // stored value, and the page is loaded again below to read it.
  await page.evaluate(
    `localStorage.setItem('korvanta/default/interstitials:power_user_survey_spin_count', '"2"')`,
  );
  await page.goto(`${app.url}/top?showSpinWheel=true`);
  await button(page, 'SPIN NOW').waitFor();
  // The app has to have noted the present tiers before the badge is raised, or the new one could
  // pass for one already seen.
  await page.waitForFunction(`Object.keys(localStorage).some((key) => key.includes('seen_tiers'))`);
  await app.control('PUT', 'badges/raise', { shopper: 'theo', badge: 'pixel_perfect' });
  // The spin also fetches the badges. Waiting for that answer makes sure the new badge could be
  // known while the survey is up, so its absence further down means it is held back.
  await Promise.all([page.waitForResponse('**/get_my_badges'), button(page, 'SPIN NOW').click()]);
  await button(page, 'Continue').click();
  await button(page, 'Claim my bonus spin').click();
  await page.getByRole('checkbox', { name: 'Target' }).click();
  await app.control('POST', 'faults', { path: '*/submit_power_user_survey', status: 500, times: 1 });
  await button(page, 'Send feedback').click();
  await page.getByText('Your feedback could not be sent').waitFor();
  // The refused survey keeps its tick, so it can be sent again as it stands.
  assert.ok(await page.getByRole('checkbox', { name: 'Target' }).isChecked());
  await button(page, 'Send feedback').click();
  await button(page, 'BONUS SPIN').click();
  await reported('survey_bonus_spin_completed', 1);
  await hasCount('tables/power_user_surveys', 1);
  assert.equal(await page.getByTestId('badge-unlock').count(), 0);
  await button(page, 'Continue').click();
  await page.getByTestId('badge-unlock').waitFor();
  await page.close();
});
