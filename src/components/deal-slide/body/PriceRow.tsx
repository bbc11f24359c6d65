import type { ReactNode } from 'react';
import { StyleSheet, useWindowDimensions } from 'react-native';
import { useLocale, useTranslations } from 'use-intl';

import { PercentageBadge } from '@/components/deal-card/PercentageBadge';
import { CommentsButton } from '@/components/deal-comments/CommentsButton';
import { AppPressable } from '@/components/design-system/AppPressable';
import { AppText } from '@/components/design-system/AppText';
import { Box } from '@/components/design-system/Box';
import { greys } from '@/components/design-system/greys';
import { EllipsisVerticalIcon } from '@/components/design-system/icons';
import { SectionErrorBoundary } from '@/components/design-system/SectionErrorBoundary';
import { formatPrice } from '@korvanta/utils/currency';
import type { ProductDeal } from '@korvanta/utils/deals/productDeal';

import { priceSizes } from './priceSizes';
import { pricesOf } from './slideFacts';
import { KEEPS_ITS_TAPS } from '../double-tap/tapListeners';

interface PriceRowProps {
  deal: ProductDeal;
  isExpired: boolean;
  isShort: boolean;
  likeButton: ReactNode;
  onComments: () => void;
  onMore: () => void;
}

export function PriceRow({ deal, isExpired, isShort, likeButton, ...actions }: PriceRowProps) {
  const t = useTranslations('components.deals');
  const tCommon = useTranslations('common');
  const locale = useLocale();
  const { price, reference, isReduced, percentage } = pricesOf(deal);
  const isPriced = price !== undefined && (price > 0 || !deal.is_custom);
  const shownPrice = isPriced ? formatPrice(price, deal.currency, locale) : '';
  const oldPrice = isReduced && !isExpired ? formatPrice(reference, deal.currency, locale) : '';
  const shownPrices = { percentage, price: shownPrice, reference: oldPrice };
  const { width, fontScale } = useWindowDimensions();
  const sizes = priceSizes(shownPrices, width, isShort, fontScale);

  return (
    <>
      <Box style={styles.row}>
        <Box
          accessible={isPriced}
          accessibilityLabel={
            oldPrice ? tCommon('reducedPrice', { price: shownPrice, reference: oldPrice }) : shownPrice
          }
          style={styles.prices}
        >
          {percentage > 0 && !isExpired && (
            <PercentageBadge percentage={percentage} size="lg" style={styles.pill} />
          )}
          {isPriced && (
            <AppText
              style={[styles.price, { fontSize: sizes.price }, isExpired && styles.struck]}
              testID="deal-slide-price"
            >
              {shownPrice}
            </AppText>
          )}
          {!!oldPrice && <AppText style={[styles.struck, { fontSize: sizes.reference }]}>{oldPrice}</AppText>}
        </Box>
        {likeButton}
        {!!deal.asin && (
          <SectionErrorBoundary resetKey={deal.asin} name="comments button">
            <CommentsButton {...KEEPS_ITS_TAPS} deal={deal} onPress={actions.onComments} />
          </SectionErrorBoundary>
        )}
        <AppPressable
          {...KEEPS_ITS_TAPS}
          accessibilityRole="button"
          accessibilityLabel={t('dealFunnel.options')}
          hitSlop={8}
          onPress={actions.onMore}
          style={styles.more}
          testID="deal-slide-more"
        >
          <EllipsisVerticalIcon size={24} color={greys.label} />
        </AppPressable>
      </Box>
      {deal.requires_paid_shipping && (
        <AppText size="sm" style={styles.shipping}>
          {t('productCard.badges.requiresPaidShipping')}
        </AppText>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 10.5, marginBottom: 7 },
  prices: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 8.75 },
  pill: { alignSelf: 'center' },
  price: { fontWeight: '800', letterSpacing: -0.25, color: greys.ink },
  struck: { color: greys.muted, textDecorationLine: 'line-through' },
  more: { padding: 4 },
  shipping: { marginBottom: 7, color: greys.body },
});
