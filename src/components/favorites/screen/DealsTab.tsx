import type { FlashListRef } from '@shopify/flash-list';
import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTranslations } from 'use-intl';

import { DealListItem } from '@/components/deal-card/DealListItem';
import { DealListItemSkeleton } from '@/components/deal-card/DealListItemSkeleton';
import { AppText } from '@/components/design-system/AppText';
import { ContentState } from '@/components/design-system/ContentState';
import { DealsError } from '@/components/design-system/empty-states/DealsError';
import { greys } from '@/components/design-system/greys';
import { AnimatedFlashList } from '@/components/design-system/layout/AnimatedFlashList';
import { PrimaryAction } from '@/components/design-system/primary-action';
import { useDevScrollRef } from '@/hooks/useDevScrollRef';
import { pushOnce } from '@/lib/navigation/moves';
import type { ProductDeal } from '@korvanta/utils/deals/productDeal';

import { FavoritesEmptyState } from '../FavoritesEmptyState';
import type { HeaderScrollProps } from '../FavoritesScreenHeader';
import { FavoritesSectionLabel } from '../FavoritesSectionLabel';
import { ListSpinner, NoLikedDeals, RecommendationsError } from '../liked/listBlocks';
import type { FavoritesFeed } from '../useFavoritesFeed';
import { FavoritesLikedCarousel } from './FavoritesLikedCarousel';
import { END_ROOM } from './Removable';
import type { LikedSection } from './useLikedSection';

interface Content {
  liked: LikedSection;
  feed: FavoritesFeed;
}

const NO_ANCHOR = { disabled: true };
const renderDeal = ({ item }: { item: ProductDeal }) => <DealListItem deal={item} />;
const keyOf = (deal: ProductDeal) => deal.deal_hash || deal.id || deal.asin;
const isFeedEmpty = (feed: FavoritesFeed) => feed.initialLoaded && !feed.loading && feed.deals.length === 0;

/** The rail of liked deals over the recommendations. */
export function DealsTab({
  liked,
  feed,
  followsAnything,
  scrollProps,
}: Content & { followsAnything: boolean; scrollProps: HeaderScrollProps }) {
  const list = useRef<FlashListRef<ProductDeal>>(null);
  useDevScrollRef(list);
  const t = useTranslations('components.pages.favorites');
  if (isFeedEmpty(feed) && !followsAnything && !liked.isShown) {
    return feed.error ? (
      <ContentState
        kind="error"
        placement="screen"
        title={t('errorTitle')}
        description={t('errorBody')}
        action={{ label: t('retry'), onPress: () => feed.loadPage(1) }}
        testID="favorites-feed-error"
      />
    ) : (
      <FavoritesEmptyState
        title={t('emptyTitle')}
        body={t('emptyBody')}
        ctaLabel={t('emptyCta')}
        onCtaPress={() => pushOnce('/(tabs)/home/collections')}
      />
    );
  }
  return (
    <AnimatedFlashList
      ref={list}
      {...scrollProps}
      data={feed.deals}
      renderItem={renderDeal}
      keyExtractor={keyOf}
      ListHeaderComponent={<DealsHead liked={liked} feed={feed} />}
      ListFooterComponent={<FeedFooter liked={liked} feed={feed} />}
      maintainVisibleContentPosition={NO_ANCHOR}
      onEndReached={feed.loadMore}
      onEndReachedThreshold={0.8}
      contentContainerStyle={styles.content}
      testID="favorites-feed"
    />
  );
}

function DealsHead({ liked, feed }: Content) {
  const t = useTranslations('components.pages.favorites');
  if (!liked.isShown) {
    if (feed.deals.length > 0 || feed.error) return <FavoritesSectionLabel title={t('dealsForYou')} />;
    return isFeedEmpty(feed) ? <NoLikedDeals /> : null;
  }
  const viewAll = {
    label: t('viewAll'),
    onPress: () => pushOnce('/favorites/liked-deals'),
    testID: 'favorites-liked-view-all',
  };
  function retryAll() {
    void liked.retry();
    if (feed.error) void feed.loadPage(1);
  }
  return (
    <>
      {liked.likesFailed ? (
        <DealsError handleRefresh={retryAll} />
      ) : (
        <>
          <FavoritesSectionLabel
            title={t('likedDeals')}
            count={liked.count}
            action={liked.count > 0 ? viewAll : undefined}
          />
          <FavoritesLikedCarousel
            deals={liked.deals}
            onEndReached={liked.hasMore ? liked.loadMore : undefined}
          />
          {liked.loading ? <ListSpinner /> : liked.error && <RetryAction onPress={liked.retry} />}
        </>
      )}
      <View style={styles.feedLabel}>
        <FavoritesSectionLabel title={t('basedOnLikes')} />
      </View>
    </>
  );
}

function FeedFooter({ liked, feed }: Content) {
  const t = useTranslations('components.pages.favorites');
  if (feed.loading) return [0, 1, 2].map((place) => <DealListItemSkeleton key={place} />);
  if (feed.error)
    return <RecommendationsError onRetry={() => feed.loadPage(1)} testID="favorites-recommendations-error" />;
  if (feed.paginationError) {
    return (
      <>
        <AppText size="sm" style={styles.failure}>
          {t('errorBody')}
        </AppText>
        <RetryAction onPress={feed.loadMore} />
      </>
    );
  }
  if (feed.hasMore) return <ListSpinner />;
  if (feed.deals.length > 0 || liked.deals.length === 0) return null;
  return (
    <ContentState
      kind="empty"
      placement="section"
      title={t('recommendationsEmptyTitle')}
      description={t('feedEmpty')}
      testID="favorites-recommendations-empty"
    />
  );
}

function RetryAction({ onPress }: { onPress: () => void }) {
  const t = useTranslations('components.pages.favorites');
  return (
    <View style={styles.retry}>
      <PrimaryAction size="compact" label={t('retry')} onPress={onPress} />
    </View>
  );
}

const styles = StyleSheet.create({
  content: { paddingBottom: END_ROOM },
  feedLabel: { marginTop: 24 },
  failure: { marginTop: 16, paddingHorizontal: 24, textAlign: 'center', color: greys.muted },
  retry: { alignSelf: 'center', minWidth: 160, marginTop: 12 },
});
