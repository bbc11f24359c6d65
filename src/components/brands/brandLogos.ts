import { AMAZON_IMAGE_BASE_URL, CF_IMAGES_BASE } from '@korvanta/constants';
import { slugifyBrandName } from '@korvanta/utils/deals/slugifyBrandName';
import { ownEntry } from '@korvanta/utils/ownEntry';

export interface BrandOfLogo {
  slug?: string | null;
  brand_name?: string | null;
  category?: string | null;
}

/** The retailer's picture of one of a brand's products, by the brand's slug, in ascending order. */
export const BRAND_IMAGE_IDS: Readonly<Record<string, string>> = {
  '3m': '71Jno2eQ6KL',
  'arm-and-hammer': '81VkJmgq2pL',
  blackdecker: '611QYSatPfL',
  'burts-bees': '91us9dUgRQL',
  'hey-dude': '8180MoRUtHL',
  heydude: '81aeltRJAvL',
  'loreal-paris': '61wzpRQ1ErL',
  zojirushi: '519ZkB1stgL',
};

export const BRAND_FALLBACK_CATEGORY_KEYS: Readonly<Record<string, string>> = {
  'Grocery & Gourmet Food': 'snacks',
  Electronics: 'tech',
  'Cell Phones & Accessories': 'tech',
  'Clothing, Shoes & Jewelry': 'fashion',
  'Health & Household': 'health',
  'Beauty & Personal Care': 'beauty',
  'Home & Kitchen': 'kitchen',
  'Tools & Home Improvement': 'home',
  'Pet Supplies': 'pets',
  'Sports & Outdoors': 'sports',
  'Baby Products': 'baby',
  'Toys & Games': 'toys',
  'Office Products': 'office',
  'Patio, Lawn & Garden': 'garden',
  Automotive: 'automotive',
  'Arts, Crafts & Sewing': 'crafts',
  'Video Games': 'gaming',
};

/** Addresses without their size. */
export const BRAND_FALLBACK_IMAGES: Readonly<Record<string, string>> = Object.fromEntries(
  [...Object.values(BRAND_FALLBACK_CATEGORY_KEYS), 'generic'].map((key) => [
    key,
    `${CF_IMAGES_BASE}/shelf-${key}`,
  ]),
);

/** The retailer's pictures are asked for in a few sizes only, so that tiles share them. */
const SIZE_STEP = 100;
const LARGEST_SIZE = 1500;

/** A brand's own picture, or that of its category, for a width in device pixels. */
export function brandIconAtWidth({ slug, brand_name, category }: BrandOfLogo, width: number): string {
  const id = ownEntry(BRAND_IMAGE_IDS, slug) ?? ownEntry(BRAND_IMAGE_IDS, slugifyBrandName(brand_name ?? ''));
  if (id) {
    const size = Math.min(LARGEST_SIZE, Math.max(1, Math.ceil(width / SIZE_STEP)) * SIZE_STEP);
    return `${AMAZON_IMAGE_BASE_URL}${id}._AC_SL${size}_.jpg`;
  }
  const key = ownEntry(BRAND_FALLBACK_CATEGORY_KEYS, category) ?? 'generic';
  return `${BRAND_FALLBACK_IMAGES[key]}/w=${Math.round(width)},fit=scale-down`;
}

export const brandIcon = (brand: BrandOfLogo, size = 48): string => brandIconAtWidth(brand, size * 2);
