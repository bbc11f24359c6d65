import { StyleSheet, View } from 'react-native';
import { useTranslations } from 'use-intl';

import { AppText } from '@/components/design-system/AppText';
import { greys } from '@/components/design-system/greys';

import { LoadingManGif } from '../LoadingManGif';

export function LoadingTopDeals() {
  const t = useTranslations('components.top.loadingState');
  return (
    <View style={styles.loading}>
      <LoadingManGif widthPercent={70} />
      <AppText size="lg" style={styles.text}>
        {t('loadingTopDeals')}
      </AppText>
    </View>
  );
}

const styles = StyleSheet.create({
  loading: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 10.5 },
  text: { textAlign: 'center', color: greys.muted },
});
