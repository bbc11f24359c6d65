// With `npm run dev` running: opens each popup of the workbench once, and fails on any error.
// node --import tsx scripts/open-popups.mts [address of the app] [folder for pictures]
import { chromium } from 'playwright-core';

import { chromiumPath } from './chromium.mjs';

const [address = 'http://localhost:8081', pictures] = process.argv.slice(2);
const OPENING_MS = 1800;
const FIRST_BUNDLE_MS = 240_000;

const browser = await chromium.launch({ executablePath: chromiumPath() });
const page = await browser.newPage({ viewport: { width: 390, height: 844 }, locale: 'en-US' });
await page.addInitScript(`localStorage['korvanta/default/onboarding_flow:is_completed'] = '"true"'`);

const failures: string[] = [];
let current = 'the workbench';
const fail = (reason: unknown) => failures.push(`${current}: ${String(reason).slice(0, 300)}`);
page.on('pageerror', fail);
page.on('console', (message) => {
  if (message.type() === 'error' && !message.text().startsWith('Failed to load resource'))
    fail(message.text());
});

const cards = page.locator('[data-testid^="popup-trigger-"]');
const opened = page.locator('[role=dialog], [role=alertdialog], [data-testid=popup-in-feed]');

async function openWorkbench() {
  await page.goto(`${address}/popups`, { timeout: FIRST_BUNDLE_MS });
  await cards.first().waitFor({ timeout: FIRST_BUNDLE_MS });
}

await openWorkbench();
for (const card of await cards.all()) {
  current = (await card.getAttribute('data-testid'))!.replace('popup-trigger-', '');
  // It opens for admins alone, and the sign-in sheets for guests.
  if (current === 'tutorial') continue;
  await card.dispatchEvent('click');
  await page.waitForTimeout(OPENING_MS);
  const hasLeft = () => !page.url().endsWith('/popups');
  if (!hasLeft())
    await opened
      .first()
      .waitFor({ timeout: FIRST_BUNDLE_MS })
      .catch(() => hasLeft() || fail('nothing opened'));
  if (pictures) await page.screenshot({ path: `${pictures}/${current}.png` });
  if (hasLeft()) await page.goBack();
  else if (current.startsWith('promotional')) {
    // The app's own sheet stays until it is closed by hand.
    await page.getByTestId('popup-force-clear').dispatchEvent('click');
    await page.keyboard.press('Escape');
    await opened
      .first()
      .waitFor({ state: 'detached', timeout: 10_000 })
      .catch(() => fail('it stays open'));
  }
}

console.log(failures.join('\n') || 'Each popup opened without an error.');
await browser.close();
process.exit(failures.length > 0 ? 1 : 0);
