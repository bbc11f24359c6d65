import { StyleSheet, View } from 'react-native';
import { useTranslations } from 'use-intl';

import { AppText } from '@/components/design-system/AppText';
import { greys } from '@/components/design-system/greys';
import { Sparkles } from '@/components/design-system/icons';
import { Colors } from '@/components/design-system/layout/Colors';
import { useLiveNews } from '@/components/design-system/useLiveNews';

interface Props {
  brandName: string;
  /** That the list above has no deal. Without it, the shopper has seen the brand's deals. */
  emptyNote?: string;
}

/** Stands between the last deal of a brand and similar deals of others. */
export function SimilarBrandsHeader({ brandName, emptyNote }: Props) {
  const t = useTranslations('components.deals.similarItems');
  useLiveNews(emptyNote ?? false);
  return (
    <View style={styles.block}>
      <View accessibilityLiveRegion={emptyNote ? 'polite' : 'none'} style={styles.line}>
        {!emptyNote && <Sparkles size={14} color={Colors.light.tint} />}
        <AppText size="xs" style={styles.note}>
          {emptyNote ?? t('brandExhausted', { brandName })}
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
