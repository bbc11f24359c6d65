import { StyleSheet } from 'react-native';

import { AppText } from '@/components/design-system/AppText';
import { Box } from '@/components/design-system/Box';
import { greys } from '@/components/design-system/greys';
import { tints } from '@/components/design-system/tints';
import { formatPrice } from '@korvanta/utils/currency';

import type { ShownPrices } from './dealPrices';
import type { MarkRegion } from '../card/debugRegions';
import { PercentageBadge } from '../PercentageBadge';

interface DealCardPricingProps extends ShownPrices {
  currency: string;
  locale: string;
  isHighlighted?: boolean;
  compact: boolean;
  mark: MarkRegion;
}

/** The discount above the prices. */
export function DealCardPricing(props: DealCardPricingProps) {
  const { price, crossedOffPrice, percentage, currency, locale, compact, mark } = props;
  const pill =
    percentage !== undefined &&
    mark(
      'percentageBadge',
      <PercentageBadge
        percentage={percentage}
        size={compact ? 'sm' : 'md'}
        style={compact ? styles.compactPill : styles.pill}
      />,
    );

  const discount = props.isHighlighted ? (
    <Box style={[styles.row, styles.starred]}>
      {pill}
      <AppText style={styles.star}>★</AppText>
    </Box>
  ) : (
    pill
  );

  const prices = (price !== undefined || crossedOffPrice !== undefined) && (
    <Box style={styles.row}>
      {price !== undefined &&
        mark(
          'priceNew',
          <AppText size={compact ? 'lg' : 'xl'} style={styles.price}>
            {formatPrice(price, currency, locale)}
          </AppText>,
        )}
      {crossedOffPrice !== undefined &&
        mark(
          'priceOld',
          <AppText size={compact ? 'xs' : 'base'} style={styles.crossedOff}>
            {formatPrice(crossedOffPrice, currency, locale)}
          </AppText>,
        )}
    </Box>
  );

  return (
    <>
      {mark('discountRow', discount)}
      {mark('priceRow', prices)}
    </>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', columnGap: 7 },
  starred: { alignItems: 'center', minHeight: 28 },
  // With its margins the pill is a row of 36 points, or of 28.
  pill: { lineHeight: 18, marginTop: 6, marginBottom: 3 },
  compactPill: { lineHeight: 15, marginTop: 3, marginBottom: 1 },
  star: { fontWeight: '700', color: tints.amber },
  price: { fontWeight: '700', color: greys.ink },
  crossedOff: { color: greys.muted, textDecorationLine: 'line-through' },
});
