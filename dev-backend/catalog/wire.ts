import { DAY } from '../clock';
import type { Deal, WireDeal } from './deal';
import { cents, moneyOf, smallCoupon } from './money';
import { slugOf } from './products';
import type { Random } from './random';
import { variantIds } from './variants';

interface Looks {
  colorName: string | undefined;
  pictures: string[];
  random: Random;
}

const NO_END = '0001-01-01T00:00:00Z';
const iso = (time: number) => new Date(time).toISOString().replace(/\.\d+Z/, 'Z');

/** A title as it stands in an address, cut to a length. */
const addressName = (title: string, length: number) =>
  slugOf(title)
    .replace(/[^a-z0-9-]/g, '')
    .slice(0, length);

/** An Amazon deal as the main catalog sends it. */
export function wireCatalogDeal(deal: Omit<Deal, 'wire'>, { colorName, pictures, random }: Looks): WireDeal {
  const has = (kind: string) => deal.discounts.some((discount) => discount === kind);
  const money = moneyOf(deal.market);
  const commission = random.whole(1, 10);
  return {
    asin: deal.productId,
    parent_asin: deal.parentId,
    deal_hash: deal.hash,
    smart_slug: `${addressName(deal.title, 70)}-${deal.productId.toLowerCase()}`,
    platform: 'amazon',
    ...money,
    merchant_id: `A${random.text(13)}`,
    merchant_name: random.chance(0.6) ? 'Amazon.com' : `${deal.brand} Store`,
    title: deal.title,
    brand: deal.brand,
    image: pictures[0],
    image_ids: pictures,
    category: deal.category,
    price: deal.listPrice,
    list_price: deal.listPrice,
    retail_price: deal.listPrice,
    discounted_price: deal.price,
    pessimistic_discounted_price: deal.price,
    discount_percentage: deal.percentOff,
    list_price_savings_percentage: deal.percentOff,
    price_drop_percentage: has('price_drop') ? deal.percentOff : 0,
    stacking_discount_percentage: deal.percentOff,
    lowest_price_3_months: deal.lowestPrice,
    requires_paid_shipping: random.chance(0.05),
    discounts: deal.discounts,
    codes: deal.codes,
    ...(deal.codes[0] && {
      promo_code: deal.codes[0],
      promo_code_size_scope: 'all',
      last_verified_promo: iso(deal.addedAt),
      promo_verifier_verified: random.chance(0.7),
      promo_verifier_verified_at: iso(deal.addedAt),
    }),
    coupon_value: has('coupon')
      ? random.chance(0.5)
        ? `${random.pick([5, 10, 15, 20])}%`
        : smallCoupon(deal.market)
      : '',
    is_lightning_deal: has('lightning_deal') ? 1 : 0,
    ...(deal.subscribeAndSave && {
      sns_base_discount: '5%',
      sns_base_price: cents(deal.price * 0.95),
      sns_coupon_value: random.chance(0.3) ? '10%' : '',
    }),
    badges: amazonBadges(deal),
    is_amazon_choice: deal.amazonChoice,
    is_brand_name: deal.knownBrand,
    is_deal: true,
    is_sponsored: false,
    bitwise_type: has('manual_promo') ? 2048 : 0,
    condition: deal.condition,
    created_at: iso(deal.addedAt),
    expired_at: deal.endsAt === null ? NO_END : iso(deal.endsAt),
    ...(deal.sizes.length > 0 && {
      size: deal.sizes[0],
      available_sizes: deal.sizes,
      all_sizes_available: deal.sizes.length > 4,
    }),
    color: colorName,
    ...(deal.variantCount > 0 && {
      num_variations: deal.variantCount + 1,
      variation_asins: variantIds(deal.productId, deal.variantCount),
    }),
    ratings_count: deal.ratingsCount,
    avg_rating: deal.rating,
    bought_past_month: random.chance(0.6) ? random.pick([50, 100, 300, 600, 1_000, 4_000, 10_000]) : 0,
    likes_count: random.whole(0, 240),
    comments_count: 0,
    lgbm_score: deal.score,
    lgbm_b_score: random.next(),
    input_commission: commission,
    owed_per_sale_dollars: cents((deal.price * commission) / 100),
    expected_revenue_per_click: cents(random.next() / 2),
    ...priceHistory(deal, random),
  };
}

function amazonBadges({ ratingsCount, rating }: Omit<Deal, 'wire'>): string[] {
  if (ratingsCount > 20_000) return ['trending', 'top_rated'];
  if (rating > 4.6) return ['top_rated'];
  return ratingsCount > 5_000 ? ['best_seller'] : [];
}

function priceHistory({ price, listPrice, addedAt }: Omit<Deal, 'wire'>, random: Random) {
  const usual = cents(listPrice * (0.85 + random.next() * 0.1));
  return {
    price_median_3_months: usual,
    price_median_12_months: listPrice,
    price_mean_3_months: usual,
    price_mean_12_months: listPrice,
    price_min_3_months: price,
    price_min_12_months: price,
    price_max_3_months: listPrice,
    price_max_12_months: listPrice,
    price_first_seen_timestamp: iso(addedAt - 400 * DAY),
  };
}

const RETAILER_BADGES: Record<string, string[]> = {
  walmart: ['rollback', 'clearance', 'overall_pick', 'best_seller', 'flash_deal'],
  bestbuy: ['top_rated', 'top_specs'],
  ebay: ['authenticity_guarantee', 'top_rated_plus', 'authorized_seller', 'money_back_guarantee'],
  wayfair: ['Sale', 'Fast Delivery', 'Verified'],
  target: ['clearance', 'best_selling'],
};

/** A deal of another retailer, or one entered by hand, as the items table sends it. */
export function wireItemDeal(deal: Omit<Deal, 'wire'>, { colorName, pictures, random }: Looks): WireDeal {
  const badges = RETAILER_BADGES[deal.retailer] ?? [];
  const renewed = deal.condition === 'renewed';
  return {
    product_id: deal.productId,
    deal_hash: deal.hash,
    platform: deal.retailer,
    is_custom: false,
    ...moneyOf(deal.market),
    product_url: productUrl(deal),
    title: deal.title,
    brand_name: deal.brand,
    image: pictures[0],
    image_ids: pictures,
    category: deal.category,
    subcategory: deal.subcategory,
    price: deal.listPrice,
    list_price: deal.listPrice,
    discounted_price: deal.price,
    discount_percentage: deal.percentOff,
    price_drop_pct: deal.discounts.includes('price_drop') ? deal.percentOff : 0,
    discounts: deal.discounts,
    has_coupon: deal.discounts.includes('coupon'),
    ...(deal.retailer === 'walmart' &&
      random.chance(0.15) && { walmart_cash: { amount: random.pick([2, 5, 10]), type: 'offer' } }),
    ...(deal.codes[0] && { promo_code: deal.codes[0] }),
    badges: [
      ...(renewed && deal.retailer === 'ebay' ? ['ebay_refurbished', 'warranty_1_year'] : []),
      ...(badges.length > 0 && random.chance(0.6) ? [random.pick(badges)] : []),
      ...(deal.knownBrand ? ['name_brand'] : []),
    ],
    lowest_price_3_months: deal.lowestPrice,
    is_brand_name: deal.knownBrand,
    is_good_deal: deal.percentOff >= 40,
    is_popular: deal.ratingsCount > 5_000,
    condition: deal.condition,
    created_at: iso(deal.addedAt),
    expiry_date: deal.endsAt === null ? null : iso(deal.endsAt),
    size: deal.sizes[0],
    color: colorName,
    ratings_count: deal.ratingsCount,
    avg_rating: deal.rating,
    likes_count: random.whole(0, 90),
  };
}

function productUrl({ retailer, productId, title }: Omit<Deal, 'wire'>): string {
  const name = addressName(title, 60);
  switch (retailer) {
    case 'walmart':
      return `https://www.walmart.com/ip/${name}/${productId}`;
    case 'bestbuy':
      return `https://www.bestbuy.com/site/${name}/${productId}.p?skuId=${productId}`;
    case 'ebay':
      return `https://www.ebay.com/itm/${productId}`;
    case 'target':
      return `https://www.target.com/p/${name}/-/A-${productId}`;
    default:
      return `https://www.wayfair.com/pdp/${name}-w${productId}.html`;
  }
}
