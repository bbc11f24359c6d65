import { useEffect, useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedScrollHandler, useSharedValue } from 'react-native-reanimated';

import { SafeAreaView } from '@/components/design-system/layout/SafeAreaView';
import { useAuth } from '@/hooks/useAuth';
import { useMarketplaceCapabilities } from '@/hooks/useMarketplace';
import { keepFocusProps } from '@/lib/platform/keyboard-and-reader/keepFocus';

import { buildLandingRows, withFashionFirst } from './landing/landingRows';
import { LANDING_WIDTH, SearchBarHeader } from './landing/SearchBarHeader';
import { NoSuggestions, SuggestionList } from './landing/SuggestionList';
import { useSearchLanding } from './landing/useSearchLanding';
import { useSuggestionSlate } from './landing/useSuggestionSlate';
import { CollectionsPreview } from './suggestions/CollectionsPreview';
import { SearchDiscoveryContent } from './suggestions/SearchDiscoveryContent';
import { SearchLoadingState } from './suggestions/searchStates';
import { useSearchPlaceholder } from './useSearchPlaceholder';
import { useSearchRouteParams } from './useSearchRouteParams';

const EDGES = ['top', 'left', 'right'] as const;

/** Where a search is typed. */
export function SearchLandingScreen() {
  const { category, categoryTitle } = useSearchRouteParams();
  const { user } = useAuth();
  return (
    <SafeAreaView edges={EDGES} style={styles.screen}>
      <SearchLandingScreenContent key={user?.id} category={category} categoryTitle={categoryTitle} />
    </SafeAreaView>
  );
}

function SearchLandingScreenContent(scope: { category?: string; categoryTitle?: string }) {
  const placeholder = useSearchPlaceholder(scope);
  const { features } = useMarketplaceCapabilities();
  const { preview, isScoped, ...actions } = useSearchLanding(scope);
  const { query, isLongEnough, isFetchingSuggestions, trendingSearches, isLoadingCollections } = preview;
  const rows = buildLandingRows(preview, isScoped);
  useSuggestionSlate(preview, rows);

  const scrollY = useSharedValue(0);
  const onScroll = useAnimatedScrollHandler((event) => scrollY.set(event.contentOffset.y));
  // Each of these is a new body, which begins at its top.
  const bodyKey = isLongEnough ? rows.length : 'discovery';
  useEffect(() => scrollY.set(0), [bodyKey, scrollY]);

  const hasCollections = !isScoped && features.curated_collections;
  const collections = useMemo(() => withFashionFirst(preview.collections), [preview.collections]);

  return (
    <>
      <SearchBarHeader
        query={query}
        placeholder={placeholder}
        isFetchingSuggestions={isFetchingSuggestions}
        scrollY={scrollY}
        setQuery={actions.setQuery}
        setIsFocused={preview.setIsFocused}
        onSubmit={actions.submit}
        onClose={actions.close}
      />
      <View {...keepFocusProps} key={bodyKey} style={styles.body}>
        {!isLongEnough ? (
          <Animated.ScrollView
            onScroll={onScroll}
            scrollEventThrottle={16}
            keyboardShouldPersistTaps="handled"
            keyboardDismissMode="on-drag"
            contentContainerStyle={styles.discovery}
          >
            <SearchDiscoveryContent
              isReady={!hasCollections || (!isLoadingCollections && trendingSearches.length > 0)}
              recentSearches={preview.recentSearches}
              onRecentPress={actions.pressRecent}
              onRemoveRecent={actions.removeRecent}
              onClearAllRecent={actions.clearRecent}
              trendingSearches={trendingSearches}
              onTrendingPress={actions.pressTrending}
            >
              {hasCollections && (
                <CollectionsPreview
                  collections={collections}
                  isLoadingCollections={isLoadingCollections}
                  onCollectionPress={actions.pressCollection}
                />
              )}
            </SearchDiscoveryContent>
          </Animated.ScrollView>
        ) : rows.length > 0 ? (
          <SuggestionList
            rows={rows}
            query={query}
            onPress={actions.pressRow}
            onRemoveRecent={actions.removeRecent}
            onScroll={onScroll}
          />
        ) : isFetchingSuggestions ? (
          <SearchLoadingState />
        ) : (
          <NoSuggestions trendingSearches={trendingSearches} onTrendingPress={actions.pressTrending} />
        )}
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: '#fff' },
  body: { flex: 1, width: '100%', maxWidth: LANDING_WIDTH, alignSelf: 'center' },
  discovery: { flexGrow: 1, paddingBottom: 24 },
});
