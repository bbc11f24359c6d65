import { getCategoryLandingConfig } from '@/constants/categoryLandings';

const SEPARATOR = '::';

const colorParam = (color?: string) => (color ? { color } : {});

export function getCategoryRootHref(landingSlug: string, color?: string) {
  const slug = getCategoryLandingConfig(landingSlug)?.slug;
  return slug ? { pathname: `/${slug}` as const, params: colorParam(color) } : null;
}

export function getCategoryAisleHref(landingSlug: string, aisleSlug: string, color?: string) {
  const slug = getCategoryLandingConfig(landingSlug)?.slug;
  return slug
    ? { pathname: `/${slug}/[aisleSlug]` as const, params: { aisleSlug, ...colorParam(color) } }
    : null;
}

export function getCategorySubcategoryHref(landingSlug: string, params: Record<string, string | undefined>) {
  const slug = getCategoryLandingConfig(landingSlug)?.slug;
  return slug ? { pathname: `/${slug}/subcategory` as const, params } : null;
}

/** The slug under which a subcategory's page is kept as a favourite. */
export const buildSubcategoryFavoriteSlug = (
  landingSlug: string,
  aisleSlug: string,
  subcategoryName: string,
) => [landingSlug, aisleSlug, subcategoryName].join(SEPARATOR);

/** A slug that names no landing is one of the household's. */
export function parseSubcategoryFavoriteSlug(slug: string) {
  const pieces = slug.split(SEPARATOR);
  const [landingSlug = '', aisleSlug = '', ...name] = pieces.length >= 3 ? pieces : ['household', ...pieces];
  return { landingSlug, aisleSlug, subcategoryName: name.join(SEPARATOR) };
}
