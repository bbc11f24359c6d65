import { StyleSheet } from 'react-native';

import { AppText } from '@/components/design-system/AppText';
import { greys } from '@/components/design-system/greys';
import { getRetailerName, type RetailerDeal } from '@korvanta/utils/deals/dealRetailer';

interface StoreIdentityProps {
  deal: RetailerDeal;
  size?: 'sm' | 'md';
  testID?: string;
}

/** The name of the shop that sells a deal. */
export function StoreIdentity({ deal, size = 'sm', testID }: StoreIdentityProps) {
  return (
    <AppText size={size === 'md' ? 'base' : 'sm'} numberOfLines={1} style={styles.name} testID={testID}>
      {getRetailerName(deal)}
    </AppText>
  );
}

const styles = StyleSheet.create({
  name: { flexShrink: 0, maxWidth: '100%', fontWeight: '700', color: greys.ink },
});
