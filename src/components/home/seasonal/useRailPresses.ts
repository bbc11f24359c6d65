import { type Href, router } from 'expo-router';

import { useAnalytics } from '@/hooks/useAnalytics';
import { buildDealCardClickEvent } from '@/lib/analytics/dealCardClick';
import { navigateToCollection } from '@/lib/collections/collectionNavigation';
import { liveCollectionLink } from '@/lib/market-boards/links';
import { runWithNavigationLock } from '@/lib/navigation/navigation-lock';
import { safeLinkRoute } from '@/lib/navigation/routableHref';
import { isPromoCodesCard, seasonalName } from '@/lib/seasonal/cardContent';
import { dealActions } from '@/stores/selected-deal-store';
import type { Collection } from '@korvanta/api';
import type { ProductDeal } from '@korvanta/utils/deals/productDeal';

const SOURCE = 'seasonal_collections';

export function useRailPresses() {
  const analytics = useAnalytics();

  const openDeal = (deal: ProductDeal, collectionSlug: string, collectionTitle: string) =>
    runWithNavigationLock(() => {
      dealActions.setSelectedDeal(deal);
      dealActions.prepareFunnel(null);
      const address =
        deal.asin || !deal.deal_hash
          ? { asin: deal.asin || deal.id }
          : { asin: '_', dealHash: deal.deal_hash };
      router.navigate({ pathname: '/deal/[asin]', params: { ...address, collectionSlug, collectionTitle } });
      // The shopper's history is built from these properties.
      const from = { analyticsSource: SOURCE, sourcePathBreakdown: [SOURCE, collectionSlug] };
      analytics.track('clicked_deal_card', buildDealCardClickEvent({ deal, ...from }));
    });

  const openCollection = (collection: Collection) =>
    runWithNavigationLock(() => {
      const { slug, metadata } = collection;
      const link = metadata?.graphic?.link;
      analytics.track('clicked_collection', { collection_slug: slug, source: SOURCE });
      if (isPromoCodesCard(collection)) return router.navigate('/home/promo-codes');
      if (link?.startsWith('/')) return router.navigate(safeLinkRoute(liveCollectionLink(link)) as Href);
      const title = seasonalName(collection).replace(' Deals', '');
      navigateToCollection(
        router,
        { ...collection, title, buttonLabel: 'Shop Now' },
        { from: [SOURCE, slug] },
      );
    });

  const openAll = () =>
    runWithNavigationLock(() => {
      analytics.track('clicked_view_all_collections', { source: SOURCE });
      router.navigate('/(tabs)/home/collections');
    });

  return { openCollection, openDeal, openAll };
}
