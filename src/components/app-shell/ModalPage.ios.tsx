import { type PropsWithChildren, useLayoutEffect } from 'react';
import { SafeAreaProvider } from 'react-native-safe-area-context';

import { beginLeaving } from '@/components/design-system/leavingWindows';
import { usePromptHold } from '@/hooks/usePromptTurn';

/** The page covers everything outside it: a prompt would open unseen, or never, and hold up the next ones. */
export function ModalPage({ children }: PropsWithChildren) {
  usePromptHold('modal-page');
  // The page unmounts as it begins to slide down, and until it has closed the system refuses new windows.
  useLayoutEffect(() => () => void beginLeaving(), []);
  // The page begins below the status bar, for which the window's own insets would leave room again.
  return <SafeAreaProvider>{children}</SafeAreaProvider>;
}
