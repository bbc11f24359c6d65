/*
 * Walks one shopper in each market, US and DE, from sign-up through the feed, search, the top tab,
 * similar deals and favorites, and then compares the names of the events that reached the backend
 * with the table in `figures`. The steps share one page and one account, so their order matters.
 * Only missing names are looked for here; whether the properties fit is checked by
 * `assertFigures`, which the fixture runs after the test.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';

import type { Locator } from 'playwright-core';

import { atLeast, eventually, until } from './eventually';
import { figuresMissingIn } from './figures';
import { testApp } from './fixture';
import { goToFeed } from './homeFeed';
import { pressUntilAt, shown } from './pageSteps';
import type { ReportedEvent } from '../dev-backend/backend';

const app = testApp();

/**
 * Buttons are found by these texts exactly, so they must change along with the app's translations.
 * `search` has to bring up suggestions in its market, and serves as the title for `/similar` too.
 */
const US = {
  locale: 'en-US',
  search: 'hea',
  goOn: 'Continue',
  share: 'Share Deal',
  bought: 'Bought it',
  failed: "Didn't work",
};
const DE = {
  locale: 'de-DE',
  search: 'kop',
  goOn: 'Weiter',
  share: 'Deal teilen',
  bought: 'Gekauft',
  failed: 'Hat nicht geklappt',
};

/** Shops and other apps take what they are given. */
const OUT_OF_REACH = 'window.open = () => ({}); navigator.share = async () => {}; 0';
/** The wheel turns in the US alone, and has walks of its own. */
const ELSEWHERE = ['daily_spin_completed'];

const reported = (name: string) =>
  atLeast(1, () => app.control<ReportedEvent[]>('GET', `events?name=${name}`));

// The shorthand keys double as the country codes sent to the backend.
for (const [geoCountry, shopper] of Object.entries({ US, DE })) {
  test(`in ${geoCountry}, the business hears of all that leads to a purchase`, async () => {
    await app.control('PUT', 'settings', { geoCountry });
    const { page } = await app.visit('/profile', { locale: shopper.locale, surveyed: true });
    // An init script only runs in documents loaded later, so the page that `visit` has already
    // opened needs the `evaluate` as well. The closing `0` makes the result a plain number, not
    // the function assigned last.
    await page.addInitScript(OUT_OF_REACH);
    await page.evaluate(OUT_OF_REACH);
    const press = (name: string) => page.getByRole('button', { name, exact: true }).first().click();
    const getDeal = () => shown(page, 'deal-slide-open-store').first().click();
    async function openDeal(card: Locator, source: string) {
      await pressUntilAt(page, /\/deal\//, () => card.first().click());
      // From the second card on, an event of this name is already there, so waiting for the name
      // alone would end at once. Only the source tells the new press from the earlier ones.
      const presses = () => reported('clicked_deal_card');
      await until(async () => (await presses()).some(({ properties }) => properties.source === source));
    }

    await page.getByTestId('create-account-button').click();
    await page.getByTestId('continue-with-email-link').click();
    await page.getByRole('textbox').first().fill('Lena Okafor');
    await page.getByTestId('email-input').fill('lena@korvanta.example');
    await page.getByTestId('password-input').fill('long-enough');
    await page.getByTestId('email-submit-button').click();
    await press(shopper.goOn);
    await page.waitForURL('**/home');

    await openDeal(
      page.getByTestId('carousel-ending_soon').getByTestId('deal-card'),
      'ending_soon_collection',
    );
    await page.goBack();
    await goToFeed(page);
    await openDeal(shown(page, 'deal-list-item'), 'home');
    await press(shopper.share);
    await getDeal();
    await press(shopper.bought);
    // Has to arrive before `goto` replaces the document that sends it.
    await reported('liked_deal');

    await page.goto(`${app.url}/search-landing`);
    await page.getByTestId('search-landing-input').fill(shopper.search);
    await reported('search_suggestions_shown');
    await page.getByTestId('search-suggestion-row').first().click();
    await openDeal(shown(page, 'deal-list-item'), 'search_grid');
    await getDeal();
    await press(shopper.failed);

    await page.goto(`${app.url}/top`);
    await page.getByTestId('scroll-indicator-overlay').click();
    await getDeal();
    await page.goto(`${app.url}/similar?title=${shopper.search}`);
    await openDeal(shown(page, 'deal-list-item'), 'similar_page');
    await page.goto(`${app.url}/favorites`);
    await openDeal(shown(page, 'favorite-deal-tile'), 'favorites');

    await eventually(async () => {
      const events = await app.control<ReportedEvent[]>('GET', 'events?limit=2000');
      // An exact comparison: an event of ELSEWHERE that does turn up fails the test just as a
      // missing one does.
      assert.deepEqual(figuresMissingIn(events), ELSEWHERE);
    });
  });
}
