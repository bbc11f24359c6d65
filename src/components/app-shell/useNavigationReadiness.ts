import { useNavigationContainerRef } from 'expo-router';
import { useEffect } from 'react';

import { NavigationState } from '@/lib/navigation/navigation-state';

/** For the component that holds the root stack: releases what waited for it. */
export function useNavigationReadiness(): void {
  const container = useNavigationContainerRef();
  useEffect(() => {
    if (container.isReady()) return NavigationState.markReady();
    return container.addListener('state', () => {
      if (container.isReady()) NavigationState.markReady();
    });
  }, [container]);
}
