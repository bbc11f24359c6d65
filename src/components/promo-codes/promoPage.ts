import type { Collection } from '@korvanta/api';
import { getPromoCategoryHref } from '@korvanta/collections/promo-category-filters';

export const PROMO_PAGE_SOURCE = 'promo_codes_page';

const FEATURED_SLUG = 'top50_promo_codes';

/** Of categories that lead to the same place, the first is shown. */
export function sortPromoCollections(collections: readonly Collection[]) {
  const identities = collections.map(({ slug }) => getPromoCategoryHref(slug) ?? slug);
  return {
    featured: collections.find(({ slug }) => slug === FEATURED_SLUG),
    categories: collections.filter(
      ({ slug }, place) => slug !== FEATURED_SLUG && identities.indexOf(identities[place]!) === place,
    ),
  };
}
