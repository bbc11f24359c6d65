import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { AppText } from '@/components/design-system/AppText';
import { greys } from '@/components/design-system/greys';
import { Clock } from '@/components/design-system/icons';
import { tints } from '@/components/design-system/tints';

import { RemoveRecentButton } from './RemoveRecentButton';
import { searchRowStyles as look } from './searchRowStyles';

interface RecentProps {
  query: string;
  onPress: () => void;
  onRemove: () => void;
}

/** Two buttons side by side, so that removing never searches. */
export function RecentSearchChip({ query, onPress, onRemove }: RecentProps) {
  return (
    <View style={styles.recent}>
      <Pressable
        accessibilityRole="button"
        onPress={onPress}
        style={({ pressed }) => [styles.content, styles.recentContent, pressed && look.pressed]}
        testID="recent-search-chip"
      >
        <Clock size={14} color={greys.muted} />
        <AppText size="sm" numberOfLines={1} style={[look.term, styles.query]}>
          {query}
        </AppText>
      </Pressable>
      <RemoveRecentButton query={query} size={12} hitSlop={4} onPress={onRemove} style={styles.remove} />
    </View>
  );
}

interface TrendingProps {
  term: string;
  icon?: ReactNode;
  emphasized?: boolean;
  onPress: () => void;
  testID?: string;
}

export function TrendingSearchChip({ term, icon, emphasized, ...button }: TrendingProps) {
  return (
    <Pressable
      {...button}
      accessibilityRole="button"
      style={[styles.content, styles.trending, emphasized && styles.emphasized]}
    >
      {icon}
      <AppText size="sm" style={[look.term, styles.term, emphasized && styles.emphasizedTerm]}>
        {term}
      </AppText>
    </Pressable>
  );
}

/** The chip as a line of a ranked list. */
export function TrendingSearchRow({
  term,
  rank,
  icon,
  emphasized,
  showDivider = true,
  ...button
}: TrendingProps & { rank: string | number; showDivider?: boolean }) {
  return (
    <Pressable
      {...button}
      accessibilityRole="button"
      style={({ pressed }) => [look.row, showDivider && look.divider, pressed && look.pressed]}
    >
      <AppText size="sm" style={[look.rank, emphasized && look.emphasizedRank]}>
        {rank}
      </AppText>
      <AppText size="sm" style={[look.flex, look.term, emphasized && look.emphasizedTerm]}>
        {term}
      </AppText>
      {!!icon && <View style={look.icon}>{icon}</View>}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  content: { minHeight: 38, flexDirection: 'row', alignItems: 'center', gap: 6, borderRadius: 19 },
  recent: { flexDirection: 'row', alignItems: 'center', borderRadius: 19, backgroundColor: greys.fill },
  recentContent: { paddingLeft: 12 },
  query: { maxWidth: 150 },
  remove: { padding: 10, paddingRight: 12 },
  trending: { paddingHorizontal: 13, borderWidth: 1, borderColor: greys.line, backgroundColor: '#fff' },
  term: { flexShrink: 1 },
  emphasized: { borderColor: '#FDBA74', backgroundColor: tints.faintOrange },
  emphasizedTerm: { color: '#9A3412' },
});
