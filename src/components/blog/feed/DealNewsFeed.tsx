import type { FlashListRef } from '@shopify/flash-list';
import { useEffect, useRef } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import Animated, {
  useAnimatedScrollHandler,
  useComposedEventHandler,
  useSharedValue,
} from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useTranslations } from 'use-intl';

import {
  COMMUNITY_PINNED_HEADER_HEIGHT,
  CommunityPinnedHeader,
} from '@/components/community/CommunityPinnedHeader';
import { AppText } from '@/components/design-system/AppText';
import { AppEmptyState } from '@/components/design-system/empty-states/AppEmptyState';
import { greys } from '@/components/design-system/greys';
import { AlertCircle } from '@/components/design-system/icons';
import { AnimatedFlashList } from '@/components/design-system/layout/AnimatedFlashList';
import { BrandedPullToRefresh } from '@/components/design-system/pull-to-refresh/BrandedPullToRefresh';
import { useGlassTabBarScroll } from '@/components/tab-bar/tabBarMinimize';
import { tabPressEmitter } from '@/components/tab-bar/tabPressEmitter';
import { useDeferredMount } from '@/hooks/useDeferredMount';
import { useDevScrollRef } from '@/hooks/useDevScrollRef';
import { useWindowContentLayout } from '@/hooks/useWindowContentLayout';
import type { BlogPost } from '@korvanta/api';
import { offeredBlogCategories } from '@korvanta/blog/categories';
import { blogPostKey } from '@korvanta/blog/posts';

import { BlogFeaturedCard } from '../BlogFeaturedCard';
import { BlogPostCard } from '../BlogPostCard';
import { BlogCardSkeleton } from '../cards/BlogCardSkeleton';
import { BLOG_ACCENT, BLOG_RED } from '../palette';
import { BlogCategoryStrip } from './BlogCategoryStrip';
import { listedPosts } from './createNewsFeed';
import { NewsControls } from './NewsControls';
import { useNewsFeed } from './useNewsFeed';
import { useNewsSearch } from './useNewsSearch';

const HEADER_GAP = 12;
const TO_THE_TOP = { offset: 0, animated: true };
const LET_CONTENT_MOVE = { disabled: true };

/** The shopping guides. `contentTopOffset` is the height of what the screen draws over their top. */
export function DealNewsFeed({ contentTopOffset }: { contentTopOffset: number }) {
  const t = useTranslations('components.pages.blog');
  const { feed, state, openPost } = useNewsFeed();
  const search = useNewsSearch();
  const isReady = useDeferredMount();
  const safeArea = useSafeAreaInsets();
  const { contentInsets, sideNavigation } = useWindowContentLayout();
  const list = useRef<FlashListRef<BlogPost>>(null);
  useDevScrollRef(list);
  const scrollY = useSharedValue(0);
  const followScroll = useAnimatedScrollHandler((event) => scrollY.set(event.contentOffset.y));
  const onScroll = useComposedEventHandler([useGlassTabBarScroll(), followScroll]);

  useEffect(() => {
    const presses = tabPressEmitter.addListener('sameTabPress', ({ tab }) => {
      if (tab === 'blog') list.current?.scrollToOffset(TO_THE_TOP);
    });
    return () => void presses.remove();
  }, []);

  useEffect(() => {
    list.current?.scrollToOffset({ offset: 0, animated: false });
  }, [search.results]);

  const { posts, selectedTag, firstPage, errorTitle, isLoadingMore } = state;
  const [featured] = posts;
  const top = contentTopOffset + COMMUNITY_PINNED_HEADER_HEIGHT;
  const sides = { left: safeArea.left - contentInsets.left, right: safeArea.right - contentInsets.right };

  function emptyText() {
    if (search.isSearching) return null;
    if (search.query)
      return search.hasFailed ? t('search.error') : t('search.noResults', { query: search.query });
    if (isLoadingMore) return null;
    if (selectedTag) return 'No posts in this category.';
    return featured ? null : 'No blog posts available';
  }
  const empty = emptyText();

  const header = (
    <View style={[styles.column, styles.header]}>
      {featured && <BlogFeaturedCard post={featured} onPress={openPost} copyInsets={sides} />}
      <BlogCategoryStrip
        categories={offeredBlogCategories(state.categories, posts)}
        selectedTag={selectedTag}
        onSelectTag={(tag) => {
          feed.selectTag(tag);
          list.current?.scrollToOffset(TO_THE_TOP);
        }}
      />
    </View>
  );

  return (
    <View style={styles.feed}>
      <CommunityPinnedHeader
        offset={contentTopOffset}
        gap={Math.min(HEADER_GAP, contentTopOffset)}
        scrollY={scrollY}
        insetLeft={sides.left}
        insetRight={sides.right}
      >
        <NewsControls text={search.text} isSearching={search.isSearching} onChangeText={search.setText} />
      </CommunityPinnedHeader>
      {!isReady || (firstPage === 'loading' && !featured) ? (
        <Animated.ScrollView
          onScroll={onScroll}
          scrollEventThrottle={16}
          showsVerticalScrollIndicator={false}
          contentContainerStyle={{ paddingHorizontal: 16, paddingTop: top + 12 }}
        >
          <View style={styles.column}>
            <BlogCardSkeleton />
            <BlogCardSkeleton />
            <BlogCardSkeleton />
          </View>
        </Animated.ScrollView>
      ) : errorTitle && !featured ? (
        <AppEmptyState
          title={errorTitle}
          description={t('content.errorDescription')}
          visual={<AlertCircle size={42} color={BLOG_RED} />}
          visualTone="error"
          actionLabel={t('content.tryAgain')}
          onAction={() => void feed.loadFirstPage()}
          topChromeHeight={top}
        />
      ) : (
        <BrandedPullToRefresh
          refreshing={firstPage === 'refreshing'}
          onRefresh={() => feed.loadFirstPage('refreshing')}
          animatedOnScroll={onScroll}
          indicatorTopInset={top}
        >
          {({ androidPullStyle: _movedByWrapper, ...scrollProps }) => (
            <AnimatedFlashList
              {...scrollProps}
              ref={list}
              testID="blog-list"
              data={search.query ? search.results : listedPosts({ posts, selectedTag })}
              keyExtractor={blogPostKey}
              renderItem={({ item }) => (
                <View style={[styles.column, styles.row]}>
                  <BlogPostCard post={item} onPress={openPost} />
                </View>
              )}
              ListHeaderComponent={search.query ? null : header}
              ListFooterComponent={
                isLoadingMore && !search.query ? (
                  <ActivityIndicator
                    aria-hidden
                    testID="blog-loading-more"
                    color={BLOG_ACCENT}
                    style={styles.more}
                  />
                ) : null
              }
              ListEmptyComponent={
                empty ? (
                  <AppText testID="blog-empty-state" accessibilityLiveRegion="polite" style={styles.empty}>
                    {empty}
                  </AppText>
                ) : null
              }
              contentContainerStyle={{
                paddingHorizontal: 16,
                paddingTop: top + 8,
                paddingBottom: safeArea.bottom + (sideNavigation ? 16 : 100),
              }}
              maintainVisibleContentPosition={LET_CONTENT_MOVE}
              showsVerticalScrollIndicator={false}
              keyboardShouldPersistTaps="handled"
              keyboardDismissMode="on-drag"
              onEndReached={search.query ? undefined : feed.loadNextPage}
              onEndReachedThreshold={0.5}
            />
          )}
        </BrandedPullToRefresh>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  feed: { flex: 1 },
  column: { width: '100%', maxWidth: 920, alignSelf: 'center' },
  header: { gap: 12, paddingBottom: 10 },
  row: { paddingBottom: 14 },
  more: { padding: 16 },
  empty: { paddingVertical: 48, textAlign: 'center', color: greys.body },
});
