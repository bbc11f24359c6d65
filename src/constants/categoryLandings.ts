import { ownEntry } from '@korvanta/utils/ownEntry';

type CategoryLandingSlug = 'household' | 'beauty' | 'sports' | 'tech' | 'toys' | 'snacks';

export interface CategoryLandingConfig {
  readonly slug: CategoryLandingSlug;
  /** English, and always ends in " Deals". */
  readonly title: string;
  /** Of the collection whose deals are the landing's top products. */
  readonly collectionSlug: string;
  readonly accentColor: string;
  /** The catalog's top-level category, to which the lists are locked. */
  readonly category: string;
  /** Where subcategories lie, if not under `category` alone. */
  readonly categoryRoots?: readonly string[];
}

const landing = (
  slug: CategoryLandingSlug,
  title: string,
  accentColor: string,
  category: string,
): CategoryLandingConfig => ({ slug, title, collectionSlug: `hot50_${slug}`, accentColor, category });

export const categoryLandingConfigs: Readonly<Record<CategoryLandingSlug, CategoryLandingConfig>> = {
  household: landing('household', 'Household Essentials Deals', '#D4E9D6', 'Health & Household'),
  beauty: landing('beauty', 'Beauty Deals', '#F3D4FF', 'Beauty & Personal Care'),
  sports: landing('sports', 'Sports Deals', '#00B09B', 'Sports & Outdoors'),
  tech: {
    ...landing('tech', 'Tech Deals', '#4E54C8', 'Electronics'),
    categoryRoots: ['Electronics', 'Cell Phones & Accessories', 'Apple Products'],
  },
  toys: landing('toys', 'Toys Deals', '#BF5AE0', 'Toys & Games'),
  snacks: landing('snacks', 'Snacks Deals', '#DC4336', 'Grocery & Gourmet Food'),
};

/** The household has pages of its own, and its hot collection opens as any other. */
export const categoryLandingSlugs = Object.values(categoryLandingConfigs)
  .map(({ slug }) => slug)
  .filter((slug) => slug !== 'household');

export const collectionSlugToRouteSlug: Readonly<Record<string, string>> = {
  ...Object.fromEntries(
    categoryLandingSlugs.map((slug) => [categoryLandingConfigs[slug].collectionSlug, slug]),
  ),
  beauty_skincare: 'beauty',
  sports: 'sports',
  tech: 'tech',
  toys_games: 'toys',
  snacks: 'snacks',
  fashion: 'fashion',
};

export const getCategoryLandingConfig = (slug: string): CategoryLandingConfig | undefined =>
  ownEntry(categoryLandingConfigs, slug);

export const getCategoryRouteForCollection = (collectionSlug: string): string | undefined =>
  ownEntry(collectionSlugToRouteSlug, collectionSlug);
