import { useIsFocused } from 'expo-router/react-navigation';
import { useEffect, useState } from 'react';

import { communityCountdownParts, type CommunityCountdownParts } from '@/lib/community/forums';

/** The time left by the backend's clock, anew every second while the screen is in front. */
export function useCommunityCountdown(
  target: string | null | undefined,
  clockOffsetMs = 0,
): CommunityCountdownParts | null {
  const isFocused = useIsFocused();
  const [now, setNow] = useState(Date.now);

  useEffect(() => {
    if (!target || !isFocused) return;
    const tick = () => setNow(Date.now());
    tick();
    const timer = setInterval(tick, 1000);
    return () => clearInterval(timer);
  }, [target, isFocused]);

  return target ? communityCountdownParts(target, now + clockOffsetMs) : null;
}
