import type { Collection } from '@korvanta/api';
import { CF_IMAGES_BASE } from '@korvanta/constants';

const fallback = (slug: string, title: string, badge: string): Collection => ({
  slug,
  title,
  badge,
  image: `${CF_IMAGES_BASE}/${slug}/public`,
  buttonLabel: 'Shop Now',
  types: ['regular'],
});

export const FALLBACK_COLLECTIONS: Collection[] = [
  fallback('ending_soon', 'Ending Soon', 'Limited Time'),
  fallback('under_5', 'Under\n$5', 'Budget Friendly'),
  fallback('beauty_skincare', 'Beauty &\nSkincare', 'Beauty Deals'),
  fallback('tech', 'Tech', 'Tech Deals'),
  fallback('date_night_couples', 'Date Night &\nCouples', 'Romance'),
  fallback('fitness_wellness', 'Fitness &\nWellness', 'Health First'),
  fallback('toys_games', 'Toys &\nGames', 'Fun Zone'),
];

export const hotCollectionInfoMap = {
  top_50: { title: 'Korvanta Top 50', slug: 'top_50', isCustomCollection: true },
  ending_soon: { title: 'About to Expire', slug: 'ending_soon', isCustomCollection: false },
  name_brand_steals: { title: 'Name Brand Deals', slug: 'name_brand_steals', isCustomCollection: true },
} as const;

export const TOP_50_SLUGS: readonly string[] = ['top_50', 'top50_promo_codes'];

export const isTop50Slug = (slug: string | null | undefined): boolean =>
  !!slug && TOP_50_SLUGS.includes(slug);

export const collectionsMenu = {
  curated_collections: [
    { title: 'Ending Soon', link: '/collections/ending_soon' },
    { title: 'Items under $5', link: '/collections/under_5' },
    { title: 'Beauty & Skincare', link: '/collections/beauty_skincare' },
    { title: 'Tech', link: '/collections/tech' },
    { title: 'Date Night & Couples', link: '/collections/date_night_couples' },
    { title: 'Fitness & Wellness', link: '/collections/fitness_wellness' },
    { title: 'Toys & Games', link: '/collections/toys_games' },
  ],
} as const;

export const aboutMenu = {
  about_menu: [
    { title: 'About Us', link: '/about' },
    { title: 'Contact Us', link: '/contact' },
    { title: 'FAQ', link: '/faq' },
  ],
} as const;
