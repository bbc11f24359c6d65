import { useLayoutEffect } from 'react';

import { coverPlace } from '@/lib/navigation/doublePress';
import { refuseForAMoment } from '@/lib/platform/PressFilter';
import { noteArrival } from '@/lib/prompts/promptTurn';

/**
 * Stands in every sheet and dialog, and tells the guard against double presses that it can now be seen. One that no press
 * has opened takes none at first.
 */
export function ArrivalNotice() {
  useLayoutEffect(() => {
    const cameByItself = noteArrival();
    function arrive() {
      coverPlace();
      if (cameByItself) refuseForAMoment();
    }
    arrive();
    // A slow phone draws it later, and a browser in the background only once the shopper is back.
    const frame = requestAnimationFrame(arrive);
    return () => cancelAnimationFrame(frame);
  }, []);
  return null;
}
