import { create } from 'zustand';

import { shouldRevylSkipOnboardingNow } from '@/lib/revyl/onboardingSkip';

import { hasSeenTutorial } from './tutorial-storage';

interface TutorialState {
  /** Whether this run of the app still owes the shopper the tutorial. */
  firstRun: 'unknown' | 'due' | 'over';
  /** "open" from the request on, also while the experiment is being chosen. */
  phase: 'idle' | 'open' | 'closing';
}

export const useTutorialStore = create<TutorialState>(() => ({ firstRun: 'unknown', phase: 'idle' }));

const { getState, setState } = useTutorialStore;

/** Only the first answer of a run counts. */
export async function readFirstRun(): Promise<void> {
  const isSeen = await hasSeenTutorial();
  if (getState().firstRun === 'unknown') setState({ firstRun: isSeen ? 'over' : 'due' });
}

export function presentTutorial(): void {
  if (getState().phase === 'idle' && !shouldRevylSkipOnboardingNow()) setState({ phase: 'open' });
}

export function dismissTutorial(): void {
  if (getState().phase === 'open') setState({ phase: 'closing' });
}

/** The sheet is gone, or will not come. */
export const endTutorial = (): void => setState({ firstRun: 'over', phase: 'idle' });
