/** A busy screen must not hold the work back for ever. */
const LATEST_MS = 1000;

let announced = 0;

/**
 * Holds waiting tasks back for `pauseMs`: a press takes effect after that pause, and needs the thread to be free then.
 */
export function announceInteraction(pauseMs: number): void {
  announced += 1;
  setTimeout(() => (announced -= 1), pauseMs);
}

function whenIdle(task: () => void): () => void {
  if (typeof requestIdleCallback === 'function') {
    const handle = requestIdleCallback(task, { timeout: LATEST_MS });
    return () => cancelIdleCallback(handle);
  }
  const timer = setTimeout(task, 50);
  return () => clearTimeout(timer);
}

/**
 * Runs `task` once the script thread has nothing more urgent to do, so that a screen change or an animation which has
 * just begun stays smooth. Call the returned function to cancel it.
 */
export function afterInteractions(task: () => void): () => void {
  const attempt = () => {
    if (announced > 0) cancel = whenIdle(attempt);
    else task();
  };
  let cancel = whenIdle(attempt);
  return () => cancel();
}
