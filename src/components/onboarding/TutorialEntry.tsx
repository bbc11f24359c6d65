import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { later } from '@/components/app-shell/later';
import { useHasLasted } from '@/hooks/useHasLasted';

import { useTutorialStore } from './tutorial-store';

/** If the tutorial is delayed, by its code or by a link, presses work again after this time. */
const LONGEST_GUARD_MS = 3000;

const loadHost = async () => (await import('./TutorialHost')).TutorialHost;
const LaterHost = later(loadHost);
// With a placeholder it counts as a part of the first screen, and does not queue behind the feed.
const FirstRunHost = later(loadHost, () => null);

/** On a first run the tutorial comes before all else; on any other, its host can wait. */
export function TutorialEntry() {
  const firstRun = useTutorialStore((state) => state.firstRun);
  const [atStart, setAtStart] = useState(firstRun);
  if (atStart === 'unknown' && firstRun !== 'unknown') setAtStart(firstRun);
  return (
    <>
      {firstRun === 'due' && <PressGuard />}
      {atStart === 'due' && <FirstRunHost />}
      {atStart === 'over' && <LaterHost />}
    </>
  );
}

/** Lies over the screens and under the sheets: no press opens something that the tutorial would then cover. */
function PressGuard() {
  const isOverdue = useHasLasted(true, LONGEST_GUARD_MS);
  return isOverdue ? null : <View collapsable={false} style={StyleSheet.absoluteFill} />;
}
