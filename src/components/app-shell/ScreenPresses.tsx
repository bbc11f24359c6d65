import { usePathname } from 'expo-router';
import type { PropsWithChildren } from 'react';

import { useNewPlace } from '@/hooks/useNewPlace';
import { PressFilter } from '@/lib/platform/PressFilter';

/** A double press opens or leaves a screen, sheet or dialog, and does nothing on what stands there then. */
export function ScreenPresses({ children }: PropsWithChildren) {
  useNewPlace(usePathname());
  return <PressFilter>{children}</PressFilter>;
}
