import type { FlashListRef } from '@shopify/flash-list';
import type { ReactElement, Ref } from 'react';
import { StyleSheet, View } from 'react-native';
import { type SharedValue, useAnimatedScrollHandler, useComposedEventHandler } from 'react-native-reanimated';

import { AnimatedFlashList } from '@/components/design-system/layout/AnimatedFlashList';
import { BrandedPullToRefresh } from '@/components/design-system/pull-to-refresh/BrandedPullToRefresh';
import { useGlassTabBarScroll } from '@/components/tab-bar/tabBarMinimize';
import type { CommunityPost } from '@korvanta/api';

interface Props {
  listRef: Ref<FlashListRef<CommunityPost>>;
  posts: CommunityPost[];
  renderPost: (post: CommunityPost) => ReactElement;
  header: ReactElement;
  footer: ReactElement;
  empty: ReactElement;
  scrollY: SharedValue<number>;
  topInset: number;
  bottomInset: number;
  refreshing: boolean;
  /** Without it the list cannot be pulled. */
  onRefresh?: () => void;
  onEndReached: () => void;
}

const idOf = (post: CommunityPost) => post.id;
/** Cards of one build stand in for each other with the least work. */
const buildOf = (post: CommunityPost) => (post.asin || post.product_id || post.image_url ? 'deal' : 'text');
/** A new post on top is meant to be seen. */
const LET_CONTENT_MOVE = { disabled: true };

export function FeedList({
  listRef,
  posts,
  renderPost,
  header,
  footer,
  empty,
  scrollY,
  topInset,
  bottomInset,
  refreshing,
  onRefresh,
  onEndReached,
}: Props) {
  const followScroll = useAnimatedScrollHandler((event) => scrollY.set(event.contentOffset.y));
  const onScroll = useComposedEventHandler([useGlassTabBarScroll(), followScroll]);
  return (
    <BrandedPullToRefresh
      enabled={onRefresh !== undefined}
      refreshing={refreshing}
      onRefresh={() => onRefresh?.()}
      animatedOnScroll={onScroll}
      indicatorTopInset={topInset}
    >
      {({ androidPullStyle: _movedByWrapper, ...scrollProps }) => (
        <AnimatedFlashList
          {...scrollProps}
          ref={listRef}
          testID="community-feed-list"
          data={posts}
          keyExtractor={idOf}
          getItemType={buildOf}
          renderItem={({ item }) => <View style={styles.row}>{renderPost(item)}</View>}
          ListHeaderComponent={header}
          ListFooterComponent={footer}
          ListEmptyComponent={empty}
          contentContainerStyle={{ paddingHorizontal: 16, paddingTop: topInset, paddingBottom: bottomInset }}
          maintainVisibleContentPosition={LET_CONTENT_MOVE}
          keyboardShouldPersistTaps="handled"
          keyboardDismissMode="on-drag"
          onEndReached={onEndReached}
          onEndReachedThreshold={0.5}
        />
      )}
    </BrandedPullToRefresh>
  );
}

const styles = StyleSheet.create({ row: { paddingBottom: 12 } });
