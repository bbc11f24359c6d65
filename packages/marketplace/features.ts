const FEATURE_NAMES = [
  'explore',
  'search',
  'name_brand',
  'collections',
  'curated_collections',
  'category_pages',
  'top_deals',
  'giveaways',
  'custom_retailers',
  'food_offers',
  'creator_campaigns',
  'promo_codes',
  'verified_low_price',
  'push',
  'newsletter',
  'join_prime',
  'sms',
  'blog',
  'user_history',
  'interstitials',
  'seasonal_cards',
  'home_bento',
  'promotional_popups',
  'trustpilot_interstitial',
  'deal_visit_counter',
  'fashion_favorite',
  'category_redirects',
  'marketplace_price_history',
  'sponsored_deals',
  'agentic_generation',
  'collection_policy_api',
  'live_refresh',
  'popular_asins',
  'search_events',
  'model_b',
  'coupon_slotting',
  'brand_registry_flag',
  'discount_floor',
] as const;

export type MarketplaceFeature = (typeof FEATURE_NAMES)[number];
export type MarketplaceFeatures = Readonly<Record<MarketplaceFeature, boolean>>;

/** Every switch off but those named. */
function only(...on: MarketplaceFeature[]): MarketplaceFeatures {
  return Object.fromEntries(FEATURE_NAMES.map((name) => [name, on.includes(name)])) as MarketplaceFeatures;
}

const NOT_IN_US: MarketplaceFeature[] = [
  'marketplace_price_history',
  'coupon_slotting',
  'brand_registry_flag',
  'discount_floor',
];

export const US_FEATURES = only(...FEATURE_NAMES.filter((name) => !NOT_IN_US.includes(name)));

/** The production markets outside the US. */
export const ESTABLISHED_FEATURES = only(
  'explore',
  'search',
  'name_brand',
  'curated_collections',
  'category_pages',
  'top_deals',
  'promo_codes',
  'push',
  'join_prime',
  'user_history',
  ...NOT_IN_US,
);

export const CA_FEATURES: MarketplaceFeatures = { ...ESTABLISHED_FEATURES, newsletter: true };

export const BETA_FEATURES = only('explore', 'search', 'name_brand', 'marketplace_price_history');
