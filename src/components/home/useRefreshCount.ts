import { useState } from 'react';

import { useFocusedAppActivity } from '@/hooks/useFocusedAppActivity';

/** Grows each time the app, or its network, comes back to this screen. */
export function useRefreshCount(): number {
  const [count, setCount] = useState(0);
  useFocusedAppActivity((event) => {
    if (event.type === 'foreground' || (event.type === 'network' && event.isOnline))
      setCount((before) => before + 1);
  });
  return count;
}
