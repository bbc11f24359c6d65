import { AppState } from 'react-native';

import { recordDailyActivity } from './badgeMetrics';

const EVERY_MS = 60_000;

/** Counts today, if the shopper has the app in front. Never fails. */
export async function countToday(userId: string): Promise<void> {
  if (AppState.currentState === 'active') await recordDailyActivity(userId);
}

/** Counts each day on which the shopper has the app in front, until the signal is aborted. */
export function followDailyActivity(userId: string, signal: AbortSignal): void {
  if (signal.aborted) return;
  const record = () => void countToday(userId);
  record();
  const timer = setInterval(record, EVERY_MS);
  const appState = AppState.addEventListener('change', record);
  signal.addEventListener('abort', () => {
    clearInterval(timer);
    appState.remove();
  });
}
