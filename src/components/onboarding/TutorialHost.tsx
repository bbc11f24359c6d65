import { later } from '@/components/app-shell/later';

import { useTutorialStore } from './tutorial-store';
import { useFirstRun } from './useFirstRun';

const TutorialBottomSheet = later(async () => (await import('./TutorialBottomSheet')).TutorialBottomSheet);

/** Loads the tutorial only for who is to see it. Each presentation starts anew. */
export function TutorialHost() {
  useFirstRun();
  const isRequested = useTutorialStore(({ phase }) => phase !== 'idle');
  return isRequested ? <TutorialBottomSheet /> : null;
}
