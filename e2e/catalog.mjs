import assert from 'node:assert/strict';

const WIDTHS = [390, 820];

/** What the browser reports about itself and not about the app. */
const HARMLESS = /Failed to load resource/;

/**
 * Walks the design system's catalog as a visitor would, on a phone and on a tablet: opens every component
 * from its card, sees its live example and goes back. Fails on a console error, on an example that shows
 * nothing, and on one that is wider than the screen. With `pictures`, a folder, it keeps one of every page.
 */
export async function walkCatalog(options) {
  const errors = await Promise.all(WIDTHS.map((width) => walkAt(width, options)));
  assert.deepEqual(errors.flat(), []);
}

async function walkAt(width, { baseUrl, browser, path = '/admin/design-system', pictures }) {
  const page = await browser.newPage({ viewport: { width, height: 844 }, locale: 'en-US' });
  const errors = [];
  let component = 'the catalog';
  const report = (text) => errors.push(`${component} at ${width}: ${text}`);
  page.on('pageerror', (error) => report(String(error)));
  page.on('console', (message) => {
    if (message.type() === 'error' && !HARMLESS.test(message.text())) report(message.text());
  });
  async function takePicture(name) {
    if (!pictures) return;
    await page.waitForTimeout(1500);
    await page.screenshot({ path: `${pictures}/${name}-${width}.png` });
  }

  await page.goto(baseUrl + path);
  const cards = page.locator('[data-testid^="design-system-entry-"]');
  await cards.first().waitFor();
  await takePicture('catalog');

  const slugs = await cards.evaluateAll((found) =>
    found.map((card) => card.dataset.testid.replace('design-system-entry-', '')),
  );
  for (const slug of slugs) {
    component = slug;
    await page.getByTestId(`design-system-entry-${slug}`).click();
    const screen = page.getByTestId(`design-system-detail-${slug}`);
    await screen.getByTestId('design-system-example').locator(':scope > *').first().waitFor();
    await takePicture(slug);
    if (await screen.evaluate((element) => element.scrollWidth > element.clientWidth))
      report('wider than the screen');
    await page.goBack();
    await screen.waitFor({ state: 'detached' });
  }
  await page.close();
  return errors;
}

/**
 * Opens the menu, a dialog and a celebration by keyboard and closes them again at once, several times over.
 * The focus has to be inside while they are up, and back on the button afterwards.
 */
export async function hurryOverlays({ baseUrl, browser, path = '/admin/design-system' }) {
  const page = await browser.newPage({ viewport: { width: 390, height: 844 }, locale: 'en-US' });
  const dialog = page.getByRole('dialog');
  for (const slug of ['action-menu-sheet', 'PromptDialog', 'CelebrationOverlay']) {
    await page.goto(`${baseUrl}${path}/${slug}`);
    const opener = page.getByTestId('design-system-example').getByRole('button').first();
    for (let round = 0; round < 4; round += 1) {
      await opener.press('Enter');
      await dialog.waitFor();
      await page.keyboard.press('Tab');
      const inside = await dialog.evaluate((element) => element.contains(document.activeElement));
      assert.ok(inside, `${slug} keeps the focus`);
      await page.keyboard.press('Escape');
      await dialog.waitFor({ state: 'detached' });
      const back = await opener.evaluate((element) => element === document.activeElement);
      assert.ok(back, `${slug} gives the focus back`);
    }
  }
  await page.close();
}
