import { useNavigationContainerRef } from 'expo-router';
import { storeRef } from 'expo-router/build/global-state/store';
import { useEffect } from 'react';

import { NavigationState } from '@/lib/navigation/navigation-state';

/** For the component that holds the root stack: releases what waited for it. */
export function useNavigationReadiness(): void {
  const container = useNavigationContainerRef();
  useEffect(() => {
    if (container.isReady()) return NavigationState.markReady();
    return container.addListener('ready', () => {
      // Next, the router notes the first page for the browser's Back. It knows only its address so far, from which Back
      // would build the page anew.
      storeRef.current.state = container.getRootState();
      NavigationState.markReady();
    });
  }, [container]);
}
