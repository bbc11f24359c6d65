import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTranslations } from 'use-intl';

import { DealListSkeleton } from '@/components/deal-list/DealListSkeleton';
import { ContentState } from '@/components/design-system/ContentState';
import { Grid, Heart, Store } from '@/components/design-system/icons';
import { SafeAreaView } from '@/components/design-system/layout/SafeAreaView';
import { useAuth } from '@/hooks/useAuth';
import { useCollections } from '@/hooks/useCollections';
import { useFavorites } from '@/hooks/useFavorites';
import { useSelectedMarket } from '@/hooks/useMarketplace';
import { goBackOr } from '@/lib/navigation/moves';
import { useAuthSheetStore } from '@/stores/auth-sheet-store';

import { FavoritesEmptyState } from './FavoritesEmptyState';
import {
  FAVORITES_NO_TABS_HEADER_HEIGHT,
  FavoritesScreenHeader,
  useHeaderScroll,
} from './FavoritesScreenHeader';
import { BrandsTab } from './screen/BrandsTab';
import { CollectionsTab } from './screen/CollectionsTab';
import { DealsTab } from './screen/DealsTab';
import { useFollowedBrands } from './screen/useFollowedBrands';
import { useLikedSection } from './screen/useLikedSection';
import { useFavoritesFeed } from './useFavoritesFeed';

type Tab = 'deals' | 'collections' | 'brands';

const ALL_COLLECTIONS = { types: [], includeDeals: false };

const goBack = () => goBackOr('/(tabs)/profile');

/** What the shopper likes and follows. It starts afresh for another market or shopper. */
export function FavoritesScreen() {
  const userId = useAuth().user?.id;
  return <FavoritesScreenContent key={`${useSelectedMarket()}:${userId}`} userId={userId} />;
}

function FavoritesScreenContent({ userId }: { userId: string | undefined }) {
  const t = useTranslations('components.pages.favorites');
  const common = useTranslations('common');
  const { brands, categories, isLoading, hasFailed, refresh } = useFavorites();
  const { collections } = useCollections(ALL_COLLECTIONS);
  const liked = useLikedSection(userId);
  const feed = useFavoritesFeed({ ownerId: userId });
  const { scrollY, scrollProps } = useHeaderScroll();
  const [tab, setTab] = useState<Tab>();
  const followedBrands = useFollowedBrands(tab === 'brands');

  const isReady = liked.settled && !isLoading;
  const followCount = brands.length + categories.length;
  // With a part that could not be loaded, the rest would look like all that is left.
  const savedCount = liked.likesFailed || hasFailed ? 0 : liked.count + followCount;
  // The first tab with something on it; from then on only a press changes the tab.
  if (!tab && isReady) {
    if (liked.isShown || followCount === 0) setTab('deals');
    else setTab(categories.length > 0 ? 'collections' : 'brands');
  }

  function chooseTab(chosen: Tab) {
    scrollY.set(0);
    setTab(chosen);
    if (chosen === 'brands') followedBrands.retry();
  }

  function renderBody() {
    if (!userId) {
      return (
        <FavoritesEmptyState
          title={t('loginPrompt')}
          body={t('emptyBody')}
          ctaLabel={t('loginCta')}
          onCtaPress={() => useAuthSheetStore.getState().presentAuthSheet('register')}
          topChromeHeight={FAVORITES_NO_TABS_HEADER_HEIGHT}
        />
      );
    }
    if (!isReady) return <DealListSkeleton />;
    if (hasFailed && tab !== 'deals') {
      return (
        <ContentState
          kind="error"
          title={t('errorTitle')}
          description={common('retryDescription')}
          action={{ label: t('retry'), onPress: refresh }}
        />
      );
    }
    if (tab === 'collections') return <CollectionsTab collections={collections} scrollProps={scrollProps} />;
    if (tab === 'brands') return <BrandsTab entries={followedBrands.entries} scrollProps={scrollProps} />;
    return <DealsTab liked={liked} feed={feed} followsAnything={followCount > 0} scrollProps={scrollProps} />;
  }

  return (
    <SafeAreaView edges={['top', 'left', 'right']} style={styles.screen}>
      <FavoritesScreenHeader<Tab>
        title={t('title')}
        countLabel={savedCount > 0 ? t('savedCount', { count: savedCount }) : undefined}
        onBack={goBack}
        tabs={[
          { value: 'deals', label: t('tabs.deals'), icon: Heart },
          { value: 'collections', label: t('tabs.collections'), icon: Grid },
          { value: 'brands', label: t('tabs.brands'), icon: Store },
        ]}
        activeTab={tab ?? 'deals'}
        onTabChange={chooseTab}
        scrollY={scrollY}
        showTabs={!!userId}
      />
      <View style={styles.body}>{renderBody()}</View>
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: '#FFFFFF' },
  body: { flex: 1, overflow: 'hidden' },
});
