import type { BadgePlan, ProductBadgeSurface } from '@korvanta/utils/deals/badgePlan';
import { resolveProductBadgePlan } from '@korvanta/utils/deals/badgePlan';
import { getApplicableDealTypeBadges } from '@korvanta/utils/deals/dealTypeBadges';
import type { ProductDeal } from '@korvanta/utils/deals/productDeal';

/** What a badge shows of a campaign. */
export interface SeasonalTag {
  id: string | number;
  badge_text: string;
  icon?: string | null;
  background_colors?: readonly string[] | null;
  text_color?: string | null;
}

/** The catalog writes these as texts, "0" among them. */
const isGranted = (value: string | null | undefined) => Boolean(value) && Number(value) !== 0;

export const dealTypeBadgesOf = (deal: ProductDeal) =>
  getApplicableDealTypeBadges({
    discounts: deal.discounts ?? undefined,
    isBrandDeal: false,
    isSubscribeAndSave: isGranted(deal.sns_base_discount) || isGranted(deal.sns_coupon_value),
    listPriceSavingsPercentage: deal.list_price_savings_percentage ?? 0,
    priceDropPercentage: deal.price_drop_percentage ?? 0,
    promoCode: deal.promo_code,
    codes: deal.codes ?? undefined,
  });

interface PlanOptions {
  surface: ProductBadgeSurface;
  seasonalBadges?: readonly SeasonalTag[];
  collectionSlug?: string;
  hideTopDealsPosition?: boolean;
  hasCountdown?: boolean;
  showSponsored?: boolean;
}

export const seasonalIdsOf = (tags: readonly SeasonalTag[] | undefined) => tags?.map(({ id }) => String(id));

export const badgePlanOf = (deal: ProductDeal, options: PlanOptions): BadgePlan =>
  resolveProductBadgePlan({
    surface: options.surface,
    quality: {
      isAmazonsChoice: deal.is_amazon_choice,
      qualityBadges: deal.quality_badges ?? undefined,
      platform: deal.platform,
      isBestSeller: deal.is_bestseller,
      lowestPrice3Months: Boolean(deal.lowest_price_3_months),
      boughtPastMonth: deal.bought_past_month,
      isNameBrand: Boolean(deal.is_name_brand),
      todayTopDealsPosition: deal.today_top_deals_position,
      collectionSlug: options.collectionSlug,
      hideTopDealsPosition: Boolean(options.hideTopDealsPosition),
    },
    hasCountdown: Boolean(options.hasCountdown),
    isDeal: Boolean(deal.is_deal),
    seasonalBadgeIds: seasonalIdsOf(options.seasonalBadges),
    showSponsored: Boolean(options.showSponsored || deal.promo_spotlight_id),
    isSponsored: Boolean(deal.is_sponsored),
  });
