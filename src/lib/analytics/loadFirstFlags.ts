import { focusManager, onlineManager } from '@tanstack/react-query';

import type { ProductAnalyticsClient } from '@korvanta/analytics/client';

const FIRST_PAUSE_MS = 3_000;
const LONGEST_PAUSE_MS = 300_000;

/** Ends early when the app or the network comes back, and tells whether it did. */
const pauseUntilReturn = (milliseconds: number): Promise<boolean> =>
  new Promise((resolve) => {
    const end = (isBack: boolean) => {
      clearTimeout(timer);
      for (const stop of stops) stop();
      resolve(isBack);
    };
    const endOnReturn = (isBack: boolean) => isBack && end(true);
    const timer = setTimeout(end, milliseconds, false);
    const stops = [focusManager.subscribe(endOnReturn), onlineManager.subscribe(endOnReturn)];
  });

/**
 * Asks for the flags until there are some. Nobody else would ask again while the app runs, and an answer without
 * any comes from a service in trouble.
 */
export async function loadFirstFlags(client: ProductAnalyticsClient): Promise<void> {
  let pauseMs = FIRST_PAUSE_MS;
  for (;;) {
    const flags = await client.reloadFeatureFlagsAsync().catch(() => undefined);
    if (Object.keys(flags ?? {}).length > 0) return;
    const isBack = await pauseUntilReturn(pauseMs);
    pauseMs = isBack ? FIRST_PAUSE_MS : Math.min(pauseMs * 2, LONGEST_PAUSE_MS);
  }
}
