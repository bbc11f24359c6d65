import { AppState } from 'react-native';

import { guarded } from '@/lib/guarded';
import { LOG_CONTEXTS, logger } from '@/lib/logger';
import {
  type EventProperties,
  forgetPerson,
  hasCapture,
  hasFlush,
  hasGetDistinctId,
  type ProductAnalyticsClient,
} from '@korvanta/analytics/client';

let latest: ProductAnalyticsClient | null = null;
const waiting = new Set<() => void>();
let listensToAppState = false;

/** Registers the client that code outside the screens uses; the last registration wins, one of no client too. */
export function setLatestPosthogRef(client: ProductAnalyticsClient | null | undefined): void {
  latest = client ?? null;
  if (!hasCapture(latest)) return;
  const callbacks = [...waiting];
  waiting.clear();
  for (const callback of callbacks) guarded('[Analytics] whenPostHogReady callback failed', callback);
}

/** Runs `callback` as soon as there is a client that can capture, at once if there is one now. */
export function whenPostHogReady(callback: () => void): void {
  if (hasCapture(latest)) callback();
  else waiting.add(callback);
}

/** Sends one event to product analytics alone, as it is. Without a client the event is dropped. */
export function capturePostHogEvent(event: string, properties?: EventProperties): void {
  guarded('[Analytics] capturePostHogEvent failed', () => {
    if (hasCapture(latest)) latest.capture(event, properties);
  });
}

export const getPostHogDistinctId = (): string | undefined =>
  guarded('[Analytics] getPostHogDistinctId failed', () =>
    hasGetDistinctId(latest) ? latest.getDistinctId() : undefined,
  );

/** For a shopper who has left before there was a client, which still knows them from the last start. */
export const resetPostHogOnceReady = (): void =>
  whenPostHogReady(() => guarded('[Analytics] PostHog reset failed', () => latest && forgetPerson(latest)));

/** Completes when everything captured so far has been sent, or could not be. Never fails. */
export async function flushPostHog(): Promise<void> {
  try {
    if (hasFlush(latest)) await latest.flush();
  } catch (error) {
    logger.warn({ context: LOG_CONTEXTS.API }, '[Analytics] PostHog flush failed', error);
  }
}

/** Sends what was captured whenever the app goes to the background. Only the first call counts. */
export function installAppStateFlushListener(): void {
  if (listensToAppState) return;
  guarded('[Analytics] Failed to attach AppState listener', () => {
    AppState.addEventListener('change', (state) => {
      if (state === 'background') void flushPostHog();
    });
    listensToAppState = true;
  });
}
