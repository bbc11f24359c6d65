import type { Collection } from '@korvanta/api';

type CollectionChromePresentation = 'colorFade' | 'solid';

export const NO_SURFACE_COLOR = '#fff';

export const getCollectionChromePresentation = (
  collection: Pick<Collection, 'slug'> | null | undefined,
): CollectionChromePresentation => (collection?.slug === 'harlid_reports' ? 'solid' : 'colorFade');

/** True of the name brands of one category. */
export const shouldScrollCollectionSubcategoryPills = (slug: string | null | undefined): boolean =>
  !!slug?.startsWith('name_brand_') && slug !== 'name_brand_steals' && slug !== 'name_brand_deals';

export function getCollectionSurfaceBackgroundColor(
  collection: Pick<Collection, 'metadata'> | null | undefined,
): string {
  const metadata = collection?.metadata;
  return (
    metadata?.linearGradientConfig?.stops?.[0]?.color ||
    metadata?.seasonalLinearGradientConfig?.stops?.[0]?.color ||
    metadata?.linearGradient?.[0] ||
    metadata?.color ||
    NO_SURFACE_COLOR
  );
}

const comparableTitle = (title: string) =>
  title
    .replace(/\s*\(promo codes?\)\s*/gi, '')
    .replaceAll('&', 'and')
    .toLowerCase()
    .replace(/[^a-z0-9]/g, '');

/** A category of promo codes borrows the artwork of the ordinary collection of the same title. */
export function resolveCollectionVisualSource(
  collection: Collection,
  collections: readonly Collection[],
): Collection {
  if (!collection.slug.startsWith('promo_codes_')) return collection;
  const title = comparableTitle(collection.title);
  const lender = collections.find(
    (other) =>
      other.slug !== collection.slug &&
      !other.types?.includes('promo_codes') &&
      comparableTitle(other.title) === title,
  );
  if (!lender) return collection;
  return {
    ...collection,
    image: lender.image || collection.image,
    metadata: { ...collection.metadata, ...lender.metadata },
  };
}

/** The title on one line; the shorter one, where there are two. */
export const getCollectionDisplayTitle = (
  collection: Partial<Pick<Collection, 'title' | 'alternativeTitle'>> | null | undefined,
): string => (collection?.alternativeTitle || collection?.title || '').replaceAll('\n', ' ');
