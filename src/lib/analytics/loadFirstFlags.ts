import { focusManager, onlineManager } from '@tanstack/react-query';

import type { ProductAnalyticsClient } from '@korvanta/analytics/client';

const FIRST_PAUSE_MS = 3_000;
const LONGEST_PAUSE_MS = 300_000;

/** Ends early when the app or the network comes back. */
const pauseUntilReturn = (milliseconds: number): Promise<void> =>
  new Promise((resolve) => {
    const end = (isBack = true) => {
      if (!isBack) return;
      clearTimeout(timer);
      for (const stop of stops) stop();
      resolve();
    };
    const timer = setTimeout(end, milliseconds);
    const stops = [focusManager.subscribe(end), onlineManager.subscribe(end)];
  });

/** Asks for the flags until there is an answer. Nobody else would ask again while the app runs. */
export async function loadFirstFlags(client: ProductAnalyticsClient): Promise<void> {
  for (let pauseMs = FIRST_PAUSE_MS; ; pauseMs = Math.min(pauseMs * 2, LONGEST_PAUSE_MS)) {
    if (await client.reloadFeatureFlagsAsync().catch(() => undefined)) return;
    await pauseUntilReturn(pauseMs);
  }
}
