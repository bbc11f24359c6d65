import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTranslations } from 'use-intl';

import { DealListItem } from '@/components/deal-card/DealListItem';
import { PagedDealList } from '@/components/deal-list/PagedDealList';
import { ContentState } from '@/components/design-system/ContentState';
import { ControlSurface } from '@/components/design-system/ControlSurface';
import { greys } from '@/components/design-system/greys';
import { ChevronLeftIcon } from '@/components/design-system/icons';
import { INTERACTIVE_ICON_SIZE } from '@/components/design-system/interactiveIcon';
import { SafeAreaView } from '@/components/design-system/layout/SafeAreaView';
import { PageHeader } from '@/components/design-system/page-header/PageHeader';
import { DealFilters } from '@/components/filters/DealFilters';
import { FiltersBottomSheet } from '@/components/filters/FiltersBottomSheet';
import { ScreenFilters } from '@/components/filters/ScreenFilters';
import { SortBottomSheet } from '@/components/filters/SortBottomSheet';
import type { FilterSheetHandle } from '@/components/filters/useFilterSheet';
import { useAuth } from '@/hooks/useAuth';
import { useFilters } from '@/hooks/useFilters';
import { useSelectedMarket } from '@/hooks/useMarketplace';
import { useNewPlace } from '@/hooks/useNewPlace';
import { goBackOr } from '@/lib/navigation/moves';
import { mergeFiltersWithDefaults, NO_OFFER_FILTERS } from '@korvanta/utils/deals/filterState';

import { FavoritesSectionLabel } from './FavoritesSectionLabel';
import { ListSpinner, NoLikedDeals, RecommendationsError } from './liked/listBlocks';
import { filterQueryOf, useLikedDeals } from './liked/useLikedDeals';

/** These filters leave out no liked deal. Other lists begin with new products alone. */
const STARTING_FILTERS = mergeFiltersWithDefaults({ specialOffers: NO_OFFER_FILTERS, condition: 'all' });

const getSource = () => 'favorites_liked_deals';
const getSourcePath = () => ['favorites', 'liked_deals'];
const goBack = () => goBackOr('/favorites');

/** Every liked deal of the market, to be filtered and sorted, and recommendations after the last. */
export function LikedDealsScreen() {
  const userId = useAuth().user?.id;
  const market = useSelectedMarket();
  return (
    <SafeAreaView edges={['top', 'left', 'right']} style={styles.screen} testID="liked-deals-screen">
      {userId ? (
        <ScreenFilters key={`${market}:${userId}`} initialFilters={STARTING_FILTERS}>
          <LikedDeals />
        </ScreenFilters>
      ) : (
        <>
          <Header />
          <NoLikedDeals testID="liked-deals-empty" />
        </>
      )}
    </SafeAreaView>
  );
}

function Header() {
  const t = useTranslations();
  const back = {
    key: 'back',
    accessibilityLabel: t('common.goBack'),
    onPress: goBack,
    render: () => (
      <ControlSurface fill={false} borderRadius={20} style={styles.back}>
        <ChevronLeftIcon size={INTERACTIVE_ICON_SIZE} color={greys.ink} />
      </ControlSurface>
    ),
  };
  return (
    <PageHeader
      headerVariant="title"
      titleText={t('components.pages.favorites.likedDealsScreenTitle')}
      leftButtons={[back]}
      rightButtons={[]}
    />
  );
}

function LikedDeals() {
  const t = useTranslations('components.pages.favorites');
  const home = useTranslations('components.homeIndex');
  const { resetFilters } = useFilters();
  const filtersSheet = useRef<FilterSheetHandle>(null);
  const sortSheet = useRef<FilterSheetHandle>(null);
  const { list, filterQuery, feed, recommendations, allDealsRef, continuationRef } = useLikedDeals();
  useNewPlace(list.deals.length);

  const tail = {
    heading: (
      <View style={styles.heading} testID="liked-deals-recs-heading">
        <FavoritesSectionLabel title={t('basedOnLikes')} />
      </View>
    ),
    deals: recommendations,
    footer:
      feed.error || feed.paginationError ? (
        <RecommendationsError
          onRetry={() => (feed.error ? feed.loadPage(1) : feed.loadMore())}
          testID="liked-deals-recs-error"
        />
      ) : (
        (feed.loading || feed.hasMore) && <ListSpinner />
      ),
    loadMore: feed.loadMore,
  };
  const nothingFound =
    filterQuery === filterQueryOf(STARTING_FILTERS) ? (
      <NoLikedDeals testID="liked-deals-empty" />
    ) : (
      <ContentState
        kind="empty"
        placement="section"
        title={t('likedFilteredEmptyTitle')}
        description={t('likedFilteredEmptyBody')}
        action={{ label: t('resetFilters'), onPress: resetFilters }}
        testID="liked-deals-filtered-empty"
      />
    );

  return (
    <>
      <PagedDealList
        list={list}
        header={<Header />}
        filterRow={<DealFilters filtersSheetRef={filtersSheet} sortSheetRef={sortSheet} />}
        updatingMessage={home('updatingDeals')}
        nothingFound={nothingFound}
        tail={recommendations.length > 0 || feed.loading || feed.error ? tail : undefined}
        renderDeal={(deal, index) => (
          <View testID={`${index < list.deals.length ? 'liked-deal' : 'liked-rec'}-${deal.asin}`}>
            <DealListItem
              deal={deal}
              allDealsRef={allDealsRef}
              funnelSource="collection"
              collectionTitle={t('likedDealsScreenTitle')}
              funnelContinuationRef={continuationRef}
              getAnalyticsSource={getSource}
              getAnalyticsSourcePathBreakdown={getSourcePath}
            />
          </View>
        )}
        bottomInset={90}
        testID="liked-deals-list"
      />
      <FiltersBottomSheet bottomSheetRef={filtersSheet} />
      <SortBottomSheet bottomSheetRef={sortSheet} />
    </>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: '#FFFFFF' },
  heading: { marginTop: 16 },
  back: { width: 40, height: 40, marginLeft: 2, alignItems: 'center', justifyContent: 'center' },
});
