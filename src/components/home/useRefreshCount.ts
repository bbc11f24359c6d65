import { useEffect, useState } from 'react';

import { useFocusedAppActivity } from '@/hooks/useFocusedAppActivity';

const listeners = new Set<() => void>();

/**
 * Loads the shelves again when the feed's "Retry" is pressed: they have most likely failed as well, and have no such
 * button.
 */
export const retryShelves = (): void => listeners.forEach((refresh) => refresh());

/** Grows each time the app, or its network, comes back to this screen, and when a failed feed is tried again. */
export function useRefreshCount(): number {
  const [count, setCount] = useState(0);
  useFocusedAppActivity((event) => {
    if (event.type === 'foreground' || (event.type === 'network' && event.isOnline))
      setCount((before) => before + 1);
  });
  useEffect(() => {
    const refresh = () => setCount((before) => before + 1);
    listeners.add(refresh);
    return () => void listeners.delete(refresh);
  }, []);
  return count;
}
