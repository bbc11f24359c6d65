/*
 * Tries the design system's components in a browser, mostly on their catalog pages and as an
 * admin: how they fit the screen, where the focus goes, how they close, what they are called and
 * how they take touch and drag. Each test opens a page of its own through `app.visit` and shares
 * just the running app and the constants with the others. Steps wait for something visible, such
 * as a dialog that is detached, before the next one acts, because the components move while they
 * open and close.
 */
import assert from 'node:assert/strict';
import { describe, test } from 'node:test';

import { findBarriers } from './accessibility';
import { until } from './eventually';
import { testApp } from './fixture';

const CATALOG = '/admin/design-system';
/** A folder that is to keep a picture of every page of the walk. */
const PICTURES = process.env.CATALOG_PICTURES;

const app = testApp();

// Up to three of these tests run at once against the same app, so none may count on their order or
// on a state that another leaves behind.
describe('the catalog', { concurrency: 3 }, () => {
  test('every component can be opened, and fits phones and tablets', async () => {
    const { page, errors } = await app.visit(CATALOG, { as: 'admin' });
    const cards = page.locator('[data-testid^="design-system-entry-"]');
    await cards.first().waitFor();
    // The slugs are read once, as plain strings, before the walk begins:
    // `design-system-entry-PromptDialog` gives `PromptDialog`.
    const slugs = await cards.evaluateAll((found) =>
      found.map((card) => card.getAttribute('data-testid')!.replace('design-system-entry-', '')),
    );
    // `reverse()` turns this one array around in place, so the order alternates: the first
    // component is seen at 390 and then 820, the second at 820 and then 390. An array made anew
    // for each component would lose that.
    const widths = [820, 390];
    for (const slug of slugs) {
      await page.getByTestId(`design-system-entry-${slug}`).click();
      const screen = page.getByTestId(`design-system-detail-${slug}`);
      // An example counts as shown once it has a visible child; an empty one lets this wait run
      // out.
      await screen.getByTestId('design-system-example').locator(':scope > *').first().waitFor();
      // Each new width lays out the whole catalog below the page, so a page begins at the width that the last one left.
      for (const width of widths.reverse()) {
        await page.setViewportSize({ width, height: 844 });
        // The pause is spent only when pictures are wanted, as it would add three seconds to each
        // component.
        if (PICTURES) {
          await page.waitForTimeout(1500);
          await page.screenshot({ path: `${PICTURES}/${slug}-${width}.png` });
        }
        // Content 402 wide on a screen of 390 gives 12 here; content that fits gives 0.
        const overflow = await screen.evaluate((element) => element.scrollWidth - element.clientWidth);
        // The slug and the width stand on both sides so that a failure names its place. `errors`
        // belongs to the whole walk, so an error stops it at the next check.
        assert.deepEqual({ slug, width, overflow, errors }, { slug, width, overflow: 0, errors: [] });
      }
      await page.goBack();
      // The next card is clicked only when this page is gone and can no longer take the click.
      await screen.waitFor({ state: 'detached' });
    }
  });

  for (const slug of [
    'action-menu-sheet',
    'PromptDialog',
    'CelebrationOverlay',
    'SheetTextInput',
    'AppBottomSheet',
  ]) {
    test(`${slug} opened and closed in haste keeps the focus inside, and gives it back`, async () => {
      const { page } = await app.visit(`${CATALOG}/${slug}`, { as: 'admin' });
      const opener = page.getByTestId('design-system-example').getByRole('button').first();
      const dialog = page.getByRole('dialog');
      // The rounds follow each other without a pause, so a focus or a listener left over from one
      // round shows in the next.
      for (let round = 0; round < 4; round += 1) {
        await opener.press('Enter');
        await dialog.waitFor();
        // One step of Tab would carry the focus out of a dialog that does not hold it.
        await page.keyboard.press('Tab');
        assert.ok(await dialog.evaluate((element) => element.contains(document.activeElement)));
        await page.keyboard.press('Escape');
        await dialog.waitFor({ state: 'detached' });
        assert.ok(await opener.evaluate((element) => element === document.activeElement));
      }
    });
  }

  test('a sheet with a route of its own leaves it once, however often it is closed', async () => {
    const { page } = await app.visit(CATALOG, { as: 'admin' });
    for (let round = 0; round < 3; round += 1) {
      await page.getByTestId('design-system-entry-RouteBottomSheet').click();
      await page.getByRole('button', { name: 'As tall as its content' }).click();
      await page.getByRole('button', { name: 'Done' }).waitFor();
      // The second Escape may arrive while the sheet is still leaving. If it counted as one more
      // step back, the page would go past the catalog.
      await page.keyboard.press('Escape');
      await page.keyboard.press('Escape');
      await page.waitForURL(`**${CATALOG}`);
    }
  });

  test('a sheet within a screen goes by backdrop and drag, unless it waits for an answer', async () => {
    const { page, errors } = await app.visit(`${CATALOG}/AppBottomSheet`, { as: 'admin', hasTouch: true });
    const opener = page.getByRole('button', { name: 'Open the sheet' });
    const sheet = page.getByRole('dialog', { name: 'Price alert' });
    const question = page.getByRole('dialog', { name: 'This one waits for an answer' });
    await opener.tap();
    // On a busy machine a rising sheet can stand still for two frames, and then leave the finger behind.
    const another = sheet.getByRole('button', { name: 'Open another' });
    // Waits until the lower edge of the button is more than 18 above the bottom of the screen. On
    // a screen 844 high, that edge has to be above 826.
    await until(async () => {
      const { y, height } = (await another.boundingBox())!;
      return y + height < page.viewportSize()!.height - 18;
    });
    await another.tap();
    // A trial tap waits until the button can be tapped but does not press it, so the question is
    // up before the attempts to dismiss it.
    await question.getByRole('button').tap({ trial: true });
    // Neither the tap outside nor Escape may close the question; the real tap on its button
    // afterwards would otherwise find nothing.
    await page.touchscreen.tap(200, 100);
    await page.keyboard.press('Escape');
    await question.getByRole('button').tap();
    await question.waitFor({ state: 'detached' });
    await page.getByTestId('sheet-backdrop').tap({ position: { x: 200, y: 100 } });
    await sheet.waitFor({ state: 'detached' });

    await opener.tap();
    await sheet.getByRole('heading').hover();
    await page.mouse.down();
    // Moving in eight steps gives the sheet a drag to follow instead of a single leap.
    await page.mouse.move(200, 840, { steps: 8 });
    await page.mouse.up();
    await sheet.waitFor({ state: 'detached' });
    assert.deepEqual(errors, []);
  });

  test('sheet, dialog and toast have German names and no barriers; a close button reaches past its edge', async () => {
    const { page } = await app.visit('/region', { as: 'admin', locale: 'de-DE' });
    // A hover waits until its target is visible and has stopped moving, so the search for barriers
    // sees the dialog at rest.
    await page
      .getByRole('dialog', { name: /Region/ })
      .getByRole('radio')
      .first()
      .hover();
    assert.deepEqual(await findBarriers(page, '[role=dialog]'), []);

    // A locator is looked up when it is used, so this one serves both catalog pages opened below.
    const example = page.getByTestId('design-system-example').getByRole('button').first();
    await page.goto(`${app.url}${CATALOG}/PromptDialog`);
    await example.click();
    const dialog = page.getByRole('dialog', { name: /./ });
    const close = dialog.getByRole('button', { name: 'Ausblenden' });
    await close.hover();
    assert.deepEqual(await findBarriers(page, '[role=dialog]'), []);
    const box = (await close.boundingBox())!;
    // Clicks 4 to the left of the button's box at half its height: a box at x 330 and y 20 with a
    // height of 24 is missed at (326, 32), and the dialog has to close all the same.
    await page.mouse.click(box.x - 4, box.y + box.height / 2);
    await dialog.waitFor({ state: 'detached' });

    await page.goto(`${app.url}${CATALOG}/toast`);
    await example.click();
    await page.getByRole('region', { name: 'Mitteilungen' }).getByRole('listitem').hover();
    assert.deepEqual(await findBarriers(page, '[data-sonner-toaster]'), []);
  });

  test('a list refreshes when it is pulled far enough', async () => {
    const { page } = await app.visit(`${CATALOG}/BrandedPullToRefresh`, { as: 'admin' });
    const box = await page.getByTestId('pull-FlashList').boundingBox();
    const [x, y] = [box!.x + 100, box!.y + 40];
    // Of the two pulls only the longer one may refresh. The count must read 1 at the end; if the
    // pull of 90 counted too, it would read 2.
    for (const travel of [90, 140]) {
      await page.mouse.move(x, y);
      await page.mouse.down();
      await page.mouse.move(x, y + travel, { steps: 10 });
      await page.mouse.up();
    }
    await page.getByText('FlashList: 1', { exact: true }).waitFor();
  });

  test('a video that cannot be played offers another try', async () => {
    const { page } = await app.visit(`${CATALOG}/VideoPlayerWithPoster`, { as: 'admin' });
    await page.getByRole('button', { name: 'Play tutorial video' }).last().click();
    await page.getByRole('button', { name: 'Retry tutorial video' }).waitFor();
  });
});
