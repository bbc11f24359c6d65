import { Pressable, StyleSheet, View } from 'react-native';
import { useLocale, useTranslations } from 'use-intl';

import { ProductAttributes } from '@/components/deal-card/ProductAttributes';
import { StoreIdentity } from '@/components/deal-card/StoreIdentity';
import { AppText } from '@/components/design-system/AppText';
import { Box } from '@/components/design-system/Box';
import { greys } from '@/components/design-system/greys';
import { tints } from '@/components/design-system/tints';
import { formatFoodDealEndDate, isFoodDeal } from '@korvanta/utils/deals/foodDeals';
import type { ProductDeal } from '@korvanta/utils/deals/productDeal';

interface TitleBlockProps {
  deal: ProductDeal;
  title: string;
  imageFirst: boolean;
  /** Size and material then stand beside the shop. */
  isShort: boolean;
  lines: number;
  onPress: () => void;
}

export function TitleBlock({ deal, title, imageFirst, isShort, lines, onPress }: TitleBlockProps) {
  const t = useTranslations('components.deals.productCard');
  const locale = useLocale();
  const date = isFoodDeal(deal) && formatFoodDealEndDate(deal.end_time, locale);
  const attributes = <ProductAttributes size={deal.size} material={deal.material} />;
  return (
    <Box style={styles.block}>
      <Box style={styles.shop}>
        <StoreIdentity deal={deal} size="md" />
        {isShort && <Box style={styles.beside}>{attributes}</Box>}
      </Box>
      {/* A screen reader goes from deal to deal by their headings. */}
      <View accessibilityRole="header">
        <Pressable
          accessibilityRole="button"
          accessibilityLabel={title}
          onPress={onPress}
          testID="deal-slide-title"
        >
          <AppText
            size={imageFirst ? 17 : 16}
            numberOfLines={lines}
            style={imageFirst ? styles.strong : styles.plain}
          >
            {title}
          </AppText>
        </Pressable>
      </View>
      {!isShort && attributes}
      {!!date && (
        <AppText size="sm" style={styles.liveUntil}>
          {t('liveUntil', { date })}
        </AppText>
      )}
    </Box>
  );
}

const styles = StyleSheet.create({
  block: { gap: 3.5, paddingHorizontal: 14, paddingBottom: 3.5 },
  shop: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', columnGap: 12 },
  // The block's own gap is enough below them.
  beside: { maxWidth: '100%', marginBottom: -6 },
  strong: { lineHeight: 17 * 1.375, fontWeight: '700', color: greys.ink },
  plain: { lineHeight: 16 * 1.375, fontWeight: '500', color: greys.ink },
  liveUntil: { fontWeight: '600', color: tints.green },
});
