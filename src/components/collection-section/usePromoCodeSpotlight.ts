import { useQuery } from '@tanstack/react-query';

import { useSelectedMarket } from '@/hooks/useMarketplace';
import { isSpotlightActive, pinPromoCodeSpotlight } from '@/lib/collections/promoSpotlight';
import { api, type PromoCodeSpotlight } from '@korvanta/api';
import type { Market } from '@korvanta/marketplace';
import type { ProductDeal } from '@korvanta/utils';
import { clamp } from '@korvanta/utils/clamp';

const POLL_MS = 30_000;

/** A spotlight that cannot be asked for is none. */
const fetchActiveSpotlight = (market: Market): Promise<PromoCodeSpotlight | null> =>
  api.deals.getPromoCodeSpotlight(market).then(
    (spotlight) => (spotlight && isSpotlightActive(spotlight) ? spotlight : null),
    () => null,
  );

const untilNextPoll = (spotlight: PromoCodeSpotlight | null | undefined) =>
  spotlight ? clamp(Date.parse(spotlight.endsAt) - Date.now(), 1, POLL_MS) : POLL_MS;

/** The deals with the market's present spotlight at their head. It is asked for again when it ends. */
export function usePromoCodeSpotlight(deals: ProductDeal[], enabled: boolean): ProductDeal[] {
  const market = useSelectedMarket();
  const { data: spotlight = null } = useQuery({
    queryKey: ['promo-spotlight', market],
    queryFn: () => fetchActiveSpotlight(market),
    enabled,
    gcTime: 0,
    networkMode: 'always',
    refetchInterval: ({ state }) => untilNextPoll(state.data),
  });
  return enabled ? pinPromoCodeSpotlight(deals, spotlight) : deals;
}
