import { useNavigationContainerRef } from 'expo-router';
import { useEffect } from 'react';

import { useAppFonts } from '@/components/design-system/useAppFonts';
import { registerNavigationContainer } from '@/lib/platform/crashReporting';

import { READY_GATES } from './slots';
import { useServiceInit } from './useServiceInit';

/** Whether the first screen may be shown. */
export function useReadyGate(): boolean {
  const areFontsSettled = useAppFonts();
  useServiceInit();
  let isReady = areFontsSettled;
  for (const useGate of READY_GATES) {
    // eslint-disable-next-line react-hooks/rules-of-hooks -- the list never changes while the app runs
    const isOpen = useGate();
    isReady &&= isOpen;
  }

  const container = useNavigationContainerRef();
  useEffect(() => registerNavigationContainer(container), [container]);

  return isReady;
}
