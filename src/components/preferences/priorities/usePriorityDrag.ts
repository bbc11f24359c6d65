import { Gesture, type NativeGesture } from 'react-native-gesture-handler';
import { type SharedValue, useAnimatedStyle, useSharedValue, withSpring } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

import { useReducedMotion } from '@/hooks/useReducedMotion';
import { triggerSelection } from '@/lib/platform/haptics';
import type { DealPriority } from '@/lib/preferences/dealPreferences';

import {
  type ByPriority,
  heightOfRows,
  movePriorityToIndex,
  priorityDropIndex,
  priorityPositions,
} from './priorityOrdering';

const SPRING = { damping: 26, stiffness: 360, mass: 0.7, overshootClamping: true };

export interface PriorityHost {
  /** The first rank first. */
  selected: readonly DealPriority[];
  /** Of the scroller around the list; it waits for a drag that begins on a grip. */
  scrollGesture: NativeGesture;
  onDragChange: (isDragging: boolean) => void;
  onToggle: (id: DealPriority) => void;
  onMove: (id: DealPriority, step: -1 | 1) => void;
  onReorder: (id: DealPriority, index: number) => void;
}

export interface PriorityList extends PriorityHost {
  remaining: readonly DealPriority[];
  heights: ByPriority;
  /** All rows are measured, and stand by their offsets. */
  ready: boolean;
  animate: boolean;
  positions: SharedValue<ByPriority>;
  /** The row that is being dragged. */
  active: SharedValue<DealPriority | ''>;
  dragTop: SharedValue<number>;
}

/** The gesture of a row's grip, and the row's place and look. Nothing is rendered while it moves. */
export function usePriorityDrag(id: DealPriority, list: PriorityList) {
  const {
    selected,
    remaining,
    heights,
    ready,
    animate,
    positions,
    active,
    dragTop,
    onDragChange,
    onReorder,
  } = list;
  const isReduced = useReducedMotion();
  const rank = selected.indexOf(id);
  const maxTop = heightOfRows(selected, heights) - heights[id];
  const origin = useSharedValue(0);
  const destination = useSharedValue(rank);

  const gesture = Gesture.Pan()
    .withTestId(`priority-drag-${id}`)
    .enabled(ready && rank >= 0 && selected.length > 1)
    .minDistance(5)
    .maxPointers(1)
    .blocksExternalGesture(list.scrollGesture)
    .onStart(() => {
      if (active.get() !== '') return;
      origin.set(positions.get()[id]);
      dragTop.set(origin.get());
      destination.set(rank);
      active.set(id);
      scheduleOnRN(onDragChange, true);
      scheduleOnRN(triggerSelection);
    })
    .onUpdate(({ translationY }) => {
      if (active.get() !== id) return;
      const top = Math.min(maxTop, Math.max(0, origin.get() + translationY));
      dragTop.set(top);
      const target = priorityDropIndex(top, id, selected, heights);
      if (target === destination.get()) return;
      destination.set(target);
      positions.set(priorityPositions(movePriorityToIndex(selected, id, target).concat(remaining), heights));
      scheduleOnRN(triggerSelection);
    })
    .onFinalize((_, isDropped) => {
      if (active.get() !== id) return;
      if (!isDropped) positions.set(priorityPositions(selected.concat(remaining), heights));
      active.set('');
      if (isDropped && destination.get() !== rank) scheduleOnRN(onReorder, id, destination.get());
      scheduleOnRN(onDragChange, false);
    });

  const motion = useAnimatedStyle(() => {
    const isDragged = active.get() === id;
    const isLifted = isDragged && !isReduced;
    const slot = ready ? positions.get()[id] : 0;
    const resting = animate && !isReduced ? withSpring(slot, SPRING) : slot;
    return {
      zIndex: isDragged ? 2 : 0,
      boxShadow: `0px 7px 12px rgba(41, 37, 36, ${isLifted ? 0.12 : 0})`,
      transform: [
        { translateY: isDragged ? dragTop.get() : resting },
        { scale: withSpring(isLifted ? 1.025 : 1, SPRING) },
      ],
    };
  });

  return { gesture, motion };
}
