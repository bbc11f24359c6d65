import { useFocusEffect } from 'expo-router';
import { useCallback } from 'react';

import { registerDevScrollRef, type DevScrollList } from '@/lib/devScrollTarget';

/** Offers a screen's main list to the admins' scroll button while the screen has the focus. */
export function useDevScrollRef(list: { readonly current: DevScrollList | null | undefined }): void {
  useFocusEffect(
    useCallback(() => {
      registerDevScrollRef(() => list.current);
      return () => registerDevScrollRef(null);
    }, [list]),
  );
}
