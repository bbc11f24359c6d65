import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { AppText } from '@/components/design-system/AppText';
import { greys } from '@/components/design-system/greys';
import { useLiveNews } from '@/components/design-system/useLiveNews';

import { searchRowStyles as look } from './searchRowStyles';

const BAR_WIDTHS = ['72%', '58%', '80%', '64%', '50%', '70%', '60%'] as const;

interface EmptyProps {
  icon?: ReactNode;
  message: string;
  /** A way on, under the message. */
  fallback?: ReactNode;
}

export function SearchEmptyState({ icon, message, fallback }: EmptyProps) {
  useLiveNews(message);
  const note = (
    <View accessibilityLiveRegion="polite" style={[styles.note, !fallback && look.flex]}>
      {!!icon && <View style={!!fallback && look.icon}>{icon}</View>}
      <AppText style={styles.message}>{message}</AppText>
    </View>
  );
  if (!fallback) return note;
  return (
    <ScrollView
      style={look.flex}
      showsVerticalScrollIndicator={false}
      keyboardShouldPersistTaps="always"
      keyboardDismissMode="on-drag"
    >
      {note}
      {fallback}
    </ScrollView>
  );
}

export function SearchLoadingState({ count = 5 }: { count?: number }) {
  return (
    <View style={look.flex} testID="search-suggestions-loading">
      {Array.from({ length: count }, (_, index) => (
        <View key={index} style={[look.row, look.horizontalPadding, look.divider]}>
          <View style={[styles.shape, styles.circle]} />
          <View style={[styles.shape, styles.bar, { width: BAR_WIDTHS[index % BAR_WIDTHS.length] }]} />
          <View style={look.flex} />
          <View style={[styles.shape, styles.pill]} />
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  note: { alignItems: 'center', justifyContent: 'center', gap: 12, padding: 32 },
  message: { textAlign: 'center', color: greys.muted },
  shape: { borderRadius: 9, backgroundColor: greys.fill },
  circle: { width: 18, height: 18 },
  bar: { height: 14, flexShrink: 1 },
  pill: { width: 36, height: 16 },
});
