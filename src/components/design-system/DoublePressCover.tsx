import { StyleSheet, View } from 'react-native';

import { useHasLasted } from '@/hooks/useHasLasted';
import { DOUBLE_PRESS_MS } from '@/lib/navigation/doublePress';

/**
 * Lies for a moment over what has just appeared, so that the second half of a double press answers nothing that nobody
 * has read. A new `key` lays it anew.
 */
export function DoublePressCover() {
  const isOver = useHasLasted(true, DOUBLE_PRESS_MS);
  // Left to itself, a phone leaves out a view that draws nothing.
  return isOver ? null : <View collapsable={false} style={styles.cover} testID="double-press-cover" />;
}

const styles = StyleSheet.create({
  // A browser would select the word that is nearest to a double press.
  cover: { ...StyleSheet.absoluteFill, userSelect: 'none' },
});
