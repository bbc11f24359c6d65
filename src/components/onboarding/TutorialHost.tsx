import { type ComponentType, useEffect, useState } from 'react';

import { later } from '@/components/app-shell/later';

import { useTutorialStore } from './tutorial-store';
import { useFirstRun } from './useFirstRun';

const FLAGS_WAIT_MS = 2000;

type Sheet = ComponentType<{ isLate: boolean }>;

const loadSheet = async (): Promise<Sheet> => (await import('./TutorialBottomSheet')).TutorialBottomSheet;
const LaterSheet = later(loadSheet);

/** Loads the tutorial only for who is to see it. Each presentation starts anew. */
export function TutorialHost() {
  useFirstRun();
  const isRequested = useTutorialStore(({ phase }) => phase !== 'idle');
  const isDue = useTutorialStore(({ firstRun }) => firstRun === 'due');
  const [loaded, setLoaded] = useState<Sheet>();

  // A first run does not wait for an idle moment a second time. Code that is lost here, `LaterSheet` asks for again.
  useEffect(() => {
    if (isDue)
      loadSheet().then(
        (sheet) => setLoaded(() => sheet),
        () => {},
      );
  }, [isDue]);

  return isRequested ? <Presentation Sheet={loaded ?? LaterSheet} /> : null;
}

/** The wait for the flags runs while the tutorial's code loads, not after it. */
function Presentation({ Sheet }: { Sheet: Sheet }) {
  const [isLate, setIsLate] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setIsLate(true), FLAGS_WAIT_MS);
    return () => clearTimeout(timer);
  }, []);
  return <Sheet isLate={isLate} />;
}
