import { StyleSheet, View } from 'react-native';

import { AppText } from '@/components/design-system/AppText';
import { greys } from '@/components/design-system/greys';
import { useIsTablet } from '@/components/design-system/useIsTablet';
import { formatHumanReadable } from '@korvanta/utils/formats';

import type { DealCardProps } from './dealCardProps';

type DealCardMetadataProps = Pick<DealCardProps, 'deal' | 'showMerchant' | 'showRatings'> & {
  compact: boolean;
};

/** Who sells the product, where there is room for it, and how it is rated. */
export function DealCardMetadata({ deal, showMerchant, showRatings, compact }: DealCardMetadataProps) {
  const isTablet = useIsTablet();
  const merchant = showMerchant && isTablet && (deal.merchant || deal.merchant_name);
  const isRated = showRatings && (deal.ratings_count ?? 0) > 0;
  if (!merchant && !isRated) return null;
  return (
    <View style={[styles.row, compact && styles.compact]}>
      {!!merchant && (
        <AppText size="sm" numberOfLines={1} style={[styles.grey, styles.merchant]}>
          {`🛍️ ${merchant}`}
        </AppText>
      )}
      {isRated && (
        <AppText size="sm" style={styles.rating}>
          {Number.isFinite(deal.rating) ? `⭐ ${deal.rating?.toFixed(2)} ` : '⭐ '}
          <AppText size="sm" style={styles.grey}>
            {`(${formatHumanReadable(deal.ratings_count)})`}
          </AppText>
        </AppText>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'space-between', gap: 7, marginBottom: 7 },
  compact: { marginBottom: 3.5 },
  merchant: { flexShrink: 1, maxWidth: 160 },
  rating: { fontWeight: '500', color: greys.ink },
  grey: { color: greys.muted },
});
