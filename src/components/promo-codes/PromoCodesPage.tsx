import { useRouter } from 'expo-router';
import { useRef, useState } from 'react';
import { useTranslations } from 'use-intl';

import { usePromoCodeRevealController } from '@/components/deal-card/usePromoCodeRevealController';
import { PromoVideoSheet, type PromoVideoSheetHandle } from '@/components/deal-handoff/PromoVideoSheet';
import { IconAction } from '@/components/design-system/icon-action';
import { SearchIcon } from '@/components/design-system/icons';
import { INTERACTIVE_ICON_COLOR, INTERACTIVE_ICON_SIZE } from '@/components/design-system/interactiveIcon';
import { SectionHeader } from '@/components/design-system/SectionHeader';
import { TitleBar } from '@/components/design-system/TitleBar';
import { HomeScreen } from '@/components/home/HomeScreen';
import { usePopToTopOnSameTabPress } from '@/components/tab-bar/tabStack';
import { useCollections } from '@/hooks/useCollections';
import { useFocusedAppActivity } from '@/hooks/useFocusedAppActivity';
import { useMarketplaceCapabilities } from '@/hooks/useMarketplace';
import { navigateToCollectionOnce } from '@/lib/collections/collectionNavigation';
import { goBackOr, pushOnce } from '@/lib/navigation/moves';

import { FeaturedPromoCarousel, FeaturedPromoCarouselSkeleton } from './FeaturedPromoCarousel';
import { PromoCategoryCarousel, PromoCategoryPlaceholders } from './PromoCategoryCarousel';
import { PROMO_PAGE_SOURCE, sortPromoCollections } from './promoPage';
import { PromoTutorialBanner } from './PromoTutorialBanner';

const PROMO_COLLECTIONS = { types: ['promo_codes'], includeDeals: true };
const EDGES = ['top'] as const;
const FROM = { from: PROMO_PAGE_SOURCE };

/** Unlike a category of promo codes, this page lists those of every store. */
const FILTERS = {
  specialOffers: {
    hasPromoCode: true,
    hasCoupon: false,
    hasLightningDeal: false,
    hasPriceDrop: false,
    hasBrandDeal: false,
  },
};
const LOCKS = { specialOffers: true };

const LOADING_SECTIONS = [
  { key: 'loading-featured', element: <FeaturedPromoCarouselSkeleton /> },
  { key: 'loading-categories', element: <PromoCategoryPlaceholders /> },
];

/** The home feed with nothing but promo codes, under the best codes and their categories. */
export function PromoCodesPage() {
  usePopToTopOnSameTabPress('home');
  const t = useTranslations('components.pages.promoCodes');
  const router = useRouter();
  const videoSheet = useRef<PromoVideoSheetHandle>(null);
  const reveals = usePromoCodeRevealController();
  const [refreshCount, setRefreshCount] = useState(0);
  const { collections, isLoading, retry } = useCollections(PROMO_COLLECTIONS);
  const { featured, categories } = sortPromoCollections(collections, useMarketplaceCapabilities());

  useFocusedAppActivity((event) => {
    if (event.type === 'background' || (event.type === 'network' && !event.isOnline)) return;
    setRefreshCount((count) => count + 1);
    void retry();
  });

  const showVideo = () => videoSheet.current?.present();
  const sections = [
    { key: 'tutorial-banner', element: <PromoTutorialBanner onPress={showVideo} /> },
    featured && {
      key: 'featured',
      element: (
        <FeaturedPromoCarousel
          collection={featured}
          refreshTrigger={refreshCount}
          promoRevealController={reveals}
        />
      ),
    },
    categories.length > 0 && {
      key: 'promo-categories',
      element: (
        <>
          <SectionHeader density="compact" title={t('browseByCategory')} />
          <PromoCategoryCarousel
            collections={categories}
            onSelect={(category) => navigateToCollectionOnce(router, category, FROM)}
          />
        </>
      ),
    },
  ].flatMap((section) => section || []);

  return (
    <>
      <HomeScreen
        showSearchBar={false}
        pageHeaderContent={PromoCodesHeader}
        homeContentSections={isLoading ? LOADING_SECTIONS : sections}
        disableRefreshControl
        disableAmbient
        scrollViewEdges={EDGES}
        fixedAmbientColor="#D4E9D6"
        initialFilters={FILTERS}
        lockedFilters={LOCKS}
      />
      <PromoVideoSheet ref={videoSheet} />
    </>
  );
}

function PromoCodesHeader() {
  const t = useTranslations('components.pages.promoCodes');
  const common = useTranslations('common');
  const openSearch = () => pushOnce({ pathname: '/search-landing', params: FROM });
  return (
    <TitleBar
      title={t('breadcrumbCurrent')}
      onBack={() => goBackOr('/(tabs)/home')}
      action={
        <IconAction accessibilityLabel={common('searchEllipsis')} onPress={openSearch}>
          <SearchIcon size={INTERACTIVE_ICON_SIZE} color={INTERACTIVE_ICON_COLOR} />
        </IconAction>
      }
    />
  );
}
