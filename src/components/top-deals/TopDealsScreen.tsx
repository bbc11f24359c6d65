import { useLocalSearchParams } from 'expo-router';
import { useIsFocused } from 'expo-router/react-navigation';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { type LayoutChangeEvent, PixelRatio, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useTranslations } from 'use-intl';

import {
  DealCommentsSheet,
  type DealCommentsSheetHandle,
} from '@/components/deal-comments/DealCommentsSheet';
import { FunnelMoreSheet, type FunnelMoreSheetHandle } from '@/components/deal-funnel/FunnelMoreSheet';
import { PromoCodeFlow, type PromoCodeFlowHandle } from '@/components/deal-handoff/PromoCodeFlow';
import { useIsTablet } from '@/components/design-system/useIsTablet';
import { TAB_BAR_FALLBACK_BOTTOM_PADDING } from '@/components/tab-bar/tabBarMetrics';
import { useDeferredMount } from '@/hooks/useDeferredMount';
import { useIsFootTaken } from '@/hooks/useFootTaken';
import { useReducedMotion } from '@/hooks/useReducedMotion';
import { useStableHandler } from '@/hooks/useStableHandler';
import { useWindowContentLayout } from '@/hooks/useWindowContentLayout';
import { isRebuiltHere } from '@/lib/platform/rebuiltPage';
import { useDevSettingsStore, useTopDealsLayoutDebug } from '@/stores/dev-settings-store';
import { useStreamerModeStore } from '@/stores/streamer-mode-store';
import { useIsAdmin } from '@/stores/user-profile-store';

import { TOP_DEALS_LAYOUT_DEBUG_COLORS, TOP_TAB_SOURCE } from './constants';
import { type SelectAction, useTopDeals } from './feed/useTopDeals';
import { AdminJumpToCuratedEndFAB } from './hints/AdminJumpToCuratedEndFAB';
import { ScrollIndicator } from './hints/ScrollIndicator';
import { useTopTabScrollIndicator } from './hints/useTopTabScrollIndicator';
import { HotErrorState, HotLoadingState } from './HotStates';
import { NestedDealsList } from './NestedDealsList';
import { getAndroidPagedItemHeight } from './paging';
import { readRoutingRequest, type TopTabParams } from './routing/routingRequest';
import { useTopTabNotificationRouting } from './routing/useTopTabNotificationRouting';
import { CategoryPager } from './screen/CategoryPager';
import { TopTabState } from './screen/TopTabState';
import { useCollectionChoice } from './screen/useCollectionChoice';
import { useDailySpin } from './screen/useDailySpin';
import { useListReports } from './screen/useListReports';
import { useTopDealActions } from './screen/useTopDealActions';
import { useTopTabScrollRestoration } from './screen/useTopTabScrollRestoration';
import { useUnreadMarking } from './screen/useUnreadMarking';
import { TopDealsHeaderChrome } from './TopDealsHeaderChrome';
import { getTopTabItemHeight } from './topTabItemHeight';

/**
 * A collection that the shopper presses is scrolled to visibly; one from a link or a restored place appears at once.
 */
const GLIDING: (SelectAction | undefined)[] = ['category_select', 'top_deals_tab', 'view_all_reset'];

/** Today's best deals, one for each swipe, with the collections side by side. */
export function TopDealsScreen() {
  const t = useTranslations('components.top.loadingState');
  const params: TopTabParams = useLocalSearchParams();
  const request = readRoutingRequest(params);
  const isFocused = useIsFocused();
  const [state] = useState(() => new TopTabState(!request && isRebuiltHere()));
  const tab = useTopDeals(state.openingSlug);
  const { categories, selectedCategory, loadMore } = tab;
  const holdList = useStableHandler(state.holdList);
  const codeFlow = useRef<PromoCodeFlowHandle>(null);
  const comments = useRef<DealCommentsSheetHandle>(null);
  const moreSheet = useRef<FunnelMoreSheetHandle>(null);

  const notifiedHash = request?.fromNotification ? request.dealHash : undefined;
  const { handlers, getDealWithCode, openDealPage } = useTopDealActions(
    tab,
    notifiedHash,
    codeFlow,
    comments,
    moreSheet,
  );
  const { choose, pressChip } = useCollectionChoice(tab, state, isFocused && params.resetToTop50 === 'true');
  const followVisible = useListReports(state, selectedCategory, isFocused);
  const { showScrollIndicator, hideScrollIndicator } = useTopTabScrollIndicator(
    Boolean(request) || params.showSpinWheel === 'true',
  );
  const { onForYouBoundaryReached, spinWheel } = useDailySpin({
    initialLoading: tab.initialLoading,
    approachBoundary: () =>
      state.approach(selectedCategory, tab.getFeedSnapshot(selectedCategory).boundaryIndex),
  });
  useTopTabScrollRestoration(tab, state, Boolean(request));
  useUnreadMarking(tab, isFocused);

  const hasPages = !tab.initialLoading && categories.length > 0;
  const reportArrival = useEffectEvent(() => !params.from && choose(selectedCategory, 'top_deals_tab'));
  useEffect(() => {
    if (hasPages) reportArrival();
  }, [hasPages]);
  useTopTabNotificationRouting(request, tab, state, isFocused);

  const isStreaming = useStreamerModeStore((state) => state.streamerMode);
  const showsAdminMarks = useIsAdmin() && !isStreaming;
  const offersJump = useDevSettingsStore((settings) => settings.topDealsJumpFAB) && showsAdminMarks;
  const marksLayout = useTopDealsLayoutDebug();
  const reducedMotion = useReducedMotion();
  const isPastFirstFrame = useDeferredMount();
  const { pageWidth, itemHeight, margins, onListLayout } = usePageSize(state);

  const choice = { categories, selectedCategory };
  if (tab.initialLoading) return <HotLoadingState {...choice} onCategorySelect={pressChip} />;
  if (!hasPages) {
    const error = tab.haveCollectionsFailed ? t('failed') : null;
    return (
      <HotErrorState {...choice} error={error} onCategorySelect={pressChip} onRetry={tab.retryCollections} />
    );
  }

  return (
    <View style={[styles.screen, marksLayout && styles.marked]}>
      <View style={[styles.fill, margins]}>
        <TopDealsHeaderChrome {...choice} isLoading={tab.isListLoading} onCategorySelect={pressChip} />
        <View onLayout={onListLayout} style={styles.fill}>
          {itemHeight > 0 && isPastFirstFrame && (
            <CategoryPager
              key={pageWidth}
              slugs={categories.map(({ slug }) => slug)}
              selectedSlug={selectedCategory}
              pageWidth={pageWidth}
              glides={!reducedMotion && GLIDING.includes(tab.selectAction)}
              isFocused={isFocused}
              listGestureRef={state.listGestureRef}
              onSwipe={(slug) => choose(slug, 'scroll_to_category')}
            >
              <NestedDealsList
                {...handlers}
                {...tab.view}
                ref={holdList}
                slug={selectedCategory}
                categoryDeals={tab.deals}
                isLoading={tab.isLoading}
                error={tab.hasFailed ? t('failed') : null}
                onRetry={() => void tab.feeds.open(selectedCategory)}
                windowWidth={pageWidth}
                itemHeight={itemHeight}
                analyticsSource={TOP_TAB_SOURCE}
                showSponsoredBadge={showsAdminMarks}
                showTop50Frequency={showsAdminMarks}
                showExploreSourceBadge={showsAdminMarks}
                getPlace={state.placeOf}
                onRowChange={followVisible}
                onDrag={state.noteDrag}
                onScrollOffsetChange={state.followScroll}
                onEndReached={() => loadMore(selectedCategory)}
                onForYouBoundaryReached={onForYouBoundaryReached}
              />
            </CategoryPager>
          )}
        </View>
      </View>
      {offersJump && <AdminJumpToCuratedEndFAB tab={tab} state={state} />}
      {showScrollIndicator && isFocused && tab.deals.length > 0 && (
        <ScrollIndicator
          onHide={hideScrollIndicator}
          onSwipeUp={() => state.listOf(selectedCategory)?.scrollToNext(!reducedMotion)}
        />
      )}
      {spinWheel}
      <PromoCodeFlow ref={codeFlow} remindsForEveryStore onViewDeal={getDealWithCode} />
      <DealCommentsSheet ref={comments} />
      <FunnelMoreSheet
        ref={moreSheet}
        onVariantSelect={(_, variant) => openDealPage(variant)}
        onSimilarSelect={openDealPage}
      />
    </View>
  );
}

/** The size of one deal; no height until the area of the lists has been measured. */
function usePageSize(state: TopTabState) {
  const window = useWindowDimensions();
  const insets = useSafeAreaInsets();
  const isTablet = useIsTablet();
  const { contentInsets, sideNavigation } = useWindowContentLayout();
  const [listContainerHeight, setHeight] = useState(0);
  const area = { listContainerHeight, windowHeight: window.height, insets, isTablet };
  const height = getTopTabItemHeight({ ...area, sideNavigation: Boolean(sideNavigation) });
  const pageWidth = window.width - contentInsets.left - contentInsets.right;
  const itemHeight = listContainerHeight && getAndroidPagedItemHeight(height, PixelRatio.get());

  // Another size takes new lists, and an open sheet or picture viewer belongs to a slide of the old one.
  const isCovered = useIsFootTaken();
  const [held, setHeld] = useState({ pageWidth, itemHeight });
  const isHeld = isCovered && held.itemHeight > 0 && itemHeight > 0;
  if (!isHeld && (held.pageWidth !== pageWidth || held.itemHeight !== itemHeight)) {
    setHeld({ pageWidth, itemHeight });
  }

  return {
    ...held,
    margins: {
      marginLeft: contentInsets.left,
      marginRight: contentInsets.right,
      marginBottom: insets.bottom || (sideNavigation ? 0 : TAB_BAR_FALLBACK_BOTTOM_PADDING),
    },
    onListLayout({ nativeEvent: { layout } }: LayoutChangeEvent) {
      const measured = layout.height;
      // A browser gives a hidden tab no size, in which a list would lose its place and draw all its deals.
      // It is taken down, and opens on its place again.
      if (measured <= 0) return setHeight(0);
      state.whenAtRest(() => setHeight((held) => (Math.abs(measured - held) < 1 ? held : measured)));
    },
  };
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: '#FFFFFF' },
  marked: { backgroundColor: TOP_DEALS_LAYOUT_DEBUG_COLORS.safeArea },
  fill: { flex: 1 },
});
