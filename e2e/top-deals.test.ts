import assert from 'node:assert/strict';
import { test } from 'node:test';

import type { Page } from 'playwright-core';

import { atLeast } from './eventually';
import { testApp } from './fixture';
import { flick, pressUntilAt, setVisibility } from './pageSteps';
import { shopperNamed } from '../dev-backend/seed/shoppers';

const app = testApp();

interface Reported {
  properties: Record<string, unknown>;
}

const list = `document.querySelector('[data-testid=top-deals-list]')`;
const pageHeight = `${list}.querySelector('[data-testid=deal-slide]').offsetHeight`;
const slideOnScreen = `document.elementFromPoint(100, 300)?.closest('[data-testid=deal-slide]')`;
const titleOnScreen = `${slideOnScreen}?.querySelector('[data-testid=deal-slide-title]').textContent`;
const showsTitle = (page: Page, title: string) =>
  page.waitForFunction(`${titleOnScreen} === ${JSON.stringify(title)}`);
const showsChip = (page: Page, name: string) => page.getByTestId('active-category').getByText(name).waitFor();

async function dealsOf(slug: string): Promise<{ title: string; deal_hash: string }[]> {
  return (await (await fetch(`${app.url}/rest/collections/carousel/${slug}?limit=50`)).json()).deals;
}

async function openTab(options?: Parameters<typeof app.visit>[1]) {
  const visitor = await app.visit('/top', options);
  await visitor.page.getByTestId('scroll-indicator-overlay').click();
  return visitor;
}

/** Moves on by less than a page, and leaves the rest to the snapping. Gives what the new page says. */
async function swipe(page: Page) {
  const row = await page.evaluate<number>(`Math.round(${list}.scrollTop / ${pageHeight}) + 1`);
  await page.waitForFunction(`${list}.scrollHeight > (${row} + 0.9) * ${pageHeight}`);
  await page.evaluate(`${list}.scrollTop += ${pageHeight} * 0.7`);
  const drawn = `[...${list}.firstChild.querySelectorAll('div')].find((box) =>
    box.offsetHeight === ${pageHeight} && Math.abs(box.getBoundingClientRect().top - ${list}.getBoundingClientRect().top) < 2)`;
  const text = await page.waitForFunction(
    `Math.abs(${list}.scrollTop - ${row} * ${pageHeight}) < 2 && ${drawn}?.textContent`,
  );
  return text.jsonValue();
}

async function reported(name: string, count = 1) {
  const events = await atLeast(count, () =>
    app.control<Reported[]>('GET', `events?name=${name}&service=posthog`),
  );
  return events.map(({ properties }) => properties);
}

test('sixty swipes lead past the curated end; each collection keeps its place, and its chip leads to the top', async () => {
  const [first] = await dealsOf('top_50');
  const { page, errors } = await openTab();
  await showsTitle(page, first!.title);
  const seen = new Set<unknown>();
  while (seen.size < 60) {
    const text = await swipe(page);
    const isCard = !(await page.evaluate(`!!${slideOnScreen}`));
    assert.ok(!seen.has(text), `twice: ${text}`);
    if (!isCard) seen.add(text);
  }
  const place = await page.evaluate<string>(titleOnScreen);

  await page.evaluate(`document.querySelector('[data-testid=top-deals-pager]').scrollLeft = 390`);
  await showsChip(page, 'Top 50 Promo Codes');
  await showsTitle(page, (await dealsOf('top50_promo_codes'))[0]!.title);
  assert.equal(await page.getByTestId('top-deals-list').count(), 1);
  await page.getByTestId('category-top_50').click();
  await showsTitle(page, place);
  await page.getByTestId('active-category').click();
  await showsTitle(page, first!.title);
  assert.deepEqual(errors, []);
  await page.close();
});

test('the swipe that the first hint asks for leads to the next deal', async () => {
  const [, second] = await dealsOf('top_50');
  const { page } = await app.visit('/top', { hasTouch: true });
  await page.getByTestId('scroll-indicator-overlay').waitFor();
  await flick(page, -300);
  await showsTitle(page, second!.title);
  assert.equal(await page.getByTestId('scroll-indicator-overlay').count(), 0);
});

test('a link lands on its deal, also the second time; a deal that is gone brings the notice', async () => {
  const deals = await dealsOf('hot_all_day');
  const link = (hash: string) =>
    `/top?fromNotification=true&category=hot_all_day&dealHash=${encodeURIComponent(hash)}`;
  const follow = (path: string) =>
    page.evaluate(`history.pushState(null, '', '${path}'); dispatchEvent(new PopStateEvent('popstate'))`);
  const { page, errors } = await app.visit(link(deals[30]!.deal_hash));
  await showsTitle(page, deals[30]!.title);
  await showsChip(page, 'All-Day Deals');
  await page.waitForURL(`${app.url}/top`);
  assert.equal((await reported('notification_routing_succeeded'))[0]!.match_type, 'dealHash');

  // Not by counting rows, which move while the cards between the deals arrive.
  await page.mouse.move(200, 600);
  await page.mouse.wheel(0, 500);
  await page.waitForFunction(`${titleOnScreen} !== ${JSON.stringify(deals[30]!.title)}`);
  await page.waitForFunction(`${list}.scrollTop % ${pageHeight} < 2`);
  await follow(link(deals[30]!.deal_hash));
  await showsTitle(page, deals[30]!.title);
  await page.waitForURL(`${app.url}/top`);

  await follow(link('gone'));
  await page.getByText(/is now expired/).waitFor();
  await showsTitle(page, deals[0]!.title);
  assert.deepEqual(errors, []);
  await page.close();
});

test('the same deal is there after another tab, the background and a reload; new top picks are counted until they are seen', async () => {
  const deals = await dealsOf('top_50');
  const { page, errors } = await openTab();
  await swipe(page);
  await swipe(page);
  await page.waitForFunction(
    `localStorage.getItem('korvanta/default/hot_deals_scroll_position')?.includes('${deals[2]!.deal_hash}')`,
  );
  await page.getByRole('tab').first().click();
  await page.waitForURL(`${app.url}/home`);
  assert.ok((await reported('viewed_top_deal')).length > 0);
  await page.waitForFunction(`localStorage.getItem('korvanta/default/top_deals_seen_hashes')`);

  await setVisibility(page, 'hidden');
  await app.control('POST', 'top-picks', { count: 3 });
  await setVisibility(page, 'visible');
  const badged = page.getByRole('tab', { name: /3 new top deals/ });
  await badged.click();
  await badged.waitFor({ state: 'detached' });
  await page.waitForFunction(`${list}.scrollTop >= 5 * ${pageHeight} - 1`);
  await showsTitle(page, deals[2]!.title);
  await page.reload();
  await showsTitle(page, deals[2]!.title);
  assert.deepEqual(errors, []);
  await page.close();
});

test('back from the store, the question about the deal stays when the fresh list brings others above it', async () => {
  const deals = await dealsOf('top_50');
  const { page, errors } = await openTab({ surveyed: true });
  await page.evaluate(`window.open = () => ((window.isStoreOpen = true), {}); 0`);
  await swipe(page);
  await page.evaluate(`${slideOnScreen}.querySelector('[data-testid=deal-slide-open-store]').click()`);
  await page.waitForFunction('window.isStoreOpen');
  await setVisibility(page, 'hidden');
  await app.control('POST', 'top-picks', { count: 3 });
  await app.control('POST', 'faults', { path: '/rest*/carousel/top_50*', times: 9, delayMs: 1500 });
  await setVisibility(page, 'visible');
  const survey = await page.getByTestId('deal-survey').elementHandle();

  await page.waitForFunction(`Math.abs(${list}.scrollTop - 4 * ${pageHeight}) < 2`);
  assert.ok(await survey!.isVisible());
  await page.getByRole('button', { name: 'Close feedback' }).click();
  await showsTitle(page, deals[1]!.title);
  await reported('deal_feedback_dismissed');
  assert.equal((await reported('deal_feedback_modal_shown')).length, 1);
  assert.deepEqual(errors, []);
  await page.close();
});

test('a top deal pressed on Home opens on a page of its own, or in the list that has it by now', async () => {
  const { page, errors } = await openTab();
  await app.control('POST', 'top-picks', { count: 3 });
  const [first, ...others] = await dealsOf('top_50');
  await page.getByRole('tab').first().click();
  const card = page.getByTestId('carousel-top_50').getByText(first!.title);
  await card.waitFor();
  const answer = await (await fetch(`${app.url}/rest/collections/carousel/top_50?limit=50`)).json();
  const body = { ...answer, deals: others };
  await app.control('POST', 'faults', { path: '/rest*/carousel/top_50', times: 99, status: 200, body });
  await card.click();
  await page.waitForURL(/\/deal\//);
  const ownPage = page.getByTestId('deal-funnel-pager').getByText(first!.title).first();
  await ownPage.waitFor();
  await page.goBack();
  await page.waitForURL(`${app.url}/top`);

  await app.control('DELETE', 'faults');
  await page.getByRole('tab').first().click();
  await page.waitForURL(`${app.url}/home`);
  await pressUntilAt(page, /\/top/, () => card.click());
  await showsTitle(page, first!.title);
  assert.deepEqual(errors, []);

  // Home has its shelves from the device; the tab has no collection at all.
  await app.control('POST', 'faults', { path: '/rest*/collections*', times: 99, status: 404 });
  await page.goto(`${app.url}/home`);
  await card.click();
  await ownPage.waitFor();
  await page.close();
});

test('failing collections say so and come on a second try; a guest’s double tap asks to sign in', async () => {
  const loseTopPicks = () =>
    app.control('POST', 'faults', { path: '/rest*/carousel/top_50*', times: 99, status: 200, body: {} });
  await loseTopPicks();
  await app.control('POST', 'faults', { path: '/rest*/collections', times: 99, status: 400 });
  const { page } = await app.visit('/top');
  await page.getByText('Failed to load deals, please try again later').waitFor();
  await app.control('DELETE', 'faults');
  await loseTopPicks();
  await page.getByRole('button', { name: 'Try again' }).click();
  const retryOfCollection = page.getByTestId('top-deals-error-state').getByRole('button');
  await retryOfCollection.waitFor();
  await app.control('DELETE', 'faults');
  await retryOfCollection.click();
  // The keyboard meets the hint before what it covers.
  await page
    .getByRole('dialog', { name: 'Swipe Up for More Deals' })
    .and(page.locator(':focus'))
    .press('Tab');
  await page.keyboard.press('Enter');
  await page.getByTestId('scroll-indicator-overlay').waitFor({ state: 'detached' });
  await page.mouse.dblclick(150, 250);
  await page.getByRole('dialog').getByText('Continue with Google').waitFor();
  await page.close();
});

test('a double tap likes and never unlikes; a copied code leads to the store with this tab’s event', async () => {
  const { page, errors } = await openTab({
    as: 'theo',
    surveyed: true,
    permissions: ['clipboard-read', 'clipboard-write'],
  });
  await page.evaluate(`window.opened = []; window.open = (url) => (window.opened.push(url), {}); 0`);
  for (let taps = 0; taps < 2; taps += 1) {
    await page.mouse.dblclick(150, 250);
    await page.getByTestId('double-tap-burst').waitFor({ state: 'detached' });
    await reported('liked_deal');
  }
  assert.equal(await page.getByTestId('image-viewer').count(), 0);

  await page.getByTestId('category-top50_promo_codes').click();
  await showsTitle(page, (await dealsOf('top50_promo_codes'))[0]!.title);
  await page.getByTestId('coupon-verification-button').first().click();
  await page.getByTestId('promo-code-reminder-open-store').click();
  // As the button has just said, whatever older time the deal carries.
  await page.getByTestId('promo-code-sheet').getByText('Verified Just Now').waitFor();
  await page.getByTestId('promo-code-open-store').click();
  await page.waitForFunction('window.opened.length === 1');
  const [link] = await app.control<{ body: { collection_slug?: string } }[]>(
    'GET',
    'requests?path=/generate',
  );
  assert.equal(link!.body.collection_slug, 'top50_promo_codes');
  const [click] = await reported('clicked_external_deal');
  assert.deepEqual(
    [click!.source, click!.position, (click!.source_path_breakdown as string[]).slice(-2)],
    ['todays_hot_deals', 0, ['top50_promo_codes', 'promo_code_sheet']],
  );
  assert.equal((await reported('liked_deal')).length, 1);
  assert.deepEqual(await reported('unliked_deal', 0), []);
  await page.getByRole('button', { name: "Didn't work" }).click();
  const [answer] = await reported('deal_feedback_negative');
  assert.equal(answer!.user_id, shopperNamed('theo')?.id);
  assert.deepEqual(errors, []);
  await page.close();
});

test('similar deals that fail are no empty result; after a retry a press opens one', async () => {
  const [deal] = await dealsOf('top_50');
  await app.control('POST', 'faults', { path: '/rest*/deals/similar', times: 99, status: 400 });
  const { page } = await app.visit(`/similar?title=${encodeURIComponent(deal!.title)}`);
  await page.getByRole('button', { name: 'Retry' }).waitFor();
  await app.control('DELETE', 'faults');
  await page.getByRole('button', { name: 'Retry' }).click();
  await page.getByTestId('deal-list-item').first().click();
  await page.getByTestId('deal-funnel-pager').waitFor();
  const [click] = await reported('clicked_deal_card');
  const pages = await reported('similar_results_page');
  assert.deepEqual(
    pages.map(({ similar_id }) => similar_id),
    [click!.similar_id],
  );
  await page.close();
});
