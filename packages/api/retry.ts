import { pause } from '@korvanta/utils/pause';

export const RETRY_CONFIG = { maxAttempts: 3, delays: [1000, 3000, 5000] } as const;

/** Tries an operation up to three times, with a longer pause each time. */
export async function withRetry<T>(
  operation: () => Promise<T>,
  onRetry?: (failedAttempts: number, maxAttempts: number) => void,
): Promise<T> {
  for (let attempt = 1; ; attempt++) {
    try {
      return await operation();
    } catch (failure) {
      if (attempt >= RETRY_CONFIG.maxAttempts) throw failure;
      onRetry?.(attempt, RETRY_CONFIG.maxAttempts);
      await pause(RETRY_CONFIG.delays[attempt - 1] ?? 0);
    }
  }
}
