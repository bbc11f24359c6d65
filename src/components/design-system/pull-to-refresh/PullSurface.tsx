import type { PropsWithChildren } from 'react';
import { View } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import { useSharedValue } from 'react-native-reanimated';

import { shouldActivateAndroidPullGesture, shouldFailAndroidPullGesture } from './pullLogic';
import type { PullDrag } from './usePull';

/** Turns a downward drag at the top of the list within it into a pull. */
export function PullSurface({ drag, children }: PropsWithChildren<{ drag: PullDrag }>) {
  const { isEnabled, scrollY, move, release, cancel } = drag;
  const touchStart = useSharedValue({ x: 0, y: 0 });

  const gesture = Gesture.Pan()
    .enabled(isEnabled)
    .manualActivation(true)
    .maxPointers(1)
    .onTouchesDown((event) => {
      const touch = event.allTouches[0];
      touchStart.set({ x: touch?.absoluteX ?? 0, y: touch?.absoluteY ?? 0 });
    })
    .onTouchesMove((event, manager) => {
      const touch = event.allTouches[0];
      if (!touch) return;
      const x = touch.absoluteX - touchStart.get().x;
      const y = touch.absoluteY - touchStart.get().y;
      if (shouldFailAndroidPullGesture(scrollY.get(), x, y)) manager.fail();
      else if (shouldActivateAndroidPullGesture(scrollY.get(), y)) manager.activate();
    })
    .onUpdate((event) => move(event.translationY))
    .onEnd((event, success) => {
      if (success) release(event.translationY);
    })
    .onFinalize((_event, success) => {
      if (!success) cancel();
    });

  return (
    <GestureDetector gesture={gesture}>
      <View collapsable={false} style={{ flex: 1 }}>
        {children}
      </View>
    </GestureDetector>
  );
}
