import { getItemPlatformLabel } from './itemPlatforms';
import type { ProductDeal } from './productDeal';
import {
  getCustomDealRetailerLabel,
  isCustomAmazonDeal,
  isCustomWalmartDeal,
  resolveCustomDealRetailer,
} from './retailerIdentity';

/** What tells the shop behind a deal. */
export type RetailerDeal =
  | Partial<Pick<ProductDeal, 'platform' | 'is_custom' | 'product_url' | 'merchant_name' | 'merchant'>>
  | null
  | undefined;

/** The shop's name as shoppers know it. */
export function getRetailerName(deal: RetailerDeal): string {
  const platform = deal?.platform?.trim() ?? '';
  const label = getItemPlatformLabel(platform);
  if (label) return label;

  const isNamelessCustom = platform.toLowerCase() === 'custom';
  if (!deal || !(deal.is_custom || isNamelessCustom)) return 'Amazon';
  return (
    getCustomDealRetailerLabel(resolveCustomDealRetailer(deal)) ||
    (isNamelessCustom ? '' : platform) ||
    deal.merchant_name?.trim() ||
    deal.merchant?.trim() ||
    'Custom'
  );
}

const ICON_COLORS: readonly (readonly [name: RegExp, color: string])[] = [
  [/amazon/i, '#FF9900'],
  [/walmart/i, '#0071CE'],
  [/target/i, '#CC0000'],
  [/best ?buy/i, '#0046BE'],
];

export const getRetailerIconColor = (retailerName: string): string =>
  ICON_COLORS.find(([name]) => name.test(retailerName))?.[1] ?? '#111827';

export const isWalmartDeal = (deal: RetailerDeal): boolean =>
  deal?.platform?.toLowerCase() === 'walmart' || isCustomWalmartDeal(deal ?? {});

export const isAmazonCustomDeal = (deal: RetailerDeal): boolean => isCustomAmazonDeal(deal ?? {});
