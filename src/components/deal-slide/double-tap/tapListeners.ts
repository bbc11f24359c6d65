import type { GestureResponderEvent, ViewProps } from 'react-native';

import type { DoubleTapTracker } from './doubleTap';

const pointOf = ({ nativeEvent }: GestureResponderEvent) => ({ x: nativeEvent.pageX, y: nativeEvent.pageY });

export const tapListeners = (tracker: DoubleTapTracker): ViewProps => ({
  onTouchStart: (event) =>
    event.nativeEvent.touches.length === 1
      ? tracker.down(pointOf(event), event.nativeEvent.timestamp)
      : tracker.cancel(),
  onTouchMove: (event) => tracker.move(pointOf(event)),
  onTouchEnd: tracker.up,
  onTouchCancel: tracker.cancel,
});

/** For controls on the slide, and a window that it has opened: two taps there say nothing of the deal. */
export const KEEPS_ITS_TAPS: ViewProps = { onTouchStart: (event) => event.stopPropagation() };
