/*
 * Plays guests, members and a moderator in the community feed: reading and searching, posting and
 * voting, reporting and deleting, and what the browser's Back does to an open sheet. Failures are
 * arranged just before the step that should meet them, through backend faults or a route that
 * drops an answer, and the test then checks both the message and the state that remains. Where an
 * action could race with the app, the test waits for a sign in the page or in a response before it
 * goes on.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';

import type { Page } from 'playwright-core';

import { until } from './eventually';
import { testApp } from './fixture';
import { scrollUntil, selectedTab, tab } from './pageSteps';

const app = testApp();

const POSTS = '/rest/community/posts';
const cards = (page: Page) => page.getByTestId('community-post-card');
/**
 * Matches text anywhere in a card, so a part of the title will do: "Old dog" finds "Old dog, new
 * bed".
 */
const card = (page: Page, text: string) => cards(page).filter({ hasText: text });
/**
 * Makes the next `times` matching requests fail, one unless told otherwise.
 */
const failNext = (method: string, path: string, status: number, times = 1) =>
  app.control('POST', 'faults', { method, path, status, times });

async function chooseFromMenu(page: Page, title: string, entry: string) {
  await card(page, title).getByTestId('community-post-menu').click();
  await page.getByTestId(`community-post-menu-${entry}`).click();
}

test('a guest reads, narrows and searches the feed, through failing pages', async () => {
  // A count of 99 is meant to outlast any tries the app makes by itself; the DELETE below ends the
  // fault early.
  await failNext('GET', POSTS, 503, 99);
  const { page } = await app.visit('/blog');
  await page.getByText('Service temporarily unavailable').waitFor();
  await app.control('DELETE', 'faults');
  await page.getByRole('button', { name: 'Try Again' }).click();
  await card(page, 'Old dog, new bed').getByText('Orthopedic').waitFor();
  // A single request shows that the feed asks for its products together and not card by card.
  assert.equal((await app.control<unknown[]>('GET', 'requests?path=detail/asins&method=POST')).length, 1);

  // Set before the scroll, so that the first page stays readable and only the loading of more
  // posts fails.
  await failNext('GET', POSTS, 503, 99);
  const feed = page.getByTestId('community-feed-list');
  await scrollUntil(feed, feed.getByText("Couldn't load more posts."));
  await app.control('DELETE', 'faults');
  await page.getByTestId('community-load-more-retry').click();
  await scrollUntil(feed, feed.getByText('The best deal is the one you skip'));

  await page.getByTestId('community-search-input').fill('wal');
  await card(page, 'Walmart pickup tip').waitFor();
  assert.equal(await card(page, 'Old dog').count(), 0);
  await page.getByTestId('community-search-clear').click();
  await card(page, 'Old dog').waitFor();

  await page.getByTestId('community-scope-button').click();
  await page.getByRole('radio', { name: 'Holiday Gifts' }).click();
  await card(page, 'Bricks for a rainy weekend').waitFor();
  await page.getByTestId('community-sort-button').click();
  await page.getByTestId('community-sort-top').click();
  await page.getByRole('button', { name: 'Sort: Top' }).waitFor();
  // A guest's vote leads to the sign-in, which has to end at the feed again.
  await card(page, 'Chocolate for the office').getByTestId('community-post-upvote').click();
  await page.getByText('I already have an account').click();
  // The second press is not for the button that has taken the link's place.
  await page.getByTestId('continue-with-email-link').dblclick();
  await page.getByTestId('email-input').fill('mia@korvanta.example');
  await page.getByTestId('password-input').fill('mia-likes-deals');
  await page.getByTestId('email-submit-button').click();
  await page.waitForURL(/\/blog$/);
  await page.close();
});

test('a member posts a product, votes, edits and deletes', async () => {
  // The address names the product as store and id, so a real one is fetched first.
  const [deal] = await (await fetch(`${app.url}/rest/deals?store=walmart&limit=1`)).json();
  const { page } = await app.visit(`/blog?compose=walmart:${deal.product_id}`, { as: 'mia' });
  await page.getByText('Nice find — product attached').waitFor();
  // By keyboard, the button that unfolds the categories keeps the focus, though it is drawn anew.
  const toggle = page.getByTestId('community-composer-category-toggle');
  await toggle.press('Enter');
  // All three conditions have to hold for one element at the same moment, and it is looked up anew
  // on each try, so a button that has been redrawn is found as well.
  await toggle
    .and(page.locator(':focus'))
    .and(page.getByRole('button', { expanded: true }))
    .waitFor();
  const lowCategory = page.getByTestId('community-composer-category-books');
  // Unfolding the categories has to bring this one up into view, and that may take some frames.
  await until(async () => (await lowCategory.boundingBox())!.y < 650);
  await page.getByTestId('community-composer-title').fill('Look what I found');
  // Only one request is refused, so the next press of the button gets through to the backend.
  await failNext('POST', POSTS, 429);
  await page.getByTestId('community-composer-submit').click();
  await page.getByText('You are posting too fast.').waitFor();
  // The backend stores the post, and its answer is lost.
  await page.route(`**${POSTS}`, (route) => route.fetch().then(() => route.abort()), { times: 1 });
  await page.getByTestId('community-composer-submit').click();
  await page.getByText('Failed to create post.').waitFor();
  // The wait is set up before the press, since the answer could otherwise arrive unseen. In the
  // pattern, `[^}]*` keeps the search within one object, so the count of another badge does not
  // match.
  const badgeProgress = page.waitForResponse(
    async (answer) =>
      answer.url().endsWith('/get_my_badges') &&
      /"community_charisma"[^}]*"count":1/.test(await answer.text()),
  );
  await page.getByTestId('community-composer-submit').click();
  await badgeProgress;

  const post = card(page, 'Look what I found');
  await post.getByText('Walmart').waitFor();
  await page.getByTestId('community-composer-submit').waitFor({ state: 'detached' });
  // A smaller y is higher on the page: the member's new post has to stand above the featured one.
  const [own, featured] = [await post.boundingBox(), await card(page, 'Old dog').boundingBox()];
  assert.ok(own && featured && own.y < featured.y);
  // Had the parameter stayed in the address, a reload would ask for the composer again.
  assert.doesNotMatch(page.url(), /compose/);
  const { posts } = await (await fetch(`${app.url}${POSTS}?q=Look what I found`)).json();
  // The second press stored the post though its answer was lost, and the third sent it again. Had
  // the backend taken both, there would be two.
  assert.equal(posts.length, 1);

  await post.getByTestId('community-post-downvote').press('Enter');
  await post.getByTestId('community-post-score').getByText('-1').waitFor();
  // Waits until the vote is no longer busy, so that the next one is not pressed while it is still
  // being saved. The focus must have stayed on the button.
  await post.locator('[data-testid=community-post-downvote]:focus:not([aria-busy=true])').waitFor();
  await failNext('POST', `${POSTS}/*/vote`, 400);
  await post.getByTestId('community-post-upvote').click();
  await page.getByText("Couldn't save your vote.").waitFor();
  // The vote that failed must leave no trace: the score is that of the earlier downvote and not
  // the one an upvote would give.
  assert.equal(await post.getByTestId('community-post-score').textContent(), '-1');

  await chooseFromMenu(page, 'Look what I found', 'edit');
  await page.getByTestId('community-editor-body').fill('Better than expected');
  await page.getByTestId('community-editor-save').click();
  await post.getByText('Better than expected').waitFor();

  await chooseFromMenu(page, 'Look what I found', 'delete');
  // The second press does not open what the dialog has covered.
  await page.getByRole('alertdialog').getByRole('button', { name: 'Delete post' }).dblclick();
  await post.waitFor({ state: 'detached' });
  assert.equal(new URL(page.url()).pathname, '/blog');
  await page.close();
});

test('Back leaves a post about a deal, and then the community for home; a phone’s keyboard covers nothing of it', async () => {
  const { page, errors } = await app.visit('/home', { as: 'mia' });
  await page.getByTestId('carousel-ending_soon').getByTestId('deal-card').first().click();
  await page.getByTestId('deal-slide-more').first().click();
  await page.getByRole('button', { name: 'Share to Community' }).click();
  const [body, submit] = ['body', 'submit'].map((part) => page.getByTestId(`community-composer-${part}`));
  await body!.click();
  // What a browser does as the keyboard comes up.
  await page.setViewportSize({ width: 390, height: 500 });
  // Measures anew at each call, the body of the post unless another part is named.
  const place = async (part = body) => (await part!.boundingBox())!;
  // The lower edge of the text has to lie above the button: a body at y 200 with a height of 120
  // ends at 320, which is fine for a button that starts at 380.
  await until(async () => (await place()).y + (await place()).height < (await place(submit)).y);

  // The app keeps the page, so the navigation that `goBack` waits for never comes.
  page.goBack().catch(() => {});
  // The composer going away is the sign that Back was handled. The address stays at the feed, so
  // only the second Back leads home.
  await body!.waitFor({ state: 'detached' });
  assert.equal(new URL(page.url()).pathname, '/blog');
  await page.goBack();
  await page.waitForURL('**/home');
  assert.deepEqual(errors, []);
});

test('a moderator reports and deletes the post of another', async () => {
  const { page } = await app.visit('/home', { as: 'admin' });
  await tab(page, 'Community').click();
  await chooseFromMenu(page, 'Old dog', 'report');
  await page.getByRole('radio', { name: 'Spam or scam' }).click();
  await page.getByTestId('community-report-submit').click();
  await page.getByText("Thanks, we'll take a look.").waitFor();

  // A moderator deletes the post of another through a menu entry of its own, not through the
  // `delete` that an author uses.
  await chooseFromMenu(page, 'Old dog', 'moderator-delete');
  await page.getByRole('alertdialog').getByRole('button', { name: 'Delete post' }).click();
  await card(page, 'Old dog').waitFor({ state: 'detached' });
  await page.close();
});

// Each row gives a title, a tab, the button that opens the overlay and whether the page is kept.
// `as const` makes the rows tuples, so each part has its own type and not a union of all.
for (const [overlay, place, opener, asksFirst] of [
  ['an open sheet, and the page stays', 'Community', /^Sort/, true],
  ['an open sheet with its page, where the browser does not ask', 'Community', /^Sort/, false],
  ['the support chat, and the page stays', 'Profile', 'Help & Support', true],
] as const) {
  test(`the browser's Back closes ${overlay}`, async () => {
    const { page } = await app.visit('/home');
    // Removes the browser's Navigation API from the page before the overlay is opened, as in a
    // browser that does not have it.
    if (!asksFirst) await page.evaluate('delete window.navigation');
    await tab(page, place).click();
    await page.getByRole('button', { name: opener }).click();
    await page.getByRole('dialog').waitFor();
    // If the app keeps the page, the navigation that `goBack` waits for never comes.
    page.goBack().catch(() => {});
    await page.getByRole('dialog').waitFor({ state: 'detached' });
    // A page that is kept still has its own tab selected. Otherwise Back really leaves it, and
    // Discover is selected again.
    await selectedTab(page, asksFirst ? place : 'Discover').waitFor();
    await page.close();
  });
}

test('the menu of a long press stays when the finger lets go', async () => {
  const { page } = await app.visit('/blog', { as: 'mia', hasTouch: true, isMobile: true });
  const { x, y } = (await card(page, 'Old dog').getByText('He is thirteen').boundingBox())!;
  // An ordinary tap puts the finger down and lifts it in one go. A long press needs the two apart,
  // so the touch events are sent through the browser's debugging protocol.
  const browser = await page.context().newCDPSession(page);
  await browser.send('Input.dispatchTouchEvent', {
    type: 'touchStart',
    touchPoints: [{ x: x + 9, y: y + 9 }],
  });
  const menu = page.getByTestId('community-post-menu-sheet');
  // The menu has to appear while the finger is still down; only then is it lifted.
  await menu.waitFor();
  await browser.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] });
  // If letting go had closed the menu or chosen an entry, this button would no longer be there to
  // tap.
  await menu.getByRole('button', { name: 'Report post' }).tap();
  await page.getByTestId('community-report').waitFor();
});
