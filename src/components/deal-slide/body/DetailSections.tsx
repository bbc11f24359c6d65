import { StyleSheet, View } from 'react-native';
import { useTranslations } from 'use-intl';

import { AppText } from '@/components/design-system/AppText';
import { greys } from '@/components/design-system/greys';
import { Check } from '@/components/design-system/icons';
import { SectionErrorBoundary } from '@/components/design-system/SectionErrorBoundary';
import { tints } from '@/components/design-system/tints';
import { useIsTablet } from '@/components/design-system/useIsTablet';
import { isFoodDeal } from '@korvanta/utils/deals/foodDeals';
import { getColourOptions, withSiblings } from '@korvanta/utils/deals/variantOptions';

import type { DealSlideProps } from '../dealSlideProps';
import { SimilarItemsSection } from '../SimilarItemsSection';
import { VariantsSection } from '../VariantsSection';

/** What a slide with room to scroll shows below its price. No screen has one yet: only the kit's example shows it. */
export function DetailSections({ slide, compact }: { slide: DealSlideProps; compact: boolean }) {
  const { deal, variants = [], showVariants = true, showFeatures = true, showSimilarItems = true } = slide;
  const t = useTranslations('components.deals.productDetailContent.features');
  const isTablet = useIsTablet();
  const apart = { marginTop: isTablet ? 32 : 24 };
  const features = showFeatures ? (deal.description ?? '').split(/\r?\n/).filter((line) => line.trim()) : [];

  return (
    <>
      {showVariants && (
        <SectionErrorBoundary name="variants">
          <View style={isTablet && styles.tabletVariants}>
            <VariantsSection
              variants={getColourOptions(deal, variants)}
              isLoading={Boolean(slide.isLoadingVariants && deal.num_variations)}
              compact={compact}
              onVariantSelect={(variant) => slide.onVariantSelect?.(withSiblings(variant, deal, variants))}
            />
          </View>
        </SectionErrorBoundary>
      )}
      {features.length > 0 && (
        <View style={[styles.features, apart]}>
          <AppText size="lg" accessibilityRole="header" style={styles.heading}>
            {t('keyFeatures')}
          </AppText>
          {features.map((line, index) => (
            <View key={index} style={styles.feature}>
              <Check size={20} color={tints.green} />
              <AppText size="sm" style={styles.line}>
                {line}
              </AppText>
            </View>
          ))}
        </View>
      )}
      {showSimilarItems && !isFoodDeal(deal) && (
        <SectionErrorBoundary name="similar deals">
          <View style={apart}>
            <SimilarItemsSection
              similarItems={slide.similarItems ?? []}
              currentDealTitle={deal.title ?? ''}
              isLoading={Boolean(slide.isLoadingSimilar)}
            />
          </View>
        </SectionErrorBoundary>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  tabletVariants: { marginTop: 24 },
  features: { gap: 10, paddingHorizontal: 14 },
  heading: { fontWeight: '700', color: greys.ink },
  feature: { flexDirection: 'row', gap: 8 },
  line: { flex: 1, lineHeight: 20, color: greys.label },
});
