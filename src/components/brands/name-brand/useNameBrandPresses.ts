import { useRouter } from 'expo-router';

import { useAnalytics } from '@/hooks/useAnalytics';
import { useAnalyticsSource } from '@/hooks/useAnalyticsSource';
import { navigateToBrandResults } from '@/lib/navigation/brandResults';
import { runWithNavigationLock } from '@/lib/navigation/navigation-lock';
import { dealActions } from '@/stores/selected-deal-store';
import { type NameBrandCategorySummary, transformPlatformDeal } from '@korvanta/api';
import type { BackendDeal } from '@korvanta/utils';
import { marketDealProperties } from '@korvanta/utils/deals/dealAnalytics';
import { capitalized } from '@korvanta/utils/texts';

import { getNameBrandCategoryColor } from '../tintedCards';

const CARD_SOURCE = 'name_brand_category_card';

/** Where the presses of the name-brand tab lead. One that follows another too soon does nothing. */
export function useNameBrandPresses() {
  const router = useRouter();
  const { track } = useAnalytics();
  const { getCurrentSource } = useAnalyticsSource();

  const openCategory = ({ slug: category }: { slug: string }) =>
    runWithNavigationLock(() => {
      const slug = `name_brand_${category}`;
      const color = getNameBrandCategoryColor(category);
      router.navigate({
        pathname: '/name-brand-category',
        params: { category, color, title: capitalized(category), slug, from: slug },
      });
    });

  const openBrand = (brandName: string, color?: string | null, brandSlug?: string) =>
    runWithNavigationLock(() => {
      const source = getCurrentSource();
      track('clicked_brand', { brand_name: brandName, source });
      navigateToBrandResults(router, { brandName, brandSlug, color, from: [source, brandName] });
    });

  const openAllBrands = () =>
    runWithNavigationLock(() => {
      const source = getCurrentSource();
      track('clicked_view_all_brands', { source });
      router.navigate({ pathname: '/brands', params: { from: source, autoFocus: 'false' } });
    });

  const openDeal = (raw: BackendDeal, category: NameBrandCategorySummary) =>
    runWithNavigationLock(() => {
      // The summary carries its deals as the catalog keeps them; the deal page needs the finished record.
      const deal = transformPlatformDeal(raw);
      const { asin, deal_hash } = deal;
      const from = [CARD_SOURCE, category.slug];
      dealActions.setSelectedDeal(deal);
      track('clicked_deal_card', {
        deal: marketDealProperties(deal),
        source: CARD_SOURCE,
        source_path_breakdown: from,
        dwell_time_ms: null,
      });
      router.navigate({
        pathname: '/deal/[asin]',
        params: asin ? { asin, from } : { asin: '_', dealHash: deal_hash, from },
      });
    });

  return { openCategory, openBrand, openAllBrands, openDeal };
}
