import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';

import { isSecondHalf } from '@/lib/navigation/doublePress';

/**
 * Keeps the second half of a double press from whatever has appeared since the first, also in windows. Scrolling still
 * works.
 */
export function PressFilter({ children }: PropsWithChildren) {
  return (
    <View
      style={styles.whole}
      onStartShouldSetResponderCapture={({ nativeEvent: { pageX, pageY, timestamp } }) =>
        isSecondHalf({ x: pageX, y: pageY, at: timestamp })
      }
    >
      {children}
    </View>
  );
}

const styles = StyleSheet.create({ whole: { flex: 1 } });
