import { FlashList } from '@shopify/flash-list';
import { PixelRatio, Pressable, StyleSheet, View } from 'react-native';
import { useLocale, useTranslations } from 'use-intl';

import { AppText } from '@/components/design-system/AppText';
import { CachedImage } from '@/components/design-system/CachedImage';
import { greys } from '@/components/design-system/greys';
import { SectionHeader } from '@/components/design-system/SectionHeader';
import { useIsTablet } from '@/components/design-system/useIsTablet';
import { formatPrice } from '@korvanta/utils/currency';
import type { ProductDeal } from '@korvanta/utils/deals/productDeal';
import { getAmazonImageUrl } from '@korvanta/utils/deals/retailerImages';

import { pricesOf } from './body/slideFacts';

interface VariantsSectionProps {
  variants: readonly ProductDeal[];
  isLoading: boolean;
  onVariantSelect?: (variant: ProductDeal) => void;
  compact?: boolean;
  /** Anything but "xs" keeps the regular size in the compact rail. */
  compactPriceSize?: string;
}

const MEASURES = {
  compact: { width: 88, disc: 72, picture: 72, gap: 8 },
  tablet: { width: 120, disc: 84, picture: 96, gap: 8 },
  phone: { width: 150, disc: 112, picture: 128, gap: 12 },
};

/** A product's other colours, each with its price. */
export function VariantsSection(props: VariantsSectionProps) {
  const { variants, isLoading, onVariantSelect, compact = false, compactPriceSize = 'xs' } = props;
  const t = useTranslations('components.deals.variants');
  const locale = useLocale();
  const isTablet = useIsTablet();
  if (!isLoading && variants.length === 0) return null;

  const measures = MEASURES[compact ? 'compact' : isTablet ? 'tablet' : 'phone'];
  const item = [styles.item, { width: measures.width, marginRight: measures.gap }];
  const disc = [
    styles.disc,
    { width: measures.disc, height: measures.disc, marginBottom: compact ? 0 : 3.5 },
  ];
  const isSmall = isTablet || (compact && compactPriceSize === 'xs');

  function renderVariant({ item: variant }: { item: ProductDeal }) {
    const { price, reference, isReduced } = pricesOf(variant);
    const priceText = price === undefined ? '' : formatPrice(price, variant.currency, locale);
    const sizing = { layoutWidth: measures.picture, dpr: PixelRatio.get(), context: 'native-variants' };
    return (
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={[variant.color || variant.title, priceText].filter(Boolean).join(', ')}
        onPress={() => onVariantSelect?.(variant)}
        style={item}
      >
        <CachedImage
          source={getAmazonImageUrl(variant.image, sizing)}
          recycleKey={variant.asin}
          style={disc}
        />
        <AppText size={isSmall ? 10.5 : 'sm'} style={styles.price}>
          {priceText}
        </AppText>
        {isReduced && (
          <AppText size={isTablet ? 10 : 'xs'} style={styles.reference}>
            {formatPrice(reference, variant.currency, locale)}
          </AppText>
        )}
      </Pressable>
    );
  }

  return (
    <View style={{ marginTop: compact ? 10.5 : 21 }}>
      <SectionHeader title={t('title')} density="compact" />
      {isLoading ? (
        <View aria-hidden style={styles.skeletons}>
          {[0, 1, 2].map((place) => (
            <View key={place} style={item}>
              <View style={disc} />
              <View style={[styles.bar, isTablet ? styles.middleBar : styles.longBar]} />
              <View style={[styles.bar, isTablet ? styles.shortBar : styles.middleBar]} />
            </View>
          ))}
        </View>
      ) : (
        <FlashList
          horizontal
          data={variants}
          keyExtractor={(variant) => `variant-${variant.asin}`}
          renderItem={renderVariant}
          showsHorizontalScrollIndicator={false}
          contentContainerStyle={styles.rail}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  rail: { paddingLeft: 16, paddingRight: 32 },
  skeletons: { flexDirection: 'row', paddingHorizontal: 14, overflow: 'hidden' },
  item: { alignItems: 'center', gap: 3.5 },
  disc: { borderRadius: 999, overflow: 'hidden', backgroundColor: greys.fill },
  price: { fontWeight: '600', color: greys.ink },
  reference: { textDecorationLine: 'line-through', color: greys.muted },
  bar: { borderRadius: 3.5, backgroundColor: greys.line },
  longBar: { width: 56, height: 14 },
  middleBar: { width: 42, height: 10.5 },
  shortBar: { width: 35, height: 8.75 },
});
