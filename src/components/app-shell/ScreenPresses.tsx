import { usePathname } from 'expo-router';
import { type PropsWithChildren, useState } from 'react';

import { createDoublePressTracker } from '@/lib/navigation/doublePress';
import { PressFilter } from '@/lib/platform/press-filter';

/** A double press opens a screen, or leaves it, and does nothing on the one that comes. */
export function ScreenPresses({ children }: PropsWithChildren) {
  const pathname = usePathname();
  const [isSecondHalf] = useState(createDoublePressTracker);
  return <PressFilter refuses={(press) => isSecondHalf(press, pathname)}>{children}</PressFilter>;
}
