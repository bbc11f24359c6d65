import { useNavigationContainerRef } from 'expo-router';
import { useEffect } from 'react';

import { useAppFonts } from '@/components/design-system/useAppFonts';
import { NavigationState } from '@/lib/navigation/navigation-state';
import { registerNavigationContainer } from '@/lib/platform/crash-reporting';

import { READY_GATES } from './slots';
import { useServiceInit } from './useServiceInit';

/** Whether the first screen may be shown. What waited for the navigator is released once it stands. */
export function useReadyGate(): boolean {
  const areFontsSettled = useAppFonts();
  const areServicesReady = useServiceInit();
  let isReady = areFontsSettled && areServicesReady;
  for (const useGate of READY_GATES) {
    // eslint-disable-next-line react-hooks/rules-of-hooks -- the list never changes while the app runs
    const isOpen = useGate();
    isReady &&= isOpen;
  }

  const container = useNavigationContainerRef();
  useEffect(() => registerNavigationContainer(container), [container]);
  useEffect(() => {
    if (!isReady) return;
    if (container.isReady()) return NavigationState.markReady();
    return container.addListener('state', () => {
      if (container.isReady()) NavigationState.markReady();
    });
  }, [container, isReady]);

  return isReady;
}
