import { useRef } from 'react';
import { StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useTranslations } from 'use-intl';

import { DealListItem } from '@/components/deal-card/DealListItem';
import { PagedDealList } from '@/components/deal-list/PagedDealList';
import { SafeAreaView } from '@/components/design-system/layout/SafeAreaView';
import { PageHeader } from '@/components/design-system/page-header/PageHeader';
import { DealFilters } from '@/components/filters/DealFilters';
import { ScreenFilters } from '@/components/filters/ScreenFilters';
import { SortBottomSheet } from '@/components/filters/SortBottomSheet';
import type { FilterSheetHandle } from '@/components/filters/useFilterSheet';
import { GLASS_TAB_BAR_EXPANDED_HEIGHT } from '@/components/tab-bar/tabBarMetrics';
import { useAnalyticsSource } from '@/hooks/useAnalyticsSource';
import { useLoadDeals } from '@/hooks/useLoadDeals';

export function HomeScreen() {
  return (
    <ScreenFilters>
      <HomeDeals />
    </ScreenFilters>
  );
}

function HomeDeals() {
  const t = useTranslations('components.homeIndex');
  const insets = useSafeAreaInsets();
  const { getCurrentSource, getCurrentSourcePathBreakdown } = useAnalyticsSource();
  const sortSheet = useRef<FilterSheetHandle>(null);
  const list = useLoadDeals({ savesHomeLastPage: true });
  const { visibleDealsRef, continuationRef } = list;

  return (
    <SafeAreaView edges={['top', 'left', 'right']} style={styles.screen}>
      <PagedDealList
        list={list}
        header={<PageHeader headerVariant="logo" />}
        filterRow={<DealFilters variant="explore" sortSheetRef={sortSheet} showRowBackdrop={false} />}
        updatingMessage={t('updatingDeals')}
        renderDeal={(deal) => (
          <DealListItem
            deal={deal}
            trackSurroundingDeals
            allDealsRef={visibleDealsRef}
            funnelSource="collection"
            funnelContinuationRef={continuationRef}
            getAnalyticsSource={getCurrentSource}
            getAnalyticsSourcePathBreakdown={getCurrentSourcePathBreakdown}
          />
        )}
        bottomInset={GLASS_TAB_BAR_EXPANDED_HEIGHT + insets.bottom + 12}
        testID="home-deals"
      />
      <SortBottomSheet bottomSheetRef={sortSheet} />
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: '#FFFFFF' } });
