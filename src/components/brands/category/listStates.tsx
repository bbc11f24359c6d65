import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { useTranslations } from 'use-intl';

import { DealCardSkeleton } from '@/components/deal-card/DealCardSkeleton';
import { AppText } from '@/components/design-system/AppText';
import { greys } from '@/components/design-system/greys';
import { SectionHeader } from '@/components/design-system/SectionHeader';
import { tints } from '@/components/design-system/tints';

const CARD_GAP = 12;

export function ShelvesSkeleton({ contentWidth }: { contentWidth: number }) {
  const width = Math.max(0, contentWidth - 32 - CARD_GAP) / 2;
  return [0, 1, 2].map((shelf) => (
    <View key={shelf} aria-hidden>
      <SectionHeader title=" " />
      <View style={styles.cards}>
        {[0, 1, 2, 3].map((card) => (
          <DealCardSkeleton key={card} width={width} height={width + 140} />
        ))}
      </View>
    </View>
  ));
}

export function LoadingMoreBrands() {
  const t = useTranslations('components.pages.nameBrandCategory');
  return (
    <View style={styles.more}>
      <ActivityIndicator size="large" color={tints.orange} />
      <AppText size="sm" style={styles.moreText}>
        {t('loadingMoreBrands')}
      </AppText>
    </View>
  );
}

const styles = StyleSheet.create({
  cards: { flexDirection: 'row', gap: CARD_GAP, paddingHorizontal: 14, overflow: 'hidden' },
  more: { alignItems: 'center', gap: 7, paddingVertical: 28 },
  moreText: { color: greys.muted },
});
