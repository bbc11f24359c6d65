import { useFocusEffect } from 'expo-router';
import { useCallback } from 'react';

import { setStatusBarStyle, type StatusBarStyle } from '@/lib/platform/setStatusBarStyle';

/**
 * Sets the colour of the status bar's icons while this screen is in front. They are dark again on every other screen.
 */
export function useStatusBarStyle(style: StatusBarStyle): void {
  useFocusEffect(
    useCallback(() => {
      setStatusBarStyle(style);
      return () => setStatusBarStyle('dark');
    }, [style]),
  );
}
