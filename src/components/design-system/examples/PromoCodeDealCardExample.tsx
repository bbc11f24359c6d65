/*
 * Shows the promo code card hidden and revealed, one above the other, for the same fixture deal.
 */
import { StyleSheet, useWindowDimensions, View } from 'react-native';

import { getResponsivePromoCardGeometry } from '@/components/deal-card/productCardPresets';
import { PromoCodeDealCard } from '@/components/deal-card/PromoCodeDealCard';
import type { ProductDeal } from '@korvanta/utils/deals/productDeal';

import { doNothing, SAMPLE_PROMO_CODE } from './exampleParts';
import { productFixture } from './fixtures';

/**
 * The code is given both as the single promo_code and in the codes list, so the two fields agree.
 */
const DEAL: ProductDeal = {
  ...productFixture,
  codes: [SAMPLE_PROMO_CODE],
  promo_code: SAMPLE_PROMO_CODE,
  promo_code_size_scope: 'all',
};

export default function PromoCodeDealCardExample() {
  // Both cards share the geometry for the current window width, so only the revealed flag sets
  // them apart.
  const geometry = getResponsivePromoCardGeometry(useWindowDimensions().width);
  return (
    <View style={styles.cards}>
      <PromoCodeDealCard {...geometry} deal={DEAL} revealed={false} onReveal={doNothing} />
      <PromoCodeDealCard {...geometry} deal={DEAL} revealed onReveal={doNothing} />
    </View>
  );
}

const styles = StyleSheet.create({ cards: { alignItems: 'center', gap: 20 } });
