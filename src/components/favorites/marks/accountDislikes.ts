import type { Analytics } from '@/lib/analytics/createAnalytics';
import { readDeviceCopy, removeDeviceCopy, writeDeviceCopy } from '@/lib/likes/deviceCopy';
import { notInterestedEvent } from '@/lib/likes/markEvents';
import { PressGuard } from '@/lib/likes/PressGuard';
import { sendAndMakeSure } from '@/lib/lostAnswers';
import { supabase } from '@/lib/supabase';
import { useDislikesStore } from '@/stores/dislikes-store';
import { STORAGE_KEYS_DEALS } from '@korvanta/constants';
import {
  type DislikeContext,
  dislikeProduct,
  getDislikedProducts,
  parseDislikesCache,
  toDislikedEntries,
  undislikeProduct,
} from '@korvanta/dislikes';
import type { ProductDeal } from '@korvanta/utils/deals/productDeal';

import { asError } from './accountLikes';

interface DislikeServices {
  track: Analytics['track'];
  errorText: (key: 'loadFailed' | 'dislikeFailed' | 'undislikeFailed') => string;
}

const CACHE = STORAGE_KEYS_DEALS.DISLIKED_PRODUCTS_CACHE;
const store = useDislikesStore.getState;

/** Whose dislikes the store holds. It outlasts a provider, as the store does. */
let account: { userId: string; guard: PressGuard } | undefined;

const persist = (userId: string) => writeDeviceCopy(CACHE, { userId, items: store().dislikedProducts });

/** Hands the store to this shopper, or to nobody. The previous shopper's list is no longer shown. */
export function setDislikesOwner(userId: string | undefined): void {
  if (userId && userId === account?.userId) return;
  account?.guard.close();
  account = userId ? { userId, guard: new PressGuard() } : undefined;
  useDislikesStore.setState(useDislikesStore.getInitialState());
  if (!userId) removeDeviceCopy(CACHE);
  const cached = userId ? readDeviceCopy(CACHE, parseDislikesCache) : undefined;
  const items = cached?.userId === userId ? cached?.items : undefined;
  if (items) store().setDislikedProducts(() => items);
  store().setLoading(!!userId && !items);
}

async function fetchDislikes() {
  const { data, error } = await getDislikedProducts(supabase);
  if (error) throw error;
  return toDislikedEntries(data);
}

export async function loadDislikes({ errorText }: Pick<DislikeServices, 'errorText'>): Promise<void> {
  if (!account) return;
  const { userId, guard } = account;
  store().setError(null);
  await guard.load(
    fetchDislikes,
    (entries) => {
      // An equal list would still make every list of deals anew.
      store().setDislikedProducts((held) =>
        JSON.stringify(held) === JSON.stringify(entries) ? held : entries,
      );
      persist(userId);
      useDislikesStore.setState({ error: null, isLoading: false });
    },
    (failure) =>
      useDislikesStore.setState({ error: asError(failure, errorText('loadFailed')), isLoading: false }),
  );
}

/** Hides or restores a deal at once. False stands for a refusal of which the shopper should hear. */
export async function setDealHidden(
  { track, errorText }: DislikeServices,
  hides: boolean,
  deal: ProductDeal,
  context: DislikeContext,
): Promise<boolean> {
  const { asin } = deal;
  if (!account || (hides && !asin)) return false;
  const { userId, guard } = account;
  const held = store().dislikedProducts.find((entry) => entry.asin === asin);
  if (hides === !!held) return true;

  const entry = held ?? { asin, deal_hash: deal.deal_hash ?? null };
  const show = (isHidden: boolean) =>
    store().setDislikedProducts((entries) =>
      isHidden ? [...entries, entry] : entries.filter((other) => other.asin !== asin),
    );
  show(hides);
  try {
    const outcome = await guard.press({
      key: asin,
      marks: hides,
      send: () =>
        sendAndMakeSure<unknown>(
          () => (hides ? dislikeProduct(supabase, deal) : undislikeProduct(supabase, asin)),
          async () => (await fetchDislikes()).some((stored) => stored.asin === asin) === hides,
        ),
      takeBack: () => show(!hides),
    });
    if (outcome === 'saved') {
      void track(
        hides ? 'deal_not_interested' : 'deal_not_interested_undo',
        notInterestedEvent(deal, context),
      );
      persist(userId);
    }
    return true;
  } catch (failure) {
    store().setError(asError(failure, errorText(hides ? 'dislikeFailed' : 'undislikeFailed')));
    return false;
  }
}
