// With `npm run dev` running: opens each popup of the workbench once, and fails on any error. It reaches only this
// machine; where `.env` names services elsewhere, start the app with `EXPO_NO_DOTENV=1 npm run dev`.
// node --import tsx scripts/open-popups.mts [address of the app] [folder for pictures]
import { chromium } from 'playwright-core';

import { chromiumPath, THIS_MACHINE_ONLY } from './chromium.mjs';
import { returningVisitor } from './returning-visitor.mjs';
import { shopperNamed } from '../dev-backend/seed/shoppers';

const [address = 'http://localhost:8081', pictures] = process.argv.slice(2);
const MOVE_MS = 1200;
const FIRST_BUNDLE_MS = 240_000;

const browser = await chromium.launch({ executablePath: chromiumPath(), args: [THIS_MACHINE_ONLY] });
const page = await browser.newPage({ viewport: { width: 390, height: 844 }, locale: 'en-US' });
await page.addInitScript(returningVisitor);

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

const hasLeft = () => !page.url().endsWith('/popups');

async function open(id: string) {
  current = id;
  await page.getByTestId(`popup-trigger-${id}`).dispatchEvent('click');
  // What was open leaves first, and must not pass for this one.
  await page.waitForTimeout(MOVE_MS);
  if (!hasLeft())
    await opened
      .first()
      .waitFor({ timeout: FIRST_BUNDLE_MS })
      .catch(() => hasLeft() || fail('nothing opened'));
  await page.waitForTimeout(MOVE_MS);
  if (pictures) await page.screenshot({ path: `${pictures}/${id}.png` });
}

/** The app's own sheet stays until it is closed by hand. */
async function closePromotion() {
  await page.getByTestId('popup-force-clear').dispatchEvent('click');
  await page.keyboard.press('Escape');
  await opened
    .first()
    .waitFor({ state: 'detached', timeout: 10_000 })
    .catch(() => fail('it stays open'));
}

async function signInAsAdmin() {
  const admin = shopperNamed('admin')!;
  await page.getByTestId('popup-trigger-auth-login').dispatchEvent('click');
  await page.getByRole('button', { name: 'continue with email' }).click();
  await page.getByTestId('email-input').fill(admin.email);
  await page.getByTestId('password-input').fill(admin.password!);
  await page.getByTestId('email-submit-button').click();
  await page.getByTestId('email-input').waitFor({ state: 'detached' });
  await openWorkbench();
}

await openWorkbench();
const ids = await cards.evaluateAll((found) =>
  found.map((card) => card.getAttribute('data-testid')!.replace('popup-trigger-', '')),
);
// The sign-in sheets open for guests alone, the tutorial for admins.
for (const id of ids.filter((each) => each !== 'tutorial')) {
  await open(id);
  if (hasLeft()) await page.goBack();
  else if (id.startsWith('promotional')) await closePromotion();
}
await signInAsAdmin();
await open('tutorial');

console.log(failures.join('\n') || `All ${ids.length} popups opened without an error.`);
await browser.close();
process.exit(failures.length > 0 ? 1 : 0);
