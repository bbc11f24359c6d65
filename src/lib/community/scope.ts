/** What the feed is limited to; an empty text sets no limit. */
export interface CommunityScope {
  category: string;
  subforum: string;
  store: string;
}

export const ALL_COMMUNITY_POSTS: CommunityScope = { category: '', subforum: '', store: '' };

export const SCOPE_FIELDS = ['category', 'subforum', 'store'] as const;

export const sameCommunityScope = (a: CommunityScope, b: CommunityScope): boolean =>
  SCOPE_FIELDS.every((field) => a[field] === b[field]);

export const COMMUNITY_STORES = [
  { id: 'amazon', label: 'Amazon' },
  { id: 'walmart', label: 'Walmart' },
  { id: 'bestbuy', label: 'Best Buy' },
  { id: 'target', label: 'Target' },
  { id: 'costco', label: 'Costco' },
  { id: 'homedepot', label: 'Home Depot' },
  { id: 'ebay', label: 'eBay' },
] as const;

export const isCommunityStore = (id: string): boolean => COMMUNITY_STORES.some((store) => store.id === id);

export const communityStoreLabel = (id: string): string =>
  COMMUNITY_STORES.find((store) => store.id === id)?.label ?? id;

export const COMMUNITY_SORTS = ['hot', 'recent', 'top'] as const;

export type CommunitySort = (typeof COMMUNITY_SORTS)[number];
