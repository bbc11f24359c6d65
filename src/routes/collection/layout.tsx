import { Redirect, useLocalSearchParams } from 'expo-router';

import { encodeCollectionParam } from '@/lib/collections/collectionNavigation';

export default function CollectionLayoutRedirect() {
  const { collection, ...params } = useLocalSearchParams<Record<string, string | string[]>>();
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
