/*
 * Shows a scrolling screen of category cards under a row of brands, for the selected market. The
 * categories come from a query, and buildNameBrandRows turns them, with a status and the column
 * count, into typed rows that renderRow draws. Scroll positions are kept in shared values, which
 * the ambient background and the header read, so that scrolling needs no React render. The header
 * reports its height after layout, and that height then sets the top padding of the list, so the
 * two depend on each other through headerHeight.
 */
import type { FlashListRef } from '@shopify/flash-list';
import { useQuery, useQueryClient } from '@tanstack/react-query';
import { useCallback, useEffect, useRef, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { useAnimatedScrollHandler, useComposedEventHandler, useSharedValue } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useTranslations } from 'use-intl';

import { seenInPlace } from '@/components/category/PinnedHeader';
import { AnimatedFlashList } from '@/components/design-system/layout/AnimatedFlashList';
import { SectionErrorBoundary } from '@/components/design-system/SectionErrorBoundary';
import { SectionHeader } from '@/components/design-system/SectionHeader';
import { useMinimizeOnScroll } from '@/components/tab-bar/tabBarMinimize';
import { tabPressEmitter } from '@/components/tab-bar/tabPressEmitter';
import { useDeferredMount } from '@/hooks/useDeferredMount';
import { useDevScrollRef } from '@/hooks/useDevScrollRef';
import { useSelectedMarket } from '@/hooks/useMarketplace';
import { useWindowContentLayout } from '@/hooks/useWindowContentLayout';
import { triggerLightImpact } from '@/lib/platform/haptics';
import type { NameBrandCategorySummary } from '@korvanta/api';

import { BrandCategoryCard, BrandCategoryCardSkeleton } from './name-brand/BrandCategoryCard';
import { BrandsQuickList } from './name-brand/BrandsQuickList';
import { type AmbientPalette, NameBrandAmbient } from './name-brand/NameBrandAmbient';
import { NameBrandError } from './name-brand/NameBrandError';
import { NameBrandHeader } from './name-brand/NameBrandHeader';
import {
  buildNameBrandRows,
  CARD_GAP,
  getNameBrandLayout,
  NAME_BRANDS_SURFACE_COLOR,
  type NameBrandRow,
} from './name-brand/nameBrandLayout';
import { nameBrandCategoriesQuery, topBrandsQuery } from './name-brand/nameBrandQueries';
import { useNameBrandPresses } from './name-brand/useNameBrandPresses';

/**
 * One array for the whole module: while the query has no data, each render then gets the same
 * empty list instead of a new one.
 */
const NO_CATEGORIES: NameBrandCategorySummary[] = [];
/**
 * Turns off FlashList's habit of holding the visible rows in place when rows above them change, so
 * the offset stays where it is when loaded rows replace skeletons. It is a constant so that the
 * prop keeps its identity.
 */
const NO_ANCHOR = { disabled: true };

/** The tab of the brands that shoppers know. */
export function NameBrandDeals() {
  const t = useTranslations('components.pages.nameBrandDeals');
  const market = useSelectedMarket();
  const cache = useQueryClient();
  const {
    data: categories = NO_CATEGORIES,
    error,
    isFetching,
    refetch,
  } = useQuery(nameBrandCategoriesQuery(market));
  const { openCategory, openBrand, openAllBrands, openDeal } = useNameBrandPresses();
  const isMounted = useDeferredMount();

  const safeArea = useSafeAreaInsets();
  const {
    contentInsets: { left, right },
    sideNavigation,
  } = useWindowContentLayout();
  // The layout is reckoned from the width that is left after the content insets, not from the
  // window. A window of 1000 with 80 taken on the left gives 920, and columns and cards are fitted
  // into that.
  const { columns, cardWidth, contentWidth } = getNameBrandLayout(useWindowDimensions().width - left - right);
  const [headerHeight, setHeaderHeight] = useState(0);

  const [palette, setPalette] = useState<AmbientPalette>({ colors: [], offsets: [] });
  // Colours and offsets are set in one state, so no render pairs new colours with old offsets. The
  // callback keeps its identity across renders.
  const takePalette = useCallback(
    (colors: string[], offsets: number[]) => setPalette({ colors, offsets }),
    [],
  );
  const scrollX = useSharedValue(0);
  const scrollY = useSharedValue(0);
  // A pull past the top gives a negative offset; it is held at 0, so -40 reaches the background
  // and the header as 0.
  const followScroll = useAnimatedScrollHandler((event) => scrollY.set(Math.max(0, event.contentOffset.y)));
  // The list takes a single scroll handler, so following the offset and minimizing the tab bar are
  // composed into one.
  const onScroll = useComposedEventHandler([followScroll, useMinimizeOnScroll()]);

  const list = useRef<FlashListRef<NameBrandRow>>(null);
  useDevScrollRef(list);
  // Subscribes once per mount. The list is read from the ref at the moment of the press, so the
  // listener need not be renewed when the list changes. Presses on other tabs reach this listener
  // too and are dropped by name.
  useEffect(() => {
    const subscription = tabPressEmitter.addListener('sameTabPress', ({ tab }) => {
      if (tab !== 'name-brand-deals') return;
      triggerLightImpact();
      list.current?.scrollToOffset({ offset: 0, animated: true });
    });
    return () => void subscription.remove();
  }, []);

  // Starts both requests without waiting for either. Errors are not handled here: a failed
  // category request comes back through the query's own error.
  function retry() {
    void refetch();
    // The brands above have no button of their own.
    void cache.refetchQueries({ queryKey: topBrandsQuery(market).queryKey });
  }

  // Fetching is asked first, because a query keeps its old error while it tries again: after a
  // retry the status is 'loading', not 'failed'. A refetch over categories already held is
  // 'loading' as well, and buildNameBrandRows gets those categories along with it.
  const status = isFetching ? 'loading' : error ? 'failed' : 'loaded';
  const cardRow = [styles.cardRow, { width: contentWidth }];

  // The switch runs on the same _type that getItemType returns, so FlashList reuses a cell only
  // for a row of the same kind. A new kind of row needs its own case, or it falls to the default,
  // which reads row.categories.
  function renderRow({ item: row }: { item: NameBrandRow }) {
    switch (row._type) {
      case 'brandsQuickList':
        // The area around the list has already been moved in by left and right, so only the rest
        // of the safe area is handed on: a safe area of 44 with a content inset of 44 leaves 0.
        // The boundary keeps a render error in this row from taking the whole screen down.
        return (
          <SectionErrorBoundary name="brands-quick-list">
            <BrandsQuickList
              headerInsets={{ left: safeArea.left - left, right: safeArea.right - right }}
              onSelectBrand={openBrand}
              onViewAllBrands={openAllBrands}
              onAmbientScroll={(offset) => scrollX.set(offset)}
              onAmbientPaletteChange={takePalette}
            />
          </SectionErrorBoundary>
        );
      case 'categorySectionHeader':
        return (
          <View style={styles.sectionHeader}>
            <SectionHeader density="compact" title={t('shopByCategory')} />
          </View>
        );
      case 'error':
        return <NameBrandError error={error} width={contentWidth} onRetry={retry} />;
      case 'skeleton':
        // One skeleton for each column, so that the placeholder row is as wide as a full row of
        // cards.
        return (
          <View style={cardRow}>
            {Array.from({ length: columns }, (_, column) => (
              <BrandCategoryCardSkeleton key={column} containerWidth={cardWidth} />
            ))}
          </View>
        );
      default:
        // Cards are keyed by column, not by category. When a cell is reused for another row, its
        // cards stay mounted and get new props, so any state held inside a card would pass to the
        // next category.
        return (
          <View style={cardRow}>
            {row.categories.map((category, column) => (
              <BrandCategoryCard
                key={column}
                categoryData={category}
                containerWidth={cardWidth}
                inGrid={columns > 1}
                onCategoryPress={openCategory}
                onBrandPress={openBrand}
                onDealPress={openDeal}
              />
            ))}
          </View>
        );
    }
  }

  // The rows wait for the deferred mount; until then the list is empty but already in place. A new
  // header height counts only if it is above 0 and differs by more than 1, so going from 120 to
  // 120.5 causes no render. The bottom padding leaves 100 beyond the safe area, or 16 with side
  // navigation: a safe area of 34 gives 134 or 50.
  return (
    <View style={styles.screen}>
      <NameBrandAmbient palette={palette} scrollX={scrollX} scrollY={scrollY} fades={isMounted} />
      <View style={[styles.area, { marginLeft: left, marginRight: right }]}>
        <NameBrandHeader
          categories={categories}
          scrollY={scrollY}
          onCategoryPress={openCategory}
          onLayout={({ nativeEvent: { layout } }) => {
            // A tab that is out of sight measures nothing.
            if (layout.height > 0 && Math.abs(layout.height - headerHeight) > 1)
              setHeaderHeight(layout.height);
          }}
        />
        <AnimatedFlashList
          ref={list}
          testID="name-brand-list"
          data={isMounted ? buildNameBrandRows(status, categories, columns) : []}
          renderItem={renderRow}
          keyExtractor={({ key }) => key}
          getItemType={({ _type }) => _type}
          drawDistance={150}
          maintainVisibleContentPosition={NO_ANCHOR}
          onScroll={onScroll}
          scrollEventThrottle={16}
          showsVerticalScrollIndicator={false}
          style={seenInPlace(headerHeight)}
          contentContainerStyle={{
            paddingTop: headerHeight + 4,
            paddingBottom: safeArea.bottom + (sideNavigation ? 16 : 100),
          }}
        />
      </View>
    </View>
  );
}

/**
 * CARD_GAP serves both as the gap between columns and as the padding under a row, which keeps the
 * spacing equal in both directions.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: NAME_BRANDS_SURFACE_COLOR },
  area: { flex: 1, overflow: 'hidden' },
  sectionHeader: { marginTop: 24, marginBottom: 4 },
  cardRow: {
    flexDirection: 'row',
    alignSelf: 'center',
    gap: CARD_GAP,
    paddingBottom: CARD_GAP,
  },
});
