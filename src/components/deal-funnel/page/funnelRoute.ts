import { firstRouteParam } from '@/lib/navigation/routeParams';
import type { FunnelContext } from '@/stores/selected-deal-store';
import {
  DEFAULT_MARKET,
  getMarketplaceCapabilities,
  type MarketplaceCapabilities,
} from '@korvanta/marketplace';
import { decodeDealhashIfNeeded } from '@korvanta/utils/deals/dealHash';
import { capitalized } from '@korvanta/utils/texts';

const TEXT_PARAMS = [
  'asin',
  'dealHash',
  'platform',
  'marketplace',
  'collectionSlug',
  'collectionTitle',
  'brandName',
  'brandSlug',
  'singleItem',
  'backBehavior',
  'backPath',
  'disableFunnel',
  'fromNotification',
  'notificationRoutingId',
  'shown',
] as const;

export type FunnelRoute = Partial<Record<(typeof TEXT_PARAMS)[number] | 'from', string>>;

/** A link may repeat a parameter, leave it empty, or carry its hash in Base64. */
export function readFunnelRoute(params: Record<string, string | string[] | undefined>): FunnelRoute {
  const route: FunnelRoute = { from: [params.from ?? []].flat().join(',') };
  for (const name of TEXT_PARAMS) route[name] = firstRouteParam(params[name]) || undefined;
  route.dealHash &&= decodeDealhashIfNeeded(route.dealHash);
  return route;
}

export function isAvailableIn(
  market: MarketplaceCapabilities,
  { marketplace, dealHash, platform }: FunnelRoute,
): boolean {
  const marketplaceId =
    dealHash &&
    (/-m_([^/]+)$/.exec(dealHash)?.[1] ?? getMarketplaceCapabilities(DEFAULT_MARKET).marketplace_id);
  return (
    (!marketplace || marketplace === market.country) &&
    (!marketplaceId || marketplaceId === market.marketplace_id) &&
    (!platform || market.retailers.some((retailer) => retailer === platform.trim().toLowerCase()))
  );
}

interface Browsing {
  source?: FunnelContext['source'];
  /** The slide on screen is the seed, or one of the list that the shopper came from. */
  isInOwnList: boolean;
  isCollectionFallback: boolean;
}

/** What the header says that the shopper is browsing. */
export function browsingText(
  { brandName, collectionSlug, collectionTitle }: FunnelRoute,
  { source, isInOwnList, isCollectionFallback }: Browsing,
  t: (key: 'keepShopping' | 'explore') => string,
): string | undefined {
  if (source === 'keep_shopping') return t(isInOwnList ? 'keepShopping' : 'explore');
  if (source === 'explore') return t('explore');
  if (brandName?.trim()) return brandName.trim();
  if (!collectionSlug || isCollectionFallback) return undefined;
  const words = collectionSlug.replace(/^top50_/, '').split(/[_-]+/);
  return collectionTitle?.trim() || words.map(capitalized).join(' ');
}
