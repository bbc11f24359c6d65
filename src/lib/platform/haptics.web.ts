/** Browsers refuse (and complain about) a vibration before the visitor has touched the page. */
function vibrate(pattern: number | number[]) {
  if (typeof navigator === 'undefined' || !navigator.vibrate) return;
  if (navigator.userActivation && !navigator.userActivation.hasBeenActive) return;
  navigator.vibrate(pattern);
}

export const triggerSelection = () => vibrate(12);
export const triggerLightImpact = () => vibrate(8);
export const triggerRigidImpact = () => vibrate(15);
export const triggerSuccessNotification = () => vibrate([15, 80, 15]);
export const triggerClockTick = () => vibrate(4);
export const triggerWarningNotification = () => vibrate([20, 60, 10]);
export const triggerErrorNotification = () => vibrate([20, 50, 20, 50, 20]);
export const triggerMediumImpact = () => vibrate(14);

export function triggerWinCelebration() {
  triggerSelection();
  setTimeout(triggerSelection, 110);
  setTimeout(triggerSelection, 220);
}
