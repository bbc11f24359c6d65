/** The retailers whose deals come from the items table; their deal hashes read `platform:product id`. */
export const ITEM_PLATFORMS = ['walmart', 'target', 'bestbuy', 'ebay', 'wayfair'] as const;

type ItemPlatform = (typeof ITEM_PLATFORMS)[number];

const LABELS: Readonly<Record<ItemPlatform, string>> = {
  walmart: 'Walmart',
  target: 'Target',
  bestbuy: 'Best Buy',
  ebay: 'eBay',
  wayfair: 'Wayfair',
};

/** Takes anything: raw deals are asked for their platform before anybody has looked at them. */
function findPlatform(text: unknown): ItemPlatform | undefined {
  const key = typeof text === 'string' && text.trim().toLowerCase();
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
  return (typeof dealHash === 'string' && findPlatform(dealHash.split(':', 1)[0])) || null;
}

export function getItemProductIdFromDealHash(dealHash: string | null | undefined): string | null {
  if (!dealHash || !getItemPlatformFromDealHash(dealHash)) return null;
  return dealHash.slice(dealHash.indexOf(':') + 1).trim() || null;
}
