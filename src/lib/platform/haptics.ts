import * as Haptics from 'expo-haptics';
import { Platform } from 'react-native';

/**
 * Asks the phone for one of Android's own haptics, or for what comes closest to it elsewhere. Feedback is an
 * extra: a phone that has none, or has it switched off, is no error.
 */
function perform(android: Haptics.AndroidHaptics, elsewhere: () => Promise<void>) {
  ignoreFailure(Platform.OS === 'android' ? Haptics.performAndroidHapticsAsync(android) : elsewhere());
}

function ignoreFailure(request: Promise<void>) {
  request.catch(() => {});
}

/** Something was picked. */
export function triggerSelection() {
  perform(Haptics.AndroidHaptics.Confirm, () => Haptics.selectionAsync());
}

/** A small tap: a vote, a reaction, a star. */
export function triggerLightImpact() {
  ignoreFailure(Haptics.impactAsync(Haptics.ImpactFeedbackStyle.Light));
}

/** The firm press of a raised button. */
export function triggerRigidImpact() {
  perform(Haptics.AndroidHaptics.Gesture_Start, () => Haptics.impactAsync(Haptics.ImpactFeedbackStyle.Rigid));
}

/** Something was sent. */
export function triggerSuccessNotification() {
  ignoreFailure(Haptics.notificationAsync(Haptics.NotificationFeedbackType.Success));
}

/** One step of a running or scrolling motion. Ticks are not merged: a caller that ticks in a loop has to space them. */
export function triggerClockTick() {
  perform(Haptics.AndroidHaptics.Clock_Tick, () => Haptics.selectionAsync());
}

/** A win: three pulses in a row. */
export function triggerWinCelebration() {
  triggerSelection();
  setTimeout(triggerSelection, 110);
  setTimeout(triggerSelection, 220);
}

/** What was pressed is locked. */
export function triggerWarningNotification() {
  ignoreFailure(Haptics.notificationAsync(Haptics.NotificationFeedbackType.Warning));
}

/** Something could not be saved. */
export function triggerErrorNotification() {
  ignoreFailure(Haptics.notificationAsync(Haptics.NotificationFeedbackType.Error));
}

/** A long press has taken hold. */
export function triggerMediumImpact() {
  ignoreFailure(Haptics.impactAsync(Haptics.ImpactFeedbackStyle.Medium));
}
