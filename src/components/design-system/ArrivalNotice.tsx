import { useLayoutEffect } from 'react';

import { asItArrives, coverPlace } from '@/lib/navigation/doublePress';
import { refuseForAMoment } from '@/lib/platform/PressFilter';
import { noteArrival } from '@/lib/prompts/promptTurn';

/**
 * Stands in every sheet and dialog, and tells the guard against double presses that it can now be seen. One that no press
 * has opened takes none at first.
 */
export function ArrivalNotice() {
  useLayoutEffect(() => {
    const cameByItself = noteArrival();
    return asItArrives(() => {
      coverPlace();
      if (cameByItself) refuseForAMoment();
    });
  }, []);
  return null;
}
