import { useIsFocused } from 'expo-router/react-navigation';

import { useReducedMotion } from './useReducedMotion';

/**
 * Whether an ornament may move by itself: its owner wants it, its screen is in front and the system does not ask for
 * less motion.
 */
export function useIdleMotion(isWanted: boolean): boolean {
  const isFocused = useIsFocused();
  const reducedMotion = useReducedMotion();
  return isWanted && isFocused && !reducedMotion;
}
