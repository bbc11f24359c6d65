import { useTranslations } from 'use-intl';

/** An empty field says what it searches through. */
export function useSearchPlaceholder({
  brandName,
  categoryTitle,
}: {
  brandName?: string;
  categoryTitle?: string;
}): string {
  const t = useTranslations('components.home.llmSearchInterface');
  const category = useTranslations('components.pages.household');
  if (brandName) return t('searchBrandPlaceholder', { brandName });
  return categoryTitle ? category('searchPlaceholder', { category: categoryTitle }) : t('placeholder');
}
