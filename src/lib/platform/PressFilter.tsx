import type { PropsWithChildren } from 'react';
import { type GestureResponderEvent, StyleSheet, View } from 'react-native';

import { isSecondHalf } from '@/lib/navigation/doublePress';

/** Whether the filter refuses this press. A phone's own controls, such as its switch, answer it all the same. */
export const isRefused = ({ nativeEvent: { pageX, pageY, timestamp } }: GestureResponderEvent): boolean =>
  isSecondHalf({ x: pageX, y: pageY, at: timestamp });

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
