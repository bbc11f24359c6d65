import type { Collection } from '@korvanta/api';

/** What a list of deals needs to know of its collection. */
export type ListedCollection = Pick<Collection, 'slug' | 'types' | 'isCustomCollection' | 'isFilteredView'>;

type MaybeCollection = ListedCollection | null | undefined;

export const isPromoCodesCollection = (collection: MaybeCollection): boolean =>
  !!collection &&
  (['promo-codes', 'top50_promo_codes'].includes(collection.slug) ||
    collection.slug.startsWith('promo_codes_') ||
    !!collection.types?.includes('promo_codes'));

/** Made on the device for a brand; the catalog doesn't know it. */
export const isSyntheticBrandCollection = (collection: MaybeCollection): boolean =>
  !!collection && (collection.slug === 'name_brand_deals' || collection.slug.startsWith('name_brand::'));

/** Whether a request for deals names the collection; otherwise its filters alone make the list. */
export function shouldUseCollectionSlugForDeals(
  collection: MaybeCollection,
  filtersChanged: boolean,
): boolean {
  if (!collection || collection.isFilteredView || isSyntheticBrandCollection(collection)) return false;
  return !(filtersChanged && isPromoCodesCollection(collection));
}
