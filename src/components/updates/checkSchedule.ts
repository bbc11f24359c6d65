const MIN_CHECK_INTERVAL_MS = 5 * 60_000;
const MAX_FAILURES = 10;

export interface CheckHistory {
  lastSuccessAt: number;
  lastFailureAt: number;
  /** Since the last success. */
  failures: number;
}

export type CheckOccasion = 'foreground' | 'launch' | 'retry';

export const NO_CHECKS: CheckHistory = { lastSuccessAt: 0, lastFailureAt: 0, failures: 0 };

const backoffMs = (failures: number) => (failures === 1 ? 10_000 : failures === 2 ? 30_000 : 60_000);

/** A clock that was set back ends the wait. */
const isWithin = (waitMs: number, since: number, now: number) => now >= since && now - since < waitMs;

export function isCheckDue(history: CheckHistory, occasion: CheckOccasion, now: number): boolean {
  // A retry has waited by its timer, which may fire a moment before the clock agrees.
  if (occasion === 'retry') return true;
  if (occasion === 'foreground' && isWithin(MIN_CHECK_INTERVAL_MS, history.lastSuccessAt, now)) return false;
  return history.failures === 0 || !isWithin(backoffMs(history.failures), history.lastFailureAt, now);
}

export const afterSuccess = (history: CheckHistory, now: number): CheckHistory => ({
  ...history,
  failures: 0,
  lastSuccessAt: now,
});

/** The tenth failure gives up: no retry, and the count begins anew. */
export function afterFailure(
  history: CheckHistory,
  now: number,
): { history: CheckHistory; retryInMs: number | null } {
  const failures = (history.failures + 1) % MAX_FAILURES;
  return {
    history: { ...history, failures, lastFailureAt: now },
    retryInMs: failures === 0 ? null : backoffMs(failures),
  };
}
