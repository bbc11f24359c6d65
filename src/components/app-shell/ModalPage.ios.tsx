import { type PropsWithChildren, useLayoutEffect } from 'react';
import { SafeAreaProvider } from 'react-native-safe-area-context';

import { beginLeaving, openWhenNoneLeaves } from '@/components/design-system/leavingWindows';
import { holdPrompts } from '@/lib/prompts/promptTurn';

/** The page covers everything outside it: a prompt would open unseen, or never, and hold up the next ones. */
export function ModalPage({ children }: PropsWithChildren) {
  useLayoutEffect(() => {
    const letPromptsCome = holdPrompts('modal-page');
    // The page unmounts as it begins to slide down, and until it has closed the system refuses new windows. A prompt
    // that took its turn before that would still wait for its window when the next page opens over it.
    return () => {
      beginLeaving();
      openWhenNoneLeaves(letPromptsCome);
    };
  }, []);
  // The page begins below the status bar, for which the window's own insets would leave room again.
  return <SafeAreaProvider>{children}</SafeAreaProvider>;
}
