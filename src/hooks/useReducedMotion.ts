import { useSyncExternalStore } from 'react';
import { AccessibilityInfo } from 'react-native';

let reduced: boolean | undefined;
const listeners = new Set<() => void>();

function update(next: boolean) {
  if (next === reduced) return;
  reduced = next;
  listeners.forEach((listener) => listener());
}

// One watch for the whole app (a list of pictures would otherwise hold hundreds), begun at load so that the
// answer is there before the first screen moves anything.
AccessibilityInfo.addEventListener('reduceMotionChanged', update);
AccessibilityInfo.isReduceMotionEnabled().then(
  // A change that was reported meanwhile is newer than this answer.
  (enabled) => reduced === undefined && update(enabled),
  () => {},
);

function subscribe(listener: () => void) {
  listeners.add(listener);
  return () => {
    listeners.delete(listener);
  };
}

/** For what asks once, at the moment of moving. */
export const isMotionReduced = () => reduced ?? false;

/** Whether the system asks for less motion; follows the setting while the app runs. */
export function useReducedMotion(): boolean {
  return useSyncExternalStore(subscribe, isMotionReduced, isMotionReduced);
}
