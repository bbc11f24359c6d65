interface TapCount {
  count: number;
  lastAt: number;
}

/** Counts a tap, and tells when it completes a burst: so many taps, none later than the window after the one before. */
export function registerTapBurst(taps: TapCount, now: number, threshold: number, windowMs: number): boolean {
  taps.count = now - taps.lastAt <= windowMs ? taps.count + 1 : 1;
  taps.lastAt = now;
  if (taps.count < threshold) return false;
  taps.count = 0;
  return true;
}
