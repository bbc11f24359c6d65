import type { Likes } from '@/hooks/useLikes';
import type { Analytics } from '@/lib/analytics/createAnalytics';
import { withBadgeMetrics } from '@/lib/badges/withBadgeMetrics';
import { completesWithin } from '@/lib/completesWithin';
import { readDeviceCopy, removeDeviceCopy, writeDeviceCopy } from '@/lib/likes/deviceCopy';
import {
  areLikesEqual,
  dedupeLikes,
  getLikeKey,
  getLikeMarketplaceId,
  keyOfLike,
  type LikedDealEntry,
  parseLikesCache,
  restoreLike,
  toLikeKeySet,
  withoutLike,
} from '@/lib/likes/likedEntries';
import { getLikedProducts, isProductLiked, likeProduct, unlikeProduct } from '@/lib/likes/likedProducts';
import {
  dealReference,
  likedDealEvent,
  likeOrigin,
  type LikeOrigin,
  unlikedDealEvent,
} from '@/lib/likes/markEvents';
import { PressGuard } from '@/lib/likes/PressGuard';
import { sendAndMakeSure } from '@/lib/lostAnswers';
import { supabase } from '@/lib/supabase';
import { useLikesStore } from '@/stores/likes-store';
import { STORAGE_KEYS_DEALS } from '@korvanta/constants';
import type { ProductDeal } from '@korvanta/utils/deals/productDeal';

import { toastOfMark } from './toastOfMark';

interface LikeServices {
  track: Analytics['track'];
  errorText: (key: 'loadFailed' | 'likeFailed' | 'unlikeFailed' | 'toggleFailed') => string;
  /** Offers to turn notifications on again; nobody waits for it. */
  requestPrompt?: (like: LikeOrigin & { deal: ReturnType<typeof dealReference> }) => unknown;
}

/** The list of liked deals has its next page wait for a press no longer than this. */
const LONGEST_WAIT_MS = 5000;
const CACHE = STORAGE_KEYS_DEALS.LIKED_PRODUCTS_CACHE;
const store = useLikesStore.getState;

/** Whose likes the store holds. It outlasts a provider, as the store does. */
let account: { userId: string; guard: PressGuard; hasLoaded: boolean } | undefined;

/** Whether somebody is signed in. Hearts ask at the press, so that a renewed session draws none of them. */
export const hasLikesOwner = (): boolean => account !== undefined;

/** Refusals of a table are plain records. */
export const asError = (failure: unknown, text: string): Error =>
  failure instanceof Error ? failure : new Error(text);

export const likesCountOf = (deal: ProductDeal): number => Math.max(0, Number(deal.likes_count) || 0);

function showLikes(likes: readonly LikedDealEntry[]): void {
  const { likedProducts, likedKeys: before, likeCounts } = store();
  if (areLikesEqual(likedProducts, likes)) return;
  // The counts that a press has fixed here follow what another phone has liked or unliked since.
  const likedKeys = toLikeKeySet(likes);
  const follow = ([key, count]: [string, number]) =>
    [key, Math.max(0, count + Number(likedKeys.has(key)) - Number(before.has(key)))] as const;
  useLikesStore.setState({
    likedProducts: likes,
    likedKeys,
    likeCounts: new Map([...likeCounts].map(follow)),
  });
}

/** Hands the store to this shopper, or to nobody. Nothing of the previous shopper stays. */
export function setLikesOwner(userId: string | undefined): void {
  if (userId && userId === account?.userId) return;
  if (account || !userId) {
    account?.guard.close();
    useLikesStore.setState(useLikesStore.getInitialState());
    removeDeviceCopy(CACHE);
  }
  account = userId ? { userId, guard: new PressGuard(), hasLoaded: false } : undefined;
  const cached = userId ? readDeviceCopy(CACHE, parseLikesCache) : [];
  if (cached) showLikes(cached);
  store().setLoading(!cached);
}

/** Keeps the device's copy up to date. Call the returned function to stop. */
export const persistLikedProducts = (): (() => void) =>
  useLikesStore.subscribe(({ likedProducts, isLoading }, before) => {
    if (account && !isLoading && likedProducts !== before.likedProducts)
      writeDeviceCopy(CACHE, likedProducts);
  });

async function fetchLikes(): Promise<readonly LikedDealEntry[]> {
  const { data, error } = await getLikedProducts(supabase);
  if (error) throw error;
  return dedupeLikes(
    data.map(({ asin, marketplace_id, deal_hash }) => ({ asin, marketplace_id, deal_hash })),
  );
}

export async function loadLikes({ errorText }: Pick<LikeServices, 'errorText'>): Promise<void> {
  if (!account) return;
  const owner = account;
  const { isLoading, hasLoadFailed, likedProducts } = store();
  useLikesStore.setState({
    error: null,
    hasLoadFailed: false,
    isLoading: isLoading || (hasLoadFailed && likedProducts.length === 0),
  });
  await owner.guard.load(
    fetchLikes,
    (likes) => {
      owner.hasLoaded = true;
      showLikes(likes);
      writeDeviceCopy(CACHE, likes);
      useLikesStore.setState({ error: null, hasLoadFailed: false, isLoading: false });
    },
    (failure) =>
      useLikesStore.setState({
        error: asError(failure, errorText('loadFailed')),
        hasLoadFailed: !owner.hasLoaded,
        isLoading: false,
      }),
  );
}

/** Switches the deal's heart and count. Call the returned function to take that back. */
function turnHeart(deal: ProductDeal, marketplaceId: string, likes: boolean): () => void {
  const { asin } = deal;
  const key = getLikeKey(asin, marketplaceId);
  const { likedProducts, likeCounts, adjustLikeCount, setLikedProducts } = store();
  const place = likedProducts.findIndex((like) => keyOfLike(like) === key);
  const like = likedProducts[place] ?? {
    asin,
    marketplace_id: marketplaceId,
    deal_hash: deal.deal_hash ?? null,
  };
  const count = likeCounts.get(key) ?? likesCountOf(deal);
  const delta = likes ? 1 : -Math.min(1, count);

  adjustLikeCount(asin, marketplaceId, count, delta);
  setLikedProducts((held) => (likes ? [like, ...held] : withoutLike(held, key)));
  return () => {
    setLikedProducts((held) =>
      likes ? withoutLike(held, key) : restoreLike(held, like, toLikeKeySet(likedProducts.slice(place + 1))),
    );
    adjustLikeCount(asin, marketplaceId, count, -delta);
  };
}

export async function toggleDealLike(
  { track, errorText, requestPrompt }: LikeServices,
  ...[deal, onUpdate, source, breakdown]: Parameters<Likes['toggleLike']>
): Promise<void> {
  if (!account || !deal.asin) return;
  const marketplaceId = getLikeMarketplaceId(deal);
  const key = getLikeKey(deal.asin, marketplaceId);
  const likes = !store().likedKeys.has(key);
  const origin = likeOrigin(source, breakdown);
  try {
    const turnBack = turnHeart(deal, marketplaceId, likes);
    const saving = account.guard
      .press({
        key,
        marks: likes,
        send: () =>
          sendAndMakeSure<unknown>(
            () => (likes ? likeProduct(supabase, deal) : unlikeProduct(supabase, deal.asin, marketplaceId)),
            async () => (await isProductLiked(supabase, deal.asin, marketplaceId)) === likes,
          ),
        takeBack() {
          turnBack();
          onUpdate?.(deal);
        },
      })
      .catch((failure) => {
        const text = errorText(likes ? 'likeFailed' : 'unlikeFailed');
        store().setError(asError(failure, text));
        void toastOfMark(text, { tone: 'error' });
      });
    const answered = completesWithin(saving, LONGEST_WAIT_MS);
    useLikesStore.setState(({ settled }) => ({ settled: settled.then(() => answered) }));
    onUpdate?.({ ...deal, isLiked: likes });
    if ((await saving) !== 'saved') return;
    // The shelves' pages are no part of the start.
    void import('@/lib/collections/sectionPages').then(
      ({ forgetPagesWith }) => forgetPagesWith(deal.asin),
      () => {},
    );
    if (!likes) return void track('unliked_deal', unlikedDealEvent(deal, origin));
    const { asin } = deal;
    withBadgeMetrics((metrics) => metrics.trackDealLiked(asin));
    void track('liked_deal', likedDealEvent(deal, origin));
    requestPrompt?.({ ...origin, deal: dealReference(deal) });
  } catch (failure) {
    store().setError(asError(failure, errorText('toggleFailed')));
  }
}
