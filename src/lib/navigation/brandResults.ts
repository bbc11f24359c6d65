import type { Href } from 'expo-router';

import type { ProductDeal } from '@korvanta/utils';
import { isItemPlatform } from '@korvanta/utils/deals/itemPlatforms';

interface BrandResultsParams {
  brandName: string;
  brandSlug?: string | null;
  color?: string | null;
  asin?: string | null;
  dealHash?: string | null;
  platform?: string | null;
  from?: string | string[];
}

type Router = { navigate(href: Href): void };

interface DealActions {
  setSelectedDeal(deal: ProductDeal): void;
  prepareFunnel(funnel: null): void;
}

export function navigateToBrandResults(router: Router, { brandName, ...optional }: BrandResultsParams): void {
  const given = Object.fromEntries(Object.entries(optional).filter(([, value]) => value));
  router.navigate({ pathname: '/brand-funnel', params: { brandName, ...given } });
}

/** The brand's deals, beginning with this one. */
export function openBrandFeedOnDeal(
  router: Router,
  { setSelectedDeal, prepareFunnel }: DealActions,
  brand: BrandResultsParams,
  deal: ProductDeal,
): void {
  setSelectedDeal(deal);
  prepareFunnel(null);
  navigateToBrandResults(router, {
    ...brand,
    asin: deal.asin,
    dealHash: deal.deal_hash,
    platform: isItemPlatform(deal.platform) ? deal.platform : undefined,
  });
}
