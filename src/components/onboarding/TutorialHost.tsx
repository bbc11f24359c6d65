import { useEffect, useState } from 'react';

import { later } from '@/components/app-shell/later';

import { useTutorialStore } from './tutorial-store';
import { useFirstRun } from './useFirstRun';

const FLAGS_WAIT_MS = 2000;

const TutorialBottomSheet = later(async () => (await import('./TutorialBottomSheet')).TutorialBottomSheet);

/** Loads the tutorial only for who is to see it. Each presentation starts anew. */
export function TutorialHost() {
  useFirstRun();
  const isRequested = useTutorialStore(({ phase }) => phase !== 'idle');
  return isRequested ? <Presentation /> : null;
}

/** The wait for the flags runs while the tutorial's code loads, not after it. */
function Presentation() {
  const [isLate, setIsLate] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setIsLate(true), FLAGS_WAIT_MS);
    return () => clearTimeout(timer);
  }, []);
  return <TutorialBottomSheet isLate={isLate} />;
}
