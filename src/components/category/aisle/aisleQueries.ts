import { queryOptions } from '@tanstack/react-query';

import { LOG_CONTEXTS, logger } from '@/lib/logger';
import { FOR_ONE_VISIT } from '@/lib/queryClient';
import { api } from '@korvanta/api';
import type { Market } from '@korvanta/marketplace';

import { isAisle, readAisles } from './aisleEntries';

/** Aisles that fail to load count as none: the deals below them are shown all the same. */
export const aislesQuery = (market: Market, landingSlug: string) =>
  queryOptions({
    ...FOR_ONE_VISIT,
    queryKey: ['category-aisles', market, landingSlug],
    async queryFn() {
      try {
        return readAisles((await api.categories.getAisles(landingSlug)).aisles);
      } catch (error) {
        logger.error({}, '[CategoryLanding] Failed to fetch aisles:', error);
        return [];
      }
    },
  });

const TOP_PRODUCTS = 10;

export const aisleDetailQuery = (market: Market, landingSlug: string, aisleSlug: string) =>
  queryOptions({
    ...FOR_ONE_VISIT,
    queryKey: ['aisle-detail', market, landingSlug, aisleSlug],
    async queryFn() {
      try {
        const detail = await (landingSlug === 'household'
          ? api.collections.getHouseholdAisleDetail(aisleSlug, { marketplace: market })
          : api.categories.getAisleDetail(landingSlug, aisleSlug));
        return {
          name: typeof detail.aisle?.name === 'string' ? detail.aisle.name : undefined,
          subcategories: readAisles(detail.subcategories),
          topProducts: detail.top_products.slice(0, TOP_PRODUCTS),
          shelves: detail.subcategory_deals.filter(
            ({ subcategory, deals }) => isAisle(subcategory) && deals.length > 0,
          ),
        };
      } catch (error) {
        const place = `${landingSlug}/${aisleSlug}`;
        logger.error(
          { context: LOG_CONTEXTS.UI },
          `[CategoryAisleDetail] Failed to fetch aisle details (${place}):`,
          error,
        );
        throw error;
      }
    },
  });
