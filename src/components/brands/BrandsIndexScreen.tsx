import { router, useLocalSearchParams } from 'expo-router';
import { useRef, useState } from 'react';
import { type FlatList, StyleSheet, View } from 'react-native';
import Animated, { useAnimatedScrollHandler, useSharedValue } from 'react-native-reanimated';
import { useTranslations } from 'use-intl';

import { SafeAreaView } from '@/components/design-system/layout/SafeAreaView';
import { useAnalytics } from '@/hooks/useAnalytics';
import { useAnalyticsSource } from '@/hooks/useAnalyticsSource';
import { useDevScrollRef } from '@/hooks/useDevScrollRef';
import { useFavorites } from '@/hooks/useFavorites';
import { navigateToBrandResults } from '@/lib/navigation/brandResults';
import { goBackOr } from '@/lib/navigation/moves';
import { acquireNavigationLock } from '@/lib/navigation/navigation-lock';
import { firstRouteParams } from '@/lib/navigation/routeParams';
import { triggerClockTick, triggerSelection } from '@/lib/platform/haptics';
import type { BrandSummary } from '@korvanta/api';
import { ALPHABET } from '@korvanta/utils/deals/brandGrouping';

import { AlphabetScrubber } from './all-brands/AlphabetScrubber';
import { type BrandIndexItem, type BrandsTab, buildBrandIndex } from './all-brands/brandIndex';
import { BrandsScreenHeader } from './all-brands/BrandsScreenHeader';
import { BrandsFailure, NoBrandResults, NoFollowedBrands } from './all-brands/emptyStates';
import { BrandIndexRow, LetterHeader, LoadingRows } from './all-brands/rows';
import { useAllBrands, useBrandSearch } from './all-brands/useBrands';

/** Every brand of the market: by letter, by its number of deals, by name, and those that the shopper follows. */
export function BrandsIndexScreen() {
  const t = useTranslations('components.pages.brands');
  const { track } = useAnalytics();
  const { getCurrentSource, getCurrentSourcePathBreakdown } = useAnalyticsSource();
  const params = firstRouteParams(useLocalSearchParams());
  const list = useRef<FlatList<BrandIndexItem>>(null);
  useDevScrollRef(list);
  const scrollY = useSharedValue(0);
  const onScroll = useAnimatedScrollHandler(({ contentOffset }) => scrollY.set(Math.max(0, contentOffset.y)));
  const [tab, setTab] = useState<BrandsTab>(params.tab === 'following' ? 'following' : 'alpha');
  const [query, setQuery] = useState('');

  const { brands, error, isLoading, retry } = useAllBrands();
  const search = useBrandSearch(query);
  const { results } = search;
  const follows = useFavorites();
  // A brand that was followed just now would look like all of them.
  const followed = follows.isLoading || follows.hasFailed ? [] : follows.brands;
  const { items, letterOffsets } = buildBrandIndex({ tab, brands, results, followed });
  const dealCount = brands.reduce((sum, brand) => sum + (brand.deals_count || 0), 0);
  const hasLetters = letterOffsets.size > 0;

  const scrollTo = (offset = 0) => list.current?.scrollToOffset({ offset, animated: false });

  function changeTab(next: BrandsTab) {
    triggerSelection();
    scrollY.set(0);
    setTab(next);
    scrollTo(0);
  }

  function openBrand({ brand_name: brandName, slug, color }: BrandSummary) {
    if (!acquireNavigationLock()) return;
    triggerSelection();
    const from = getCurrentSourcePathBreakdown([brandName]);
    track('clicked_brand', {
      brand_name: brandName,
      source: getCurrentSource(),
      source_path_breakdown: from,
    });
    navigateToBrandResults(router, { brandName, brandSlug: slug, color, from });
  }

  const renderItem = ({ item }: { item: BrandIndexItem }) =>
    'letter' in item ? (
      <LetterHeader letter={item.letter} />
    ) : (
      <BrandIndexRow
        brand={item.brand}
        rank={item.rank}
        dealsLabel={t('dealsCount', { count: item.brand.deals_count || 0 })}
        onPress={openBrand}
      />
    );

  function renderEmpty() {
    if (isLoading || search.isSearching) return <LoadingRows />;
    if (error) return <BrandsFailure error={error} onRetry={retry} />;
    if (search.error) return <BrandsFailure error={search.error} onRetry={search.retry} />;
    if (results) return <NoBrandResults query={query} />;
    if (tab !== 'following') return null;
    if (follows.isLoading) return <LoadingRows />;
    if (follows.hasFailed) return <BrandsFailure onRetry={follows.refresh} />;
    return <NoFollowedBrands onBrowse={() => changeTab('popular')} />;
  }

  return (
    <SafeAreaView edges={['top', 'left', 'right']} style={styles.screen}>
      <BrandsScreenHeader
        countLabel={brands.length > 0 ? t('summary', { brandCount: brands.length, dealCount }) : undefined}
        onBack={() => goBackOr('/(tabs)/name-brand-deals')}
        query={query}
        onQueryChange={(text) => {
          setQuery(text);
          scrollTo(0);
        }}
        autoFocus={params.autoFocus === 'true'}
        isSearching={search.isSearching}
        activeTab={tab}
        onTabChange={changeTab}
        showTabs={!results}
        scrollY={scrollY}
      />
      <View style={styles.listArea}>
        <Animated.FlatList
          ref={list}
          data={isLoading || error ? [] : items}
          renderItem={renderItem}
          getItemLayout={(_, index) => ({
            index,
            offset: items[index]?.offset ?? 0,
            length: items[index]?.length ?? 0,
          })}
          ListEmptyComponent={renderEmpty()}
          onScroll={onScroll}
          scrollEventThrottle={16}
          initialNumToRender={14}
          maxToRenderPerBatch={14}
          updateCellsBatchingPeriod={16}
          windowSize={10}
          keyboardShouldPersistTaps="handled"
          showsVerticalScrollIndicator={!hasLetters}
          contentContainerStyle={[styles.content, hasLetters && styles.besideLetters]}
          testID="brands-list"
        />
        {hasLetters && (
          <AlphabetScrubber
            letters={ALPHABET}
            availableLetters={new Set(letterOffsets.keys())}
            onSelectLetter={(letter) => scrollTo(letterOffsets.get(letter))}
            onScrub={triggerClockTick}
            accessibilityLabel={t('alphabetIndexAria')}
          />
        )}
      </View>
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: '#FFFFFF' },
  listArea: { flex: 1 },
  content: { flexGrow: 1, paddingBottom: 40 },
  besideLetters: { paddingRight: 28 },
});
