import { useWindowDimensions, View } from 'react-native';

import { getShelfGeometry } from '@/components/deal-card/shelfGeometry';
import type { HomeTopCollectionConfig } from '@/constants/homeCollections';

const HEADER_HEIGHT = 38;

/** Keeps a shelf's room while its code loads. */
export function ShelfPlaceholder({ collection }: { collection: HomeTopCollectionConfig }) {
  const { height } = getShelfGeometry(
    collection.cardPreset ?? 'promo-carousel',
    useWindowDimensions().width,
    'tight',
  );
  return <View style={{ height: HEADER_HEIGHT + height }} />;
}
