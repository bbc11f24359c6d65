import { type PropsWithChildren, type ReactNode, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import Animated from 'react-native-reanimated';

import { AppText } from '@/components/design-system/AppText';
import { greys } from '@/components/design-system/greys';
import { useReducedMotion } from '@/hooks/useReducedMotion';

export const DISCOVERY_ENTRY_DURATION_MS = 90;
export const DISCOVERY_STAGGER_MS = 10;

const ENTRY = {
  animationName: {
    from: { opacity: 0, transform: [{ translateY: -6 }] },
    to: { opacity: 1, transform: [{ translateY: 0 }] },
  },
  animationDuration: DISCOVERY_ENTRY_DURATION_MS,
  animationFillMode: 'backwards' as const,
};

type EntryProps = PropsWithChildren<{ delayMs: number; index?: number; style?: StyleProp<ViewStyle> }>;

/** Slides in once, a moment after the one before it. */
export function Entry({ delayMs, index = 0, style, children }: EntryProps) {
  const reducedMotion = useReducedMotion();
  const [animationDelay] = useState(delayMs + index * DISCOVERY_STAGGER_MS);
  return (
    <Animated.View style={[style, !reducedMotion && { ...ENTRY, animationDelay }]}>{children}</Animated.View>
  );
}

export function SectionTitle({ icon, title }: { icon?: ReactNode; title: string }) {
  return (
    <View style={styles.titleRow}>
      {icon}
      <AppText accessibilityRole="header" style={styles.title}>
        {title}
      </AppText>
    </View>
  );
}

export const discoveryStyles = StyleSheet.create({
  section: { gap: 12, padding: 16 },
  ruled: { borderTopWidth: 1, borderTopColor: greys.fill },
  chips: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 8 },
  chip: { maxWidth: '100%' },
  recentBody: { minHeight: 40 },
  trendingBody: { minHeight: 88 },
  grid: { flexDirection: 'row', flexWrap: 'wrap', marginHorizontal: -3.5 },
  cell: { width: '50%', paddingHorizontal: 3.5 },
});

const styles = StyleSheet.create({
  titleRow: { minHeight: 22, flexDirection: 'row', alignItems: 'center', gap: 7 },
  title: { fontWeight: '600', color: greys.ink },
});
