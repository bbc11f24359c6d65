import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { AppText } from '@/components/design-system/AppText';
import { greys } from '@/components/design-system/greys';
import { RuledRows } from '@/components/design-system/RuledRows';

import { CALENDAR_ACCENT_INK, WHITE } from '../palette';

export function RowCard({ children }: { children: ReactNode }) {
  return (
    <View style={calendarStyles.card}>
      <RuledRows inset={16}>{children}</RuledRows>
    </View>
  );
}

export function TextButton({ label, ...props }: { label: string; onPress: () => void; testID?: string }) {
  return (
    <Pressable accessibilityRole="button" style={styles.button} {...props}>
      <AppText size="sm" style={styles.label}>
        {label}
      </AppText>
    </Pressable>
  );
}

export const calendarStyles = StyleSheet.create({
  card: { borderRadius: 22, borderWidth: 1, borderColor: greys.line, backgroundColor: WHITE },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  filling: { flex: 1 },
  strong: { fontWeight: '700', color: greys.ink },
  note: { textAlign: 'center', color: greys.body },
});

const styles = StyleSheet.create({
  button: { minHeight: 44, justifyContent: 'center' },
  label: { fontWeight: '700', color: CALENDAR_ACCENT_INK },
});
