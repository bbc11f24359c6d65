import { ActivityIndicator, StyleSheet } from 'react-native';

// By their paths: the benchmarks' bare pages get this file too, and know no aliases.
import { useHasLasted } from '../../hooks/useHasLasted';
import { Colors } from '../design-system/layout/Colors';

/** Code that comes sooner than this shows no spinner, which would only flash. */
const UNNOTICED_MS = 400;

/** In a browser, stands where a screen's code is still on its way. The router's own (metro.config.js) is blank. */
export function SuspenseFallback() {
  const isSlow = useHasLasted(true, UNNOTICED_MS);
  return isSlow ? <ActivityIndicator size="large" color={Colors.light.tint} style={styles.spinner} /> : null;
}

const styles = StyleSheet.create({ spinner: { flex: 1 } });
