import type { Rectangle } from '@/lib/navigation/windowContentLayout';

type CapturedFrame = Rectangle & { capturedAt: number };

const LIFETIME_MS = 2000;

/** Where in the window the search pill stood when it was pressed. */
let pending: CapturedFrame | undefined;

export function setPendingSearchTransitionFrame({ x, y, width, height }: Rectangle): void {
  pending = { x, y, width, height, capturedAt: Date.now() };
}

export function clearPendingSearchTransitionFrame(): void {
  pending = undefined;
}

/** Returns the frame once; nothing if it is empty or too old. */
export function consumePendingSearchTransitionFrame(): CapturedFrame | undefined {
  const frame = pending;
  pending = undefined;
  const isGood = frame && frame.width > 0 && frame.height > 0 && Date.now() - frame.capturedAt <= LIFETIME_MS;
  return isGood ? frame : undefined;
}
