import assert from 'node:assert/strict';
import { test } from 'node:test';

import type { Page } from 'playwright-core';

import { atLeast, eventually } from './eventually';
import { testApp } from './fixture';
import { shown } from './pageSteps';
import type { LoggedRequest } from '../dev-backend/server/requestLog';

const app = testApp();

const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name, exact: true }).first();
const result = (page: Page, title: RegExp) =>
  shown(page, 'search-results').getByRole('button', { name: title }).first();
const requests = (path: string) => app.control<LoggedRequest[]>('GET', `requests?path=${path}`);

async function submit(page: Page, field: 'search-landing-input' | 'search-bar-input', query: string) {
  await shown(page, field).fill(query);
  await shown(page, field).press('Enter');
}

const first = async <Entry>(read: () => Promise<Entry[]>) => (await atLeast(1, read))[0]!;

const event = async (name: string) =>
  (await first(() => app.control<{ properties: Record<string, unknown> }[]>('GET', `events?name=${name}`)))
    .properties;

test('a suggestion leads to its deals with one request, and all is reported under one search', async () => {
  const { page, errors } = await app.visit('/search-landing');
  await shown(page, 'search-landing-input').fill('hea');
  const slate = await event('search_suggestions_shown');
  // Past the cross and "Cancel", the keyboard reaches the suggestions.
  for (const key of ['Tab', 'Tab']) await page.keyboard.press(key);
  await shown(page, 'search-suggestion-row')
    .filter({ hasText: 'noise cancelling headphones' })
    .press('Enter');
  await result(page, /Noise Cancelling/).waitFor();
  const asked = (await requests('/rest/deals')).filter(
    ({ query }) => (query.searchQuery ?? query.query) && (query.page ?? '1') === '1',
  );
  assert.equal(asked.length, 1);

  const depth = (await first(() => requests('search-depth'))).body as { items: { search_id: string }[] };
  await result(page, /Noise Cancelling/).click();
  await page.waitForURL(/\/deal\//);
  const search = await event('performed_search');
  assert.equal(search.suggestion_session_id, slate.suggestion_session_id);
  for (const report of [
    await event('search_results_page'),
    await event('clicked_deal_card'),
    depth.items[0],
  ]) {
    assert.equal(report?.search_id, search.search_id);
  }

  await page.goBack();
  await result(page, /Noise Cancelling/)
    .and(page.locator(':focus'))
    .waitFor();
  await shown(page, 'search-back-button').click();
  await shown(page, 'search-recent-row').or(button(page, 'noise cancelling headphones')).first().waitFor();
  assert.equal(await shown(page, 'search-landing-input').inputValue(), 'hea');
  await button(page, 'Cancel').click();
  await page.waitForURL(/\/home/);

  await page.goto(`${app.url}/search-landing`);
  await button(page, 'Remove noise cancelling headphones').click();
  await page.getByText('Searches you make will appear here.').waitFor();

  // By keyboard, a new screen gets the focus, and a pill comes out from under the button that covers it.
  await button(page, 'air fryer').focus();
  await page.keyboard.press('Tab');
  await page.keyboard.press('Enter');
  await page.locator('[data-testid=search-back-button]:focus').waitFor();
  await button(page, 'Size').focus();
  await page.keyboard.press('Tab');
  await page.waitForFunction(`document.activeElement.getBoundingClientRect().right < 330`);
  // Pinned, the pills still come before the results.
  await shown(page, 'search-results').evaluate((list) => list.scrollBy(0, 300));
  await shown(page, 'search-results').locator('[inert]').waitFor({ state: 'attached' });
  await shown(page, 'search-bar-input').focus();
  for (const key of ['Tab', 'Tab']) await page.keyboard.press(key);
  await page.locator('button:focus', { hasText: 'Store' }).waitFor();
  assert.deepEqual(errors, []);
  await page.close();
});

test('a query means a price, another spelling, a brand or a store', async () => {
  const { page, errors } = await app.visit('/search-landing');
  await submit(page, 'search-landing-input', 'headphones under 50 dollars');
  await result(page, /Kids Headphones/).waitFor();
  await page
    .locator('[aria-live=polite]')
    .getByText(/^\d+\+? deals$/)
    .waitFor({ state: 'attached' });
  assert.equal(new URL(page.url()).search, '?searchQuery=headphones&maxPrice=50');

  await eventually(async () =>
    assert.equal(await page.getByRole('button', { name: 'All Filters' }).count(), 1),
  );

  const clear = page.getByRole('dialog').getByRole('button', { name: 'Clear all' });
  await button(page, 'All Filters').click();
  await Promise.all([
    page.waitForResponse((to) => /query=headphones/.test(to.url()) && !/max_?price/i.test(to.url())),
    clear.click(),
  ]);
  await clear.and(page.locator(':disabled')).waitFor();
  await button(page, 'Apply Filters').click();
  await page.getByTestId('sheet-backdrop').waitFor({ state: 'detached' });

  // The second text comes before the first has been understood.
  await app.control('POST', 'faults', { path: '/rest/ai_search/parse', delayMs: 1500, times: 1 });
  await submit(page, 'search-bar-input', 'lmap');
  await submit(page, 'search-bar-input', 'card game 6 and up under $20');
  await eventually(async () => {
    // What follows the results is asked for after them, at any price.
    const asked = (await requests('/rest/deals')).find(({ query }) => query.maxPrice ?? query.max_price);
    assert.deepEqual(
      [asked?.query.query, asked?.query.maxPrice ?? asked?.query.max_price],
      ['card game 6 and up', '20'],
    );
  });
  // Open to admins only, so that its name is a word.
  await submit(page, 'search-bar-input', 'ebay');
  await page.waitForURL(/searchQuery=ebay/);

  await submit(page, 'search-bar-input', 'headphnoes');
  await page.getByText('Showing results for headphones').waitFor();
  assert.equal(new URL(page.url()).search, '?searchQuery=headphnoes');
  await page.getByRole('link', { name: 'Search instead for headphnoes' }).click();
  await page.locator('[aria-live=polite]').getByText('No results found').waitFor();
  await submit(page, 'search-bar-input', 'vacum');
  await page.getByRole('link', { name: 'Did you mean vacuum?' }).click();
  await result(page, /Vacuum/).waitFor();

  await app.control('POST', 'faults', { path: '/rest/ai_search/parse', delayMs: 5000, times: 1 });
  await submit(page, 'search-bar-input', 'velmora');
  await page.getByRole('heading', { name: 'Velmora', exact: true }).waitFor();
  await submit(page, 'search-bar-input', 'vacuum');
  await page.getByRole('heading', { name: 'Similar deals from other brands' }).waitFor();
  await shown(page, 'search-results').getByText('No results found').waitFor();
  await submit(page, 'search-bar-input', 'best  buy');
  await page.waitForURL(/\/bestbuy/);
  assert.deepEqual(errors, []);
  await page.close();
});

test('failed results are tried again, and an empty field offers searches', async () => {
  await app.control('POST', 'faults', { path: '/rest*/deals', status: 400 });
  await app.control('POST', 'faults', { path: '/rest*/ai_search/parse', status: 400 });
  const { page } = await app.visit('/search?pendingSearch=lamp');
  await button(page, 'Retry').waitFor();
  await app.control('DELETE', 'faults');
  await button(page, 'Retry').click();
  await result(page, /Lamp/).waitFor();

  await button(page, 'Clear search').click();
  await button(page, 'air fryer').click();
  await result(page, /Air Fryer/).waitFor();
  assert.equal(await shown(page, 'search-bar-input').inputValue(), 'air fryer');
  await page.close();
});
