import { useNavigation } from 'expo-router';
import { useEffect, useEffectEvent } from 'react';

import { tabPressEmitter } from '@/components/tab-bar/tabPressEmitter';
import { useReducedMotion } from '@/hooks/useReducedMotion';
import { useStableHandler } from '@/hooks/useStableHandler';
import { triggerLightImpact } from '@/lib/platform/haptics';

import type { TopTabState } from './TopTabState';
import { topPicksBoard } from '../feed/topPicksBoard';
import type { SelectAction, TopDeals } from '../feed/useTopDeals';

/** The shopper's ways to a collection: its chip, a swipe, the tab's own button, and "view all" on the home tab. */
export function useCollectionChoice(tab: TopDeals, state: TopTabState, resetsToTop50: boolean) {
  const navigation = useNavigation<{ setParams(params: object): void }>();
  const animated = !useReducedMotion();

  const choose = useStableHandler((slug: string, action: SelectAction) => {
    // Or a link's deal that is still loading would open over this collection.
    if (slug !== tab.selectedCategory) state.endRouting?.();
    void tab.handleCategorySelect(slug, action);
    state.savePlace(slug);
  });

  const pressChip = useStableHandler((slug: string) => {
    if (slug !== tab.selectedCategory) return choose(slug, 'category_select');
    triggerLightImpact();
    state.listOf(slug)?.scrollToTop(animated);
    if (tab.hasFailed) void tab.feeds.open(slug);
  });

  const returnToStart = useEffectEvent(() => {
    const slug = tab.categories[0]?.slug ?? topPicksBoard();
    triggerLightImpact();
    state.endRouting?.();
    state.setPlace(slug, { row: 0 });
    // Or the next refresh would lead back to where the shopper has just left.
    state.stored.clearScrollPosition();
    state.listOf(slug)?.scrollToTop(animated);
    void tab.handleCategorySelect(slug, 'top_deals_tab');
  });
  useEffect(() => {
    const listener = tabPressEmitter.addListener(
      'sameTabPress',
      (press) => press.tab === 'top' && returnToStart(),
    );
    return () => void listener.remove();
  }, []);

  const resetToTop50 = useEffectEvent(() => {
    const slug = topPicksBoard();
    // Until the list of collections has come, these are only shown for whichever it will name first.
    if (tab.lacksList || tab.selectedCategory !== slug) choose(slug, 'view_all_reset');
    // Not within the navigation that has brought it, which would leave it in the address.
    requestAnimationFrame(() => navigation.setParams({ resetToTop50: undefined }));
  });
  useEffect(() => {
    if (resetsToTop50) resetToTop50();
  }, [resetsToTop50]);

  return { choose, pressChip };
}
