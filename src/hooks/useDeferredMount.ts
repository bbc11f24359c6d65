import { useFocusEffect } from 'expo-router';
import { useCallback, useState } from 'react';

/**
 * False at first, and true from one frame after the screen's first focus on, so that a screen can draw a
 * light first frame before its heavy content.
 */
export function useDeferredMount(): boolean {
  const [mounted, setMounted] = useState(false);

  // The focus effect runs again whenever its callback changes, so it must keep its identity.
  const mountOnNextFrame = useCallback(() => {
    if (mounted) return;
    const frame = requestAnimationFrame(() => setMounted(true));
    return () => cancelAnimationFrame(frame);
  }, [mounted]);
  useFocusEffect(mountOnNextFrame);

  return mounted;
}
