import { createContext, type PropsWithChildren, use, useEffect } from 'react';

import { usePromptHold } from '@/hooks/usePromptTurn';
import { useUserProfileStore } from '@/stores/user-profile-store';

import { dismissTutorial, presentTutorial, readFirstRun, useTutorialStore } from './tutorial-store';

const CONTROLS = {
  /** For admins; for everybody else it does nothing. */
  openTutorial() {
    if (useUserProfileStore.getState().profile?.is_admin) presentTutorial();
  },
  closeTutorial: dismissTutorial,
};

const TutorialContext = createContext<typeof CONTROLS | null>(null);

/** Offers the tutorial's controls, and keeps every prompt away while it is due or open. */
export function TutorialProvider({ children }: PropsWithChildren) {
  useEffect(() => void readFirstRun(), []);
  const holdsFloor = useTutorialStore(({ firstRun, phase }) => firstRun === 'due' || phase !== 'idle');
  usePromptHold('tutorial', holdsFloor);
  return <TutorialContext value={CONTROLS}>{children}</TutorialContext>;
}

export function useTutorial(): typeof CONTROLS {
  const controls = use(TutorialContext);
  if (!controls) throw new Error('useTutorial must be used within a TutorialProvider');
  return controls;
}
