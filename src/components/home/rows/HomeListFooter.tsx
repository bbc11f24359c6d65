import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { useTranslations } from 'use-intl';

import { AppText } from '@/components/design-system/AppText';
import { greys } from '@/components/design-system/greys';
import { tints } from '@/components/design-system/tints';

/** Ends the list while its next page is on the way. */
export function HomeListFooter() {
  const t = useTranslations('components.explore');
  return (
    <View style={styles.footer}>
      <ActivityIndicator size="large" color={tints.orange} accessibilityLabel={t('loadingMore')} />
      <AppText size="sm" style={styles.text}>
        {t('loadingMore')}
      </AppText>
    </View>
  );
}

const styles = StyleSheet.create({
  footer: { height: 96, alignItems: 'center', justifyContent: 'center', gap: 7 },
  text: { color: greys.muted },
});
