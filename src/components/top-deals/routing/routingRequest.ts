import { findDealIndexInList } from '@/lib/deals/findDealInList';
import { TOP_PICKS_SLUG } from '@/lib/deals/topPicksSource';
import { firstRouteParam } from '@/lib/navigation/routeParams';
import { marketForBoardSlug } from '@korvanta/marketplace';
import type { KeyedDeal } from '@korvanta/utils/deals/dealKeys';

import { topPicksBoard } from '../feed/topPicksBoard';

const ORIGINS = ['fromHomeCarousel', 'fromNotification', 'fromExploreInterstitials'] as const;
export const ROUTING_PARAMS = [
  'routingKey',
  'dealHash',
  'asin',
  'dealIndex',
  'category',
  ...ORIGINS,
] as const;

export type TopTabParams = Record<string, string | string[] | undefined>;

/** A wish, in the tab's address, to see a collection or one of its deals. */
export interface RoutingRequest {
  /** Equal for two requests that ask for the same. */
  key: string;
  category: string;
  dealHash?: string;
  asin?: string;
  dealIndex?: number;
  fromHomeCarousel: boolean;
  fromNotification: boolean;
}

export function readRoutingRequest(params: TopTabParams): RoutingRequest | undefined {
  const text = (name: (typeof ROUTING_PARAMS)[number]) => firstRouteParam(params[name]) || undefined;
  if (!ORIGINS.some((origin) => text(origin) === 'true')) return undefined;
  const dealIndex = Number.parseInt(text('dealIndex') ?? '', 10);
  return {
    key: JSON.stringify(ROUTING_PARAMS.map(text)),
    category: text('category') ?? TOP_PICKS_SLUG,
    dealHash: text('dealHash'),
    asin: text('asin'),
    dealIndex: Number.isNaN(dealIndex) ? undefined : dealIndex,
    fromHomeCarousel: text('fromHomeCarousel') === 'true',
    fromNotification: text('fromNotification') === 'true',
  };
}

export const namesDeal = ({ dealHash, asin, dealIndex }: RoutingRequest): boolean =>
  Boolean(dealHash || asin) || dealIndex !== undefined;

/** An unknown collection leads to the top picks; one of another market leads nowhere. */
export function findRoutedCollection(category: string, slugs: readonly string[]): string | undefined {
  if (slugs.includes(category)) return category;
  const topPicks = topPicksBoard();
  return !marketForBoardSlug(category) && slugs.includes(topPicks) ? topPicks : undefined;
}

/** The home tab has loaded its list at another time, so its position counts only for a deal without a name. */
export function findRoutedDeal(request: RoutingRequest, deals: readonly KeyedDeal[]): number {
  const { dealHash, asin, dealIndex = -1, fromHomeCarousel } = request;
  if (dealHash || asin) return findDealIndexInList(deals, dealHash, asin);
  return fromHomeCarousel && deals[dealIndex] ? dealIndex : -1;
}
