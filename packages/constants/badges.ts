/* eslint-disable @typescript-eslint/no-redeclare -- each table of badge ids is also the type of its ids */

/** Small labels beside a deal's picture and title: how its discount is claimed. */
export const DealTypeBadge = {
  LIGHTNING_DEAL: 'lightning_deal',
  COUPON: 'coupon',
  PROMO_CODE: 'promo_code',
  EXTRA_DISCOUNT: 'extra_discount',
  SUBSCRIBE_AND_SAVE: 'subscribe_and_save',
  PRICE_DROP: 'price_drop',
  BRAND_DEAL: 'brand_deal',
} as const;
export type DealTypeBadge = (typeof DealTypeBadge)[keyof typeof DealTypeBadge];

/** What speaks for the product or the offer. */
export const QualityBadge = {
  OVERALL_PICK: 'overall_pick',
  ROLLBACK: 'rollback',
  CLEARANCE: 'clearance',
  FLASH_DEAL: 'flash_deal',
  TRENDING: 'trending',
  TOP_RATED: 'top_rated',
  TOP_SPECS: 'top_specs',
  AMAZONS_CHOICE: 'amazons_choice',
  BEST_SELLER: 'best_seller',
  LOWEST_PRICE_3_MONTHS: 'lowest_price_3_months',
  BOUGHT_PAST_MONTH: 'bought_past_month',
  NAME_BRAND: 'name_brand',
  TOP_DEALS_POSITION: 'top_deals_position',
  WALMART_CASH: 'walmart_cash',
  AUTHENTICITY_GUARANTEE: 'authenticity_guarantee',
  EBAY_REFURBISHED: 'ebay_refurbished',
  TOP_RATED_PLUS: 'top_rated_plus',
  AUTHORIZED_SELLER: 'authorized_seller',
  WARRANTY_1_YEAR: 'warranty_1_year',
  WARRANTY_2_YEAR: 'warranty_2_year',
  MONEY_BACK_GUARANTEE: 'money_back_guarantee',
} as const;
export type QualityBadge = (typeof QualityBadge)[keyof typeof QualityBadge];

export const SpecialBadge = { OVERFLOW: 'overflow', SPONSORED: 'sponsored' } as const;
export type SpecialBadge = (typeof SpecialBadge)[keyof typeof SpecialBadge];

export type BadgeId = DealTypeBadge | QualityBadge | SpecialBadge;

export interface BadgeColors {
  background: string;
  border?: string;
  text: string;
  icon: string;
}

export interface BadgeConfig {
  id: BadgeId;
  /** English name. */
  name: string;
  /** Message key in the namespace "components.deals.productCard.badges"; the overflow badge has none. */
  translationKey: string;
  colors: BadgeColors;
  /** Name in the icon registry, empty for none. */
  icon: string;
  size: 'xs' | 'sm' | 'md';
  uppercase?: boolean;
  iconSize?: number;
  /** Lower comes first. */
  priority: number;
  /** Says enough about the discount for the price-drop badge to be left out. */
  suppressesPriceDrop?: boolean;
}

type Rest = Omit<BadgeConfig, 'id' | 'name' | 'translationKey' | 'icon' | 'priority' | 'colors'>;

/** `colors` reads "background border text icon", or without the border. */
function badge<Id extends BadgeId>(
  id: Id,
  name: string,
  translationKey: string,
  icon: string,
  priority: number,
  colors: string,
  rest: Rest,
): BadgeConfig & { id: Id } {
  const [background = '', ...others] = colors.split(' ');
  const [text = '', iconColor = ''] = others.slice(-2);
  const [border] = others.slice(0, -2);
  const palette = { background, ...(border && { border }), text, icon: iconColor };
  return { id, name, translationKey, colors: palette, icon, priority, ...rest };
}

const table = <Id extends BadgeId>(configs: readonly (BadgeConfig & { id: Id })[]) =>
  Object.fromEntries(configs.map((config) => [config.id, config as BadgeConfig])) as Readonly<
    Record<Id, BadgeConfig>
  >;

const AMBER = '#FFFBEB #F59E0B #F59E0B';
const PURPLE = '#FAF5FF #9333EA #9333EA';
const GREEN = '#D1FAE5 #047857 #047857';
const PALE_ORANGE = '#FFF7ED #EA580C #EA580C';
const PALE_BLUE = '#EFF6FF #1D4ED8 #2563EB';
const ORANGE = '#FFF7ED #FFEDD5 #C2410C #EA580C';
const BLUE = '#EFF6FF #DBEAFE #1D4ED8 #2563EB';
const BRIGHT_BLUE = '#EFF6FF #DBEAFE #2563EB #2563EB';
const LEAF = '#F0FDF4 #DCFCE7 #15803D #16A34A';
const INDIGO = '#EEF2FF #E0E7FF #4338CA #6366F1';
const GOLD = '#FEF3C7 #FDE68A #92400E #D97706';

const CAPITALS = { size: 'sm', uppercase: true, iconSize: 14 } as const;
const TELLS_DISCOUNT = { ...CAPITALS, suppressesPriceDrop: true } as const;

export const DEAL_TYPE_BADGE_CONFIGS = table<DealTypeBadge>([
  badge('lightning_deal', 'Lightning', 'lightning', 'zap', 5, AMBER, TELLS_DISCOUNT),
  badge('coupon', 'Coupon', 'coupon', 'tag', 4, '#EFF6FF #2563EB #2563EB', TELLS_DISCOUNT),
  badge('promo_code', 'Promo Code', 'promoCode', 'ticket-slash', 2, GREEN, {
    ...TELLS_DISCOUNT,
    uppercase: false,
  }),
  badge('extra_discount', 'Discount', 'extraDiscountShort', 'badge-percent', 6, PALE_ORANGE, TELLS_DISCOUNT),
  badge('subscribe_and_save', 'Subscribe', 'subscribe', 'badge-dollar-sign', 3, PURPLE, CAPITALS),
  badge('price_drop', 'Price Drop', 'priceDrop', 'badge-percent', 7, PURPLE, {
    size: 'sm',
    uppercase: false,
    iconSize: 12,
  }),
  badge('brand_deal', 'Brand Deal', 'brandDeal', 'award', 1, '#F5F3FF #8B5CF6 #8B5CF6', CAPITALS),
]);

const SMALL = { size: 'md', iconSize: 14 } as const;
const LARGE = { size: 'md', iconSize: 16 } as const;

/** What a seller or retailer vouches for. */
const assurance = <Id extends QualityBadge>(id: Id, name: string, translationKey: string, priority: number) =>
  badge(id, name, translationKey, 'shield-check', priority, BLUE, SMALL);

export const QUALITY_BADGE_CONFIGS = table<QualityBadge>([
  badge('overall_pick', 'Overall Pick', 'overallPick', 'badge-check', 2, PALE_BLUE, SMALL),
  badge('rollback', 'Rollback', 'rollback', 'badge-percent', 3, '#ECFDF5 #047857 #059669', SMALL),
  badge('clearance', 'Clearance', 'clearance', 'tags', 4, '#FFF7ED #C2410C #EA580C', SMALL),
  badge('flash_deal', 'Flash Deal', 'flashDeal', 'zap', 1, '#FFFBEB #B45309 #F59E0B', SMALL),
  badge('trending', 'Trending', 'trending', 'flame', 1, '#FEF2F2 #FEE2E2 #B91C1C #DC2626', SMALL),
  badge('top_rated', 'Top Rated', 'topRated', 'star', 2, '#FEFCE8 #FEF9C3 #A16207 #CA8A04', SMALL),
  badge('top_specs', 'Top Specs', 'topSpecs', 'cpu', 4, '#F0FDFA #CCFBF1 #0F766E #0D9488', SMALL),
  badge('amazons_choice', "Amazon's Choice", 'amazonsChoice', 'check', 2, BRIGHT_BLUE, LARGE),
  badge('best_seller', 'Best Seller', 'bestSeller', 'award', 5, ORANGE, LARGE),
  badge(
    'lowest_price_3_months',
    'Verified Low Price',
    'lowestPrice3Months',
    'trending-down',
    3,
    ORANGE,
    LARGE,
  ),
  badge('bought_past_month', 'Bought Last Month', 'boughtLastMonthCountShort', 'chart-up', 0, LEAF, LARGE),
  badge('name_brand', 'Top Brand', 'nameBrand', 'shield-check', 8, INDIGO, LARGE),
  badge('top_deals_position', "Today's Top Deal", 'topDealsPosition', 'trophy', 1, GOLD, LARGE),
  badge('walmart_cash', 'Walmart Cash', 'walmartCash', 'badge-dollar-sign', -1, BLUE, SMALL),
  assurance('authenticity_guarantee', 'Authenticity Guarantee', 'authenticityGuarantee', 0),
  assurance('ebay_refurbished', 'eBay Refurbished', 'ebayRefurbished', 2),
  assurance('top_rated_plus', 'Top Rated Plus', 'topRatedPlus', 3),
  assurance('authorized_seller', 'Authorized Seller', 'authorizedSeller', 4),
  assurance('warranty_1_year', '1-year warranty included', 'warrantyOneYear', 5),
  assurance('warranty_2_year', '2-year warranty included', 'warrantyTwoYears', 5),
  assurance('money_back_guarantee', 'eBay Money Back Guarantee', 'moneyBackGuarantee', 9),
]);

export const SPECIAL_BADGE_CONFIGS = table<SpecialBadge>([
  badge('overflow', '+N', '', '', 999, '#F9FAFB #E5E7EB #4B5563 #4B5563', { size: 'xs' }),
  badge('sponsored', 'Sponsored', 'sponsored', 'megaphone', 0, '#F97316 #FFFFFF #FFFFFF', {
    size: 'sm',
    iconSize: 14,
  }),
]);

export const BADGE_CONFIGS: Readonly<Record<BadgeId, BadgeConfig>> = {
  ...DEAL_TYPE_BADGE_CONFIGS,
  ...QUALITY_BADGE_CONFIGS,
  ...SPECIAL_BADGE_CONFIGS,
};

export const BADGE_SEMANTIC_COLORS = Object.fromEntries(
  Object.entries(BADGE_CONFIGS).map(([id, config]) => [id, config.colors]),
) as Readonly<Record<BadgeId, BadgeColors>>;

/** The look of seasonal tags and of the countdown. */
export const PRODUCT_TAG_BACKGROUND_COLOR = '#EFF6FF';
export const PRODUCT_TAG_BORDER_COLOR = '#BFDBFE';
export const PRODUCT_TAG_TEXT_COLOR = '#2563EB';
export const PRODUCT_TAG_ICON_COLOR = '#2563EB';
export const PRODUCT_TAG_URGENCY_BACKGROUND_COLOR = '#FEE2E2';
export const PRODUCT_TAG_URGENCY_TEXT_COLOR = '#B91C1C';
export const PRODUCT_TAG_URGENCY_ICON_COLOR = '#DC2626';
