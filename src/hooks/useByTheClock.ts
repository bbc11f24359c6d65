import { useSyncExternalStore } from 'react';
import { AppState } from 'react-native';

import { useRouterStore } from '@/stores/router-store';

/** A countdown says "1m" for at least this long, and so never outlives its deal. */
const LOOK_EVERY_MS = 30_000;

const listeners = new Set<() => void>();
const lookAgain = () => listeners.forEach((listener) => listener());
let stop = () => {};

function start() {
  const timer = setInterval(lookAgain, LOOK_EVERY_MS);
  const appState = AppState.addEventListener('change', lookAgain);
  const stopRouter = useRouterStore.subscribe(lookAgain);
  return () => {
    clearInterval(timer);
    appState.remove();
    stopRouter();
  };
}

/** One timer for all, so that they advance together. */
function subscribe(listener: () => void) {
  if (listeners.size === 0) stop = start();
  listeners.add(listener);
  return () => {
    listeners.delete(listener);
    if (listeners.size === 0) stop();
  };
}

/**
 * What `read` makes of the time of day, kept true while it is shown, and when the screen or the app comes back.
 * A component that reads the clock by itself keeps its first answer: the compiler remembers it.
 */
export function useByTheClock<Value extends string | number | boolean | null | undefined>(
  read: () => Value,
): Value {
  return useSyncExternalStore(subscribe, read);
}
