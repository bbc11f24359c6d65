import assert from 'node:assert/strict';
import { test } from 'node:test';

import type { Page } from 'playwright-core';

import { findBarriers } from './accessibility';
import { eventually } from './eventually';
import { testApp } from './fixture';
import { pressUntilAt } from './pageSteps';

const app = testApp();

const named = (role: 'button' | 'link' | 'heading') => (page: Page, name: string | RegExp) =>
  page.getByRole(role, { name, exact: true }).first();
const [button, link, heading] = [named('button'), named('link'), named('heading')];
const titlesIn = (page: Page, list: string) => page.getByTestId(list).last().getByTestId('deal-title-text');
const fail = (path: string) => app.control('POST', 'faults', { path, status: 500, times: 50 });
const mend = () => app.control('DELETE', 'faults');

test('a shopper walks from a landing to a subcategory, follows it and finds it again', async () => {
  const { page, errors } = await app.visit('/tech', { as: 'mia' });
  await page.locator('html[data-status-bar="light"]').waitFor();
  await heading(page, 'Top Tech Products').waitFor();
  await button(page, 'Shop Home Audio').click();
  // The name below a tile leads on as well.
  const name = page.getByText('Receivers & Amplifiers', { exact: true }).first();
  await pressUntilAt(page, /subcategory/, () => name.click());
  const titles = titlesIn(page, 'subcategory-list');
  await titles.first().waitFor();
  const listed = await titles.allTextContents();
  assert.deepEqual(
    listed.filter((title) => !/Surround Sound|Stereo Receiver/.test(title)),
    [],
  );
  await button(page, 'Favorite this Subcategory').click();
  await button(page, 'Unfollow').waitFor();

  await link(page, 'Home Audio').click();
  await heading(page, 'Shop Home Audio').waitFor();
  await link(page, 'Tech Deals').click();
  await page.getByTestId('category-landing-back-button').click();
  await button(page, /favorites/i).click();
  await page.getByText('Collections', { exact: true }).last().click();
  await pressUntilAt(page, /subcategory=Home/, () => button(page, /Home Theater/).click());
  await titles.first().waitFor();
  assert.deepEqual(await titles.allTextContents(), listed);

  await page.setViewportSize({ width: 360, height: 844 });
  await page.goto(`${app.url}/beauty`);
  const seenText = (pill: Element) => {
    const { left, top, height } = pill.getBoundingClientRect();
    return document.elementFromPoint(left + 60, top + height / 2)?.textContent;
  };
  assert.equal(await button(page, 'Search Beauty Deals').evaluate(seenText), 'Beauty Deals');
  assert.deepEqual(errors, []);
  await page.close();
});

test('a landing without its aisles keeps its deals, and the old ones stand until a new order has come', async () => {
  await fail('/rest*/collections/category/tech/aisles');
  const { page } = await app.visit('/tech/subcategory?color=%23112233');
  await heading(page, 'Invalid aisle').waitFor();
  await link(page, 'Go back').click();
  await page.waitForURL(/\/tech\?color=%23112233/);
  await page.getByTestId('deal-list-item').first().waitFor();
  await heading(page, 'Shop Aisles').waitFor({ state: 'detached' });
  await page.getByTestId('collection-skeleton').waitFor({ state: 'detached' });

  await app.control('POST', 'faults', { path: '/rest/deals', delayMs: 1500 });
  await page.getByTestId('sort-filter-button').first().click();
  await page.getByText('Newest', { exact: true }).click();
  await page.getByText('Updating deals...').first().waitFor();
  assert.ok((await page.getByTestId('deal-list-item').count()) > 0);
  await page.getByText('Updating deals...').first().waitFor({ state: 'detached' });
  await eventually(async () => {
    const row = await page.getByTestId('deal-filters').first().boundingBox();
    assert.ok(row && Math.abs(row.y) < 20, `the filter row stands at ${row?.y}`);
  });
  await page.close();
});

for (const { landing, query, fits } of [
  { landing: 'beauty', query: 'electric', fits: /Shaver/ },
  // Of another category than most of the household.
  { landing: 'household', query: 'coffee', fits: /Espresso|Sparkling Water/ },
]) {
  test(`a search begun in ${landing} keeps to it`, async () => {
    const { page } = await app.visit(`/${landing}`);
    await page.getByTestId('home-search-button').getByRole('button').click();
    await page.getByTestId('search-landing-input').fill(query);
    await page.getByTestId('search-landing-input').press('Enter');
    const titles = titlesIn(page, 'search-results');
    await titles.first().waitFor();
    assert.deepEqual(
      (await titles.allTextContents()).filter((title) => !fits.test(title)),
      [],
    );
  });
}

test('a household aisle that fails can be tried again', async () => {
  await fail('/rest*/collections/household-aisle/*');
  const { page } = await app.visit('/household');
  await button(page, 'Shop Cleaning & Households').click();
  await page.getByText('Failed to load aisle details').waitFor();
  await mend();
  await button(page, 'Try again').click();
  await button(page, 'Shop Laundry').click();
  await titlesIn(page, 'subcategory-list').first().waitFor();
  await link(page, 'Household').click();
  await heading(page, 'Shop Aisles').waitFor();
  await page.close();
});

test('a retailer that is kept to admins lets them alone in, and reports the deals that they look at', async () => {
  await app.control('PUT', 'retailers', { market: 'US', retailer: 'walmart', status: 'admin' });
  const shopper = await app.visit('/walmart', { as: 'mia' });
  await shopper.page.waitForURL(/\/home/);
  await shopper.page.close();

  const { page, errors } = await app.visit('/walmart', { as: 'admin' });
  await heading(page, 'Deals from Walmart').waitFor();
  await eventually(async () => {
    const reports = await app.control<unknown[]>('GET', 'requests?path=seen&method=POST');
    assert.match(JSON.stringify(reports), /walmart:/);
  });
  assert.deepEqual(errors, []);
  await page.close();
});

test('brands are found by letter, by fame and by name', async () => {
  const { page } = await app.visit('/brands');
  await heading(page, 'A').waitFor();
  assert.deepEqual(await findBarriers(page, '[data-testid="alphabet-scrubber"]'), []);
  await page.getByTestId('alphabet-scrubber').press('ArrowDown');
  await page.locator('[aria-valuetext="B"]').waitFor();
  const strip = (await page.getByTestId('alphabet-scrubber').boundingBox())!;
  await page.mouse.move(strip.x + 12, strip.y + 12);
  await page.mouse.down();
  await page.mouse.move(strip.x + 12, strip.y + strip.height + 30, { steps: 5 });
  await page.mouse.up();
  await button(page, /^Éclairette/).waitFor();

  await page.getByText('Popular', { exact: true }).click();
  await eventually(async () =>
    assert.match(await page.getByTestId('brand-item').first().innerText(), /^1\s+Everwick/),
  );

  await fail('/rest*/deals/brands');
  await page.getByPlaceholder('Search brands...').fill(' velm ');
  await page.getByText('Service temporarily unavailable').waitFor();
  await mend();
  await button(page, 'Retry').click();
  await button(page, /^Velmora/).click();
  await page.waitForURL(/brand-funnel.*Velmora/);
  await page.close();
});

test('fashion leads down its tree, and back by the crumbs', async () => {
  const { page, errors } = await app.visit('/fashion');
  await page.getByTestId('fashion-card-audience-women').click();
  await heading(page, "Top Women's Deals").waitFor();
  await pressUntilAt(page, /browse/, () => page.getByTestId('fashion-aisle-women-shoes').click());
  await pressUntilAt(page, /Boots/, () => button(page, 'Boots').click());
  await eventually(async () => {
    const titles = await titlesIn(page, 'subcategory-list').allTextContents();
    assert.ok(titles.length > 0 && titles.every((title) => title.includes('Boots')), titles.join());
  });
  await pressUntilAt(page, /fashion\?/, () => link(page, "Women's").click());
  await heading(page, "Top Women's Deals").waitFor();
  assert.deepEqual(errors, []);
  await page.close();
});
