import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { greys } from '@/components/design-system/greys';
import type { ProductDeal } from '@korvanta/utils/deals/productDeal';

import { dealTypeBadgesOf } from './dealBadgeFacts';
import { DealTypeLabel } from '../DealTypeLabel';
import { StoreIdentity } from '../StoreIdentity';

interface StoreLineProps {
  deal: ProductDeal;
  size: 'sm' | 'md';
  showDealType?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** The shop, and beside it how the discount is claimed. */
export function StoreLine({ deal, size, showDealType, style }: StoreLineProps) {
  const badgeTypes = showDealType ? dealTypeBadgesOf(deal) : [];
  return (
    <View style={[styles.line, showDealType && styles[size], style]}>
      <StoreIdentity deal={deal} size={size} />
      {badgeTypes.length > 0 && (
        <>
          <View style={styles.divider} />
          <DealTypeLabel badgeTypes={badgeTypes} size={size} />
        </>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: 5.25 },
  // As tall without a label as with one, so that the titles of a shelf stand on one line.
  sm: { minHeight: 23 },
  md: { minHeight: 26 },
  divider: { width: 1, height: 17.5, backgroundColor: greys.line },
});
