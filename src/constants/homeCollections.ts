export interface HomeTopCollectionConfig {
  readonly slug: string;
  /** English; shown only for a slug without a title key. */
  readonly title: string;
  readonly isCustomCollection: boolean;
  readonly cardVariant: 'large' | 'default';
  readonly cardPreset?: 'ranked-carousel' | 'countdown-carousel';
  readonly limit: number;
  /** With fewer deals the shelf is not shown. */
  readonly minNumDeals?: number;
  readonly enableInfiniteScroll: boolean;
  readonly showCountdown?: boolean;
  readonly analyticsSource: string;
}

/** The shelves of the home feed, from the top. */
export const homeTopCollectionsConfig: readonly HomeTopCollectionConfig[] = [
  {
    slug: 'top_50',
    title: "Today's Top Deals",
    isCustomCollection: true,
    cardVariant: 'large',
    cardPreset: 'ranked-carousel',
    limit: 5,
    enableInfiniteScroll: false,
    analyticsSource: 'home_top_collections_section',
  },
  {
    slug: 'top50_promo_codes',
    title: 'Promo Codes',
    isCustomCollection: false,
    cardVariant: 'default',
    limit: 10,
    minNumDeals: 3,
    enableInfiniteScroll: true,
    analyticsSource: 'promo_codes_section',
  },
  {
    slug: 'ending_soon',
    title: 'Ending Soon',
    isCustomCollection: false,
    cardVariant: 'default',
    cardPreset: 'countdown-carousel',
    limit: 10,
    minNumDeals: 3,
    enableInfiniteScroll: true,
    showCountdown: false,
    analyticsSource: 'expiring_soon_section',
  },
];

/** In the namespace `components.home.collections`. */
export const homeTopCollectionTitleKeys = {
  top_50: 'hotDeals.title',
  top50_promo_codes: 'promoCodes.title',
  ending_soon: 'endingSoon.title',
} as const;

export interface BoardTitle {
  readonly slug: string;
  readonly title: string;
  readonly pageTitle?: string;
}

const hotBoard = (slug: string, title: string): BoardTitle => ({ slug, title, pageTitle: `Top ${title}` });

export const hotDealsConfig: readonly BoardTitle[] = [
  { slug: 'top_50', title: 'Korvanta Top 50' },
  hotBoard('hot50_beauty', 'Beauty Deals'),
  hotBoard('hot50_household', 'Household Essentials Deals'),
  hotBoard('hot50_sports', 'Sports Deals'),
  hotBoard('hot50_tech', 'Tech Deals'),
  hotBoard('hot50_toys', 'Toys Deals'),
  hotBoard('hot50_snacks', 'Snacks Deals'),
];

export const promoCodesConfig: readonly BoardTitle[] = [
  { slug: 'top50_promo_codes', title: 'Top 50 Promo Codes' },
  { slug: 'promo_codes_beauty', title: 'Beauty Promo Codes' },
  { slug: 'promo_codes_tech', title: 'Tech Promo Codes' },
];

export const nameBrandDealsConfig: readonly BoardTitle[] = [
  { slug: 'name_brand_steals', title: 'Name Brand Deals' },
  { slug: 'name_brand_tech', title: 'Name Brand Tech' },
  { slug: 'name_brand_beauty', title: 'Name Brand Beauty' },
  { slug: 'name_brand_household', title: 'Name Brand Household' },
  { slug: 'name_brand_toys', title: 'Name Brand Toys' },
  { slug: 'name_brand_sports', title: 'Name Brand Sports' },
  { slug: 'name_brand_clothing', title: 'Name Brand Clothing' },
];
