import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';

import type { Press } from '@/lib/navigation/doublePress';

/** Presses for which `refuses` returns true do not reach the content. Scrolling still works. */
export function PressFilter({
  refuses,
  children,
}: PropsWithChildren<{ refuses: (press: Press) => boolean }>) {
  return (
    <View
      style={styles.whole}
      onStartShouldSetResponderCapture={({ nativeEvent: { pageX, pageY, timestamp } }) =>
        refuses({ x: pageX, y: pageY, at: timestamp })
      }
    >
      {children}
    </View>
  );
}

const styles = StyleSheet.create({ whole: { flex: 1 } });
