import { useEffect, useEffectEvent } from 'react';

import type { AppActivityEvent } from '@/lib/navigation/appActivity';
import { followAppActivity } from '@/lib/navigation/followAppActivity';

/** Calls the newest callback when the app comes back, goes away, or loses or regains the network. */
export function useAppActivity(callback?: (event: AppActivityEvent) => void): void {
  const deliver = useEffectEvent((event: AppActivityEvent) => callback?.(event));
  useEffect(() => followAppActivity((event) => deliver(event)), []);
}
