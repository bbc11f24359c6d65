import assert from 'node:assert/strict';
import { test } from 'node:test';

import type { Locator, Page } from 'playwright-core';

import { eventually } from './eventually';
import { testApp } from './fixture';
import { leaveAndReturn } from './pageSteps';

const app = testApp();

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true });
const eventsOf = async (name: string) =>
  (
    await app.control<{ properties: Record<string, unknown> }[]>('GET', `events?service=posthog&name=${name}`)
  ).map(({ properties }) => properties);

/** Scrolls down in steps small enough for each card to be seen whole, until so many of a kind have come. */
const scrollPast = (list: Locator, kind: string, count: number) =>
  list.evaluate(
    async (scroller, [testId, wanted]) => {
      const places = new Set<number>();
      while (places.size < wanted) {
        scroller.scrollTop += 350;
        await new Promise((done) => setTimeout(done, 300));
        for (const card of scroller.querySelectorAll(`[data-testid="${testId}"]`)) {
          const { top, bottom } = card.getBoundingClientRect();
          if (top > 0 && bottom < innerHeight) places.add(Math.round((top + scroller.scrollTop) / 1000));
        }
      }
    },
    [`feed-card-${kind}`, count] as const,
  );

test('the rail stops at its cards, plays only what is seen, and lets a drawn card go', async () => {
  const { page, errors } = await app.visit('/home');
  const rail = page.getByTestId('seasonal-products-carousel');
  const lastChance = page.getByTestId('seasonal-graphic-last_chance_draw');
  await lastChance.waitFor();
  assert.equal(await page.getByTestId('seasonal-graphic-autumn_draw').count(), 0);
  assert.equal(await page.locator('video').count(), 0);
  assert.equal(await lastChance.locator('img').count(), 0);
  const topOf = (part: Locator) => part.evaluate((element) => element.getBoundingClientRect().top);
  assert.equal((await topOf(rail.locator('> * > *').first())) - (await topOf(rail)), 2);

  await rail.evaluate((scroller) => scroller.scroll({ left: 1300 }));
  await lastChance.locator('img').waitFor();
  await page.waitForFunction(() => document.querySelector('video')?.paused === false);
  assert.equal(await rail.evaluate((scroller) => scroller.scrollLeft), 5 * 267);
  await rail.evaluate((scroller) => scroller.scroll({ left: 0 }));
  await page.waitForFunction(() => document.querySelector('video')?.paused);

  await page.clock.install();
  await page.reload();
  await lastChance.waitFor();
  await page.clock.fastForward('10:00');
  await lastChance.waitFor({ state: 'detached' });

  await button(page, 'Shop all Winter Warmers deals').click();
  await page.waitForURL(/collection\?slug=winter_warmers/);
  assert.deepEqual(errors, []);
  await page.close();
});

test('shelves lead where they say; one that fails is absent until the app is back', async () => {
  await app.control('POST', 'faults', { path: '/rest*/collections/carousel/ending_soon', status: 400 });
  const { page } = await app.visit('/home', { as: 'ines' });
  await page.getByTestId('keep-shopping-product-rail').waitFor();
  await page.getByTestId('carousel-top50_promo_codes').waitFor();
  await page.getByTestId('shelf-ending_soon').waitFor({ state: 'detached' });

  await app.control('DELETE', 'faults');
  await leaveAndReturn(page);
  const withoutAsin = page.getByTestId('carousel-ending_soon').getByTestId('deal-card').nth(1);
  const name = (await withoutAsin.getAttribute('aria-label')) ?? '';
  const recorded = page.waitForResponse(/deal-interactions/);
  await withoutAsin.click();
  await page.waitForURL(/\/deal\/_\?.*dealHash=/);
  await recorded;
  await page.goBack();
  await page.getByTestId('keep-shopping-product-rail').getByLabel(name).waitFor();

  // Presses in quick succession count as one.
  await page.clock.setFixedTime(Date.now() + 1000);
  await page.getByTestId('carousel-top_50').getByTestId('deal-card').nth(1).click();
  await page.waitForURL(/\/top/);
  await page.close();
});

test(
  'with the rules down the built-in ones hold, and a kind that was seen enough comes no more',
  { timeout: 120_000 },
  async () => {
    await app.control('POST', 'faults', {
      path: '/supabase/rest/v1/interstitial_global_configs',
      status: 400,
    });
    const { page } = await app.visit('/home');
    const feed = page.getByTestId('home-deals').filter({ visible: true });
    await page.getByTestId('deal-list-item').first().waitFor();
    // The cards come after the deals: the walk begins once the first of them has its place.
    await eventually(async () => {
      await feed.evaluate((scroller) => void (scroller.scrollTop = 3700));
      await feed.getByTestId('feed-card-explore-feed').first().waitFor({ timeout: 1000 });
    });
    await scrollPast(feed, 'instagram', 3);

    await eventually(async () => {
      const places = (await eventsOf('explore_feed_card_impression')).map(
        ({ feed_position }) => feed_position,
      );
      assert.deepEqual(places.slice(-2), [24, 12]);
    });

    await page.getByRole('tab', { name: 'Discover' }).click();
    await button(page, 'View All Promo Codes').click();
    // Until the page's code has come, the feed that is seen is still home's.
    await page.getByTestId('home-deals').nth(1).getByTestId('deal-list-item').first().waitFor();
    await scrollPast(feed, 'explore-feed', 1);
    await feed.getByTestId('deal-list-item').first().waitFor();
    assert.equal(await feed.getByTestId('feed-card-instagram').count(), 0);
    await feed
      .getByRole('link', { name: /^Sponsored\. Hollowbrook/ })
      .first()
      .click();
    await page.waitForURL(/slug=cozy_home/);
    await page.close();
  },
);
