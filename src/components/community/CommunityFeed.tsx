/*
 * Shows the community's posts, for all forums or a single one, with search, filters, voting and a
 * composer. `useFeed` holds the posts and the current choice of scope, sort and query; this
 * component turns that state into a header, a list and one notice for an empty list. Votes,
 * sharing and sign-in come from `useCommunityPostActions`, whose sheets are drawn last. The list
 * and the pinned header share `scrollY`, and a new post goes from the composer through
 * `showCreated` back into the feed.
 */
import type { FlashListRef } from '@shopify/flash-list';
import { useEffect, useRef, useState } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import { useSharedValue } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useTranslations } from 'use-intl';

import { AppText } from '@/components/design-system/AppText';
import { GamifiedCTAButton } from '@/components/design-system/GamifiedCTAButton';
import { PlusIcon } from '@/components/design-system/icons';
import { useIsTablet } from '@/components/design-system/useIsTablet';
import { getTabBarTopOffset } from '@/components/tab-bar/tabBarMetrics';
import { useAnalytics } from '@/hooks/useAnalytics';
import { useAuth } from '@/hooks/useAuth';
import { useDevScrollRef } from '@/hooks/useDevScrollRef';
import { useWindowContentLayout } from '@/hooks/useWindowContentLayout';
import { COMMUNITY_TAB_PATH, composePath } from '@/lib/community/composePath';
import { ALL_COMMUNITY_POSTS, sameCommunityScope } from '@/lib/community/scope';
import type { CommunityPost } from '@korvanta/api';
import { COMMUNITY_EVENTS, COMMUNITY_SOURCES, postEventProperties } from '@korvanta/community-analytics';
import { communityForumPath } from '@korvanta/community-post-links';

import { CommunityComposerSheet } from './CommunityComposerSheet';
import { COMMUNITY_PINNED_HEADER_HEIGHT, CommunityPinnedHeader } from './CommunityPinnedHeader';
import { CommunityPostCard } from './CommunityPostCard';
import { CommunityActivityStrip } from './feed/CommunityActivityStrip';
import { CommunityFeedSkeleton } from './feed/CommunityFeedSkeleton';
import { FeedControls } from './feed/FeedControls';
import { FeedList } from './feed/FeedList';
import { EmptyFeed, FeedFailure, FeedFooter } from './feed/feedNotices';
import { FeedSearch } from './feed/FeedSearch';
import { displayedPosts } from './feed/feedState';
import { HiddenSection } from './feed/HiddenSection';
import { useComposeRequest } from './feed/useComposeRequest';
import { useFeed } from './feed/useFeed';
import { useCommunityCategories } from './presentation';
import { useCommunityPostActions } from './useCommunityPostActions';
import { useCommunityPostLinks } from './useCommunityPostLinks';

interface CommunityFeedProps {
  /** Height of what the screen draws over the top of the feed. */
  contentTopOffset?: number;
  headerGap?: number;
  /** Limits the feed to one forum. Read once. */
  subforum?: string;
  /** Space under the compose button, where it is not the tab bar's. */
  bottomOffset?: number;
  /** Asks for the composer with this product. */
  composeProductKey?: string;
  onComposeHandled?: () => void;
  onShowTutorial?: () => void;
}

/**
 * Added below the last row, so it can be scrolled clear of the compose button, which is 52 high.
 */
const ROOM_FOR_COMPOSE_BUTTON = 96;

export function CommunityFeed({
  contentTopOffset = 0,
  headerGap = 0,
  subforum,
  bottomOffset,
  composeProductKey,
  onComposeHandled,
  onShowTutorial,
}: CommunityFeedProps) {
  const source = subforum ? COMMUNITY_SOURCES.forum : COMMUNITY_SOURCES.feed;
  const { track } = useAnalytics();
  const { user } = useAuth();
  // `searchText` is what stands in the field, while `choice.query` is what the posts were asked
  // for. The two differ while someone types.
  const { feed, state, searchText, setSearchText, changeSort, changeScope } = useFeed(source, subforum);
  const { choice, firstPage } = state;
  const categories = useCommunityCategories();
  const links = useCommunityPostLinks(source);
  const ownPath = subforum ? communityForumPath(subforum) : COMMUNITY_TAB_PATH;
  // With a product waiting for the composer, the path given for after sign-in carries that
  // product, so the request is not lost on the way.
  const { vote, isVoting, share, openMenu, requireSignIn, sheets } = useCommunityPostActions({
    source,
    authNext: composeProductKey ? composePath(composeProductKey) : ownPath,
  });
  // Null means closed. An object without a `productKey` is an open composer for an ordinary post,
  // so test for null and not for the key.
  const [composer, setComposer] = useState<{ productKey?: string } | null>(null);
  const list = useRef<FlashListRef<CommunityPost>>(null);
  useDevScrollRef(list);
  const scrollY = useSharedValue(0);
  // Called even when `bottomOffset` replaces its result, since hooks must run in every render.
  // With `??` an offset of 0 counts as given.
  const aboveTabBar = useSpaceAboveTabBar();
  const bottom = bottomOffset ?? aboveTabBar;

  // Another scope, sort or query brings other posts, so the list jumps to its top instead of
  // staying deep in the old position.
  useEffect(() => {
    list.current?.scrollToOffset({ offset: 0, animated: false });
  }, [choice]);

  function openComposer(productKey?: string) {
    track(COMMUNITY_EVENTS.composerOpened, { source, ...(productKey && { prefilled_asin: productKey }) });
    setComposer({ productKey });
  }
  useComposeRequest({
    productKey: composeProductKey,
    openComposer,
    requireSignIn,
    onHandled: onComposeHandled,
  });

  // The search is cleared so that the new post is not looked for among results it may not match.
  // Then the post is handed to the feed, and only after that does the list scroll; an earlier
  // scroll would aim at the old content.
  function showCreated(post: CommunityPost) {
    track(COMMUNITY_EVENTS.postCreated, {
      ...postEventProperties(post, source),
      category: post.category,
      ...(post.subforum && { subforum: post.subforum }),
    });
    setSearchText('');
    feed.showCreated(post);
    // By then the list has made room for it.
    requestAnimationFrame(() =>
      requestAnimationFrame(() => list.current?.scrollToOffset({ offset: 0, animated: true })),
    );
  }

  // The handlers are passed as they are: a closure made here for each post would change every
  // card's props in each render and undo the saving of redraws. `onOpenForum` must come after the
  // spread, because in a forum's own feed it takes away the handler that `links` brings.
  const renderPost = (post: CommunityPost) => (
    <CommunityPostCard
      {...links}
      post={post}
      isVoting={isVoting(post.id)}
      onVote={vote}
      onShare={share}
      onOpenMenu={openMenu}
      onOpenForum={subforum ? undefined : links.onOpenForum}
    />
  );

  // The forum of a limited feed is no filter that someone chose. Blanking it keeps the controls
  // from showing it as one, and lets an empty forum say that it has no posts instead of offering
  // to clear filters.
  const shownScope = subforum ? { ...choice.scope, subforum: '' } : choice.scope;
  // A failure takes over only when there is nothing to show. Posts that are already loaded stay in
  // view if a later load fails.
  const failure = state.posts.length === 0 ? state.failure : null;
  // Trimmed, so that a space at the end starts no search: with `lamp` as the query, `lamp ` counts
  // as found, while `lamps` shows as searching until the query has caught up.
  const query = searchText.trim();

  // Scrolls with the posts, unlike the search field. The activity strip makes way for search
  // results, and hidden posts use the same `renderPost`, so votes and menus work there as well.
  const header = (
    <View style={styles.header}>
      <FeedControls
        scope={shownScope}
        sort={choice.sort}
        categories={categories}
        offersForums={!subforum}
        onChangeScope={changeScope}
        onChangeSort={changeSort}
        onOpenForum={links.onOpenForum}
      />
      {!choice.query && <CommunityActivityStrip activity={state.activity} />}
      {state.hidden.length > 0 && (
        <HiddenSection
          posts={state.hidden}
          expanded={state.showsHidden}
          onToggle={feed.toggleHidden}
          renderPost={renderPost}
        />
      )}
    </View>
  );

  // The order decides: a failure comes first, then the skeleton for any load of the first page but
  // a refresh, then the empty notice. Pulling to refresh an empty feed thus keeps its notice, with
  // the list's own spinner showing the load.
  const withoutPosts = failure ? (
    <FeedFailure failure={failure} onRetry={() => void feed.loadFirstPage()} />
  ) : firstPage && firstPage !== 'refreshing' ? (
    <CommunityFeedSkeleton />
  ) : (
    <EmptyFeed
      query={choice.query}
      isFiltered={!sameCommunityScope(shownScope, ALL_COMMUNITY_POSTS)}
      onClearSearch={() => setSearchText('')}
      onClearFilters={() => changeScope(ALL_COMMUNITY_POSTS)}
    />
  );

  // On a failure the list gets no `onRefresh` and no featured posts, and the notice's retry is the
  // way on. A blank forum reaches the composer as undefined. The button asks signed-out visitors
  // to sign in and opens the composer for others.
  return (
    <View style={styles.feed}>
      <CommunityPinnedHeader
        offset={contentTopOffset}
        gap={Math.min(headerGap, contentTopOffset)}
        scrollY={scrollY}
      >
        <FeedSearch
          text={searchText}
          isSearching={query !== '' && (query !== choice.query || firstPage === 'loading')}
          onChangeText={setSearchText}
          onShowTutorial={onShowTutorial}
        />
      </CommunityPinnedHeader>
      {/* After the list it would come behind all posts for the keyboard and screen readers. */}
      <ComposeButton bottom={bottom} onPress={() => (user ? openComposer() : requireSignIn())} />
      <FeedList
        listRef={list}
        posts={failure ? state.posts : displayedPosts(state.featured, state.posts)}
        renderPost={renderPost}
        header={header}
        footer={<FeedFooter nextPage={state.nextPage} onRetry={() => void feed.loadNextPage()} />}
        empty={withoutPosts}
        scrollY={scrollY}
        topInset={contentTopOffset + COMMUNITY_PINNED_HEADER_HEIGHT}
        bottomInset={bottom + ROOM_FOR_COMPOSE_BUTTON}
        refreshing={firstPage === 'refreshing'}
        onRefresh={failure ? undefined : () => void feed.loadFirstPage('refreshing')}
        onEndReached={feed.reachEnd}
      />
      <CommunityComposerSheet
        visible={composer !== null}
        subforum={choice.scope.subforum || undefined}
        initialProductLink={composer?.productKey}
        categories={categories}
        onClose={() => setComposer(null)}
        onCreated={showCreated}
      />
      {sheets}
    </View>
  );
}

/**
 * With side navigation no tab bar lies below, so only the safe area counts: an inset of 34 gives
 * 50. Otherwise the bar's own top is the base for the 16.
 */
function useSpaceAboveTabBar(): number {
  const bottomInset = useSafeAreaInsets().bottom;
  const isTablet = useIsTablet();
  const { sideNavigation } = useWindowContentLayout();
  return (
    16 + (sideNavigation ? bottomInset : getTabBarTopOffset({ platform: Platform.OS, isTablet, bottomInset }))
  );
}

/**
 * Placed by its distance from the bottom of the feed, the same value that the list adds to its
 * lower inset, so the two move together.
 */
function ComposeButton({ bottom, onPress }: { bottom: number; onPress: () => void }) {
  const t = useTranslations('components.pages.community.composer');
  return (
    <View style={[styles.compose, { bottom }]}>
      <GamifiedCTAButton
        variant="orange"
        accessibilityLabel={t('fabA11y')}
        testID="community-compose-fab"
        onPress={onPress}
        contentStyle={styles.composeFace}
      >
        <PlusIcon size={20} color="#FFFFFF" strokeWidth={2.75} />
        <AppText style={styles.composeLabel}>{t('fab')}</AppText>
      </GamifiedCTAButton>
    </View>
  );
}

/**
 * The compose button comes before the list in the tree, so without its `zIndex` the posts would be
 * painted over it.
 */
const styles = StyleSheet.create({
  feed: { flex: 1 },
  header: { gap: 12, paddingBottom: 12 },
  compose: { position: 'absolute', right: 16, zIndex: 1 },
  composeFace: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    height: 52,
    paddingLeft: 18,
    paddingRight: 22,
  },
  composeLabel: { fontWeight: '700', color: '#FFFFFF' },
});
