/** Pull distance at which the pull arms, from which on letting go refreshes, and at which the list is held. */
export const DEAL_REFRESH_THRESHOLD = 76;
export const DEAL_REFRESH_MAX_PULL_DISTANCE = 112;
/** An armed pull disarms below this distance; in between nothing changes, so the haptic cannot flutter. */
export const DEAL_REFRESH_RESET_DISTANCE = DEAL_REFRESH_THRESHOLD * 0.68;
/** Downward finger travel that starts the pull; the same travel upward leaves the drag to the list. */
export const ANDROID_PULL_ACTIVATE_PX = 8;
export const ANDROID_PULL_DAMPING = 0.7;

const SIDEWAYS_FAIL_DISTANCE = 24;
const SCROLLED_FAIL_OFFSET = 1;

/** The pull of a list that has been dragged past its top: `offsetY` is negative there. */
export function getDealRefreshPullDistance(offsetY: number): number {
  'worklet';
  return Math.min(Math.max(-offsetY, 0), DEAL_REFRESH_MAX_PULL_DISTANCE);
}

export function getAndroidPullDistance(translationY: number): number {
  'worklet';
  if (translationY <= 0) return 0;
  return Math.min(translationY * ANDROID_PULL_DAMPING, DEAL_REFRESH_MAX_PULL_DISTANCE);
}

export function shouldActivateAndroidPullGesture(scrollY: number, translationY: number): boolean {
  'worklet';
  return scrollY <= 0 && translationY >= ANDROID_PULL_ACTIVATE_PX;
}

export function shouldFailAndroidPullGesture(
  scrollY: number,
  translationX: number,
  translationY: number,
): boolean {
  'worklet';
  if (scrollY > SCROLLED_FAIL_OFFSET || translationY <= -ANDROID_PULL_ACTIVATE_PX) return true;
  const sideways = Math.abs(translationX);
  return sideways > SIDEWAYS_FAIL_DISTANCE && sideways > Math.abs(translationY);
}

export function shouldTriggerDealRefresh(enabled: boolean, offsetY: number, refreshing: boolean): boolean {
  'worklet';
  return enabled && !refreshing && getDealRefreshPullDistance(offsetY) >= DEAL_REFRESH_THRESHOLD;
}

interface DealRefreshArmState {
  armed: boolean;
  triggerHaptic: boolean;
}

export function getDealRefreshArmState(
  armed: boolean,
  pullDistance: number,
  refreshing: boolean,
): DealRefreshArmState {
  'worklet';
  if (!refreshing && !armed && pullDistance >= DEAL_REFRESH_THRESHOLD) {
    return { armed: true, triggerHaptic: true };
  }
  return { armed: armed && pullDistance >= DEAL_REFRESH_RESET_DISTANCE, triggerHaptic: false };
}

interface IndicatorPose {
  opacity: number;
  translateY: number;
  scale: number;
}

/** Where the indicator stands at a pull distance; during a refresh it rests near the top. */
export function getIndicatorPose(pullDistance: number, refreshing: boolean): IndicatorPose {
  'worklet';
  if (refreshing) return { opacity: 1, translateY: 18, scale: 1 };
  const distance = Math.min(Math.max(pullDistance, 0), DEAL_REFRESH_MAX_PULL_DISTANCE);
  const progress = Math.min(distance / DEAL_REFRESH_THRESHOLD, 1);
  const beyond = Math.max(distance - DEAL_REFRESH_THRESHOLD, 0);
  return {
    opacity: progress < 0.12 ? (progress / 0.12) * 0.65 : 0.65 + ((progress - 0.12) / 0.88) * 0.35,
    translateY: progress * 42 + (beyond / (DEAL_REFRESH_MAX_PULL_DISTANCE - DEAL_REFRESH_THRESHOLD)) * 10,
    scale: 0.72 + progress * 0.28,
  };
}

/** The ring makes half a turn on the way to the threshold, and whole turns while `spin` runs. */
export function getRingAngle(pullDistance: number, spin: number): number {
  'worklet';
  return Math.min(Math.max(pullDistance / DEAL_REFRESH_THRESHOLD, 0), 1) * 180 + spin * 360;
}
