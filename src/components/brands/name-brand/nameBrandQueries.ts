import { queryOptions } from '@tanstack/react-query';

import { LOG_CONTEXTS, logger } from '@/lib/logger';
import { FOR_ONE_VISIT } from '@/lib/queryClient';
import { api, classifyDealError, type NameBrandCategorySummary } from '@korvanta/api';
import { requiredEntries } from '@korvanta/api/endpoints/required';
import type { Market } from '@korvanta/marketplace';
import { sortBrandsByDealsCount } from '@korvanta/utils/deals/brandGrouping';
import { isRecord } from '@korvanta/utils/isRecord';
import { filledText } from '@korvanta/utils/texts';

export const TOP_DEALS_OF_A_BRAND = 4;
const MOST_BRANDS = 20;

/** One without deals has its pill, and no card. */
const isCategory = (entry: unknown): entry is NameBrandCategorySummary =>
  isRecord(entry) && !!filledText(entry.slug) && Array.isArray(entry.deals ?? []);

export const nameBrandCategoriesQuery = (market: Market) =>
  queryOptions({
    ...FOR_ONE_VISIT,
    queryKey: ['name-brand-categories', market],
    async queryFn() {
      try {
        const { categories } = await api.brands.getSummary();
        return requiredEntries(categories ?? [], isCategory, 'categories');
      } catch (error) {
        const { type, message } = classifyDealError(error);
        logger.error({ context: LOG_CONTEXTS.API }, `Name brands fetch failed [${type}]: ${message}`);
        throw error;
      }
    },
  });

/** The brands with the most deals. */
export const topBrandsQuery = (market: Market) =>
  queryOptions({
    ...FOR_ONE_VISIT,
    queryKey: ['name-brand-top', market],
    async queryFn() {
      try {
        const brands = await api.brands.list({
          top_deals_count: TOP_DEALS_OF_A_BRAND,
          include_top_deal: true,
        });
        return sortBrandsByDealsCount(brands).slice(0, MOST_BRANDS);
      } catch (error) {
        logger.error({ context: LOG_CONTEXTS.UI }, 'Failed to load brands:', error);
        throw error;
      }
    },
  });
