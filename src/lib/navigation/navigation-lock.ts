export const NAV_LOCK_MS = 700;
export const DEFAULT_NAV_LOCK_KEY = 'default';
export const DEAL_VARIANT_LOCK_KEY = 'deal-variant';

const takenAt = new Map<string, number>();
let heldKey: string | undefined;

/**
 * Takes the key, unless it was taken less than `windowMs` ago: a double tap opens one screen. What runs under the key may
 * take it again.
 */
export function acquireNavigationLock(windowMs = NAV_LOCK_MS, key = DEFAULT_NAV_LOCK_KEY): boolean {
  if (key === heldKey) return true;
  const now = Date.now();
  const elapsed = now - (takenAt.get(key) ?? 0);
  // A clock that was set back would otherwise swallow every press until it has caught up.
  if (elapsed >= 0 && elapsed < windowMs) return false;
  takenAt.set(key, now);
  return true;
}

/** Frees the key, or every key. */
export function releaseNavigationLock(key?: string): void {
  if (key === undefined) takenAt.clear();
  else takenAt.delete(key);
}

/** Returns whether the callback ran. One that throws frees its key, so that the next tap is not swallowed. */
export function runWithNavigationLock(callback: () => void, key = DEFAULT_NAV_LOCK_KEY): boolean {
  if (!acquireNavigationLock(NAV_LOCK_MS, key)) return false;
  const outerKey = heldKey;
  heldKey = key;
  try {
    callback();
    return true;
  } catch (error) {
    releaseNavigationLock(key);
    throw error;
  } finally {
    heldKey = outerKey;
  }
}
