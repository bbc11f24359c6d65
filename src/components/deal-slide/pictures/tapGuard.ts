export const SHARE_IMAGE_VIEWER_GUARD_MS = 750;
const DOUBLE_TAP_GUARD_MS = 400;

/** Keeps taps that were meant for something else, the share button or a double tap, from opening the pictures. */
export function createTapGuard() {
  let isSharing = false;
  let until = 0;
  const holdFor = (milliseconds: number) => void (until = Math.max(until, Date.now() + milliseconds));

  return {
    setSharing(sharing: boolean) {
      if (isSharing && !sharing) holdFor(SHARE_IMAGE_VIEWER_GUARD_MS);
      isSharing = sharing;
    },
    doubleTapped: () => holdFor(DOUBLE_TAP_GUARD_MS),
    holds: () => isSharing || Date.now() < until,
  };
}
