import { useCallback, useSyncExternalStore } from 'react';

const LONGEST_TIMER_MS = 2 ** 31 - 1;

/** A date that cannot be read counts as none. */
export function readMoment(text: string | null | undefined): number | null {
  const moment = Date.parse(text ?? '');
  return Number.isNaN(moment) ? null : moment;
}

/** Turns true when the moment comes; never without one. */
export function useHasPassed(moment: number | null): boolean {
  const subscribe = useCallback(
    (notify: () => void) => {
      let timer: ReturnType<typeof setTimeout> | undefined;
      function wait() {
        if (moment === null) return;
        if (moment <= Date.now()) notify();
        else timer = setTimeout(wait, Math.min(moment - Date.now(), LONGEST_TIMER_MS));
      }
      wait();
      return () => clearTimeout(timer);
    },
    [moment],
  );
  return useSyncExternalStore(subscribe, () => moment !== null && moment <= Date.now());
}
