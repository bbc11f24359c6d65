import type { PointerEvent, ViewProps } from 'react-native';

import type { DoubleTapTracker } from './doubleTap';

const pointOf = ({ nativeEvent }: PointerEvent) => ({ x: nativeEvent.clientX, y: nativeEvent.clientY });

/** Pointers, so that a mouse counts too. */
export const tapListeners = (tracker: DoubleTapTracker): ViewProps => ({
  onPointerDown: (event) =>
    event.nativeEvent.isPrimary ? tracker.down(pointOf(event), event.timeStamp) : tracker.cancel(),
  onPointerMove: (event) => event.nativeEvent.buttons > 0 && tracker.move(pointOf(event)),
  onPointerUp: tracker.up,
  onPointerCancel: tracker.cancel,
});

export const KEEPS_ITS_TAPS: ViewProps = { onPointerDown: (event) => event.stopPropagation() };
