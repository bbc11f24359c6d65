/*
 * Drives the app in a browser as members and guests who comment, react, block someone and meet the
 * community intro. Each test gets its page from `app.visit`; refusals are planted in the backend
 * through `app.control` before the press that should run into them, so the order of the two
 * matters. Locators are looked up afresh at each use, which lets one constant follow a row through
 * edits and page changes.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';

import type { Locator, Page } from 'playwright-core';

import { answerEmailQuestion, fillSignUp, heading } from './accountSteps';
import { until } from './eventually';
import { testApp } from './fixture';
import { confirm } from './pageSteps';

const app = testApp();

const MIAS_POST = '/community/posts/post-13';
/**
 * The test id must begin with the whole prefix, so the input, the send button and the menus do not
 * match. The text is compared as a part and without regard to case.
 */
const comment = (page: Page, text: string) =>
  page.getByTestId(/^community-comment-comment-/).filter({ hasText: text });
/**
 * The fault is used up by one matching request, so a second try gets through. It must be in place
 * before the press it is meant for.
 */
const failNext = (method: string, path: string, status = 400) =>
  app.control('POST', 'faults', { method, path: `/rest${path}`, status, times: 1 });

async function send(page: Page, text: string) {
  await page.getByTestId('community-comment-input').fill(text);
  await page.getByTestId('community-comment-send').click();
}

async function chooseFromMenu(row: Locator, entry: string) {
  await row.getByTestId('community-comment-menu').click();
  await row.page().getByTestId(`community-comment-menu-${entry}`).click();
}

test('two members talk below a post, through failures', async () => {
  const { page: theo } = await app.visit('/blog', { as: 'theo' });
  await theo.getByTestId('community-search-input').fill('mango');
  const card = theo
    .getByTestId('community-feed-list')
    .getByTestId('community-post-card')
    .filter({ hasText: 'mango' });
  // The mango card matches before the search has taken effect as well, so waiting for another post
  // to go keeps the click from landing in a list that is still changing.
  await theo.getByText('Old dog').waitFor({ state: 'hidden' });
  await card.getByTestId('community-post-title').click();

  const field = theo.getByTestId('community-comment-input');
  for (const [status, text] of [
    [400, "Couldn't post your comment."],
    [429, "You're commenting too fast."],
    [0, 'This looks like spam'],
  ] as const) {
    // Status 0 plants nothing: the third refusal is the backend's own answer to this text. For 400
    // and 429 the planted fault answers.
    if (status) await failNext('POST', `${MIAS_POST}/comments`, status);
    await send(theo, 'Buy my spam');
    await theo.getByText(text).waitFor();
    assert.equal(await field.inputValue(), 'Buy my spam');
  }
  await field.fill('And ice cubes?');
  await theo.keyboard.press('Tab');
  await theo.keyboard.press('Enter');
  // The button takes no more presses, so the keyboard goes on from somewhere else.
  await comment(theo, 'ice cubes').waitFor();
  // `:focus` matches nothing while the focus has fallen back to the body, so this ends only when
  // some element holds it.
  await theo.locator(':focus').waitFor();
  const own = comment(theo, 'ice cubes');
  await own.getByTestId('community-comment-react').click();
  const saved = theo.waitForResponse('**/reactions');
  await theo.getByTestId('community-reaction-option-fire').click();
  // The first reaction must be answered before the next fault is planted, or the fault could hit
  // that one instead of the press on the chip.
  await saved;
  await failNext('POST', '/community/comments/*/reactions');
  await own.getByTestId('community-reaction-chip-fire').click();
  await theo.getByText("Couldn't save your reaction.").waitFor();
  // The press on the chip would have taken the reaction back. Since that was refused, the count
  // has to stand at 1 again.
  await own.getByRole('button', { name: '🔥 1 reaction' }).waitFor();
  await theo.getByTestId('community-header-back').click();
  await card.getByRole('button', { name: '2 comments' }).waitFor();

  const { page: mia } = await app.visit(MIAS_POST, { as: 'mia', reducedMotion: 'reduce' });
  await comment(mia, 'ice cubes').getByTestId('community-comment-reply').click();
  await send(mia, 'Those too.');
  // An answer comes into view, above the field it was written in.
  await until(async () => ((await comment(mia, 'Those too.').boundingBox())?.y ?? 844) < 600);
  await mia.close();

  await card.getByTestId('community-post-comments').click();
  await chooseFromMenu(own, 'edit');
  await theo.locator('[data-testid=community-comment-input]:focus').waitFor();
  // The new text still contains "ice cubes", so `own` goes on matching the same comment in the
  // steps below.
  await send(theo, 'And whole ice cubes?');
  await comment(theo, 'whole').waitFor();
  await failNext('DELETE', '/community/comments/*');
  await chooseFromMenu(own, 'delete');
  await confirm(theo, 'Delete');
  await theo.getByText("Couldn't delete the comment.").waitFor();
  // This time the deletion goes through while an edit of the same comment is open, and the edit
  // has to end with it.
  await chooseFromMenu(own, 'edit');
  await theo.getByText('Editing your comment').waitFor();
  await chooseFromMenu(own, 'delete');
  await confirm(theo, 'Delete');
  await comment(theo, 'Comment deleted').waitFor();
  await theo.getByText('Editing your comment').waitFor({ state: 'detached' });
  await comment(theo, 'Those too.').waitFor();
  await theo.close();
});

test("a deal's bubble opens its comments and counts a new one", async () => {
  const { page } = await app.visit('/deal/B0HOODIE00', { as: 'max' });
  await page.getByTestId('deal-comments-button').first().click();
  await page.getByText('No comments yet.').waitFor();
  const field = page.getByTestId('comment-composer-input');
  await field.fill('Runs a size small.');
  await page.setViewportSize({ width: 390, height: 700 });
  assert.equal(await field.inputValue(), 'Runs a size small.');
  await page.keyboard.press('Escape');
  await page.getByTestId('comments-sheet').waitFor({ state: 'detached' });
  // Closing the sheet is not enough: the pager must have taken on the new height of 700 before its
  // buttons are pressed.
  await until(async () => (await page.getByTestId('deal-funnel-pager').boundingBox())?.height === 700);
  await page.getByTestId('deal-comments-button').first().click();
  // Nothing is typed again: the draft survived both the resize and the closing of the sheet, and
  // is sent as it was.
  await page.getByTestId('comment-composer-submit').click();
  await page.getByRole('heading', { name: 'Comments (1)' }).waitFor();
  // The author's long name leaves the time on one line.
  const time = await page
    .getByTestId('comments-sheet')
    .getByText(/ ago$|^Just now$/)
    .boundingBox();
  assert.ok(time && time.height < 25);
  await page.getByTestId(/^comment-edit-/).press('Enter');
  await page.locator('[data-testid=comment-composer-input]:focus').waitFor();
  // Typed key by key, as `fill` would replace the text. The result shows that the edit starts with
  // the cursor at the end.
  await page.keyboard.type(' Still warm.');
  assert.equal(await field.inputValue(), 'Runs a size small. Still warm.');
  await page.getByTestId('deal-comments-button').first().getByText('1').waitFor();
  await page.reload();
  await page.getByTestId('deal-comments-button').first().getByText('1').waitFor();
  await page.close();
});

test('who joins to comment on a deal sees the question about mails before the comments, and returns to the deal', async () => {
  const { page } = await app.visit('/deal/B0HOODIE00');
  await page.getByTestId('deal-comments-button').first().click();
  await page.getByTestId('comments-sheet').getByText('Share your take on this deal...').click();
  await fillSignUp(page, 'lena@korvanta.example', 'long-enough');
  await heading(page, 'Stay in the loop').waitFor();
  await page.getByTestId('comments-sheet').waitFor({ state: 'detached' });
  await answerEmailQuestion(page, '**/deal/B0HOODIE00**');
});

test('a blocked member leaves the open feed until they are unblocked, but not while the call fails', async () => {
  const { page } = await app.visit('/blog', { as: 'theo' });
  const card = page.getByTestId('community-feed-list').getByTestId('community-post-card');
  const author = card.filter({ hasText: 'mango' }).getByTestId('community-post-author');
  await page.getByTestId('community-search-input').fill('mango');
  await author.click();
  async function choose(entry: string) {
    await page.getByTestId('community-profile-screen').getByTestId('community-header-menu').click();
    await page.getByTestId(`community-profile-${entry}`).click();
  }
  // Takes up the one mute request, so the block further down is answered normally.
  await failNext('PUT', '/community/users/*/relation');
  await choose('mute');
  await page.getByText("Couldn't update.").waitFor();
  // `count()` looks once without waiting, so the message must have come first.
  assert.equal(await page.getByTestId('community-profile-relation').count(), 0);
  await choose('block');
  await confirm(page, 'Block');
  await page.getByText('You blocked this person.').waitFor();
  await page.getByText('No posts yet').waitFor();
  await page.goBack();
  await author.waitFor({ state: 'detached' });
  await page.goForward();
  // The same entry now lifts the block, and this way round no confirmation is pressed.
  await choose('block');
  await page.getByText('No posts yet').waitFor({ state: 'detached' });
  await page.goBack();
  await author.waitFor();
  await page.close();
});

test('a newcomer is shown around once, and is there when forums open', async () => {
  const { page } = await app.visit('/community/posts/nope', { newToCommunity: true });
  await page.getByRole('button', { name: 'Back to Community' }).click();
  // The second press is not for the step that has just come.
  await page.getByTestId('community-intro-primary').dblclick();
  await page.getByRole('heading', { name: 'Share a deal you found' }).waitFor();
  await page.getByTestId('community-intro-secondary').click();
  await page.getByTestId('community-intro-sheet').waitFor({ state: 'detached' });

  await app.control('PUT', 'forums/new-year', { opensInSeconds: 0 });
  await page.reload();
  await page.getByTestId('community-forum-unlock-enter').click();
  await page.waitForURL('**/forums/new-year');
  await page.getByText('Wrapping paper').last().waitFor();

  // The clock has to be installed before the page loads, so that the page's timers run on the
  // clock moved below.
  await page.clock.install();
  await page.goto(`${app.url}/community/forums/prime-week`);
  await page.getByTestId('community-forum-medallion').click();
  await page.getByText('Locked tight').waitFor();
  const fourDays = 4 * 24 * 3_600_000;
  // Four days are 4 × 24 × 3,600,000 = 345,600,000 ms. The backend's clock moves first: when the
  // page's timers then fire, a request meets a backend that is already four days on.
  await app.control('PUT', 'settings', { moveClockByMs: fourDays });
  await page.clock.fastForward(fourDays);
  await page.getByTestId('community-forum-confetti').waitFor();
  await page.getByText('The doors are open').waitFor();

  await page.getByTestId('community-header-back').click();
  await page.getByTestId('community-tutorial-replay').click();
  await page.getByRole('heading', { name: 'Welcome to Community' }).waitFor();
  await page.close();
});
