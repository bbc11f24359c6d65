import type { FlashListRef } from '@shopify/flash-list';
import { useQuery } from '@tanstack/react-query';
import { useFocusEffect, useLocalSearchParams } from 'expo-router';
import { useCallback, useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useAnimatedScrollHandler, useSharedValue } from 'react-native-reanimated';
import { useTranslations } from 'use-intl';

import { PinnedHeader, seenInPlace } from '@/components/category/PinnedHeader';
import { greys } from '@/components/design-system/greys';
import { AnimatedFlashList } from '@/components/design-system/layout/AnimatedFlashList';
import { BrandedPullToRefresh } from '@/components/design-system/pull-to-refresh/BrandedPullToRefresh';
import { SectionErrorBoundary } from '@/components/design-system/SectionErrorBoundary';
import { FASHION_ENTRY_COLLECTION, type FashionSection, getFashionSections } from '@/constants/fashion';
import { useAnalytics } from '@/hooks/useAnalytics';
import { useSelectedMarket } from '@/hooks/useMarketplace';
import { useStableHandler } from '@/hooks/useStableHandler';
import { getCollectionSurfaceBackgroundColor } from '@/lib/collections/collectionPresentation';
import { goBackOr, pushOnce } from '@/lib/navigation/moves';
import { firstRouteParam } from '@/lib/navigation/routeParams';
import { addBackListener } from '@/lib/platform/backButton';
import { queryClient } from '@/lib/queryClient';

import { clearFashionDealsCache, fashionChildrenQuery, fashionPreviewsQuery } from './fashionQueries';
import { findAudience, getFashionPreviewImages } from './fashionRules';
import { FashionAisleCard } from './landing/FashionAisleCard';
import { FashionLandingHeader, type FashionScope } from './landing/FashionLandingHeader';
import { FashionTiles } from './landing/FashionTiles';
import { TopFashionDeals } from './landing/TopFashionDeals';

const SOURCE = 'fashion_landing';
const REFRESH_SIGN_MS = 600;
const NO_ANCHOR = { disabled: true };

export function FashionScreen() {
  const initialScope = findAudience(firstRouteParam(useLocalSearchParams().audience))?.key ?? 'all';
  return <FashionLanding key={initialScope} initialScope={initialScope} />;
}

/** All audiences, or the aisles and top deals of one: the shopper changes between them in place. */
function FashionLanding({ initialScope }: { initialScope: FashionScope }) {
  const t = useTranslations('components.fashion');
  const { track } = useAnalytics();
  const market = useSelectedMarket();
  const list = useRef<FlashListRef<FashionSection>>(null);
  const scrollY = useSharedValue(0);
  const onScroll = useAnimatedScrollHandler(({ contentOffset }) => scrollY.set(contentOffset.y));
  const [scope, setScope] = useState(initialScope);
  const [headerHeight, setHeaderHeight] = useState(0);
  const [isRefreshing, setIsRefreshing] = useState(false);
  const { data: previews, refetch } = useQuery(fashionPreviewsQuery(market), queryClient);
  const sections = getFashionSections(scope, t);
  const audience = findAudience(scope);

  const changeScope = useStableHandler((next: FashionScope) => {
    setScope(next);
    track('clicked_fashion_audience', { audience: next, source: SOURCE });
    list.current?.scrollToOffset({ offset: 0, animated: false });
  });

  function openSection({ audience: key, targetAudience, aisle }: FashionSection) {
    const browse = { pathname: '/fashion/browse', params: { audience: key, aisle: aisle.slug } } as const;
    if (!targetAudience && !pushOnce(browse)) return;
    track('clicked_fashion_aisle', { aisle_slug: aisle.slug, audience: key, source: SOURCE });
    if (targetAudience) changeScope(targetAudience);
  }

  function refresh() {
    setIsRefreshing(true);
    void clearFashionDealsCache();
    void refetch();
    setTimeout(() => setIsRefreshing(false), REFRESH_SIGN_MS);
  }

  // The backend is slow over the fashion tree when it is first asked.
  useEffect(() => {
    audience?.topPaths.forEach((path) => void queryClient.prefetchQuery(fashionChildrenQuery(market, path)));
  }, [audience, market]);

  useFocusEffect(
    useCallback(() => {
      if (!audience) return;
      return addBackListener(() => {
        changeScope('all');
        return true;
      });
    }, [audience, changeScope]),
  );

  const head = (
    <View key={scope} style={{ paddingTop: headerHeight }}>
      <FashionTiles sections={sections} previews={previews} onPress={openSection} />
      {audience && (
        <SectionErrorBoundary name="Top fashion deals">
          <TopFashionDeals audience={audience} />
        </SectionErrorBoundary>
      )}
    </View>
  );

  return (
    <View style={styles.screen}>
      <PinnedHeader
        color={getCollectionSurfaceBackgroundColor(FASHION_ENTRY_COLLECTION)}
        scrollY={scrollY}
        onHeightChange={setHeaderHeight}
      >
        <FashionLandingHeader
          scope={scope}
          scrollY={scrollY}
          onBack={() => (audience ? changeScope('all') : goBackOr('/(tabs)/home'))}
          onScopeChange={changeScope}
        />
      </PinnedHeader>
      <BrandedPullToRefresh
        refreshing={isRefreshing}
        onRefresh={refresh}
        animatedOnScroll={onScroll}
        indicatorTopInset={headerHeight}
        style={seenInPlace(headerHeight)}
      >
        {({ androidPullStyle: _pullStyle, ...scrollProps }) => (
          <AnimatedFlashList
            {...scrollProps}
            ref={list}
            data={sections}
            keyExtractor={({ key }) => key}
            renderItem={({ item }) => (
              <FashionAisleCard
                section={item}
                previewImages={getFashionPreviewImages(previews, item.aisle.paths)}
                onPress={openSection}
              />
            )}
            ListHeaderComponent={head}
            maintainVisibleContentPosition={NO_ANCHOR}
            showsVerticalScrollIndicator={false}
            contentContainerStyle={styles.content}
            testID="fashion-list"
          />
        )}
      </BrandedPullToRefresh>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: greys.page },
  content: { paddingBottom: 90 },
});
