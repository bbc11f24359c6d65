import { usePathname } from 'expo-router';
import { useEffect } from 'react';

import { followFocus, returnFocus } from '@/lib/platform/keyboard-and-reader/focusTrail';
import { guideKeyboard } from '@/lib/platform/keyboard-and-reader/guideKeyboard';
import { guideReader } from '@/lib/platform/keyboard-and-reader/guideReader';

/** Whoever comes back to a screen by keyboard or screen reader goes on from where they left it. */
export function FocusKeeper() {
  const pathname = usePathname();
  useEffect(() => followFocus(), []);
  useEffect(() => guideKeyboard(), []);
  useEffect(() => guideReader(), []);
  useEffect(() => {
    const frame = requestAnimationFrame(returnFocus);
    return () => cancelAnimationFrame(frame);
  }, [pathname]);
  return null;
}
