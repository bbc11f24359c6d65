/** The app's own categories: id, English name, accent colour and the name's key among the filter texts. */
const CATEGORIES = [
  ['tech', 'Tech', '#2563EB', 'names.tech'],
  ['home_kitchen', 'Home & Kitchen', '#D97706', 'names.homeKitchen'],
  ['patio_lawn_garden', 'Patio, Lawn & Garden', '#16A34A', 'names.patioLawnGarden'],
  ['tools_home_improvement', 'Tools & Home Improvement', '#78716C', 'names.toolsHomeImprovement'],
  ['clothing_shoes_jewelry', 'Clothing, Shoes & Jewelry', '#DB2777', 'names.clothingShoesJewelry'],
  ['beauty_personal_care', 'Beauty & Personal Care', '#EC4899', 'names.beautyPersonalCare'],
  ['baby_products', 'Baby Products', '#F472B6', 'names.babyProducts'],
  ['toys_games', 'Toys & Games', '#F59E0B', 'names.toysGames'],
  ['health_wellness', 'Health & Wellness', '#0D9488', 'names.healthWellness'],
  ['sports_outdoors', 'Sports & Outdoors', '#059669', 'names.sportsOutdoors'],
  ['books', 'Books', '#7C3AED', 'names.books'],
  ['video_games', 'Video Games', '#4F46E5', 'names.videoGames'],
  ['musical_instruments', 'Musical Instruments', '#C026D3', 'names.musicalInstruments'],
  ['food_grocery', 'Food & Grocery', '#EA580C', 'names.foodGrocery'],
  ['office_products', 'Office Products', '#64748B', 'names.officeProducts'],
  ['industrial_scientific', 'Industrial & Scientific', '#475569', 'names.industrialScientific'],
  ['arts_crafts', 'Arts & Crafts', '#E11D48', 'names.artsCrafts'],
  ['pet_supplies', 'Pet Supplies', '#B45309', 'names.petSupplies'],
  ['automotive', 'Automotive', '#1D4ED8', 'names.automotive'],
] as const;

type Category = (typeof CATEGORIES)[number];

export type DealCategoryId = Category[0];

const column = <Index extends 1 | 2 | 3>(index: Index) =>
  Object.fromEntries(CATEGORIES.map((category) => [category[0], category[index]])) as Readonly<
    Record<DealCategoryId, Category[Index]>
  >;

export const DEAL_CATEGORY_IDS = CATEGORIES.map(([id]) => id);

/** English names, which also stand for the categories in stored filters. */
export const DEAL_CATEGORY_VALUES = column(1);
export const DEAL_CATEGORY_ACCENT_COLORS = column(2);
/** Message keys in the namespace "components.filters.categories". */
export const DEAL_CATEGORY_TRANSLATION_KEYS = column(3);

/** What community posts can be about. */
export const COMMUNITY_CATEGORIES = [...DEAL_CATEGORY_IDS, 'other'] as const;

export type CommunityCategory = (typeof COMMUNITY_CATEGORIES)[number];

/** Categories as Amazon names them in its markets, and the category of ours that covers each. */
const AMAZON_CATEGORIES: Readonly<Record<DealCategoryId, readonly string[]>> = {
  tech: [
    'Electronics',
    'Cell Phones & Accessories',
    'Apple Products',
    'Computers & Accessories',
    'Camera & Photo',
    'Headphones',
    'Television & Video',
    'Wearable Technology',
    'Smart Home',
    'Electronics & Photo',
    'Computer & Accessories',
    'Amazon Devices & Accessories',
  ],
  home_kitchen: [
    'Home & Kitchen',
    'Kitchen & Dining',
    'Furniture',
    'Bedding',
    'Bath',
    'Large Appliances',
    'Small Kitchen Appliances',
  ],
  patio_lawn_garden: ['Patio, Lawn & Garden', 'Garden & Outdoor', 'Garden'],
  tools_home_improvement: ['Tools & Home Improvement', 'Power & Hand Tools', 'DIY & Tools', 'Lighting'],
  clothing_shoes_jewelry: [
    'Clothing, Shoes & Jewelry',
    "Men's Fashion",
    "Women's Fashion",
    'Watches',
    'Fashion',
  ],
  beauty_personal_care: ['Beauty & Personal Care', 'Skin Care', 'Hair Care', 'Beauty'],
  baby_products: ['Baby Products', 'Baby'],
  toys_games: ['Toys & Games', 'Toys'],
  health_wellness: [
    'Health & Wellness',
    'Health, Household & Baby Care',
    'Health & Household',
    'Health & Personal Care',
    'Drugstore & Body Care',
    'Medical Supplies & Equipment',
  ],
  sports_outdoors: ['Sports & Outdoors', 'Exercise & Fitness'],
  books: ['Books', 'Kindle Store'],
  video_games: ['Video Games', 'PC & Video Games'],
  musical_instruments: ['Musical Instruments', 'Musical Instruments & DJ'],
  food_grocery: ['Grocery & Gourmet Food', 'Food & Grocery', 'Grocery'],
  office_products: ['Office Products', 'Stationery & Office Supplies'],
  industrial_scientific: ['Industrial & Scientific', 'Business, Industry & Science'],
  arts_crafts: ['Arts, Crafts & Sewing', 'Arts & Crafts'],
  pet_supplies: ['Pet Supplies'],
  automotive: ['Automotive', 'Automotive Parts & Accessories'],
};

export const AMAZON_CATEGORY_TO_DEAL_CATEGORY_ID: Readonly<Record<string, DealCategoryId>> =
  Object.fromEntries(DEAL_CATEGORY_IDS.flatMap((id) => AMAZON_CATEGORIES[id].map((name) => [name, id])));

/** Amazon's category names and the English names of our categories. */
export const AMAZON_TO_UI_CATEGORY_MAP: Readonly<Record<string, string>> = Object.fromEntries(
  DEAL_CATEGORY_IDS.flatMap((id) => AMAZON_CATEGORIES[id].map((name) => [name, DEAL_CATEGORY_VALUES[id]])),
);
