import { router } from 'expo-router';

import { CollectionSection } from '@/components/collection-section/CollectionSection';
import { SectionErrorBoundary } from '@/components/design-system/SectionErrorBoundary';
import type { HomeTopCollectionConfig } from '@/constants/homeCollections';
import { useBoardTitle } from '@/hooks/useBoardTitle';
import { navigateToCollectionOnce } from '@/lib/collections/collectionNavigation';
import { runWithNavigationLock } from '@/lib/navigation/navigation-lock';
import type { Collection } from '@korvanta/api';

import { useRefreshCount } from '../useRefreshCount';
import { RecentlyViewedSection } from './RecentlyViewedSection';

const from = 'home_top_collections_section';

function viewAll(collection: Collection) {
  if (collection.slug === 'top_50')
    router.push({ pathname: '/(tabs)/top', params: { from, resetToTop50: 'true' } });
  else if (collection.slug !== 'top50_promo_codes') navigateToCollectionOnce(router, collection, { from });
  else
    runWithNavigationLock(() => router.navigate({ pathname: '/(tabs)/home/promo-codes', params: { from } }));
}

/** One shelf of the home tab. Under the top deals stands what the shopper looked at last. */
export function HomeTopCollectionSection({ collection }: { collection: HomeTopCollectionConfig }) {
  const titleOf = useBoardTitle();
  const refreshCount = useRefreshCount();
  return (
    <>
      <CollectionSection
        {...collection}
        title={titleOf(collection)}
        analyticsSource={from}
        refreshTrigger={refreshCount}
        headerDensity="tight"
        onSelect={viewAll}
      />
      {collection.slug === 'top_50' && (
        <SectionErrorBoundary name="keep-shopping">
          <RecentlyViewedSection />
        </SectionErrorBoundary>
      )}
    </>
  );
}
