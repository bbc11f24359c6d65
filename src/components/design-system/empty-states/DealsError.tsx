import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTranslations } from 'use-intl';

import { AppText } from '../AppText';
import { greys } from '../greys';
import { PrimaryAction } from '../primary-action';
import { useLiveNews } from '../useLiveNews';

/** In place of a deal list that could not be loaded. It offers another try where one can help. */
export const DealsError = memo(function DealsError({ handleRefresh }: { handleRefresh?: () => void }) {
  const t = useTranslations('components.home');
  useLiveNews(t('error.title'), t('error.message'));
  return (
    <View accessibilityLiveRegion="polite" style={styles.container}>
      <AppText accessibilityRole="header" size="lg" style={styles.title}>
        {t('error.title')}
      </AppText>
      <AppText size="sm" style={styles.message}>
        {t('error.message')}
      </AppText>
      {handleRefresh && (
        <View style={styles.action}>
          <PrimaryAction label={t('error.retry')} onPress={handleRefresh} />
        </View>
      )}
    </View>
  );
});

const styles = StyleSheet.create({
  container: { alignItems: 'center', justifyContent: 'center', paddingHorizontal: 24, paddingVertical: 32 },
  title: { fontWeight: '600', color: greys.charcoal, textAlign: 'center' },
  message: { marginTop: 8, maxWidth: 320, lineHeight: 20, color: greys.muted, textAlign: 'center' },
  action: { width: '100%', maxWidth: 220, marginTop: 20 },
});
