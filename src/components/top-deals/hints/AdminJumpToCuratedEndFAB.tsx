import { useRef, useState } from 'react';

import { FloatingArrow } from '@/components/admin/FloatingArrow';

import { resolveCuratedJumpTarget } from './curatedJump';
import type { TopDeals } from '../feed/useTopDeals';
import type { TopTabState } from '../screen/TopTabState';

/** Takes an admin to the last curated deal of the collection on screen. */
export function AdminJumpToCuratedEndFAB({ tab, state }: { tab: TopDeals; state: TopTabState }) {
  // A second press can come before the busy state is drawn.
  const isRunning = useRef(false);
  const [busy, setBusy] = useState(false);

  async function jump() {
    if (isRunning.current) return;
    isRunning.current = true;
    setBusy(true);
    const slug = tab.selectedCategory;
    const dealIndex = await resolveCuratedJumpTarget({
      getSnapshot: () => tab.getFeedSnapshot(slug),
      loadMore: () => tab.loadMore(slug),
    });
    // On the next frame the list has the new pages.
    requestAnimationFrame(() => {
      const list = state.listOf(slug);
      if (list && dealIndex !== null) {
        state.setPlace(slug, { row: list.rowOfDeal(dealIndex), deal: tab.getDeals(slug)[dealIndex] });
        list.returnToPlace();
      }
      isRunning.current = false;
      setBusy(false);
    });
  }

  return (
    <FloatingArrow
      label="Jump to last curated deal"
      height={112}
      busy={busy}
      onPress={jump}
      testID="admin-jump-to-curated-end"
    />
  );
}
