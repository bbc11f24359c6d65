import { useCallback, useSyncExternalStore } from 'react';
import { AppState } from 'react-native';

const LONGEST_TIMER_MS = 2 ** 31 - 1;

/**
 * Calls back at a moment, however far away, also when the device has slept through it. Call the returned function to
 * stop.
 */
export function watchMoment(moment: number, onPassed: () => void): () => void {
  let timer: ReturnType<typeof setTimeout> | undefined;
  function check() {
    clearTimeout(timer);
    const left = moment - Date.now();
    if (left > 0) timer = setTimeout(check, Math.min(left, LONGEST_TIMER_MS));
    else onPassed();
  }
  const appState = AppState.addEventListener('change', check);
  check();
  return () => {
    clearTimeout(timer);
    appState.remove();
  };
}

/** Whether this moment has passed; the component is drawn again when it does. An invalid time never passes. */
export function useHasPassed(moment = NaN): boolean {
  const subscribe = useCallback(
    (notify: () => void) => (Number.isFinite(moment) ? watchMoment(moment, notify) : () => {}),
    [moment],
  );
  return useSyncExternalStore(subscribe, () => Date.now() >= moment);
}
