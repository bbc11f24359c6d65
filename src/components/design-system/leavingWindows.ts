/** A window whose screen has gone never reports its end. */
const LONGEST_WAY_OUT_MS = 1000;

const leaving = new Set<object>();
const waiting = new Set<() => void>();

/** Notes that a window begins to close. Call the returned function once it is gone. */
export function beginLeaving(): () => void {
  const window = {};
  function end() {
    clearTimeout(timer);
    if (!leaving.delete(window) || leaving.size > 0) return;
    const openings = [...waiting];
    waiting.clear();
    openings.forEach((open) => open());
  }
  const timer = setTimeout(end, LONGEST_WAY_OUT_MS);
  leaving.add(window);
  return end;
}

/** Calls `open` at once, or as soon as no window is closing. Call the returned function to cancel that. */
export function openWhenNoneLeaves(open: () => void): () => void {
  if (leaving.size === 0) open();
  else waiting.add(open);
  return () => void waiting.delete(open);
}
