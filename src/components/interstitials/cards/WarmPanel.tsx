import { StyleSheet, type ViewProps } from 'react-native';

import { LinearGradient } from '@/components/design-system/LinearGradient';
import { tints } from '@/components/design-system/tints';

const COLORS = [tints.faintOrange, '#FFE4D1'];
const START = { x: 0, y: 0 };
const END = { x: 1, y: 1 };

/** The ground of the giveaway and of the hot deals. */
export function WarmPanel({ children }: Pick<ViewProps, 'children'>) {
  return (
    <LinearGradient colors={COLORS} start={START} end={END} style={styles.panel}>
      {children}
    </LinearGradient>
  );
}

const styles = StyleSheet.create({ panel: { gap: 12, padding: 14, borderRadius: 14, overflow: 'hidden' } });
