import { useLayoutEffect } from 'react';
import { useStore } from 'zustand';

import { LikedDealsPager, type LikedReference } from '@/lib/likes/LikedDealsPager';
import type { Market } from '@korvanta/marketplace';

import { useScoped } from '../useScoped';

/** The deals of these likes. `references` has to stay the same list until the likes change. */
export function usePagedLikedDeals(
  ownerId: string | undefined,
  references: readonly LikedReference[],
  paused: boolean,
  market: Market,
) {
  const pager = useScoped(`${market}:${ownerId}`, () => new LikedDealsPager(ownerId, market));
  const { visibleCount, settled, ...state } = useStore(pager.store);

  // Before the screen is painted, so that a kept page needs no skeleton.
  useLayoutEffect(() => {
    if (!ownerId || paused) return;
    void pager.show(references);
    return pager.pause;
  }, [pager, ownerId, paused, references]);

  return {
    ...state,
    settled: settled || !ownerId,
    hasMore: visibleCount < references.length,
    loadMore: pager.loadMore,
    retry: pager.load,
  };
}
