/** A busy screen must not hold the work back for ever. */
const LATEST_MS = 1000;

/**
 * Runs `task` once the script thread has nothing more urgent to do, so that a screen change or an animation
 * which has just begun stays smooth. Returns the call that cancels it.
 */
export function afterInteractions(task: () => void): () => void {
  if (typeof requestIdleCallback === 'function') {
    const handle = requestIdleCallback(() => task(), { timeout: LATEST_MS });
    return () => cancelIdleCallback(handle);
  }
  const timer = setTimeout(task, 50);
  return () => clearTimeout(timer);
}
