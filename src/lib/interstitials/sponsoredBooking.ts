import { queryOptions } from '@tanstack/react-query';

import { supabase } from '@/lib/supabase';
import { api, type DeeplinkPlatformOS } from '@korvanta/api';
import {
  EXPLORE_FEED_VIEW,
  type ExploreFeedBooking,
  exploreFeedHref,
  isLiveExploreFeedCard,
  trackExploreFeedImpression,
  type TrackImpression,
} from '@korvanta/interstitials/exploreFeed';
import { getMarketplaceCapabilities, type Market } from '@korvanta/marketplace';
import { requireMarketAffiliateLink } from '@korvanta/utils/deals/affiliateMarket';
import type { ProductDeal } from '@korvanta/utils/deals/productDeal';

const POLL_MS = 15_000;
const TIME_LIMIT_MS = 10_000;

/** A booking that cannot be confirmed in time is none. */
function readBooking(market: Market, unwanted: AbortSignal): Promise<ExploreFeedBooking | null> {
  const request = new AbortController();
  const abort = () => request.abort();
  const timer = setTimeout(abort, TIME_LIMIT_MS);
  unwanted.addEventListener('abort', abort);

  return new Promise<ExploreFeedBooking | null>((resolve) => {
    // The client may still be waiting for its session, and then does not hear the signal.
    request.signal.addEventListener('abort', () => resolve(null));
    supabase
      .from(EXPLORE_FEED_VIEW)
      .select('*')
      .eq('market', market)
      .abortSignal(request.signal)
      .maybeSingle<ExploreFeedBooking>()
      .then(
        ({ data }) => resolve(data?.market === market && isLiveExploreFeedCard(data) ? data : null),
        () => resolve(null),
      );
  }).finally(() => clearTimeout(timer));
}

/** The market's live booking, asked for again and again while a feed shows it. */
export const sponsoredBookingQuery = (market: Market) =>
  queryOptions({
    queryKey: ['sponsored-booking', market],
    queryFn: ({ signal }) => readBooking(market, signal),
    refetchInterval: POLL_MS,
    gcTime: 0,
    networkMode: 'always',
  });

export async function resolveExploreFeedHref(
  card: ExploreFeedBooking,
  platform: DeeplinkPlatformOS,
): Promise<string> {
  const known = exploreFeedHref(card);
  if (known) return known;
  const { marketplace_id } = getMarketplaceCapabilities(card.market);
  const link = await api.deeplink.generate(
    {
      deal: { asin: card.destination_value, platform: 'amazon', marketplace_id } as ProductDeal,
      platform_os: platform,
      source_path_breakdown: ['explore', 'sponsored', card.id],
    },
    { marketplace: card.market, skipFallback: true },
  );
  if (!requireMarketAffiliateLink(link, card.market).tracking_id) throw new Error('affiliate_unavailable');
  return link.https_url;
}

export const reportSponsoredExploreView = (
  { card, position }: { card: ExploreFeedBooking; position: number },
  seen: Set<string>,
  track: TrackImpression,
): void => trackExploreFeedImpression(card, position, 'native', seen, track);
