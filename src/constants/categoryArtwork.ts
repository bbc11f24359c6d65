import { artworkAddress } from '@korvanta/constants/artwork';
import { ownEntry } from '@korvanta/utils/ownEntry';

import { AISLE_KEYS, AISLE_SUBCATEGORY_KEYS, SUBCATEGORY_KEYS } from './categoryArtworkKeys';

type Pictures = Readonly<Record<string, string>>;

const pictures = (keys: readonly string[], addressOf: (key: string) => string): Pictures =>
  Object.fromEntries(keys.map((key) => [key, addressOf(key)]));

export const CATEGORY_DEFAULT_ICONS = pictures(Object.keys(AISLE_KEYS), (key) =>
  artworkAddress('category', key),
);

export const SUBCATEGORY_ICONS = pictures(SUBCATEGORY_KEYS, (key) => artworkAddress('subcategory', key));

/** Entries that show the picture of the subcategory of their name; a bare name stands for all of its entries. */
const SHOWN_AS_SUBCATEGORY = [
  'beauty',
  'snacks',
  'sports/clothing',
  'tech/accessories',
  "shave-and-hair-removal/men's",
  "fragrance/women's",
];

/** Aisles that the catalog knows by two names. */
const SAME_AISLE: Readonly<Record<string, string>> = {
  'cell-phones-and-accessories': 'cases-holsters-and-sleeves',
  'camera-photo-and-video': 'camera-and-photo',
  'televisions-and-video': 'television-and-video',
  'gps-and-navigation': 'car-and-vehicle-electronics',
};

function addressIn(table: string, parent: string, key: string): string {
  const isShared = SHOWN_AS_SUBCATEGORY.includes(parent) || SHOWN_AS_SUBCATEGORY.includes(`${parent}/${key}`);
  return (isShared && SUBCATEGORY_ICONS[key]) || artworkAddress(`${table}/${parent}`, SAME_AISLE[key] ?? key);
}

const picturesByParent = (
  table: string,
  keys: Record<string, string[]>,
): Readonly<Record<string, Pictures>> =>
  Object.fromEntries(
    Object.entries(keys).map(([parent, own]) => [
      parent,
      pictures(own, (key) => addressIn(table, parent, key)),
    ]),
  );

export const CATEGORY_AISLE_ICONS = picturesByParent('aisle', AISLE_KEYS);

export const AISLE_SUBCATEGORY_ICONS = picturesByParent('subcategory', AISLE_SUBCATEGORY_KEYS);

export const getCategoryDefaultIcon = (categorySlug: string): string | undefined =>
  ownEntry(CATEGORY_DEFAULT_ICONS, categorySlug);

export const getCategoryAisleIcon = (categorySlug: string, aisleKey: string): string | undefined =>
  ownEntry(ownEntry(CATEGORY_AISLE_ICONS, categorySlug), aisleKey);

export const getSubcategoryIcon = (subcategoryKey: string, aisleKey?: string): string | undefined =>
  ownEntry(ownEntry(AISLE_SUBCATEGORY_ICONS, aisleKey), subcategoryKey) ??
  ownEntry(SUBCATEGORY_ICONS, subcategoryKey);
