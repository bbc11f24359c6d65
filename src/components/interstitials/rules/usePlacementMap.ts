import { useState } from 'react';
import { createStore, useStore } from 'zustand';

import { useInterstitialSessionStore } from '@/stores/interstitial-session-store';
import { generatePlacementMap, grantPlacements, hashConfigs } from '@korvanta/interstitials/placement';
import type { InterstitialConfigItem, SectionKey } from '@korvanta/interstitials/rules';

const NONE: ReadonlySet<number> = new Set();

/**
 * The places of one feed's cards. When the rules change, it forgets which cards it has shown, but not the section's
 * counts.
 */
export function usePlacementMap(
  section: SectionKey,
  configs: readonly InterstitialConfigItem[],
  dealCount: number,
) {
  // A store like the counts', so that no drawing sees a card counted whose place is not yet kept.
  const [shown] = useState(() => createStore(() => ({ configHash: '', positions: NONE })));
  const configHash = hashConfigs(configs);
  const positionsOf = (state: ReturnType<typeof shown.getState>) =>
    state.configHash === configHash ? state.positions : NONE;
  const committed = useStore(shown, positionsOf);
  const counts = useInterstitialSessionStore((state) => state.getCounts(section));

  /** Counts the card of a place, the first time only. */
  function commitPosition(position: number, { type }: InterstitialConfigItem) {
    const positions = positionsOf(shown.getState());
    if (positions.has(position)) return;
    shown.setState({ configHash, positions: new Set([...positions, position]) });
    useInterstitialSessionStore.getState().increment(section, type);
  }

  return {
    placements: grantPlacements(generatePlacementMap(configs), dealCount, counts, committed),
    commitPosition,
  };
}
