import { Redirect, useLocalSearchParams } from 'expo-router';

import { useMarketplaceCapabilities } from '@/hooks/useMarketplace';
import { encodeCollectionParam } from '@/lib/collections/collectionNavigation';

export default function CollectionLayoutRedirect() {
  const { collection, ...params } = useLocalSearchParams<Record<string, string | string[]>>();
  const { features } = useMarketplaceCapabilities();
  // The router ignores a move to a screen that the market lacks, and this page would stay, blank.
  if (!features.curated_collections) return <Redirect href="/(tabs)/home" />;

  const [record] = [collection].flat();
  return (
    <Redirect
      href={{
        pathname: '/collection',
        params: { ...params, ...(record && { collection: encodeCollectionParam(record) }) },
      }}
    />
  );
}
