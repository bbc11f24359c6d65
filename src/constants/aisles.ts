import { CF_IMAGES_BASE } from '@korvanta/constants';

export type HouseholdIconName =
  'ShoppingBasket' | 'SprayCan' | 'Heart' | 'Pill' | 'Baby' | 'PawPrint' | 'Briefcase';

export interface AisleConfig {
  name: string;
  slug: string;
  /** The catalog's top-level category, as the catalog spells it. */
  category: string;
  iconName: HouseholdIconName;
  /** Shown in place of the glyph. */
  iconImage?: string;
  bgColor: string;
  iconColor: string;
  /** These narrow the aisle's deals while no single subcategory is chosen. */
  subcategories?: string[];
}

/** The look of an aisle that only the catalog knows. */
export const DEFAULT_AISLE_STYLE = {
  iconName: 'ShoppingBasket',
  bgColor: '#f3f4f6',
  iconColor: '#4b5563',
} as const;

const aisle = (
  name: string,
  slug: string,
  category: string,
  iconName: HouseholdIconName,
  iconColor: string,
  subcategories?: string[],
): AisleConfig => ({
  name,
  slug,
  category,
  iconName,
  iconImage: `${CF_IMAGES_BASE}/aisle-${slug}/public`,
  bgColor: '#ffffff',
  iconColor,
  ...(subcategories && { subcategories }),
});

export const AISLE_CONFIGS: readonly AisleConfig[] = [
  aisle('Grocery', 'grocery', 'Grocery & Gourmet Food', 'ShoppingBasket', '#059669'),
  aisle('Cleaning & Households', 'cleaning-and-households', 'Health & Household', 'SprayCan', '#0891b2', [
    'Household Supplies',
    'Vacuums & Floor Care',
    'Storage & Organization',
    'Laundry',
  ]),
  aisle('Beauty', 'beauty', 'Beauty & Personal Care', 'Heart', '#db2777'),
  aisle('Health & Wellness', 'health-and-wellness', 'Health & Household', 'Pill', '#7c3aed', [
    'Health Care',
    'Vitamins, Minerals & Supplements',
    'Medical Supplies & Equipment',
    'Vision',
    'Diet & Sports Nutrition',
    'Oral Care',
    'Wellness & Relaxation',
  ]),
  aisle('Baby Care', 'baby-care', 'Baby Products', 'Baby', '#d97706'),
  aisle('Pet Supplies', 'pet-supplies', 'Pet Supplies', 'PawPrint', '#ea580c'),
  aisle('Office Supplies', 'office-supplies', 'Office Products', 'Briefcase', '#475569', [
    'Office & School Supplies',
    'Office Electronics',
    'Office Furniture & Lighting',
  ]),
];

/** For a search through the whole household. */
export const HOUSEHOLD_CATEGORIES = [...new Set(AISLE_CONFIGS.map(({ category }) => category))].join('|');

const BY_SLUG = new Map(AISLE_CONFIGS.map((config) => [config.slug, config]));

export const getAisleConfig = (slug: string): AisleConfig | null => BY_SLUG.get(slug) ?? null;
