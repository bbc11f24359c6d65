import { useRef, useState } from 'react';
import { ActivityIndicator, Pressable, StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { greys } from '@/components/design-system/greys';
import { ArrowDown } from '@/components/design-system/icons';
import { triggerLightImpact } from '@/lib/platform/haptics';

import { resolveCuratedJumpTarget } from './curatedJump';
import type { TopDeals } from '../feed/useTopDeals';
import type { TopTabState } from '../screen/TopTabState';

/** Takes an admin to the last curated deal of the collection on screen. */
export function AdminJumpToCuratedEndFAB({ tab, state }: { tab: TopDeals; state: TopTabState }) {
  const { bottom } = useSafeAreaInsets();
  // A second press can come before the busy state is drawn.
  const isRunning = useRef(false);
  const [busy, setBusy] = useState(false);

  async function jump() {
    if (isRunning.current) return;
    isRunning.current = true;
    setBusy(true);
    triggerLightImpact();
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
    <Pressable
      accessibilityRole="button"
      accessibilityLabel="Jump to last curated deal"
      disabled={busy}
      onPress={jump}
      style={[styles.button, { bottom: bottom + 112 }]}
      testID="admin-jump-to-curated-end"
    >
      {busy ? <ActivityIndicator size="small" color="#FFFFFF" /> : <ArrowDown size={20} color="#FFFFFF" />}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  button: {
    position: 'absolute',
    right: 16,
    zIndex: 999,
    width: 40,
    height: 40,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 20,
    backgroundColor: greys.ink,
  },
});
