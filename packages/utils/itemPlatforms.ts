/** The retailers whose deals come from the items table; their deal hashes read `platform:product id`. */
export const ITEM_PLATFORMS = ['walmart', 'target', 'bestbuy', 'ebay', 'wayfair'] as const;

export type ItemPlatform = (typeof ITEM_PLATFORMS)[number];

const LABELS: Readonly<Record<ItemPlatform, string>> = {
  walmart: 'Walmart',
  target: 'Target',
  bestbuy: 'Best Buy',
  ebay: 'eBay',
  wayfair: 'Wayfair',
};

function findPlatform(text: string | null | undefined): ItemPlatform | undefined {
  const key = text?.trim().toLowerCase();
  return ITEM_PLATFORMS.find((platform) => platform === key);
}

export function isItemPlatform(platform: string | null | undefined): boolean {
  return findPlatform(platform) !== undefined;
}

/** How shoppers know the platform; empty for anything that is none. */
export function getItemPlatformLabel(platform: string | null | undefined): string {
  const key = findPlatform(platform);
  return key ? LABELS[key] : '';
}

export function getItemPlatformFromDealHash(dealHash: string | null | undefined): ItemPlatform | null {
  return findPlatform(dealHash?.split(':', 1)[0]) ?? null;
}

export function getItemProductIdFromDealHash(dealHash: string | null | undefined): string | null {
  if (!dealHash || !getItemPlatformFromDealHash(dealHash)) return null;
  return dealHash.slice(dealHash.indexOf(':') + 1).trim() || null;
}
