import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTranslations } from 'use-intl';

import { CategoryDealList } from '@/components/deal-list/CategoryDealList';
import { greys } from '@/components/design-system/greys';
import { SafeAreaView } from '@/components/design-system/layout/SafeAreaView';
import { SectionHeader } from '@/components/design-system/SectionHeader';
import { TitleBar } from '@/components/design-system/TitleBar';
import { ScreenFilters } from '@/components/filters/ScreenFilters';
import { useFeedRanking } from '@/hooks/useFeedRanking';
import { useFilters } from '@/hooks/useFilters';
import { useLoadDeals } from '@/hooks/useLoadDeals';
import { useSeenDealViewability } from '@/hooks/useSeenDealViewability';
import { flushSeenDealImpressions } from '@/lib/analytics/seenDeals';
import { goBackOr } from '@/lib/navigation/moves';
import { type FilterInput, NO_OFFER_FILTERS } from '@korvanta/utils/deals/filterState';
import { getItemPlatformLabel } from '@korvanta/utils/deals/itemPlatforms';

export type RetailerKey = 'amazon' | 'walmart' | 'bestbuy' | 'ebay';

const OWN_FILTERS: Partial<Record<RetailerKey, FilterInput>> = {
  amazon: { store: 'amazon' },
  ebay: { condition: 'renewed' },
};

/** All deals of one retailer. */
export function RetailerDealsScreen({ platform }: { platform: RetailerKey }) {
  return (
    <SafeAreaView
      edges={['top', 'left', 'right']}
      style={styles.screen}
      testID={`retailer-deals-screen-${platform}`}
    >
      <ScreenFilters initialFilters={{ specialOffers: NO_OFFER_FILTERS, ...OWN_FILTERS[platform] }}>
        <RetailerDeals platform={platform} />
      </ScreenFilters>
    </SafeAreaView>
  );
}

function RetailerDeals({ platform }: { platform: RetailerKey }) {
  const t = useTranslations('components.pages.retailer');
  const { sortBy } = useFilters().values;
  const { exploreVariant, retailerMixVariant } = useFeedRanking();
  const { updateSeenDealViewability } = useSeenDealViewability({ sortBy, countsRecommended: true });
  // Amazon's deals are the catalog's own, which the loader asks for by their store and ranks anew by itself.
  const isAmazon = platform === 'amazon';
  const asked = isAmazon ? undefined : platform;
  const list = useLoadDeals({ platform: asked });
  const retailer = isAmazon ? 'Amazon' : getItemPlatformLabel(platform) || platform;

  useEffect(() => () => void flushSeenDealImpressions(), []);

  const header = (
    <>
      <View style={styles.bar} testID={`retailer-deals-title-${platform}`}>
        <TitleBar
          title={retailer}
          onBack={() => goBackOr('/(tabs)/home')}
          backTestID="retailer-deals-back-button"
        />
      </View>
      <SectionHeader title={t('dealsHeading', { retailer })} />
    </>
  );
  return (
    <CategoryDealList
      header={header}
      list={list}
      origin={{ source: `${platform}_landing`, path: [platform], collectionSlug: asked }}
      lockedStore={platform}
      quickFilters={{ hidePromoCodeFilter: !isAmazon }}
      reloadKey={asked && `${exploreVariant} ${retailerMixVariant}`}
      onDealViewable={
        platform === 'walmart'
          ? (item, isViewable) => updateSeenDealViewability({ _type: 'listItem', item }, isViewable)
          : undefined
      }
      testID="retailer-deals-list"
    />
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: '#FFFFFF' },
  bar: { borderBottomWidth: StyleSheet.hairlineWidth, borderBottomColor: greys.line },
});
