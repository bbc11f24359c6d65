import { useIsFocused } from 'expo-router/react-navigation';
import { useEffect, useEffectEvent, useRef } from 'react';

import type { AppActivityEvent } from '@/lib/navigation/appActivity';

import { useAppActivity } from './useAppActivity';

const asksToStop = (event: AppActivityEvent) =>
  event.type === 'background' || (event.type === 'network' && !event.isOnline);

/**
 * App activity for a screen that refreshes only while it is in front: what would wake it meanwhile is folded
 * into one foreground event for its return. Events that ask it to stop always pass.
 */
export function useFocusedAppActivity(handler: (event: AppActivityEvent) => void): void {
  const isFocused = useIsFocused();
  const hasMissedForeground = useRef(false);
  const deliver = useEffectEvent(handler);

  useAppActivity((event) => {
    if (asksToStop(event) || isFocused) handler(event);
    else hasMissedForeground.current = true;
  });

  useEffect(() => {
    if (!isFocused || !hasMissedForeground.current) return;
    hasMissedForeground.current = false;
    deliver({ type: 'foreground' });
  }, [isFocused]);
}
