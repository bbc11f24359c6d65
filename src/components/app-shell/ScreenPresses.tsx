import { usePathname } from 'expo-router';
import type { PropsWithChildren } from 'react';

import { useIsFootTaken } from '@/hooks/useFootTaken';
import { isSecondHalf } from '@/lib/navigation/doublePress';
import { PressFilter } from '@/lib/platform/PressFilter';

/** A double press opens or leaves a screen, sheet or dialog, and does nothing on what stands there then. */
export function ScreenPresses({ children }: PropsWithChildren) {
  const place = `${usePathname()} ${useIsFootTaken()}`;
  return <PressFilter refuses={(press) => isSecondHalf(press, place)}>{children}</PressFilter>;
}
