import { useTranslations } from 'use-intl';

import { getAisleConfig } from '@/constants/aisles';

/** An aisle of the table has its name in each language. Of the others only the catalog's name is known. */
export function useAisleName() {
  const t = useTranslations('components.pages.household.aisles');
  return (slug: string): string | undefined => (getAisleConfig(slug) ? t(slug) : undefined);
}
