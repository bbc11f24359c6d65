import type { Collection } from '@korvanta/api';
import { ownEntry } from '@korvanta/utils/ownEntry';

export { getPromoCategoryTitle as cleanPromoCollectionTitle } from './promo-category-filters';

/** The names under which a summary counts; these are not the catalog's categories. */
export const PROMO_COLLECTION_COUNT_NAMES: Readonly<Record<string, string>> = {
  top50_promo_codes: 'Top Codes',
  promo_codes_tech: 'Tech',
  promo_codes_beauty: 'Beauty & Personal Care',
  promo_codes_home: 'Home',
  promo_codes_toys: 'Toys & Games',
  promo_codes_fitness: 'Health & Wellness',
  promo_codes_clothing: 'Clothing, Shoes & Jewelry',
  promo_codes_tools: 'Tools & Home Improvement',
  promo_codes_baby: 'Baby Products',
  promo_codes_sports: 'Sports & Outdoors',
  promo_codes_patio: 'Patio, Lawn & Garden',
  promo_codes_food: 'Food & Grocery',
  promo_codes_office: 'Office Products',
  promo_codes_arts: 'Arts & Crafts',
  promo_codes_pet: 'Pet Supplies',
  promo_codes_musical: 'Musical Instruments',
  promo_codes_automotive: 'Automotive',
};

export interface PromoCategoryCountSummary {
  categories?: { name: string; count: number }[];
}

export const getPromoCollectionImage = ({
  metadata,
  image,
}: Pick<Collection, 'metadata' | 'image'>): string | undefined =>
  [
    metadata?.iconURL,
    metadata?.imageURL,
    metadata?.backgroundImageURL,
    metadata?.graphic?.imageURL,
    image,
  ].find(Boolean);

export const getPromoCategoryCounts = (summary?: PromoCategoryCountSummary | null): Map<string, number> =>
  new Map(summary?.categories?.map(({ name, count }) => [name, count]));

export function getPromoCollectionDealCount(
  { slug, deals }: Pick<Collection, 'slug' | 'deals'>,
  counts: ReadonlyMap<string, number>,
): number {
  const name = ownEntry(PROMO_COLLECTION_COUNT_NAMES, slug);
  return (name ? counts.get(name) : undefined) ?? deals?.length ?? 0;
}
