import { DEFAULT_MARKET, getMarketplaceCapabilities } from '@korvanta/marketplace';
import { clamp } from '@korvanta/utils/clamp';
import {
  calculateDiscountPercentage,
  getDiscountedPrice,
  getRetailPrice,
} from '@korvanta/utils/deals/dealPricing';
import type { ProductDeal } from '@korvanta/utils/deals/productDeal';
import { resolveCarouselImageUrl } from '@korvanta/utils/deals/retailerImages';
import { cutText, firstText } from '@korvanta/utils/texts';

export const WIDGET_TOP_PICKS_SCHEMA_VERSION = 1;
export const WIDGET_TOP_PICKS_TTL_MS = 86_400_000;
export const WIDGET_TOP_PICKS_CURRENCY_CODE = getMarketplaceCapabilities(DEFAULT_MARKET).currency;
export const WIDGET_TOP_PICK_TITLE_MAX_CODE_POINTS = 120;
export const WIDGET_TOP_PICK_MERCHANT_MAX_CODE_POINTS = 48;
export const WIDGET_TOP_PICKS_MAX_DEALS = 4;

const WIDGET_DEAL_PLATFORMS = ['amazon', 'walmart', 'bestbuy', 'ebay', 'custom'];
const WIDGET_DEAL_LINK_PARAMS = {
  analyticsSource: 'home_widget',
  sourcePathBreakdown: 'home_widget,top_pick',
  widget: 'top_picks',
};
const PICTURE = { layoutWidth: 200, dpr: 2, maxBucketValue: 400, context: 'top-picks-widget' };

export interface WidgetDealV1 {
  key: string;
  dealHash: string | null;
  asin: string;
  title: string;
  currency?: string;
  marketplace_id?: string;
  currentPrice: number | null;
  listPrice: number | null;
  discountPercentage: number | null;
  merchantName: string | null;
  rating: number | null;
  ratingsCount: number | null;
  isLightning: true | null;
  qualityBadge: 'amazons_choice' | 'bestseller' | null;
  rank: number;
  remoteImageUrl: string | null;
  nativeImageKey: string | null;
  dealUrl: string;
}

/** All that the widgets know of the day's top picks. */
export interface TopPicksWidgetPayload {
  schemaVersion: number;
  /** When the deals were fetched. */
  generatedAt: number;
  expiresAt: number;
  currencyCode: string;
  deals: WidgetDealV1[];
  /** While the market changes there are no deals to show. */
  comingSoon?: true;
}

export const isCount = (value: unknown): value is number => Number.isSafeInteger(value) && Number(value) > 0;

/** The payload is JSON, which has no undefined. */
const textOrNull = (...values: unknown[]) => firstText(...values) ?? null;
const price = (amount: number) => (Number.isFinite(amount) && amount > 0 ? amount : null);
const isRating = (value: unknown): value is number => typeof value === 'number' && value > 0 && value <= 5;

export function buildWidgetDealUrl({
  asin,
  dealHash,
  params = {},
}: {
  asin: string;
  dealHash: string | null;
  params?: Record<string, string | null | undefined>;
}): string {
  const query = new URLSearchParams(dealHash ? { dealHash } : {});
  for (const [name, value] of Object.entries(params)) {
    if (value && name !== 'dealHash') query.append(name, value);
  }
  return [`korvanta://deal/${encodeURIComponent(asin)}`, query.toString()].filter(Boolean).join('?');
}

function serializeDeal(deal: ProductDeal, index: number): WidgetDealV1 | undefined {
  const [dealHash, asin] = [textOrNull(deal.deal_hash), textOrNull(deal.asin)];
  const title = textOrNull(deal.summarized_title, deal.title);
  if (!asin || !title) return undefined;

  const [currentPrice, listPrice] = [price(getDiscountedPrice(deal)), price(getRetailPrice(deal))];
  const discount = currentPrice && listPrice ? calculateDiscountPercentage(deal) : NaN;
  const merchant = textOrNull(deal.merchant, deal.merchant_name);
  const picture = textOrNull(deal.image, deal.image_ids?.[0]);
  const platform = WIDGET_DEAL_PLATFORMS.find((name) => name === deal.platform?.toLowerCase());
  return {
    key: dealHash ?? textOrNull(deal.id) ?? asin,
    dealHash,
    asin,
    title: cutText(title, WIDGET_TOP_PICK_TITLE_MAX_CODE_POINTS),
    currency: deal.currency ?? WIDGET_TOP_PICKS_CURRENCY_CODE,
    marketplace_id: deal.marketplace_id ?? undefined,
    currentPrice,
    listPrice,
    discountPercentage: Number.isFinite(discount) ? Math.round(clamp(discount, 0, 100)) : null,
    merchantName: merchant && cutText(merchant, WIDGET_TOP_PICK_MERCHANT_MAX_CODE_POINTS),
    rating: [deal.rating, deal.score].find(isRating) ?? null,
    ratingsCount: isCount(deal.ratings_count) ? deal.ratings_count : null,
    isLightning: deal.is_lightning === true || null,
    qualityBadge: deal.is_amazon_choice ? 'amazons_choice' : deal.is_bestseller ? 'bestseller' : null,
    rank: isCount(deal.today_top_deals_position) ? deal.today_top_deals_position : index + 1,
    remoteImageUrl: picture && textOrNull(resolveCarouselImageUrl(picture, PICTURE)),
    nativeImageKey: null,
    dealUrl: buildWidgetDealUrl({ asin, dealHash, params: { platform, ...WIDGET_DEAL_LINK_PARAMS } }),
  };
}

/** The first four deals that can be shown; the others are dropped without a word. */
export function serializeTopPicks(
  catalogDeals: readonly ProductDeal[],
  generatedAt: number,
): TopPicksWidgetPayload {
  const expiresAt = generatedAt + WIDGET_TOP_PICKS_TTL_MS;
  if (generatedAt < 0 || !Number.isSafeInteger(generatedAt) || !Number.isSafeInteger(expiresAt)) {
    throw new TypeError('generatedAt must produce safe epoch-millisecond timestamps');
  }
  const deals: WidgetDealV1[] = [];
  for (const [index, catalogDeal] of catalogDeals.entries()) {
    const deal = serializeDeal(catalogDeal, index);
    if (deal && !deals.some(({ key }) => key === deal.key)) deals.push(deal);
    if (deals.length === WIDGET_TOP_PICKS_MAX_DEALS) break;
  }
  const currencyCode = deals[0]?.currency ?? WIDGET_TOP_PICKS_CURRENCY_CODE;
  return { schemaVersion: WIDGET_TOP_PICKS_SCHEMA_VERSION, generatedAt, expiresAt, currencyCode, deals };
}
