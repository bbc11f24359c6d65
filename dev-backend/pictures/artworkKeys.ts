import * as artwork from '@/constants/categoryArtwork';
import { artworkAddress } from '@korvanta/constants/artwork';

const TABLES = [
  artwork.CATEGORY_DEFAULT_ICONS,
  ...Object.values(artwork.CATEGORY_AISLE_ICONS),
  ...Object.values(artwork.AISLE_SUBCATEGORY_ICONS),
  artwork.SUBCATEGORY_ICONS,
  { fashion: artworkAddress('entry', 'fashion'), household: artworkAddress('entry', 'household') },
];

/** The key that each id of the app's artwork was made from. */
export const ARTWORK_KEYS = new Map(
  TABLES.flatMap((table) => Object.entries(table).map(([key, address]) => [address.split('/').at(-2), key])),
);
