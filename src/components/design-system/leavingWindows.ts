/** A window whose screen has gone never reports its end. */
const LONGEST_WAY_OUT_MS = 1000;

const leaving = new Set<object>();
const waiting = new Set<() => void>();

/** Gives the call that tells that the window is gone. */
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

/** Opens at once, or as soon as no window is on its way out. Gives the call that takes the wish back. */
export function openWhenNoneLeaves(open: () => void): () => void {
  if (leaving.size === 0) open();
  else waiting.add(open);
  return () => void waiting.delete(open);
}
