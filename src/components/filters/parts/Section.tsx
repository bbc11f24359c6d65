import type { PropsWithChildren, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { AppText } from '@/components/design-system/AppText';
import { greys } from '@/components/design-system/greys';

interface SectionProps extends PropsWithChildren {
  title?: string;
  /** At the end of the title's line: what is chosen, as a text, or a control. */
  aside?: ReactNode;
}

/** One titled block of filters. */
export function Section({ title, aside, children }: SectionProps) {
  return (
    <View style={styles.section}>
      <View style={styles.line}>
        {!!title && (
          <AppText accessibilityRole="header" numberOfLines={1} style={styles.title}>
            {title}
          </AppText>
        )}
        {typeof aside === 'string' ? (
          <AppText size="sm" numberOfLines={1} style={styles.value}>
            {aside}
          </AppText>
        ) : (
          aside
        )}
      </View>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  section: { gap: 12 },
  line: { flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end', gap: 12 },
  title: { flex: 1, fontWeight: '600', color: greys.ink },
  value: { fontWeight: '500', color: greys.body },
});
