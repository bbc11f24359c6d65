import {
  triggerClockTick,
  triggerLightImpact,
  triggerRigidImpact,
  triggerSelection,
  triggerSuccessNotification,
  triggerWinCelebration,
} from '@/lib/platform/haptics';

const HAPTICS = {
  triggerSelection,
  triggerLightImpact,
  triggerRigidImpact,
  triggerSuccessNotification,
  triggerClockTick,
  triggerWinCelebration,
};

/** All haptic triggers in one record, the same one on every call. */
export function useHaptics() {
  return HAPTICS;
}
