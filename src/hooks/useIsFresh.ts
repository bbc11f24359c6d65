import { useEffect, useState } from 'react';

import { DOUBLE_PRESS_MS } from '@/lib/navigation/doublePress';

/**
 * Whether what stands under this key has only just taken the place of something else. It lets presses pass then, so
 * that the second half of a double press answers nothing that nobody has read.
 */
export function useIsFresh(key: string): boolean {
  const [settledKey, setSettledKey] = useState(key);
  useEffect(() => {
    const timer = setTimeout(() => setSettledKey(key), DOUBLE_PRESS_MS);
    return () => clearTimeout(timer);
  }, [key]);
  return settledKey !== key;
}
