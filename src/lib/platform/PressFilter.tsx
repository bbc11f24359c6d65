import type { PropsWithChildren } from 'react';
import { type GestureResponderEvent, StyleSheet, View } from 'react-native';

import { DOUBLE_PRESS_MS, isSecondHalf } from '@/lib/navigation/doublePress';

let deafUntil = 0;

/** For what has just come by itself: a press so soon after that was meant for what stood there before. */
export const refuseForAMoment = () => void (deafUntil = performance.now() + DOUBLE_PRESS_MS);

/** Whether the filter refuses this press. A phone's own controls, such as its switch, answer it all the same. */
export function isRefused({ nativeEvent: { pageX, pageY, timestamp } }: GestureResponderEvent): boolean {
  const now = performance.now();
  return now < deafUntil || isSecondHalf({ x: pageX, y: pageY, at: timestamp }, now);
}

/**
 * Keeps the second half of a double press from whatever has appeared since the first, also in windows. Scrolling still
 * works.
 */
export function PressFilter({ children }: PropsWithChildren) {
  return (
    <View style={styles.whole} onStartShouldSetResponderCapture={isRefused}>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({ whole: { flex: 1 } });
