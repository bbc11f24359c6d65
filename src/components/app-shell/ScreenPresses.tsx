import { usePathname } from 'expo-router';
import { type PropsWithChildren, useLayoutEffect } from 'react';

import { changePage } from '@/lib/navigation/doublePress';
import { PressFilter } from '@/lib/platform/PressFilter';

/** A double press opens or leaves a screen, sheet or dialog, and does nothing on what stands there then. */
export function ScreenPresses({ children }: PropsWithChildren) {
  const path = usePathname();
  // Before the effects of the page itself, whose parts report their places too.
  useLayoutEffect(changePage, [path]);
  return <PressFilter>{children}</PressFilter>;
}
