import assert from 'node:assert/strict';
import { describe, test } from 'node:test';

import { testApp } from './fixture';

const CATALOG = '/admin/design-system';
/** A folder that is to keep a picture of every page of the walk. */
const PICTURES = process.env.CATALOG_PICTURES;

const app = testApp();

describe('the catalog', { concurrency: 3 }, () => {
  test('every component can be opened, and fits phones and tablets', async () => {
    const { page, errors } = await app.visit(CATALOG);
    const cards = page.locator('[data-testid^="design-system-entry-"]');
    await cards.first().waitFor();
    const slugs = await cards.evaluateAll((found) =>
      found.map((card) => card.getAttribute('data-testid')!.replace('design-system-entry-', '')),
    );
    for (const slug of slugs) {
      await page.getByTestId(`design-system-entry-${slug}`).click();
      const screen = page.getByTestId(`design-system-detail-${slug}`);
      await screen.getByTestId('design-system-example').locator(':scope > *').first().waitFor();
      for (const width of [820, 390]) {
        await page.setViewportSize({ width, height: 844 });
        if (PICTURES) {
          await page.waitForTimeout(1500);
          await page.screenshot({ path: `${PICTURES}/${slug}-${width}.png` });
        }
        const overflow = await screen.evaluate((element) => element.scrollWidth - element.clientWidth);
        assert.deepEqual({ slug, width, overflow, errors }, { slug, width, overflow: 0, errors: [] });
      }
      await page.goBack();
      await screen.waitFor({ state: 'detached' });
    }
  });

  for (const slug of ['action-menu-sheet', 'PromptDialog', 'CelebrationOverlay', 'SheetTextInput']) {
    test(`${slug} opened and closed in haste keeps the focus inside, and gives it back`, async () => {
      const { page } = await app.visit(`${CATALOG}/${slug}`);
      const opener = page.getByTestId('design-system-example').getByRole('button').first();
      const dialog = page.getByRole('dialog');
      for (let round = 0; round < 4; round += 1) {
        await opener.press('Enter');
        await dialog.waitFor();
        await page.keyboard.press('Tab');
        assert.ok(await dialog.evaluate((element) => element.contains(document.activeElement)));
        await page.keyboard.press('Escape');
        await dialog.waitFor({ state: 'detached' });
        assert.ok(await opener.evaluate((element) => element === document.activeElement));
      }
    });
  }

  test('a sheet with a route of its own leaves it once, however often it is closed', async () => {
    const { page } = await app.visit(CATALOG);
    for (let round = 0; round < 3; round += 1) {
      await page.getByTestId('design-system-entry-RouteBottomSheet').click();
      await page.getByRole('button', { name: 'As tall as its content' }).click();
      await page.getByRole('button', { name: 'Done' }).waitFor();
      await page.keyboard.press('Escape');
      await page.keyboard.press('Escape');
      await page.waitForURL(`**${CATALOG}`);
    }
  });

  test('a list refreshes when it is pulled far enough', async () => {
    const { page } = await app.visit(`${CATALOG}/BrandedPullToRefresh`);
    const box = await page.getByTestId('pull-FlashList').boundingBox();
    const [x, y] = [box!.x + 100, box!.y + 40];
    for (const travel of [90, 140]) {
      await page.mouse.move(x, y);
      await page.mouse.down();
      await page.mouse.move(x, y + travel, { steps: 10 });
      await page.mouse.up();
    }
    await page.getByText('FlashList: 1', { exact: true }).waitFor();
  });

  test('a video that cannot be played offers another try', async () => {
    const { page } = await app.visit(`${CATALOG}/VideoPlayerWithPoster`);
    await page.getByRole('button', { name: 'Play tutorial video' }).last().click();
    await page.getByRole('button', { name: 'Retry tutorial video' }).waitFor();
  });
});
