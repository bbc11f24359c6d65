import { FlashList } from '@shopify/flash-list';
import { useNavigation, useRouter } from 'expo-router';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { useTranslations } from 'use-intl';

import { ContentState } from '@/components/design-system/ContentState';
import { Colors } from '@/components/design-system/layout/Colors';
import { SafeAreaView } from '@/components/design-system/layout/SafeAreaView';
import { LinearGradient } from '@/components/design-system/LinearGradient';
import { BrandedPullToRefresh } from '@/components/design-system/pull-to-refresh/BrandedPullToRefresh';
import { SectionHeader } from '@/components/design-system/SectionHeader';
import { TitleBar } from '@/components/design-system/TitleBar';
import { CollectionCard } from '@/components/search/CollectionCard';
import { goBackWithinTabStack, usePopToTopOnSameTabPress } from '@/components/tab-bar/tabStack';
import { FASHION_ENTRY_COLLECTION, hasFashionEntry } from '@/constants/fashion';
import { HOUSEHOLD_FEATURED_COLLECTION_SLUG } from '@/constants/householdFeatured';
import { useAnalytics } from '@/hooks/useAnalytics';
import { useAnalyticsSource } from '@/hooks/useAnalyticsSource';
import { useCollectionGroups } from '@/hooks/useCollectionGroups';
import { navigateToCollection } from '@/lib/collections/collectionNavigation';
import { pushOnce } from '@/lib/navigation/moves';
import { acquireNavigationLock } from '@/lib/navigation/navigation-lock';
import type { Collection } from '@korvanta/api';

import { CollectionCardRow } from './hub/CollectionCardRow';

const NO_ANCHOR = { disabled: true };

/** The hub: every curated collection of the market. */
export function CollectionsScreen() {
  usePopToTopOnSameTabPress('home');
  const t = useTranslations('components.pages.homeCollections');
  const common = useTranslations('common');
  const router = useRouter();
  const navigation = useNavigation();
  const { track } = useAnalytics();
  const { getCurrentSource, getCurrentSourcePathBreakdown } = useAnalyticsSource();
  const {
    featuredCollections,
    regularCollections,
    trendingCollections,
    loading,
    hasFailed,
    retry,
    refreshing,
    onRefresh,
  } = useCollectionGroups();
  const tiles = hasFashionEntry(regularCollections)
    ? regularCollections
    : [FASHION_ENTRY_COLLECTION, ...regularCollections];

  const sourceOf = (target: string) => ({
    source: getCurrentSource(),
    source_path_breakdown: getCurrentSourcePathBreakdown([target]),
  });

  function openCollection(collection: Collection) {
    if (!acquireNavigationLock()) return;
    const source = sourceOf(collection.slug);
    track('clicked_collection', { collection_slug: collection.slug, ...source });
    navigateToCollection(router, collection, { from: source.source_path_breakdown });
  }

  function openCard(collection: Collection) {
    if (collection.slug !== HOUSEHOLD_FEATURED_COLLECTION_SLUG) return openCollection(collection);
    const source = sourceOf('household');
    if (pushOnce('/household')) track('clicked_household_section', source);
  }

  return (
    <SafeAreaView style={styles.screen}>
      <TitleBar
        title={t('title')}
        onBack={() => goBackWithinTabStack(navigation, router, '/(tabs)/home')}
        backTestID="collections-back-button"
      />
      {loading ? (
        <ActivityIndicator size="large" color={Colors.light.tint} style={styles.spinner} />
      ) : hasFailed ? (
        <ContentState
          kind="error"
          title={common('pageLoadFailed')}
          description={common('retryDescription')}
          action={{ label: common('tryAgain'), onPress: retry }}
        />
      ) : (
        <BrandedPullToRefresh refreshing={refreshing} onRefresh={onRefresh}>
          {({ androidPullStyle: _pullStyle, ...scrollProps }) => (
            <FlashList
              {...scrollProps}
              testID="collections-hub"
              data={tiles}
              numColumns={2}
              keyExtractor={({ slug }) => slug}
              renderItem={({ item, index }) => (
                <View style={index % 2 ? styles.rightTile : styles.leftTile}>
                  <CollectionCard
                    collection={item}
                    onPress={openCollection}
                    GradientComponent={LinearGradient}
                  />
                </View>
              )}
              ListHeaderComponent={
                <>
                  <CollectionCardRow
                    title={t('featuredCollections')}
                    collections={featuredCollections}
                    onPress={openCard}
                    snaps
                  />
                  <SectionHeader title={t('categories')} />
                </>
              }
              ListFooterComponent={
                <CollectionCardRow
                  title={t('trendingCollections')}
                  collections={trendingCollections}
                  onPress={openCard}
                />
              }
              drawDistance={400}
              maintainVisibleContentPosition={NO_ANCHOR}
              showsVerticalScrollIndicator={false}
              contentContainerStyle={styles.content}
            />
          )}
        </BrandedPullToRefresh>
      )}
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: Colors.light.background },
  spinner: { flex: 1 },
  content: { paddingBottom: 80 },
  leftTile: { paddingLeft: 16, paddingRight: 5 },
  rightTile: { paddingLeft: 5, paddingRight: 16 },
});
