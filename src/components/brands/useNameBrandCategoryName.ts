import { useTranslations } from 'use-intl';

import { ownEntry } from '@korvanta/utils/ownEntry';
import { capitalized } from '@korvanta/utils/texts';

const KEYS = {
  beauty: 'collections.nameBrandBeauty',
  clothing: 'collections.nameBrandClothing',
  household: 'collections.nameBrandHousehold',
  sports: 'collections.nameBrandSports',
  toys: 'collections.nameBrandToys',
  tech: 'collections.nameBrandTech',
} as const;

/** In the order in which they stand until the catalog has named its own. */
export const USUAL_CATEGORIES = Object.keys(KEYS);

/** Names a category of name brands in the shopper's language; one that the app does not know, by its slug. */
export function useNameBrandCategoryName() {
  const t = useTranslations('components.pages.nameBrandDeals');
  return (slug: string): string => {
    const key = ownEntry(KEYS, slug);
    return key ? t(key) : slug.split(/[-_]/).filter(Boolean).map(capitalized).join(' ');
  };
}
