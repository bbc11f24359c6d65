import { useIsFocused } from 'expo-router/react-navigation';
import { useSyncExternalStore } from 'react';
import { AppState } from 'react-native';

import { useReducedMotion } from './useReducedMotion';

function subscribe(notify: () => void) {
  const subscription = AppState.addEventListener('change', notify);
  return () => subscription.remove();
}

const isActive = () => AppState.currentState === 'active';

/**
 * Whether an ornament may move: its screen is in front, the app is active and the system does not ask for less motion.
 */
export function useMayMove(): boolean {
  const isFocused = useIsFocused();
  const isAppActive = useSyncExternalStore(subscribe, isActive);
  const isReduced = useReducedMotion();
  return isFocused && isAppActive && !isReduced;
}
