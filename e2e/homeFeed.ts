import type { Page } from 'playwright-core';

import { eventually } from './eventually';

/** Goes past the home tab's shelves, which move what lies below them as they arrive, until the filter bar is pinned. */
export async function goToFeed(page: Page): Promise<void> {
  await page.getByTestId('deal-list-item').first().waitFor();
  await page.getByTestId('carousel-ending_soon').getByTestId('deal-card').first().waitFor();
  await eventually(async () => {
    await page
      .getByTestId('deal-list-item')
      .first()
      .evaluate((deal) => deal.scrollIntoView());
    await page.getByTestId('home-pinned-filters').waitFor({ timeout: 2_000 });
  });
}
