import type { FlashListRef } from '@shopify/flash-list';
import { useLocalSearchParams } from 'expo-router';
import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useTranslations } from 'use-intl';

import { DealListItem } from '@/components/deal-card/DealListItem';
import { DealListSkeleton } from '@/components/deal-list/DealListSkeleton';
import { ContentState } from '@/components/design-system/ContentState';
import { DealsError } from '@/components/design-system/empty-states/DealsError';
import { RecyclingList } from '@/components/design-system/layout/RecyclingList';
import { SafeAreaView } from '@/components/design-system/layout/SafeAreaView';
import { BrandedPullToRefresh } from '@/components/design-system/pull-to-refresh/BrandedPullToRefresh';
import { TitleBar } from '@/components/design-system/TitleBar';
import { useDevScrollRef } from '@/hooks/useDevScrollRef';
import { goBackOr } from '@/lib/navigation/moves';
import { firstRouteParam } from '@/lib/navigation/routeParams';
import { getDealKey } from '@korvanta/utils/deals/dealKeys';
import type { ProductDeal } from '@korvanta/utils/deals/productDeal';

import { SIMILAR_SOURCE, useSimilarDeals } from './useSimilarDeals';

const goBack = () => goBackOr('/(tabs)/home');
const getSource = () => SIMILAR_SOURCE;
const renderDeal = ({ item }: { item: ProductDeal }) => (
  <DealListItem deal={item} getAnalyticsSource={getSource} />
);
const Gap = () => <View style={styles.gap} />;

/** All deals that are like the title in the address. */
export function SimilarDealsScreen() {
  const list = useRef<FlashListRef<ProductDeal>>(null);
  useDevScrollRef(list);
  const t = useTranslations('components.deals.similarItems');
  const { bottom } = useSafeAreaInsets();
  const title = firstRouteParam(useLocalSearchParams().title)?.trim();
  const { deals, hasFailed, isRefreshing, refresh } = useSimilarDeals(title);

  function withoutDeals() {
    if (hasFailed) return <DealsError handleRefresh={title ? refresh : undefined} />;
    if (!deals) return <DealListSkeleton />;
    return <ContentState kind="empty" title={t('noResultsTitle')} description={t('noResultsHint')} />;
  }

  return (
    <SafeAreaView edges={['top', 'left', 'right']} style={styles.screen}>
      <TitleBar title={t('title')} onBack={goBack} largeButton />
      <BrandedPullToRefresh refreshing={isRefreshing} onRefresh={refresh}>
        {({ androidPullStyle: _pullStyle, ...scrollProps }) => (
          <RecyclingList
            ref={list}
            {...scrollProps}
            data={hasFailed ? undefined : deals}
            keyExtractor={getDealKey}
            renderItem={renderDeal}
            ItemSeparatorComponent={Gap}
            ListEmptyComponent={withoutDeals()}
            contentContainerStyle={{ paddingBottom: bottom + 20 }}
            testID="similar-deals"
          />
        )}
      </BrandedPullToRefresh>
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: '#FFFFFF' },
  gap: { height: 8 },
});
