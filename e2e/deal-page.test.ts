/*
 * Tests the deal page in a browser: its pager of slides, the ways back, variants and similar
 * deals, promo codes, and the way out to the stores. The local visit replaces window.open with a
 * recorder, so tests read the addresses that would have opened with opened and firstOpened.
 * Because several slides are in the document at once, titleOnScreen finds the one in view, and
 * most steps that swipe or go back are judged by it. Faults, settings and the record of requests
 * and events go through app.control.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';

import type { Page } from 'playwright-core';

import { atLeast, until } from './eventually';
import { testApp } from './fixture';
import { flick, pressUntilAt, shown } from './pageSteps';

const app = testApp();

interface Logged {
  body: { deal?: { asin?: string }; tag?: string };
}
interface ListedDeal {
  deal_hash: string;
}

/** The shops are out of reach here: what would open is kept instead. */
async function visit(path: string, options?: Parameters<typeof app.visit>[1]) {
  const visitor = await app.visit(path, { permissions: ['clipboard-read', 'clipboard-write'], ...options });
  // The empty object stands for the opened window: null would tell the app that the browser had
  // refused. The list starts anew with each document, so a page.goto also resets what was opened.
  const keepOpened = `window.opened = []; window.open = (url) => (window.opened.push(url), {})`;
  // The init script covers documents that load later, the evaluate below the one that is already
  // open. The trailing 0 gives evaluate a plain value to hand back instead of a function.
  await visitor.page.addInitScript(keepOpened);
  await visitor.page.evaluate(`${keepOpened}; 0`);
  return visitor;
}

const opened = (page: Page) => page.evaluate<string[]>('window.opened');
async function firstOpened(page: Page) {
  await page.waitForFunction('window.opened.length > 0');
  return (await opened(page))[0]!;
}

/** What the control page lists, as soon as it lists anything. */
const recorded = (list: string) => atLeast(1, () => app.control<Logged[]>('GET', list));

/**
 * This is text and not a function because it is pasted into larger expressions that run in the
 * page. It gives the first title whose top lies within the window, and undefined while there is
 * none, which keeps a waitForFunction waiting.
 */
const titleOnScreen = `[...document.querySelectorAll('[role=heading] [data-testid=deal-slide-title]')].find((title) => {
  const { top } = title.getBoundingClientRect();
  return top > 0 && top < innerHeight;
})?.textContent`;
/**
 * JSON.stringify turns the words into a valid literal, so a quote or backslash in a title can't
 * break the expression.
 */
const showsTitle = (page: Page, words: string) =>
  page.waitForFunction(`(${titleOnScreen})?.includes(${JSON.stringify(words)})`);
const slideOf = (page: Page, title: string) => page.getByTestId('deal-slide').filter({ hasText: title });

/**
 * Takes the first listed deal without a promo code in the given market. The list is accepted under
 * deals, under data or as a bare array. The callers need at least one such deal, since nothing
 * found gives undefined.
 */
async function firstDealOf(query: string, market = 'US'): Promise<ListedDeal> {
  const answer = await fetch(`${app.url}/rest/deals?limit=40&${query}`, {
    headers: { 'X-Marketplace': market },
  });
  const list = await answer.json();
  return (list.deals ?? list.data ?? list).find((deal: { promo_code?: string }) => !deal.promo_code);
}

/**
 * The path holds only a placeholder, and the hash in the query names the deal. It is encoded
 * because it can contain a colon: 'custom:macys-handbag' becomes custom%3Amacys-handbag.
 */
const pageOf = ({ deal_hash }: Pick<ListedDeal, 'deal_hash'>) =>
  `/deal/_?singleItem=true&dealHash=${encodeURIComponent(deal_hash)}`;

test('a pressed deal stands without the backend’s answer, slides follow it, and back leads to the list', async () => {
  const { page, errors } = await visit('/');
  const row = page.getByTestId('deal-list-item').first();
  await row.waitFor();
  // From here on the detail request answers 404, so what the slide shows must come from the deal
  // that the list already had.
  await app.control('POST', 'faults', { path: '/rest*/deals/detail/hash/*', times: 9, status: 404 });
  // Read at the press: while shelves arrive above it, the list can give the row another deal.
  await page.evaluate(
    `addEventListener('click', ({ target }) => (window.pressed = target.closest('[aria-label]').ariaLabel), true)`,
  );
  await row.click();
  // The listener works in the capture phase, so it noted the label before the app's own handlers
  // on the row could react to the press.
  const spoken = await page.evaluate<string>('window.pressed');
  // Only the beginning is compared, because the spoken label can hold more than the title.
  await showsTitle(page, spoken.slice(0, 12));

  const pager = `document.querySelector('[data-testid=deal-funnel-pager]')`;
  const seen = new Set<string>();
  // Each round waits until a further slide exists, scrolls most of the way and expects the pager
  // to settle exactly on it. With a height of 800, round 3 needs more than 2400 of content,
  // scrolls from 1600 to 2160 and must come to rest at 2400.
  for (let swipe = 1; swipe <= 30; swipe += 1) {
    const title = await page.evaluate<string>(titleOnScreen);
    seen.add(title);
    await page.waitForFunction(`${pager}.scrollHeight > ${swipe} * ${pager}.clientHeight`);
    await page.evaluate(`${pager}.scrollTop += ${pager}.clientHeight * 0.7`);
    await page.waitForFunction(
      `${pager}.scrollTop === ${swipe} * ${pager}.clientHeight && !!(${titleOnScreen})`,
    );
  }
  // Thirty titles are read, one before each swipe. A few may repeat, but a pager that kept showing
  // the same deals would stay at 25 or below.
  assert.ok(seen.size > 25);

  await page.getByTestId('deal-funnel-back-button').click();
  await row.waitFor();
  assert.deepEqual(errors, []);
});

test('the way back from a shop that took the window leads to the deal that was left, and on to its list', async () => {
  const { page, errors } = await visit('/collection?slug=harlid_reports');
  // Requests to https addresses or redirects get a plain page instead, so the window can really
  // leave the app without reaching a shop.
  await page.route(/^https:|redirect/, (route) => route.fulfill({ body: 'The shop' }));
  await page.getByTestId('deal-list-item').first().click();
  // A null result is what a browser gives for a refused window. The app must then open the shop in
  // the same window, which the wait for 'The shop' confirms.
  await page.evaluate('window.open = () => null');
  const first = await page.waitForFunction<string>(titleOnScreen);
  const address = page.url();
  await page.getByTestId('deal-funnel-pager').evaluate((pager) => pager.scrollBy(0, pager.clientHeight));
  // The address changes with the slide. Waiting for that keeps the title from being read while the
  // former slide is still in view.
  await page.waitForURL((url) => url.href !== address);
  const left = await page.evaluate<string>(titleOnScreen);
  assert.notEqual(left, await first.jsonValue());
  await slideOf(page, left).getByTestId('deal-slide-open-store').click();
  await page.getByText('The shop').waitFor();

  await page.goBack();
  await showsTitle(page, left);
  await page.getByTestId('deal-funnel-back-button').click();
  await page.waitForURL(/\/collection\?/);
  await page.getByTestId('deal-list-item').first().waitFor();
  assert.deepEqual(errors, []);
});

test('the way back from a deal that was searched for leads to the slide that was left', async () => {
  const { page, errors } = await visit('/collection?slug=harlid_reports');
  await page.getByTestId('deal-list-item').first().click();
  await page.waitForFunction(titleOnScreen);
  const address = page.url();
  await page.getByTestId('deal-funnel-pager').evaluate((pager) => pager.scrollBy(0, pager.clientHeight));
  await page.waitForURL((url) => url.href !== address);
  const left = await page.evaluate<string>(titleOnScreen);

  const search = page.getByTestId('deal-funnel-search-button');
  await pressUntilAt(page, /search-landing/, () => search.click());
  const field = shown(page, 'search-landing-input');
  await field.fill('headphones');
  await pressUntilAt(page, /searchQuery=/, () => field.press('Enter'));
  const result = shown(page, 'search-results').getByRole('button', { name: /headphones/i });
  await pressUntilAt(page, /from=search_grid/, () => result.first().click());

  // The steps are undone in reverse: the results, the search page, then the slide. Waiting for
  // each address keeps one step back from running into the next.
  for (const before of [/searchQuery=/, /search-landing/, /shown=/]) {
    await page.goBack();
    await page.waitForURL(before);
  }
  await showsTitle(page, left);
  assert.deepEqual(errors, []);
});

test('a turned tablet keeps the steps open that are being read, and fits the slide behind them afterwards', async () => {
  // Covers a deal opened by its own address and the /top feed, where an overlay has to be pressed
  // away first.
  for (const path of ['/deal/B0CODE1HR0', '/top']) {
    const { page } = await visit(path, { viewport: { width: 1024, height: 768 } });
    if (path === '/top') await page.getByTestId('scroll-indicator-overlay').click();
    const instructions = page.getByRole('button', { name: 'Instructions' }).first();
    await instructions.click();
    const next = page.getByRole('button', { name: 'Next step' });
    await next.click();
    // The tablet turns between two steps of the guide. Had the guide closed, the next press on
    // 'Next step' would find nothing.
    await page.setViewportSize({ width: 768, height: 1024 });
    await next.click();
    await page.getByTestId('claiming-guide-close-button').click();
    // A trial click makes all the checks of a click without pressing, so it waits until the closed
    // guide no longer covers the button.
    await instructions.click({ trial: true });
    // In the former orientation the window was only 768 high, so more than 800 proves that the
    // slide was measured again after the turn.
    await page.waitForFunction(
      `document.querySelector('[data-testid=deal-slide]').getBoundingClientRect().height > 800`,
    );
  }
});

test('a size and a colour swap the slide, and a similar deal comes next', async () => {
  const { page, errors } = await visit('/deal/B0HOODIE00');
  await slideOf(page, 'Everyday Fleece').getByTestId('sizes-button').click();
  // evaluateAll reads at once and does not wait, so the first row has to be there before the list
  // is compared.
  await page.getByRole('radio').first().waitFor();
  assert.deepEqual(await page.getByRole('radio').evaluateAll((rows) => rows.map((row) => row.ariaLabel)), [
    'S, $28.00',
    'M, $27.00',
    'L, $27.50',
    'XL, $28.50',
  ]);
  await page.getByRole('radio', { name: 'XL' }).click();
  await slideOf(page, 'Size: XL').getByText('$28.50').waitFor();
  // Once the size is chosen, the focus must be back on the button that opened the sheet.
  await page.locator('[data-testid=sizes-button]:focus').waitFor();

  // A locator is looked up again at each use, so after the colour has changed this same one finds
  // the link on the new slide.
  const more = slideOf(page, 'Everyday Fleece').getByRole('link', { name: '2 variants available' });
  await more.click();
  await page
    .getByTestId('funnel-variants-carousel')
    .getByRole('button', { name: /Sage Green/ })
    .click();
  // The colour changes, but the size chosen before it must stay.
  await slideOf(page, 'Hoodie, Sage Green').getByText('Size: XL').waitFor();
  await page.getByTestId('funnel-variants-carousel').waitFor({ state: 'detached' });

  await more.press('Enter');
  const similar = page.getByTestId('funnel-similar-carousel').getByTestId('deal-card').first();
  const spoken = (await similar.getAttribute('aria-label')) ?? '';
  // For a moment after the colour, the navigation lock takes no other deal.
  await until(
    async () => !!(await page.evaluate<string | undefined>(titleOnScreen))?.includes(spoken.slice(0, 12)),
    () => similar.click({ timeout: 1000 }).catch(() => {}),
  );
  assert.deepEqual(errors, []);
});

test('similar deals that fail say so, and come on a second try', async () => {
  const { page } = await visit('/deal/B0ONEPIC00');
  const more = slideOf(page, 'Reading Lamp').getByRole('link', { name: 'More like this' });
  await more.waitFor();
  // Set after the slide has loaded and before the press, so that it meets the request for similar
  // deals that the press sends.
  await app.control('POST', 'faults', { path: '/rest*/deals/similar', times: 99, status: 400 });
  await more.click();
  const retry = page.getByRole('dialog').getByRole('button', { name: 'Try again' });
  await retry.waitFor();
  await app.control('DELETE', 'faults');
  await retry.click();
  await page.getByTestId('funnel-similar-carousel').getByTestId('deal-card').first().waitFor();
});

test('each retailer opens its own address once, also after a double press', async () => {
  const { page } = await visit('/deal/B0ONEPIC00?singleItem=true');
  await page.getByTestId('deal-slide-open-store').dblclick();
  assert.equal(await firstOpened(page), 'https://www.amazon.com/dp/B0ONEPIC00?th=1&psc=1&tag=korvantaapp-20');
  assert.equal((await recorded('events?name=clicked_external_deal&service=posthog')).length, 1);
  assert.equal((await opened(page)).length, 1);

  // One fixed deal, then the first suitable one for each of the platforms below, whose addresses
  // must lead through the redirect with their own platform in the query.
  const expected: [string, RegExp][] = [
    [pageOf({ deal_hash: 'custom:macys-handbag' }), /^https:\/\/www\.macys\.com\/shop\//],
  ];
  for (const platform of ['walmart', 'bestbuy', 'ebay', 'target', 'wayfair']) {
    expected.push([
      pageOf(await firstDealOf(`platform=${platform}`)),
      new RegExp(`redirect\\?asin=.+&platform=${platform}&`),
    ]);
  }
  // Read before the loop opens further deals, so the record must hold the first deal alone, and
  // once in spite of the double press.
  const visits = await recorded('requests?path=/web/api/deal/add-visit');
  assert.deepEqual(
    visits.map(({ body }) => [body.deal?.asin, body.tag]),
    [['B0ONEPIC00', 'korvantaapp-20']],
  );

  for (const [path, address] of expected) {
    // Loading the page anew empties window.opened, so both checks below concern this retailer
    // only.
    await page.goto(app.url + path);
    await page.getByTestId('deal-slide-open-store').dblclick();
    assert.match(await firstOpened(page), address);
    assert.equal((await opened(page)).length, 1);
  }
});

test('a copied code leads over reminder and countdown to the store; one that no way copies says so, and leads there too', async () => {
  const { page, errors } = await visit('/deal/B0CODE1HR0?singleItem=true');
  const code = page.getByTestId('coupon-verification-button');
  await code.getByText('Verified 1h ago').waitFor();
  await code.click();
  await page.getByTestId('promo-code-reminder-open-store').click();
  // The digit is left open, because the countdown runs on while the test looks for it.
  await page.getByText(/Opening Amazon in \ds/).waitFor();
  assert.equal(await page.evaluate('navigator.clipboard.readText()'), 'MUGLIFE');
  assert.match(await firstOpened(page), /B0CODE1HR0/);

  await code.click();
  await page.getByTestId('promo-code-ticket').click();
  await page.getByRole('heading', { name: 'How to apply code' }).waitFor();
  await page.getByRole('button', { name: 'Next step' }).click();
  // This is the live region directly under body, which screen readers speak: the new step must be
  // announced and not only drawn.
  await page.locator('body > [aria-live=polite]').getByText('Tap "Buy Now" on Amazon').waitFor();
  await page.getByTestId('claiming-guide-close-button').click();

  // As the browsers within other apps do, where a shared link often opens.
  const refuse = `navigator.clipboard.writeText = () => Promise.reject(new Error('refused'))`;
  // For the document loaded further below, where both ways to copy must fail again. The two
  // evaluates that follow do the same for the current one; there the refusal takes hold only after
  // a last write has gone through.
  await page.addInitScript(`${refuse}; document.execCommand = () => false`);
  await page.evaluate(`navigator.clipboard.writeText('').then(() => { ${refuse} })`);
  await page.evaluate('document.execCommand = () => false; 0');
  await code.click();
  const toast = page.locator('[data-sonner-toast]');
  await toast.waitFor();
  // With both ways failing, the toast appears and the sheet for a copied code must not.
  assert.equal(await page.getByTestId('promo-code-sheet').count(), 0);

  // Deleting the page's own property uncovers the browser's execCommand again. writeText still
  // refuses, so the code below can only be copied in the older way.
  await page.evaluate('delete document.execCommand');
  await code.click();
  await page.getByTestId('promo-code-sheet').waitFor();
  assert.equal(await page.evaluate('navigator.clipboard.readText()'), 'MUGLIFE');
  await toast.waitFor({ state: 'detached', timeout: 2000 });
  await page.keyboard.press('Escape');

  await page.evaluate('document.execCommand = () => false; 0');
  await code.click();
  await toast.getByRole('button', { name: 'View on Amazon' }).click();
  // No page has loaded since the countdown opened the first address, so the toast's button
  // accounts for the second. The copy in between, closed with Escape, opened nothing.
  await page.waitForFunction('window.opened.length === 2');

  // Swiped on, nothing leads to the former deal's store.
  await page.goto(`${app.url}/deal/B0CODE1HR0`);
  await code.first().click();
  await toast.waitFor();
  // The toast offers the store of the deal it was raised for, so it has to go when another slide
  // comes into view.
  await page.getByTestId('deal-funnel-pager').evaluate((pager) => pager.scrollBy(0, pager.clientHeight));
  await toast.waitFor({ state: 'detached', timeout: 5000 });
  assert.deepEqual(errors, []);
});

test('with the link generator down Amazon opens with the tag of the deal’s collection; Canada says so, and works again later', async () => {
  await app.control('POST', 'faults', { path: '/rest*/deeplink/generate', times: 99, status: 503 });
  const { page } = await visit('/collection?slug=harlid_reports');
  await page.getByTestId('deal-list-item').first().click();
  await page.getByTestId('deal-slide-open-store').first().click();
  assert.match(await firstOpened(page), /^https:\/\/amazon\.com\/dp\/\w+\?.*&tag=korvantaharlid-20$/);

  const canadian = pageOf(await firstDealOf('platform=amazon', 'CA'));
  // This visitor still counts as being in the US, so the Canadian deal gives an empty page. The
  // country is changed only afterwards, for a new visitor.
  await page.goto(app.url + canadian);
  await page.getByText('No deals available').waitFor();

  await app.control('PUT', 'settings', { geoCountry: 'CA' });
  // A small screen leaves the least room between the notice and the button. A click waits until
  // its target is uncovered, so a notice lying over the button would run into the timeout.
  const smallPhone = { viewport: { width: 360, height: 640 } };
  const { page: inCanada } = await visit(canadian, { locale: 'en-CA', ...smallPhone });
  // The notice about the country leaves the button free.
  await inCanada.getByRole('button', { name: 'Switch to US' }).waitFor();
  await inCanada.getByTestId('deal-slide-open-store').click({ timeout: 5000 });
  await inCanada.getByText(/store link is unavailable/).waitFor();
  assert.deepEqual(await opened(inCanada), []);
  await app.control('DELETE', 'faults');
  // The same page is pressed again without a reload: the failure must not stick once the generator
  // answers.
  await inCanada.getByTestId('deal-slide-open-store').click();
  assert.match(await firstOpened(inCanada), /^https:\/\/www\.amazon\.ca\/dp\/\w+\?tag=korvantaandroidca-20$/);
});

test('an unknown deal has its screen, and a foreign back path leads home', async () => {
  // backPath comes from the address and points to another origin. It must not be followed; going
  // back ends at the app's own home page.
  const { page } = await visit('/deal/_?dealHash=unknown-1&backPath=https://elsewhere.example');
  await page.getByText("We couldn't load this deal").waitFor();
  await page.getByRole('button', { name: 'Go back' }).last().click();
  await page.waitForURL(`${app.url}/home`);
});

test('a finger flicks the large pictures away', async () => {
  // Playwright's tap needs a context with touch, hence hasTouch.
  const { page } = await visit(pageOf(await firstDealOf('store=walmart')), { hasTouch: true });
  await page.getByRole('button', { name: 'View image 1' }).first().tap();
  const viewer = page.getByTestId('image-viewer');
  // Waits until the viewer has opened fully.
  await viewer.tap({ trial: true });
  await flick(page, 300);
  await viewer.waitFor({ state: 'detached' });
});
