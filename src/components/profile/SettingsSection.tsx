import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';

import { AppText } from '@/components/design-system/AppText';
import { tints } from '@/components/design-system/tints';

interface SettingsSectionProps extends PropsWithChildren {
  title: string;
  variant?: 'default' | 'danger';
}

/** A titled card of settings rows. */
export function SettingsSection({ title, variant = 'default', children }: SettingsSectionProps) {
  return (
    <View style={styles.card}>
      <AppText
        size="sm"
        accessibilityRole="header"
        style={[styles.title, variant === 'danger' && styles.danger]}
      >
        {title}
      </AppText>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    paddingTop: 18,
    paddingBottom: 8,
    borderRadius: 28,
    borderCurve: 'continuous',
    backgroundColor: '#FFFFFF',
    boxShadow: '0px 4px 18px rgba(15, 23, 42, 0.05)',
  },
  title: { paddingHorizontal: 20, paddingBottom: 4, color: '#566074', fontWeight: '600' },
  danger: { color: tints.red },
});
