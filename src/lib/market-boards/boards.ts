import { getMarketplaceCapabilities, type Market, type MarketplaceCapabilities } from '@korvanta/marketplace';

import { isMarketplaceRouteAvailable } from './routeAvailability';

/** What a board's deals have in common, as the values of the deal filters. */
interface MarketBoardFilters {
  specialOffers?: Readonly<Record<string, boolean>>;
  percentageOff?: number;
  /** Hours until the deal ends. */
  expiredAt?: number;
}

/**
 * A market without the catalog of collections has a few fixed deal lists instead. These are made by filters
 * alone; those of the name brands take their filters from the US collection of the same name.
 */
export const MARKET_BOARD_FILTERS: Readonly<Record<string, MarketBoardFilters>> = {
  top50_promo_codes: {
    specialOffers: {
      hasPromoCode: true,
      hasCoupon: false,
      hasLightningDeal: false,
      hasBrandDeal: false,
      hasPriceDrop: false,
    },
  },
  ending_soon: { percentageOff: 20, expiredAt: 12 },
};

const hasPreset = (slug: string) => Object.hasOwn(MARKET_BOARD_FILTERS, slug);
const isNameBrandBoard = (slug: string) => /^name_brand_[a-z_]+$/.test(slug) && slug !== 'name_brand_deals';

export const isMarketBoard = (slug: string, market: Market): boolean =>
  !getMarketplaceCapabilities(market).features.collections && (hasPreset(slug) || isNameBrandBoard(slug));

export const getMarketBoardFilters = (slug: string, market: Market): MarketBoardFilters | null =>
  hasPreset(slug) && isMarketBoard(slug, market) ? (MARKET_BOARD_FILTERS[slug] ?? null) : null;

/** Whether a collection can be followed: only what the market keeps can send news. */
export function canFollowCollection(market: Market, type: string | undefined, slug: string): boolean {
  const descriptor = getMarketplaceCapabilities(market);
  return (
    type === 'brand' ||
    descriptor.features.collections ||
    isMarketplaceRouteAvailable(`/collections/${slug}`, descriptor)
  );
}

/** What the market calls a board of this name. */
export const marketBoardSlug = (slug: string, descriptor: MarketplaceCapabilities): string =>
  descriptor.features.collections ? slug : descriptor.board_prefix + slug;

const PUBLIC_BOARDS = ['top_50', 'top50_promo_codes'];

/** The name by which a market's board goes in public, where it has another one. */
export const publicBoardAlias = (slug: string, descriptor: MarketplaceCapabilities): string | null =>
  PUBLIC_BOARDS.find((board) => board !== slug && marketBoardSlug(board, descriptor) === slug) ?? null;
