import { StyleSheet, View } from 'react-native';

import { AppText } from '@/components/design-system/AppText';
import {
  PRODUCT_TAG_BACKGROUND_COLOR,
  PRODUCT_TAG_BORDER_COLOR,
  PRODUCT_TAG_TEXT_COLOR,
} from '@korvanta/constants/badges';
import type { ProductDeal } from '@korvanta/utils/deals/productDeal';

import {
  commissionFigures,
  hasCommissionBadgeContent,
  resolveLinkedRetailers,
  splitLinkedRetailers,
} from './badges/adminFacts';

/** What a deal earns and which other shops carry it, on as many lines as that takes. */
export function CommissionBadge({ deal }: { deal: ProductDeal }) {
  if (!hasCommissionBadgeContent(deal)) return null;
  return (
    <View style={styles.row}>
      {commissionFigures(deal).map(({ kind, text }) => (
        <AppText key={kind} size="xs" style={[styles.pill, kind === 'collab' && styles.collab]}>
          {text}
        </AppText>
      ))}
      <LinkedRetailerIcons retailers={deal.linked_retailers} />
    </View>
  );
}

function LinkedRetailerIcons({ retailers }: { retailers?: readonly unknown[] }) {
  const { visible, overflow } = splitLinkedRetailers(resolveLinkedRetailers(retailers));
  if (visible.length === 0) return null;
  return (
    <View testID="linked-retailers" style={styles.row}>
      {visible.map(({ key, label, color }) => (
        <View key={key} accessibilityLabel={label} style={styles.circle}>
          <AppText size={9} style={[styles.initial, { color }]}>
            {label.charAt(0)}
          </AppText>
        </View>
      ))}
      {overflow.length > 0 && (
        <AppText
          size="xs"
          accessibilityLabel={overflow.map(({ label }) => label).join(', ')}
          style={styles.pill}
        >
          {`+${overflow.length}`}
        </AppText>
      )}
    </View>
  );
}

const LINKED_RETAILER_ICON_SIZE = 20;
const outline = { borderRadius: 9999, borderWidth: 1, borderColor: PRODUCT_TAG_BORDER_COLOR };

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 3.5, maxWidth: '100%' },
  pill: {
    ...outline,
    paddingHorizontal: 7,
    paddingVertical: 1.75,
    backgroundColor: PRODUCT_TAG_BACKGROUND_COLOR,
    fontWeight: '500',
    color: PRODUCT_TAG_TEXT_COLOR,
  },
  collab: { borderWidth: 0, backgroundColor: '#fce7f3', color: '#9d174d' },
  circle: {
    ...outline,
    width: LINKED_RETAILER_ICON_SIZE,
    height: LINKED_RETAILER_ICON_SIZE,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#FFFFFF',
  },
  initial: { lineHeight: 11, fontWeight: '700' },
});
