import {
  DEFAULT_MARKET,
  getMarketplaceCapabilities,
  getSelectedMarket,
  isWritableMarketplace,
  type Market,
  marketForMarketplaceId,
} from '@korvanta/marketplace';
import { isRecord } from '@korvanta/utils/isRecord';

/** A like as the device keeps it. */
export interface LikedDealEntry {
  asin: string;
  marketplace_id: string;
  deal_hash: string | null;
}

type Likes = readonly LikedDealEntry[];

/** One product in two marketplaces makes two likes. */
export const getLikeKey = (asin: string, marketplaceId: string): string => `${marketplaceId}:${asin}`;

export const getLikeMarketplaceId = (
  deal: { marketplace_id?: string | null },
  market: Market = getSelectedMarket(),
): string => deal.marketplace_id || getMarketplaceCapabilities(market).marketplace_id;

export const keyOfLike = (like: LikedDealEntry): string => getLikeKey(like.asin, like.marketplace_id);

export const toLikeKeySet = (likes: Likes): ReadonlySet<string> => new Set(likes.map(keyOfLike));

/** The first entry of each like. */
export function dedupeLikes(likes: Likes): Likes {
  const seen = new Set<string>();
  return likes.filter((like) => !seen.has(keyOfLike(like)) && seen.add(keyOfLike(like)));
}

export const areLikesEqual = (one: Likes, other: Likes): boolean =>
  one.length === other.length &&
  one.every(
    (like, index) =>
      keyOfLike(like) === keyOfLike(other[index]!) && like.deal_hash === other[index]!.deal_hash,
  );

export const withoutLike = (likes: Likes, key: string): Likes =>
  likes.filter((like) => keyOfLike(like) !== key);

/** Puts a like back before the first that is left of those that followed it, else at the end. */
export function restoreLike(likes: Likes, like: LikedDealEntry, followers: ReadonlySet<string>): Likes {
  if (likes.some((other) => keyOfLike(other) === keyOfLike(like))) return likes;
  const place = likes.findIndex((other) => followers.has(keyOfLike(other)));
  return place < 0 ? [...likes, like] : [...likes.slice(0, place), like, ...likes.slice(place)];
}

function parseCachedLike(value: unknown): LikedDealEntry | undefined {
  // Early versions kept only the product, and knew one market.
  const record = typeof value === 'string' ? { asin: value } : value;
  if (!isRecord(record)) return undefined;
  const {
    asin,
    deal_hash: hash,
    marketplace_id: id = getLikeMarketplaceId({}, DEFAULT_MARKET),
  }: Record<string, unknown> = record;
  if (typeof asin !== 'string' || typeof id !== 'string') return undefined;
  if (!marketForMarketplaceId(id) || !isWritableMarketplace(id)) return undefined;
  return { asin, marketplace_id: id, deal_hash: typeof hash === 'string' ? hash : null };
}

/** The device's copy counts only as a whole. */
export function parseLikesCache(value: unknown): Likes | undefined {
  if (!Array.isArray(value)) return undefined;
  const likes = value.map(parseCachedLike);
  return likes.every((like) => like !== undefined) ? dedupeLikes(likes) : undefined;
}
