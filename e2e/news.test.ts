/*
 * Follows readers through the news, single articles, reminders and the calendar, and checks that
 * the way back leads to things as they were left. Tests that need a broken backend switch faults
 * on with `fail` and must call `recover` before they press retry. Presses that the app may drop go
 * through `pressUntil`, which repeats them until their effect shows. Tests that depend on the day
 * fix the browser's time zone, as `day` counts in UTC, and some move the page's clock forward to
 * make time pass.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';

import type { Page } from 'playwright-core';

import { formatCalendarDay } from '@korvanta/calendar/dates';

import { findBarriers } from './accessibility';
import { atLeast, eventually } from './eventually';
import { testApp } from './fixture';
import { leaveAndReturn, shown } from './pageSteps';
import { shopperNamed } from '../dev-backend/seed/shoppers';

const app = testApp();

const article = (page: Page, title: string) => shown(page, 'blog-detail-heading').getByText(title).waitFor();
/**
 * With 99 times to go, the fault outlasts the app's own further attempts and ends in practice when
 * `recover` clears it.
 */
const fail = (path: string) => app.control('POST', 'faults', { path, status: 400, times: 99 });
const recover = () => app.control('DELETE', 'faults');
/**
 * The UTC date that lies `offset` days of 86,400,000 ms from now, as year, month and day. Near
 * midnight it can differ from the date in another time zone, so calendar tests that use it run the
 * page in UTC.
 */
const day = (offset: number) => new Date(Date.now() + offset * 86_400_000).toISOString().slice(0, 10);

/** A press right after another is dropped, so it is repeated until it has its effect. */
const pressUntil = (press: () => Promise<void>, isDone: () => Promise<boolean>) =>
  eventually(async () => {
    // Looks before it presses, so an effect that came late from the last press isn't followed by
    // another one, which could lead a page too far. The assertion after it throws while nothing
    // has happened, and that starts the next round.
    if (!(await isDone())) await press();
    assert.ok(await isDone());
  });
const pressUntilAt = (page: Page, address: RegExp, press: () => Promise<void>) =>
  pressUntil(press, async () => address.test(page.url()));

const CENTRE = 'korvanta/notifications';

test('the news recover, search, filter and page; articles lead on and back, each as it was left', async () => {
  await fail('/rest*/blog');
  const { page } = await app.visit('/blog');
  await page.getByText('Shopping Guides').first().click();
  await page.getByText('Failed to load blog posts').waitFor();
  await recover();
  await page.getByRole('button', { name: 'Try Again' }).click();

  await page.getByTestId('blog-category-walmart').click();
  // More posts make the list longer, so its end moves; scrolling is repeated until the post that
  // lies far down has come.
  await eventually(async () => {
    await page.getByTestId('blog-list').evaluate((list) => list.scroll({ top: list.scrollHeight }));
    assert.ok(await page.getByText('Pizza Night for Beginners').isVisible());
  });

  await page.getByTestId('blog-search-input').fill('how we tell');
  await page.getByTestId('blog-post-title').getByText('How We Compare').click();
  await article(page, 'How We Compare Prices');
  await page.getByRole('button', { name: 'View on Walmart' }).first().waitFor();
  await page.getByRole('cell', { name: 'Headphones' }).waitFor();
  assert.deepEqual(await findBarriers(page, '[data-testid="blog-detail-content"]'), []);

  const link = page.getByRole('link', { name: 'the promo code guide' });
  // Focus scrolls the link into view, so it must come before the position is read: that is the
  // place the reader leaves from, and the one to find again after two pages and back.
  await link.focus();
  const scrolled = () => shown(page, 'blog-detail-scroll').evaluate(({ scrollTop }) => scrollTop);
  const left = await scrolled();
  await pressUntilAt(page, /how-to-use/, () => page.keyboard.press('Enter'));
  await article(page, 'How to Use a Promo Code');
  await pressUntilAt(page, /authors/, () => shown(page, 'blog-detail-author-link').click());
  await page.getByText('Posts by Lena Voss').waitFor();
  await page.getByTestId('blog-author-detail-back-button').click();
  await pressUntilAt(page, /slug=how-we/, () => shown(page, 'blog-detail-back-button').click());
  await article(page, 'How We Compare Prices');
  assert.equal(await scrolled(), left);

  // Set on the context and not on the page, because the shop opens in a new page. Its requests are
  // answered here and never reach the real shop.
  await page.context().route(/amazon\.|amzn\./, (route) => route.fulfill({ body: 'The retailer' }));
  const shop = page.getByRole('button', { name: 'View on Amazon' }).first();
  await Promise.all([page.context().waitForEvent('page'), shop.dblclick()]);
  await shop.waitFor();
  assert.equal(page.context().pages().length, 2);
  const clicks = () => app.control<unknown[]>('GET', 'events?name=clicked_external_deal&service=posthog');
  // Waits for a first report and then demands that there is just one, although the button was
  // pressed twice.
  assert.equal((await atLeast(1, clicks)).length, 1);
  await shown(page, 'blog-detail-back-button').click();
  assert.equal(await shown(page, 'blog-search-input').inputValue(), 'how we tell');
  await page.context().close();
});

test('a hostile article is only text, one without a bundle is read all the same, and a missing one says so', async () => {
  const { page } = await app.visit('/article/hostile-article');
  // The counts below don't wait, and a page that is still empty would give 0 as well, so the end
  // of the article has to be there first.
  await page.getByText('The end is still readable.').waitFor();
  const body = page.getByTestId('blog-detail-content');
  assert.equal(await body.locator('script, iframe, img, b').count(), 0);
  assert.equal(await body.getByRole('link', { name: /script|data|file/ }).count(), 0);
  await body.getByRole('link', { name: 'another app' }).click();
  assert.equal(page.context().pages().length, 1);
  assert.equal(await page.evaluate(() => 'hacked' in window), false);

  await page.goto(`${app.url}/article/a-slow-morning`);
  await page.getByText('Ground just before').waitFor();
  await page.goto(`${app.url}/blog/content`);
  await page.getByText('Post not found').waitFor();
  await page.goto(`${app.url}/blog/authors/nobody`);
  await page.getByText('Author not found').waitFor();
  await page.context().close();
});

test('a reminder outlives a reload, can be cancelled, and its notification opens the article over a deal', async () => {
  const { page } = await app.visit('/article/how-we-compare-prices', { timezoneId: 'Asia/Tokyo' });
  // The stored value is JSON within JSON, hence two parses. Without an entry, '"[]"' becomes '[]'
  // and then an empty list. The function runs in the page and can't see this module's constants,
  // so the prefix is handed over as an argument.
  const waiting = async (): Promise<{ dueAt: number }[]> =>
    page.evaluate(
      (centre) => JSON.parse(JSON.parse(localStorage.getItem(`${centre}/waiting`) ?? '"[]"')),
      CENTRE,
    );
  const bell = (name: string) => page.getByRole('button', { name, exact: true });
  await bell('Remind me').click();
  await bell('Allow').click();
  await bell('Reminder set').waitFor();
  // After the reload the button can only know about the reminder from storage. Pressing it then
  // cancels, and the list of waiting reminders must be empty.
  await page.reload();
  await bell('Reminder set').click();
  await bell('Remind me').waitFor();
  assert.deepEqual(await waiting(), []);
  await bell('Remind me').click();
  await bell('Reminder set').waitFor();
  // Nine in the morning in Tokyo, five days on. At nine hours ahead of UTC, that is exactly 00:00
  // UTC of the same date, so the expected moment doesn't depend on the zone of the machine that
  // runs the test.
  const nine = Date.parse(`${day(5)}T09:00:00+09:00`);
  assert.deepEqual(
    (await waiting()).map(({ dueAt }) => dueAt),
    [nine],
  );

  // The clock is moved to the due moment before the next page loads, so the reminder is due while
  // a deal is open. Back from the article must then lead to that deal, not to the news.
  await page.clock.setSystemTime(nine);
  await page.goto(`${app.url}/deal/B0HOODIE00`);
  await page.getByTestId('notification-banner').click();
  await article(page, 'How We Compare Prices');
  await page.getByTestId('blog-detail-back-button').click();
  await page.waitForURL(/\/deal\/B0HOODIE00/);
  await page.context().close();
});

test('a guest who wants to be notified signs in and comes back to the article', async () => {
  const { page } = await app.visit('/blog/content?slug=free-burger-days');
  await page.getByText('Get Notified').click();
  // Taken from the backend's own seed, so that address and password fit an account that exists
  // there.
  const mia = shopperNamed('mia')!;
  await page.getByRole('button', { name: 'I already have an account' }).click();
  await page.getByRole('button', { name: 'continue with email' }).click();
  await page.getByTestId('email-input').fill(mia.email);
  await page.getByTestId('password-input').fill(mia.password!);
  await page.getByTestId('email-submit-button').click();
  await article(page, 'Free Burger Days');
  await page.getByText('Get Notified').dblclick();
  await page.getByRole('button', { name: 'Allow', exact: true }).click();
  await page.getByText('Opt me in!').waitFor();

  // Opened directly, the article has no page of the app to go back to, so its button leads to the
  // news. The pattern has to match the whole address, which `/blog/content` would not.
  await page.goto(`${app.url}/blog/content?slug=free-burger-days`);
  await page.getByTestId('blog-detail-back-button').click();
  await page.waitForURL('**/blog');
  await page.context().close();
});

test('the calendar keeps its day through filters, a search and a food deal; today moves on', async () => {
  const { page, errors } = await app.visit('/blog-calendar', { timezoneId: 'UTC' });
  const entries = shown(page, 'calendar-entry');
  await page.getByText('Starts today').waitFor();
  // Opened and chosen by key, so that the focus can be followed: once a day is chosen, it must be
  // back on the button that opened the month.
  await page.getByTestId('calendar-toggle-month').press('Enter');
  await page.getByTestId(`calendar-day-${day(0)}`).press('Enter');
  await page.locator('[data-testid="calendar-toggle-month"]:focus').waitFor();
  await page.getByTestId(`calendar-strip-${day(16)}`).click();
  await eventually(async () => {
    await page.getByTestId('consumer-calendar').evaluate((list) => list.scroll({ top: list.scrollHeight }));
    assert.equal(await entries.count(), 30);
  });
  // Kept as the measure for later: after filters, a search and a visit to a deal, the same day
  // must still be chosen.
  const chosen = await page.getByTestId('calendar-selected-day').innerText();

  await page.getByTestId('calendar-open-filters').click();
  await page.getByTestId('calendar-filter-type-shopping').click();
  await page.getByRole('button', { name: 'No deals match' }).click();
  await page.getByTestId('calendar-clear-filters').click();

  await page.getByTestId('calendar-open-search').click();
  await page.getByTestId('calendar-search-input').fill('brownies');
  // It runs in a month that has not been shown.
  const lastDay = formatCalendarDay(day(43), 'shortDate', 'en');
  await page.getByTestId('calendar-search').getByText(`Until ${lastDay}`).waitFor();
  await page.getByTestId('calendar-search-input').fill('pizza');
  await page.getByTestId('calendar-search').getByRole('button', { name: 'Remind me' }).last().click();
  await page.getByRole('button', { name: "Don't allow" }).click();
  await page.getByText('Enable notifications in Settings').waitFor();
  await page.getByTestId('calendar-search').waitFor({ state: 'hidden' });
  await page.getByTestId('calendar-open-search').click();
  await page.getByTestId('calendar-search').getByText('Pizza Slice for $1').first().click();
  await page.waitForURL(/\/deal\//);
  await page.getByRole('button', { name: /back/i }).filter({ visible: true }).first().click();
  assert.equal(await shown(page, 'calendar-selected-day').innerText(), chosen);

  await page.getByTestId('calendar-today').click();
  // A day passes while the page stays open. What read 'Starts today' at the beginning must read
  // 'Starts this day' after the return, since the day on show is no longer today.
  await page.clock.setSystemTime(Date.now() + 86_400_000);
  await leaveAndReturn(page);
  await page.getByText('Starts this day').waitFor();
  assert.deepEqual(errors, []);
  await page.context().close();
});

test('articles stand in for failed food deals, and lead back to the calendar; a far past day is cheap', async () => {
  await fail('*/food-deals/calendar');
  const { page } = await app.visit(`/blog-calendar?selected_date=${day(5)}`, { timezoneId: 'UTC' });
  await page.getByTestId('calendar-retry').waitFor();
  await page.getByText('How We Compare Prices').click();
  await pressUntilAt(page, /article\/how-to-use/, () =>
    page.getByRole('link', { name: 'the promo code guide' }).click(),
  );
  await article(page, 'How to Use a Promo Code');
  await shown(page, 'blog-detail-back-button').click();
  await article(page, 'How We Compare Prices');
  await pressUntilAt(page, /blog-calendar/, () => shown(page, 'blog-detail-back-button').click());
  await page.getByTestId('calendar-open-search').click();
  // The fault is still on, so the search has to offer another try as well instead of saying that
  // nothing was found.
  await page.getByTestId('calendar-search-input').fill('burgers');
  await page.getByTestId('calendar-search').getByRole('button', { name: 'Try again' }).waitFor();
  await page.getByRole('button', { name: 'Close search' }).click();
  await page.getByTestId('calendar-search').waitFor({ state: 'detached' });
  await recover();
  await page.getByTestId('calendar-retry').click();
  await page.getByText('Half-Price Burgers').waitFor();

  await page.goto(`${app.url}/blog-calendar?selected_date=1000-01-01`);
  await page.getByTestId('calendar-strip-1000-01-08').click();
  // One element for each day from the year 1000 until now would be more than 365,000, so fewer
  // than 100 shows that only a stretch around the chosen day is drawn.
  assert.ok((await page.getByTestId(/^calendar-strip-/).count()) < 100);
  await page.context().close();
});
