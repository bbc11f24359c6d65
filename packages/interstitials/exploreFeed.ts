import { DEFAULT_AFFILIATE_TAG } from '@korvanta/constants/affiliateTags';
import { pageOrigin } from '@korvanta/constants/environment';
import { MEDIA_BASE_URL } from '@korvanta/constants/serviceAddresses';
import { buildAmazonAffiliateUrl } from '@korvanta/utils/deals/affiliateMarket';
import { parseAddress } from '@korvanta/utils/webAddress';

import type { InterstitialConfigItem, SectionKey } from './rules';

export const EXPLORE_FEED_TABLE = 'explore_feed_cards';
export const EXPLORE_FEED_VIEW = 'active_explore_feed_cards';
export const EXPLORE_FEED_DURATION_MS = 24 * 60 * 60 * 1000;

/** A brand's day in the home feed of one market. */
export interface ExploreFeedBooking {
  id: string;
  market: 'US' | 'CA';
  brand: string;
  headline: string;
  offer: string;
  image_url: string;
  destination_kind: 'asin' | 'brand' | 'collection';
  destination_value: string;
  discount_pct: number;
  every_n: number;
  starts_at: string;
  ends_at: string;
}

export const hasExploreFeed = (market: string): boolean => market === 'US' || market === 'CA';

/** On the media host and over https, unless that host is the page's own origin. */
export function isExploreFeedImage(address: unknown): boolean {
  const url = typeof address === 'string' && parseAddress(address);
  if (!url || url.username || url.password || url.host !== parseAddress(MEDIA_BASE_URL)?.host) return false;
  return (
    (url.protocol === 'https:' || url.origin === pageOrigin) &&
    url.pathname.split('/').filter(Boolean).length >= 3
  );
}

export function isExploreFeedDestination(kind: unknown, value: unknown): boolean {
  if (typeof value !== 'string') return false;
  if (kind === 'asin') return /^[A-Z\d]{10}$/.test(value);
  return (kind === 'brand' || kind === 'collection') && /^[a-z\d][a-z\d_-]{0,119}$/.test(value);
}

const isWithin = (value: unknown, least: number, most: number) =>
  typeof value === 'number' && value >= least && value <= most;

export function isLiveExploreFeedCard(card: ExploreFeedBooking, now = Date.now()): boolean {
  const start = Date.parse(card.starts_at);
  const end = Date.parse(card.ends_at);
  return (
    [card.id, card.brand, card.headline, card.offer].every((text) => typeof text === 'string') &&
    hasExploreFeed(card.market) &&
    isExploreFeedImage(card.image_url) &&
    isExploreFeedDestination(card.destination_kind, card.destination_value) &&
    isWithin(card.discount_pct, 30, 100) &&
    Number.isInteger(card.every_n) &&
    isWithin(card.every_n, 5, 100) &&
    end - start === EXPLORE_FEED_DURATION_MS &&
    start <= now &&
    now < end
  );
}

/** Empty for a product outside the US, whose link only the backend can make. */
export function exploreFeedHref({
  destination_kind: kind,
  destination_value: value,
  market,
}: ExploreFeedBooking): string {
  if (kind === 'asin') return market === 'US' ? buildAmazonAffiliateUrl(value, DEFAULT_AFFILIATE_TAG) : '';
  return kind === 'brand' ? `/brand/${value}` : `/collections/${value}`;
}

export function exploreFeedConfig(
  card: ExploreFeedBooking | null | undefined,
  section: SectionKey,
): InterstitialConfigItem | undefined {
  if (!card || !section.endsWith(':explore')) return undefined;
  return {
    type: 'explore-feed',
    section,
    enabled: true,
    deliveryKey: card.id,
    typeConfig: card,
    frequency: { strategy: 'fixed', everyN: card.every_n },
    priority: -1,
    maxPerSession: -1,
  };
}

export const exploreFeedEventProperties = (card: ExploreFeedBooking, position: number, platform: string) => ({
  booking_id: card.id,
  brand: card.brand,
  market: card.market,
  destination_type: card.destination_kind,
  feed_position: position,
  feed_position_unit: platform === 'web' ? 'deals' : 'deal_rows',
  platform,
});

export type TrackImpression = (
  event: 'explore_feed_card_impression',
  properties: ReturnType<typeof exploreFeedEventProperties>,
) => unknown;

/** Once for each place of a live booking, as long as the caller keeps `seen`. */
export function trackExploreFeedImpression(
  card: ExploreFeedBooking,
  position: number,
  platform: string,
  seen: Set<string>,
  track: TrackImpression,
): void {
  const key = `${card.id}:${card.market}:${position}`;
  if (seen.has(key) || !isLiveExploreFeedCard(card)) return;
  seen.add(key);
  track('explore_feed_card_impression', exploreFeedEventProperties(card, position, platform));
}
