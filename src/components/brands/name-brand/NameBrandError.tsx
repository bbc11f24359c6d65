import { StyleSheet, View } from 'react-native';
import { useTranslations } from 'use-intl';

import { AppText } from '@/components/design-system/AppText';
import { greys } from '@/components/design-system/greys';
import { PrimaryAction } from '@/components/design-system/primary-action';
import { classifyDealError } from '@korvanta/api';

export function NameBrandError({
  error,
  width,
  onRetry,
}: {
  error: unknown;
  width: number;
  onRetry: () => void;
}) {
  const t = useTranslations('components.pages.nameBrandDeals');
  const { type } = classifyDealError(error);
  const kind = type === 'unknown' ? 'generic' : type;
  return (
    <View style={[styles.card, { width }]}>
      <AppText accessibilityRole="header" size="lg" style={styles.title}>
        {t(`errors.${kind}Title`)}
      </AppText>
      <AppText size="sm" style={styles.subtext}>
        {t(`errors.${kind}Subtext`)}
      </AppText>
      <PrimaryAction label={t('tryAgain')} onPress={onRetry} />
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    alignSelf: 'center',
    gap: 7,
    marginVertical: 40,
    padding: 21,
    borderRadius: 14,
    backgroundColor: '#fff',
  },
  title: { textAlign: 'center', fontWeight: '600', color: greys.ink },
  subtext: { marginBottom: 10, textAlign: 'center', color: greys.muted },
});
