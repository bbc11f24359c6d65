import { useEffect } from 'react';

import { changePlace } from '@/lib/navigation/doublePress';

/**
 * For content that is replaced in place, such as the steps of a sheet: each new key stands for other content. The second
 * half of the double press that has brought it up then does nothing.
 */
export function useNewPlace(key: string): void {
  useEffect(changePlace, [key]);
}
