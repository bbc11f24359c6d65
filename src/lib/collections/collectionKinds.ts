import type { Collection } from '@korvanta/api';
import { isPromoCategorySlug } from '@korvanta/collections/promo-category-filters';

/** Of a collection that names several, the first of these counts. */
export const COLLECTION_KINDS = ['agentic', 'filtered', 'creator', 'name_brand'] as const;
export const COLLECTION_PLACEMENTS = ['seasonal', 'featured', 'regular', 'trending', 'partnerships'] as const;
/** A collection has at most one of these. */
export const PRIMARY_COLLECTION_PLACEMENTS: readonly string[] = [
  'regular',
  'featured',
  'trending',
  'partnerships',
];

type CollectionKind = (typeof COLLECTION_KINDS)[number];

type Typed = Pick<Collection, 'slug' | 'types'>;

export function getCollectionKind({ slug, types }: Typed): CollectionKind {
  if (isPromoCategorySlug(slug)) return 'filtered';
  return (
    COLLECTION_KINDS.find((kind) => types?.includes(kind)) ??
    (slug.startsWith('name_brand') ? 'name_brand' : 'agentic')
  );
}

export const getCollectionAdminTypeSet = (collection: Typed): Set<string> =>
  new Set(isPromoCategorySlug(collection.slug) ? [] : collection.types).add(getCollectionKind(collection));

export const getCollectionAdminTypes = (collection: Typed): string[] => [
  ...getCollectionAdminTypeSet(collection),
];

/** In the order of their positions there; those without one come last. */
export function getCollectionsForPlacement(
  collections: readonly Collection[],
  placement: string,
): Collection[] {
  const position = ({ typeOrderMap, type_order_map }: Collection) =>
    typeOrderMap?.[placement] ?? type_order_map?.[placement] ?? Number.MAX_SAFE_INTEGER;
  return collections
    .filter((collection) => getCollectionAdminTypeSet(collection).has(placement))
    .sort((one, other) => position(one) - position(other) || one.slug.localeCompare(other.slug));
}

export const getFeaturedCollections = (collections: readonly Collection[]): Collection[] =>
  getCollectionsForPlacement(collections, 'featured');

export const hasValidCollectionPlacements = (types: readonly string[]): boolean =>
  PRIMARY_COLLECTION_PLACEMENTS.filter((placement) => types.includes(placement)).length <= 1;

export const setCollectionPrimaryPlacement = (
  types: readonly string[],
  placement?: string | null,
): string[] => [
  ...types.filter((type) => !PRIMARY_COLLECTION_PLACEMENTS.includes(type)),
  ...(placement ? [placement] : []),
];

const LAST_TRENDING_POSITION = 999_999;

/** The three groups of the hub. A collection can stand in several. */
export function groupCollections(collections: readonly Collection[]) {
  const ofType = (type: string) => collections.filter(({ types }) => types?.includes(type));
  const position = ({ typeOrderMap }: Collection) => typeOrderMap?.trending ?? LAST_TRENDING_POSITION;
  return {
    featuredCollections: getFeaturedCollections(collections),
    regularCollections: ofType('regular'),
    trendingCollections: ofType('trending').sort((one, other) => position(one) - position(other)),
  };
}
