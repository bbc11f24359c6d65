import type { Locator, Page } from 'playwright-core';

import { until } from './eventually';

export const tab = (page: Page, name: string) => page.getByRole('tab', { name });

export const selectedTab = (page: Page, name: string) =>
  page.getByRole('tab', { name, selected: true }).last();

/** Screens that were left stay in the page, hidden. */
export const shown = (page: Page, testId: string) => page.getByTestId(testId).filter({ visible: true });

/** Answers the dialog that asks. */
export const confirm = (page: Page, name: string) =>
  page.getByRole('alertdialog').getByRole('button', { name }).click();

/** Scrolls a list on, down or sideways, until the target is drawn. */
export const scrollUntil = (list: Locator, target: Locator | (() => Promise<boolean>)) =>
  until(typeof target === 'function' ? target : () => target.first().isVisible(), () =>
    list.evaluate(async (scroller) => {
      scroller.scrollBy(700, 700);
      await new Promise(requestAnimationFrame);
    }),
  );

/** A finger's quick swipe from the middle of the page, up or down. The page has to be visited with `hasTouch`. */
export async function flick(page: Page, distance: number): Promise<void> {
  const { width, height } = page.viewportSize()!;
  const browser = await page.context().newCDPSession(page);
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', ...moved: number[]) =>
    browser.send('Input.dispatchTouchEvent', {
      type,
      touchPoints: moved.map((way) => ({ x: width / 2, y: height / 2 + way })),
    });
  await touch('touchStart', 0);
  for (let step = 1; step <= 8; step += 1) {
    await touch('touchMove', (distance * step) / 8);
    await page.waitForTimeout(10);
  }
  await touch('touchEnd');
}

/**
 * Presses until the address fits: for a moment after one press, the navigation lock takes no other. On a busy machine the
 * first press can lead on late, and take away what the second is meant for.
 */
export const pressUntilAt = (page: Page, address: RegExp, press: () => Promise<void>) =>
  until(
    () => address.test(page.url()),
    async () => {
      await Promise.race([press(), page.waitForURL(address)]);
      await page.waitForURL(address, { timeout: 1000 }).catch(() => {});
    },
  );

/** Sends the app to the background, or brings it back. */
export const setVisibility = (page: Page, state: DocumentVisibilityState) =>
  page.evaluate((value) => {
    Object.defineProperty(document, 'visibilityState', { value, configurable: true });
    document.dispatchEvent(new Event('visibilitychange', { bubbles: true }));
  }, state);

export async function leaveAndReturn(page: Page): Promise<void> {
  await setVisibility(page, 'hidden');
  await setVisibility(page, 'visible');
}
