import { capitalized } from '../texts';

/** Retailers that a deal entered by hand can lead to, in the order in which an address is tried on them. */
const CUSTOM_RETAILERS = {
  walmart: { label: 'Walmart', platforms: ['walmart'], hosts: ['walmart'] },
  amazon: { label: 'Amazon', platforms: ['amazon'], hosts: ['amazon', 'amzn'] },
  bestbuy: { label: 'Best Buy', platforms: ['bestbuy', 'best buy'], hosts: ['bestbuy'] },
  lowes: { label: "Lowe's", platforms: ['lowes', "lowe's"], hosts: ['lowes'] },
  samsclub: { label: "Sam's Club", platforms: ['samsclub', "sam's club"], hosts: ['samsclub'] },
  ebay: { label: 'eBay', platforms: ['ebay'], hosts: ['ebay'] },
  newegg: { label: 'Newegg', platforms: ['newegg'], hosts: ['newegg'] },
  macys: { label: "Macy's", platforms: ['macys', "macy's"], hosts: ['macys'] },
  target: { label: 'Target', platforms: ['target'], hosts: ['target'] },
} as const satisfies Record<string, { label: string; platforms: string[]; hosts: string[] }>;

export type CustomRetailer = keyof typeof CUSTOM_RETAILERS;

export const SUPPORTED_CUSTOM_RETAILERS = Object.keys(CUSTOM_RETAILERS) as CustomRetailer[];

/** What tells the retailer of a deal that was entered by hand. */
export interface RetailerClues {
  platform?: string | null;
  product_url?: string | null;
}

const TWO_LABEL_SUFFIXES = ['co.uk', 'com.au', 'co.jp', 'com.mx'];

/** Whether the host belongs to the brand, in any country: "shop.amazon.co.uk" to "amazon". */
export function hostMatchesBrand(host: string, brand: string): boolean {
  const labels = host.toLowerCase().replace(/\.$/, '').split('.');
  const suffixLength = TWO_LABEL_SUFFIXES.includes(labels.slice(-2).join('.')) ? 2 : 1;
  return labels.at(-suffixLength - 1) === brand;
}

export function parseUrl(address: string | null | undefined): URL | null {
  try {
    return address ? new URL(address) : null;
  } catch {
    return null;
  }
}

export function inferRetailerFromProductUrl(address: string | null | undefined): CustomRetailer | null {
  const url = parseUrl(address);
  if (!url) return null;
  return (
    SUPPORTED_CUSTOM_RETAILERS.find((key) =>
      CUSTOM_RETAILERS[key].hosts.some((brand) => hostMatchesBrand(url.hostname, brand)),
    ) ?? null
  );
}

/** A name for the shop behind an address, known to us or not. */
export function inferPlatformLabelFromUrl(address: string | null | undefined): string {
  const retailer = inferRetailerFromProductUrl(address);
  if (retailer) return CUSTOM_RETAILERS[retailer].label;
  const [name = ''] = (parseUrl(address)?.hostname ?? '')
    .toLowerCase()
    .replace(/^www\./, '')
    .split('.');
  return capitalized(name);
}

/** What the deal says about its platform counts for more than its address. */
export function resolveCustomDealRetailer(deal: RetailerClues): CustomRetailer | 'other' {
  const platform = deal.platform?.trim().toLowerCase();
  const named = SUPPORTED_CUSTOM_RETAILERS.find((key) =>
    CUSTOM_RETAILERS[key].platforms.some((text: string) => text === platform),
  );
  return named ?? inferRetailerFromProductUrl(deal.product_url) ?? 'other';
}

export function getCustomDealRetailerLabel(retailer: CustomRetailer | 'other'): string | null {
  return retailer === 'other' ? null : CUSTOM_RETAILERS[retailer].label;
}

type CustomDeal = RetailerClues & { is_custom?: boolean | null };

export const isCustomWalmartDeal = (deal: CustomDeal): boolean =>
  Boolean(deal.is_custom) && resolveCustomDealRetailer(deal) === 'walmart';

export const isCustomAmazonDeal = (deal: CustomDeal): boolean =>
  Boolean(deal.is_custom) && resolveCustomDealRetailer(deal) === 'amazon';
