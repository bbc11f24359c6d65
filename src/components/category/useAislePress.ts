import { useAnalytics } from '@/hooks/useAnalytics';
import { getCategoryAisleHref } from '@/lib/navigation/categoryRoutes';
import { pushOnce } from '@/lib/navigation/moves';
import type { Aisle } from '@korvanta/api/endpoints/aisles';

/** Opens an aisle from its landing, in the landing's colour. */
export function useAislePress(landingSlug: string, color?: string) {
  const { track } = useAnalytics();
  return ({ slug, name }: Aisle): void => {
    if (!pushOnce(getCategoryAisleHref(landingSlug, slug, color))) return;
    track(`clicked_${landingSlug}_aisle`, {
      aisle_slug: slug,
      aisle_name: name,
      source: `${landingSlug}_landing`,
    });
  };
}
