import type { ProductCardPreset } from '@/components/deal-card/productCardPresets';
import { marketDealProperties } from '@korvanta/utils/deals/dealAnalytics';
import type { ProductDeal } from '@korvanta/utils/deals/productDeal';
import { slugifyBrandName } from '@korvanta/utils/deals/slugifyBrandName';

const BRAND_PREFIX = 'name_brand::';

export const TOP_DEALS_SLUG = 'top_50';
export const SHORT_RAIL_LENGTH = 5;

export interface PresetChoice {
  slug: string;
  cardPreset?: ProductCardPreset;
  showCountdown?: boolean;
  cardVariant?: 'default' | 'large';
}

export function choosePreset({
  slug,
  cardPreset,
  showCountdown,
  cardVariant,
}: PresetChoice): ProductCardPreset {
  if (slug === 'promo_codes_only' || slug === 'top50_promo_codes') return 'promo-carousel';
  if (cardPreset) return cardPreset;
  if (showCountdown) return 'countdown-carousel';
  return cardVariant === 'large' ? 'ranked-carousel' : 'carousel';
}

export const favoriteTarget = (slug: string, name: string, brandSlug?: string) =>
  slug.startsWith(BRAND_PREFIX)
    ? ({ type: 'brand', slug: brandSlug || slugifyBrandName(name), name } as const)
    : ({ type: 'category', slug, name } as const);

export const shelfSource = (slug: string): string =>
  slug.startsWith(BRAND_PREFIX) ? `${slug.slice(BRAND_PREFIX.length)}_brand_name` : `${slug}_collection`;

/** The message of a shelf's last card; in English it ends in "deals" once, whatever the title. */
export function callToActionKey(title: string, isBrandCard: boolean) {
  if (isBrandCard) return 'viewMoreItems';
  return /deals$/i.test(title.trim()) ? 'viewAllOf' : 'viewAllDeals';
}

export const topDealClickEvent = (deal: ProductDeal, index: number) => ({
  deal: marketDealProperties(deal),
  source: 'todays_hot_deals',
  source_path_breakdown: ['todays_hot_deals', 'to_top_tab'],
  carousel_position: index,
});

let presses = 0;

/** Each time with a new key, so that the top tab also follows a second press on the same deal. */
export const topTabParams = (deal: ProductDeal, index: number) => ({
  asin: deal.asin,
  dealHash: deal.deal_hash,
  dealIndex: String(index),
  category: TOP_DEALS_SLUG,
  fromHomeCarousel: 'true',
  routingKey: `home-carousel-${++presses}`,
});
