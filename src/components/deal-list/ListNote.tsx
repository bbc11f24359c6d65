import { StyleSheet, View } from 'react-native';

import { AppText } from '@/components/design-system/AppText';
import { greys } from '@/components/design-system/greys';
import { useLiveNews } from '@/components/design-system/useLiveNews';

/** Says, in a list, that nothing or nothing more was found. */
export function ListNote({ title, hint, ruled = false }: { title: string; hint: string; ruled?: boolean }) {
  useLiveNews(!ruled && title, !ruled && hint);
  return (
    <View accessibilityLiveRegion={ruled ? 'none' : 'polite'} style={[styles.note, ruled && styles.ruled]}>
      <AppText accessibilityRole="header" size="lg" style={styles.title}>
        {title}
      </AppText>
      <AppText size="sm" style={styles.hint}>
        {hint}
      </AppText>
    </View>
  );
}

const styles = StyleSheet.create({
  note: { gap: 7, paddingHorizontal: 28, paddingVertical: 42 },
  ruled: { paddingVertical: 21, borderTopWidth: 1, borderTopColor: greys.line },
  title: { fontWeight: '700', textAlign: 'center', color: greys.ink },
  hint: { textAlign: 'center', color: greys.muted },
});
