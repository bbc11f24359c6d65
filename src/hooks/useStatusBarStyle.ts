import { useFocusEffect } from 'expo-router';
import { useCallback } from 'react';

import { setStatusBarStyle, type StatusBarStyle } from '@/lib/platform/setStatusBarStyle';

/** The status bar's icons while this screen is in front. Every other screen finds them dark. */
export function useStatusBarStyle(style: StatusBarStyle): void {
  useFocusEffect(
    useCallback(() => {
      setStatusBarStyle(style);
      return () => setStatusBarStyle('dark');
    }, [style]),
  );
}
