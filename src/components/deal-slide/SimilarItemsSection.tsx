import { FlashList } from '@shopify/flash-list';
import { router } from 'expo-router';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { useTranslations } from 'use-intl';

import { getCardWidths } from '@/components/deal-card/cardSizes';
import { DealCardSkeleton } from '@/components/deal-card/DealCardSkeleton';
import { SimilarDealCard } from '@/components/deal-card/SimilarDealCard';
import { SectionHeader } from '@/components/design-system/SectionHeader';
import { useIsTablet } from '@/components/design-system/useIsTablet';
import { useAnalytics } from '@/hooks/useAnalytics';
import { LOG_CONTEXTS, logger } from '@/lib/logger';
import type { ProductDeal } from '@korvanta/utils/deals/productDeal';

interface SimilarItemsSectionProps {
  similarItems: readonly ProductDeal[];
  currentDealTitle: string;
  isLoading: boolean;
}

/** A rail of deals like the one on the slide. */
export function SimilarItemsSection({ similarItems, currentDealTitle, isLoading }: SimilarItemsSectionProps) {
  const t = useTranslations('components.deals.similarItems');
  const { track } = useAnalytics();
  const isTablet = useIsTablet();
  const usualWidth = getCardWidths(useWindowDimensions().width).DEFAULT;
  if (!isLoading && similarItems.length === 0) return null;

  const width = isTablet ? Math.round(usualWidth * 0.8) : usualWidth;
  const apart = { marginRight: isTablet ? 8 : 12 };

  function viewAll() {
    const title = currentDealTitle.trim();
    if (!title) return;
    const open = () => router.push({ pathname: '/similar', params: { title } });
    try {
      open();
      track('clicked_similar_items_view_all', { source_deal_title: currentDealTitle });
    } catch (error) {
      logger.error({ context: LOG_CONTEXTS.UI }, 'Navigation error:', error);
      open();
    }
  }

  return (
    <View style={styles.section}>
      <SectionHeader
        title={t('title')}
        viewAll={{ onPress: viewAll, accessibilityLabel: `${t('viewAll')} ${t('title')}` }}
      />
      {isLoading ? (
        <View style={styles.skeletons}>
          {[0, 1, 2, 3].map((place) => (
            <View key={place} style={apart}>
              <DealCardSkeleton width={width} />
            </View>
          ))}
        </View>
      ) : (
        <FlashList
          horizontal
          data={similarItems}
          keyExtractor={(deal) => `similar-${deal.asin || deal.deal_hash}`}
          renderItem={({ item }) => (
            <View style={apart}>
              <SimilarDealCard deal={item} customWidth={width} analyticsSource="similar_items_section" />
            </View>
          )}
          showsHorizontalScrollIndicator={false}
          contentContainerStyle={styles.rail}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  section: { marginBottom: 112 },
  skeletons: { flexDirection: 'row', paddingHorizontal: 14, overflow: 'hidden' },
  rail: { paddingLeft: 16, paddingRight: 32 },
});
