import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTranslations } from 'use-intl';

import { DealCarousel } from '@/components/deal-card/DealCarousel';
import type { ProductDeal } from '@korvanta/utils/deals/productDeal';
import { getColourOptions, withSiblings } from '@korvanta/utils/deals/variantOptions';

import type { SimilarDeals } from './more/createSimilarDeals';
import { useFunnelSimilarDeals } from './useFunnelSimilarDeals';

interface Choices {
  deal: ProductDeal;
  onVariantSelect: (variant: ProductDeal) => void;
  onSimilarSelect: (deal: ProductDeal) => void;
}

/** A deal's other colours, and deals like it. */
export function FunnelRelatedDeals({
  deal,
  ...props
}: Choices & SimilarDeals & { onLoadMoreSimilar: () => void }) {
  const t = useTranslations('components.deals.dealFunnel');
  const colours = getColourOptions(deal);
  return (
    <View style={styles.rails}>
      {colours.length > 0 && (
        <DealCarousel
          title={t('itemVariants', { count: colours.length })}
          deals={colours.map((colour) => ({ ...colour, size: undefined, available_sizes: undefined }))}
          onDealPress={(_, index) =>
            props.onVariantSelect(withSiblings(colours[index]!, deal, deal.variants ?? []))
          }
          keyPrefix="funnel-variant"
          testID="funnel-variants-carousel"
        />
      )}
      <DealCarousel
        title={t('similarDeals')}
        deals={props.similarItems}
        isLoading={props.isLoadingSimilar}
        isLoadingMore={props.isLoadingMoreSimilar}
        hasMore={props.hasMoreSimilar}
        onEndReached={props.onLoadMoreSimilar}
        onDealPress={(similar) => props.onSimilarSelect(similar)}
        keyPrefix="funnel-similar"
        testID="funnel-similar-carousel"
      />
    </View>
  );
}

/** A deal's other colours and deals like it, for a place outside a sheet. It loads them by itself. */
export function FunnelRelatedDealsInline(props: Choices) {
  const { deal } = props;
  const { loadSimilar, loadMoreSimilar, ...similar } = useFunnelSimilarDeals();
  useEffect(() => void loadSimilar(deal), [loadSimilar, deal]);
  return <FunnelRelatedDeals {...props} {...similar} onLoadMoreSimilar={() => loadMoreSimilar(deal)} />;
}

const styles = StyleSheet.create({ rails: { gap: 24 } });
