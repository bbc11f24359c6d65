import { useEffectEvent, useLayoutEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSharedValue } from 'react-native-reanimated';
import { useTranslations } from 'use-intl';

import { AppText } from '@/components/design-system/AppText';
import { greys } from '@/components/design-system/greys';
import { DEAL_PRIORITIES, type DealPriority } from '@/lib/preferences/dealPreferences';

import { type ByPriority, heightOfRows, PRIORITY_ROW_GAP, priorityPositions } from './priorityOrdering';
import { PriorityRow } from './PriorityRow';
import type { PriorityHost } from './usePriorityDrag';

const UNMEASURED: ByPriority = { price: 0, discount: 0, brands: 0 };

/** The chosen priorities by rank, then the others. The order is the host's to keep. */
export function PriorityOptions(host: PriorityHost) {
  const t = useTranslations('components.dealPreferences');
  const [heights, setHeights] = useState(UNMEASURED);
  const [animate, setAnimate] = useState(false);
  const positions = useSharedValue(UNMEASURED);
  const active = useSharedValue<DealPriority | ''>('');
  const dragTop = useSharedValue(0);
  const remaining = DEAL_PRIORITIES.filter((id) => !host.selected.includes(id));
  const order = [...host.selected, ...remaining];
  const ready = DEAL_PRIORITIES.every((id) => heights[id] > 0);

  const place = useEffectEvent(() => {
    // A late render must not pull the rows away from under the finger.
    if (active.get() === '') positions.set(priorityPositions(order, heights));
  });
  const orderKey = order.join();
  useLayoutEffect(() => {
    if (!ready) return;
    place();
    // The first placement is drawn without motion.
    const frame = requestAnimationFrame(() => setAnimate(true));
    return () => cancelAnimationFrame(frame);
  }, [orderKey, heights, ready]);

  const measure = (id: DealPriority, height: number) =>
    setHeights((known) => (known[id] === height || height === 0 ? known : { ...known, [id]: height }));

  const list = { ...host, remaining, heights, ready, animate, positions, active, dragTop };
  return (
    <>
      <View style={ready ? { height: heightOfRows(order, heights) } : styles.flow}>
        {order.map((id) => (
          <PriorityRow key={id} id={id} list={list} onMeasure={(height) => measure(id, height)} />
        ))}
      </View>
      <AppText size="xs" style={styles.hint}>
        {t('priorityRemove')}
      </AppText>
    </>
  );
}

const styles = StyleSheet.create({
  flow: { gap: PRIORITY_ROW_GAP },
  hint: { color: greys.muted, textAlign: 'center' },
});
