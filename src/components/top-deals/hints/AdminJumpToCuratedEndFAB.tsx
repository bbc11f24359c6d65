import { FloatingArrow } from '@/components/admin/FloatingArrow';
import { useOneAtATime } from '@/hooks/useOneAtATime';
import { LOG_CONTEXTS, logger } from '@/lib/logger';

import { resolveCuratedJumpTarget } from './curatedJump';
import type { TopDeals } from '../feed/useTopDeals';
import type { TopTabState } from '../screen/TopTabState';

/** Takes an admin to the last curated deal of the collection on screen. */
export function AdminJumpToCuratedEndFAB({ tab, state }: { tab: TopDeals; state: TopTabState }) {
  const { isBusy, run } = useOneAtATime();

  async function jump() {
    const slug = tab.selectedCategory;
    const dealIndex = await resolveCuratedJumpTarget({
      getSnapshot: () => tab.getFeedSnapshot(slug),
      loadMore: () => tab.loadMore(slug),
    });
    // On the next frame the list has the new pages.
    await new Promise(requestAnimationFrame);
    const list = state.listOf(slug);
    if (!list || dealIndex === null) return;
    state.setPlace(slug, { row: list.rowOfDeal(dealIndex), deal: tab.getDeals(slug)[dealIndex] });
    list.returnToPlace();
  }

  return (
    <FloatingArrow
      label="Jump to last curated deal"
      height={112}
      busy={isBusy}
      onPress={() => run(jump, (error) => logger.error({ context: LOG_CONTEXTS.UI }, 'Jump failed:', error))}
      testID="admin-jump-to-curated-end"
    />
  );
}
