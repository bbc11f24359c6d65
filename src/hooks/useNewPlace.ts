import { useEffect } from 'react';

import { changePlace } from '@/lib/navigation/doublePress';

/**
 * For content that is replaced in place, such as the steps of a sheet: each new key stands for other content. The second
 * half of the double press that has brought it up then does nothing. The key of a list from which a press takes
 * something away is its length: the next one moves up.
 */
export function useNewPlace(key: string | number): void {
  useEffect(changePlace, [key]);
}
