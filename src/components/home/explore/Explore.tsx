import type { ComponentProps } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { useTranslations } from 'use-intl';

import { DealListItem } from '@/components/deal-card/DealListItem';
import { ExploreCardOverflowButton } from '@/components/deal-card/ExploreCardOverflowButton';
import { AppText } from '@/components/design-system/AppText';
import { DealsError } from '@/components/design-system/empty-states/DealsError';
import { greys } from '@/components/design-system/greys';
import { SectionHeader } from '@/components/design-system/SectionHeader';
import { tints } from '@/components/design-system/tints';
import { DealFilters } from '@/components/filters/DealFilters';
import type { ProductDeal } from '@korvanta/utils/deals/productDeal';

import { type ExploreFunnel, GridItem } from './GridItem';

interface Props
  extends ExploreFunnel, Pick<ComponentProps<typeof DealFilters>, 'filtersSheetRef' | 'sortSheetRef'> {
  deals: readonly ProductDeal[];
  /** "grid" for two columns. */
  viewMode: string;
  hasError: boolean;
  isLoadingMore: boolean;
  handleRefresh: () => void;
  cardWidth: number;
}

/** The explore section in one piece, for a host that has no list of its own. */
export function Explore({
  deals,
  viewMode,
  hasError,
  isLoadingMore,
  handleRefresh,
  cardWidth,
  filtersSheetRef,
  sortSheetRef,
  ...funnel
}: Props) {
  const t = useTranslations('components.explore');

  function renderRow(deal: ProductDeal, index: number) {
    const key = deal.id || deal.asin;
    if (viewMode !== 'grid') {
      return (
        <DealListItem
          key={key}
          {...funnel}
          deal={deal}
          trackSurroundingDeals
          OverflowButton={ExploreCardOverflowButton}
          overflowPosition={index}
        />
      );
    }
    return (
      index % 2 === 0 && (
        <GridItem
          key={key}
          {...funnel}
          deals={deals.slice(index, index + 2)}
          cardWidth={cardWidth}
          trackSurroundingDeals
        />
      )
    );
  }

  return (
    <View>
      <SectionHeader title={t('exploreTitle')} />
      <DealFilters filtersSheetRef={filtersSheetRef} sortSheetRef={sortSheetRef} />
      {hasError ? <DealsError handleRefresh={handleRefresh} /> : deals.map(renderRow)}
      {isLoadingMore && deals.length > 0 && (
        <View style={styles.footer}>
          <ActivityIndicator size="large" color={tints.strongOrange} />
          <AppText size="sm" style={styles.loading}>
            {t('loadingMore')}
          </AppText>
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  footer: { height: 128, alignItems: 'center', justifyContent: 'center', gap: 7 },
  loading: { color: greys.muted },
});
