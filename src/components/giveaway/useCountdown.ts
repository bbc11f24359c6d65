import { useIsFocused } from 'expo-router/react-navigation';
import { useEffect, useState } from 'react';

import { type CountdownRemaining, remainingUntil } from './countdown';

/** The time left: by the second in the last hour, at `slowTickMs` before. It rests on a covered screen, and at the end. */
export function useCountdown(moment: number, slowTickMs = 1000): CountdownRemaining {
  const isFocused = useIsFocused();
  const [now, setNow] = useState(Date.now);
  const remaining = remainingUntil(moment, now);
  const isRunning = isFocused && !remaining.expired;
  const tickMs = remaining.days + remaining.hours > 0 ? slowTickMs : 1000;

  useEffect(() => {
    if (!isRunning) return;
    const tick = () => setNow(Date.now());
    const catchUp = setTimeout(tick);
    const timer = setInterval(tick, tickMs);
    return () => {
      clearTimeout(catchUp);
      clearInterval(timer);
    };
  }, [isRunning, tickMs, moment]);

  return remaining;
}
