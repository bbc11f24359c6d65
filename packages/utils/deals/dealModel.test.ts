import { getMarketplaceCapabilities, marketForMarketplaceId } from '@korvanta/marketplace';

import {
  type BackendDeal,
  calculateDiscountPercentage,
  formatPrice,
  generateGuideSteps,
  getAffiliateMarket,
  getApplicableDealTypeBadges,
  getDiscountedPrice,
  getRetailerName,
  getRetailPrice,
  type ProductDeal,
  resolveProductBadgePlan,
  transformBackendDealToProductDeal,
  transformWalmartDealToProductDeal,
  type WalmartDeal,
} from '../index';

/** What a shopper sees of a deal: shop, price line, badges and the steps to claim it. */
function seen(deal: ProductDeal) {
  const market = marketForMarketplaceId(deal.marketplace_id) ?? 'US';
  const price = (amount: number) =>
    formatPrice(amount, deal.currency, getMarketplaceCapabilities(market).locale);
  const types = getApplicableDealTypeBadges({
    discounts: deal.discounts,
    codes: deal.codes,
    isBrandDeal: false,
    isSubscribeAndSave: Boolean(deal.sns_base_discount || deal.sns_coupon_value),
    listPriceSavingsPercentage: deal.list_price_savings_percentage ?? 0,
  });
  const { ordered } = resolveProductBadgePlan({
    surface: 'detail',
    hasCountdown: false,
    isDeal: true,
    showSponsored: false,
    isSponsored: false,
    quality: {
      isAmazonsChoice: deal.is_amazon_choice,
      qualityBadges: deal.quality_badges,
      platform: deal.platform,
      isBestSeller: deal.is_bestseller,
      lowestPrice3Months: Boolean(deal.lowest_price_3_months),
      boughtPastMonth: deal.bought_past_month,
      isNameBrand: Boolean(deal.is_name_brand),
      hideTopDealsPosition: true,
    },
  });
  const line = `${price(getDiscountedPrice(deal))} was ${price(getRetailPrice(deal))}`;
  return {
    shop: getRetailerName(deal),
    price: `${line.replaceAll('\u00a0', ' ')}, -${Math.round(calculateDiscountPercentage(deal))}%`,
    badges: [...types, ...ordered.map((entry) => entry.key.replace('quality-', ''))].join(' '),
    steps: generateGuideSteps(deal)
      .map((step) => step.image.replace('.png', ''))
      .join(' '),
  };
}

const amazon: BackendDeal = {
  asin: 'B0CHX1W1XY',
  deal_hash: 'B0CHX1W1XY-k3f9',
  title: 'Air Fryer, 5.8 Quart',
  list_price: 119.99,
  pessimistic_discounted_price: 71.99,
  discounted_price: 69.99,
};

const item: WalmartDeal = {
  product_id: '512938471',
  title: 'Robot Vacuum with Mapping',
  price: 249,
  list_price: 249,
  discounted_price: 174.3,
};

test.each<[string, ProductDeal, ReturnType<typeof seen>]>([
  [
    'Amazon, a coupon and a code',
    transformBackendDealToProductDeal({
      ...amazon,
      discounts: ['coupon', 'page_promo'],
      codes: ['FRY20'],
      coupon_value: '$10',
      is_amazon_choice: 1,
      bought_past_month: 4000,
    }),
    {
      shop: 'Amazon',
      price: '$71.99 was $119.99, -40%',
      badges: 'promo_code coupon bought_past_month amazons_choice',
      steps: 'copyvisitamazon clipcoupon buynow paywith addgiftcard pastepromocode',
    },
  ],
  [
    'Amazon, Subscribe & Save',
    transformBackendDealToProductDeal({ ...amazon, sns_base_discount: '10%', sns_base_price: 64.79 }),
    {
      shop: 'Amazon',
      price: '$64.79 was $119.99, -46%',
      badges: 'subscribe_and_save',
      steps: 'viewdealonamazon sns subscribeatc',
    },
  ],
  [
    'Walmart Cash',
    transformWalmartDealToProductDeal({
      ...item,
      platform: 'walmart',
      walmart_cash: { amount: 15 },
      badges: ['rollback', 'walmart_cash'],
    }),
    {
      shop: 'Walmart',
      price: '$174.30 was $249.00, -30%',
      badges: 'coupon walmart_cash rollback',
      steps: 'walmartviewdeal walmartcash walmartcashcart',
    },
  ],
  [
    'Target, a brand at its lowest price',
    transformWalmartDealToProductDeal({
      ...item,
      platform: 'target',
      badges: ['name_brand', 'lowest_price_3_months'],
    }),
    {
      shop: 'Target',
      price: '$174.30 was $249.00, -30%',
      badges: 'lowest_price_3_months name_brand',
      steps: 'viewdealonamazon buynow',
    },
  ],
  [
    'Best Buy, without a list price',
    transformWalmartDealToProductDeal({ ...item, platform: 'bestbuy', list_price: 0, badges: ['top_specs'] }),
    {
      shop: 'Best Buy',
      price: '$174.30 was $249.00, -30%',
      badges: 'top_specs',
      steps: 'viewdealonamazon buynow',
    },
  ],
  [
    'eBay, refurbished with a code',
    transformWalmartDealToProductDeal({
      ...item,
      platform: 'ebay',
      condition: 'renewed',
      promo_code: 'VAC15',
      badges: ['warranty_2_year', 'ebay_refurbished'],
    }),
    {
      shop: 'eBay',
      price: '$174.30 was $249.00, -30%',
      badges: 'promo_code ebay_refurbished warranty_2_year',
      steps: 'copyvisitamazon buynow paywith addgiftcard pastepromocode',
    },
  ],
  [
    'Wayfair, with a label of its own',
    transformWalmartDealToProductDeal({
      ...item,
      platform: 'wayfair',
      badges: ['Way Day Deal', 'top_rated'],
    }),
    {
      shop: 'Wayfair',
      price: '$174.30 was $249.00, -30%',
      badges: 'retailer-Way Day Deal top_rated',
      steps: 'viewdealonamazon buynow',
    },
  ],
  [
    "a custom deal at Lowe's",
    transformWalmartDealToProductDeal({
      ...item,
      platform: 'custom',
      is_custom: true,
      product_url: 'https://www.lowes.com/pd/robot-vacuum/5014011',
    }),
    {
      shop: "Lowe's",
      price: '$174.30 was $249.00, -30%',
      badges: '',
      steps: 'viewdealonamazon buynow',
    },
  ],
])('%s', (_, deal, expected) => expect(seen(deal)).toEqual(expected));

test.each([
  ['US', '$71.99 was $119.99, -40%'],
  ['CA', '$71.99 was $119.99, -40%'],
  ['UK', '£71.99 was £119.99, -40%'],
  ['DE', '71,99 € was 119,99 €, -40%'],
  ['FR', '71,99 € was 119,99 €, -40%'],
  ['IT', '71,99 € was 119,99 €, -40%'],
  ['ES', '71,99 € was 119,99 €, -40%'],
  ['AU', '$71.99 was $119.99, -40%'],
  ['JP', '￥72 was ￥120, -40%'],
  ['SA', 'SAR 71.99 was SAR 119.99, -40%'],
  ['SG', '$71.99 was $119.99, -40%'],
] as const)('a deal of the market %s', (market, price) => {
  const { marketplace_id, currency, hash_suffix } = getMarketplaceCapabilities(market);
  const deal = transformBackendDealToProductDeal({
    ...amazon,
    deal_hash: amazon.deal_hash + hash_suffix,
    marketplace_id,
  });
  expect(deal.currency).toBe(currency);
  expect(getAffiliateMarket(deal)).toBe(market);
  expect(seen(deal).price).toBe(price);
});
