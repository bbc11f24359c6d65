import { StyleSheet } from 'react-native';
import { useLocale } from 'use-intl';

import { AppText } from '@/components/design-system/AppText';
import { Box } from '@/components/design-system/Box';
import { greys } from '@/components/design-system/greys';
import { useIsTablet } from '@/components/design-system/useIsTablet';
import { formatPrice } from '@korvanta/utils/currency';
import type { ProductDeal } from '@korvanta/utils/deals/productDeal';

import { PercentageBadge } from './PercentageBadge';
import { rowPrices } from './prices/dealPrices';

/** Discount, price and former price in one row. */
export function PriceSection({ deal }: { deal: ProductDeal }) {
  const locale = useLocale();
  const isTablet = useIsTablet();
  const { price, crossedOffPrice, percentage } = rowPrices(deal);
  if (price === undefined) return null;

  const priceText = formatPrice(price, deal.currency, locale);
  return (
    <Box style={styles.row}>
      {percentage !== undefined && <PercentageBadge percentage={percentage} style={styles.pill} />}
      <AppText
        testID="deal-price-text"
        accessibilityLabel={priceText}
        size={isTablet ? '3xl' : 'xl'}
        style={styles.price}
      >
        {priceText}
      </AppText>
      {crossedOffPrice !== undefined && (
        <AppText size={isTablet ? 'base' : 'xs'} style={styles.crossedOff}>
          {formatPrice(crossedOffPrice, deal.currency, locale)}
        </AppText>
      )}
    </Box>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 7, rowGap: 3.5 },
  pill: { alignSelf: 'center' },
  price: { fontWeight: '800', color: greys.ink },
  crossedOff: { color: greys.muted, textDecorationLine: 'line-through' },
});
