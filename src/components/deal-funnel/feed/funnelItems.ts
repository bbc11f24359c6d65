import { getProductKey } from '@korvanta/utils/deals/dealKeys';
import type { ProductDeal } from '@korvanta/utils/deals/productDeal';

/** The deal that was opened; one after it in the shopper's list; one like it; one of an endless feed. */
export type FunnelOrigin = 'seed' | 'contextual' | 'similar' | 'fyp';

export interface FunnelItem {
  deal: ProductDeal;
  origin: FunnelOrigin;
}

/** The deals that have a price and are not yet among `seen`, which they join. */
export function takeUnseen(
  deals: readonly ProductDeal[],
  origin: FunnelOrigin,
  seen: Set<string>,
): FunnelItem[] {
  return deals.flatMap((deal) => {
    const key = getProductKey(deal);
    if (!key || seen.has(key) || !((deal.new_price ?? 0) > 0)) return [];
    seen.add(key);
    return { deal, origin };
  });
}

/** The seed, then what followed it in the list that the shopper came from. */
export function buildInitialItems(
  seed: ProductDeal | null | undefined,
  initialFeed: readonly ProductDeal[] = [],
  takeContext = true,
): FunnelItem[] {
  if (!seed) return [];
  const place = initialFeed.findIndex((deal) =>
    seed.deal_hash ? deal.deal_hash === seed.deal_hash : !!seed.asin && deal.asin === seed.asin,
  );
  const following = takeContext && place >= 0 ? initialFeed.slice(place + 1) : [];
  return [
    { deal: seed, origin: 'seed' },
    ...takeUnseen(following, 'contextual', new Set([getProductKey(seed)])),
  ];
}

/** The variant in the place of `former`, from which that can be chosen again. */
export function swappedIn(variant: ProductDeal, former: ProductDeal): ProductDeal {
  const variants = variant.variants?.length
    ? variant.variants
    : [...(former.variants ?? []).filter(({ asin }) => asin !== variant.asin), { ...former, variants: [] }];
  return { ...variant, variants, num_variations: former.num_variations ?? variants.length };
}

/** Whether this is the deal that an address asks for. Its hash decides, where it names one. */
export function isRequestedDeal(
  deal: ProductDeal | null | undefined,
  asin?: string,
  dealHash?: string,
): boolean {
  return dealHash ? deal?.deal_hash === dealHash : !!asin && deal?.asin === asin;
}
