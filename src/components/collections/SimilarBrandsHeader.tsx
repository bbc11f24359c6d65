import { StyleSheet, View } from 'react-native';
import { useTranslations } from 'use-intl';

import { AppText } from '@/components/design-system/AppText';
import { greys } from '@/components/design-system/greys';
import { Sparkles } from '@/components/design-system/icons';
import { Colors } from '@/components/design-system/layout/Colors';

/** Stands between the last deal of a brand and similar deals of others. */
export function SimilarBrandsHeader({ brandName }: { brandName: string }) {
  const t = useTranslations('components.deals.similarItems');
  return (
    <View style={styles.block}>
      <View style={styles.line}>
        <Sparkles size={14} color={Colors.light.tint} />
        <AppText size="xs" style={styles.note}>
          {t('brandExhausted', { brandName })}
        </AppText>
      </View>
      <AppText accessibilityRole="header" size="lg" style={styles.title}>
        {t('otherBrandsTitle')}
      </AppText>
    </View>
  );
}

const styles = StyleSheet.create({
  block: { gap: 4, marginTop: 14, padding: 14, borderTopWidth: 1, borderTopColor: greys.line },
  line: { flexDirection: 'row', alignItems: 'center', gap: 5 },
  note: { flexShrink: 1, fontWeight: '500', color: greys.muted },
  title: { fontWeight: '700', color: greys.ink },
});
