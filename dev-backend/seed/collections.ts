import { collection, type CollectionSeed, PROMO_ONLY } from './collectionSeed';
import { seasonalCollections } from './seasonalCollections';

const promoCategory = (slug: string, name: string, category: string, colors: [string, string]) =>
  collection(`promo_codes_${slug}`, `${name} Promo Codes`, ['promo_codes'], colors, {
    ...PROMO_ONLY,
    categories: category,
  });

const nameBrand = (slug: string, name: string, category: string | undefined, colors: [string, string]) =>
  collection(`name_brand_${slug}`, name, ['name_brand'], colors, {
    knownBrandsOnly: 'true',
    categories: category,
  });

export const collections: CollectionSeed[] = [
  // The three shelves of the home feed, and the pager of the top-deals tab.
  collection(
    'top_50',
    'Korvanta Top 50',
    ['featured', 'todays_top'],
    ['#FF6523', '#E5541A'],
    { percentOff: '20' },
    {
      size: 50,
      badge: 'Updated daily',
      order: { featured: 1, todays_top: 1 },
    },
  ),
  collection(
    'top50_promo_codes',
    'Top 50 Promo Codes',
    ['featured', 'promo_codes', 'todays_top'],
    ['#10B981', '#047857'],
    PROMO_ONLY,
    {
      size: 50,
      badge: 'Codes checked',
      order: { featured: 2, todays_top: 2 },
    },
  ),
  collection(
    'ending_soon',
    'Ending Soon',
    ['featured', 'regular', 'todays_top'],
    ['#F59E0B', '#DC2626'],
    { expiry_hours: '12', sortBy: 'endingSoon' },
    {
      badge: 'Limited Time',
      withoutAsin: 2,
      order: { featured: 3, todays_top: 3 },
    },
  ),

  // The hub.
  collection(
    'under_5',
    'Under\n$5',
    ['regular'],
    ['#22C55E', '#15803D'],
    { maxPrice: '5' },
    { badge: 'Budget Friendly' },
  ),
  collection(
    'beauty_skincare',
    'Beauty &\nSkincare',
    ['regular', 'trending'],
    ['#D946A8', '#BE185D'],
    { categories: 'Beauty & Personal Care' },
    { badge: 'Beauty Deals', order: { trending: 1 } },
  ),
  collection(
    'tech',
    'Tech',
    ['regular', 'trending'],
    ['#4E54C8', '#8F94FB'],
    { categories: 'Electronics' },
    { badge: 'Tech Deals', order: { trending: 2 } },
  ),
  collection(
    'date_night_couples',
    'Date Night &\nCouples',
    ['regular'],
    ['#FB7185', '#BE123C'],
    { categories: 'Clothing, Shoes & Jewelry|Books|Home & Kitchen', minRating: '4.2' },
    { badge: 'Romance' },
  ),
  collection(
    'fitness_wellness',
    'Fitness &\nWellness',
    ['regular'],
    ['#00B09B', '#96C93D'],
    { categories: 'Sports & Outdoors|Health & Household' },
    { badge: 'Health First' },
  ),
  collection(
    'toys_games',
    'Toys &\nGames',
    ['regular'],
    ['#BF5AE0', '#A811DA'],
    { categories: 'Toys & Games' },
    { badge: 'Fun Zone' },
  ),
  collection('sports', 'Sports', ['regular'], ['#00B09B', '#166534'], { categories: 'Sports & Outdoors' }),
  collection('snacks', 'Snacks', ['regular'], ['#DC4336', '#F59E0B'], {
    categories: 'Grocery & Gourmet Food',
  }),
  collection(
    'pet_favorites',
    'Pet\nFavorites',
    ['regular', 'trending'],
    ['#B45309', '#FBBF24'],
    { categories: 'Pet Supplies' },
    { order: { trending: 3 } },
  ),
  collection('half_price', '50% Off\n& More', ['regular'], ['#E11D48', '#9F1239'], { percentOff: '50' }),
  collection('cozy_home', 'Cozy\nHome', ['regular'], ['#C2681B', '#F59E0B'], {
    categories: 'Home & Kitchen',
  }),
  collection(
    'work_from_home',
    'Work From\nHome',
    ['regular', 'trending'],
    ['#64748B', '#1E293B'],
    { categories: 'Office Products|Electronics' },
    { order: { trending: 4 } },
  ),

  // The hot collections of the category landings.
  collection(
    'hot50_beauty',
    'Beauty Deals',
    ['todays_top'],
    ['#F3D4FF', '#DB2777'],
    { categories: 'Beauty & Personal Care' },
    { order: { todays_top: 4 } },
  ),
  collection(
    'hot50_household',
    'Household Essentials Deals',
    ['todays_top'],
    ['#D4E9D6', '#059669'],
    { categories: 'Health & Household' },
    { order: { todays_top: 5 } },
  ),
  collection('hot50_sports', 'Sports Deals', [], ['#00B09B', '#166534'], { categories: 'Sports & Outdoors' }),
  collection(
    'hot50_tech',
    'Tech Deals',
    ['todays_top'],
    ['#4E54C8', '#8F94FB'],
    { categories: 'Electronics' },
    { order: { todays_top: 6 } },
  ),
  collection('hot50_toys', 'Toys Deals', [], ['#BF5AE0', '#A811DA'], { categories: 'Toys & Games' }),
  collection('hot50_snacks', 'Snacks Deals', [], ['#DC4336', '#F59E0B'], {
    categories: 'Grocery & Gourmet Food',
  }),

  // For the top-deals tab: a collection of three pages, and one without deals.
  collection(
    'hot_all_day',
    'All-Day Deals',
    ['todays_top'],
    ['#FDBA74', '#C2410C'],
    {},
    { size: 120, withoutArtwork: true, order: { todays_top: 7 } },
  ),
  collection(
    'hot_tomorrow',
    'Coming Tomorrow',
    ['todays_top'],
    ['#CBD5E1', '#475569'],
    {},
    { size: 0, withoutArtwork: true, order: { todays_top: 8 } },
  ),

  // Name brands.
  nameBrand('steals', 'Name Brand Deals', undefined, ['#6366F1', '#4338CA']),
  nameBrand('tech', 'Name Brand Tech', 'Electronics', ['#4E54C8', '#8F94FB']),
  nameBrand('beauty', 'Name Brand Beauty', 'Beauty & Personal Care', ['#F3D4FF', '#DB2777']),
  nameBrand('household', 'Name Brand Household', 'Health & Household', ['#FFBF86', '#FFD036']),
  nameBrand('toys', 'Name Brand Toys', 'Toys & Games', ['#BF5AE0', '#A811DA']),
  nameBrand('sports', 'Name Brand Sports', 'Sports & Outdoors', ['#00B09B', '#166534']),
  nameBrand('clothing', 'Name Brand Clothing', 'Clothing, Shoes & Jewelry', ['#334155', '#0F172A']),

  // Promo codes by category.
  promoCategory('beauty', 'Beauty', 'Beauty & Personal Care', ['#FBCFE8', '#DB2777']),
  promoCategory('tech', 'Tech', 'Electronics', ['#C7D2FE', '#4E54C8']),
  promoCategory('toys', 'Toys', 'Toys & Games', ['#E9D5FF', '#BF5AE0']),
  promoCategory('fitness', 'Fitness', 'Sports & Outdoors', ['#A7F3D0', '#00B09B']),
  promoCategory('sports', 'Sports', 'Sports & Outdoors', ['#BBF7D0', '#166534']),
  promoCategory('food', 'Food', 'Grocery & Gourmet Food', ['#FED7AA', '#DC4336']),
  promoCategory('home', 'Home', 'Home & Kitchen', ['#FDE68A', '#D97706']),
  promoCategory('clothing', 'Clothing', 'Clothing, Shoes & Jewelry', ['#CBD5E1', '#334155']),
  promoCategory('tools', 'Tools', 'Tools & Home Improvement', ['#E7E5E4', '#78716C']),
  promoCategory('baby', 'Baby', 'Baby Products', ['#FCE7F3', '#F472B6']),
  promoCategory('pet', 'Pet', 'Pet Supplies', ['#FEF3C7', '#B45309']),
  { ...promoCategory('office', 'Office', 'Office Products', ['#E2E8F0', '#64748B']), withoutArtwork: true },

  ...seasonalCollections,

  // A creator's picks, and a partner's.
  collection(
    'creator_nora',
    "Nora's Picks",
    ['creator'],
    ['#F9A8D4', '#9D174D'],
    { minRating: '4.4' },
    {
      size: 24,
      metadata: {
        creator: {
          name: 'Nora Castellan',
          description: 'Small flat, big plans. I only share what I use.',
          pfpImageURL: 'media://people/nora/public',
          links: ['https://www.instagram.com/korvantaapp', 'https://www.tiktok.com/@korvantaapp'],
          linksSubtext: 'Follow along',
          itemsSectionTitle: "Nora's favorites",
          showExploreSection: true,
          maxExploreTotalItems: 40,
        },
      },
    },
  ),
  collection(
    'creator_theo',
    "Theo's Workbench",
    ['creator'],
    ['#1E3A8A', '#0F172A'],
    { categories: 'Tools & Home Improvement' },
    {
      size: 12,
      metadata: {
        creator: {
          name: 'Theo Marsh',
          description: 'Tools that have outlived my mistakes.',
          pfpImageURL: 'media://people/theo-marsh/public',
          links: ['https://www.youtube.com/@korvantaapp', 'mailto:theo@example.com'],
        },
      },
    },
  ),
  collection(
    'harlid_reports',
    'Harlid Reports',
    ['creator'],
    ['#1D4ED8', '#0B1D3A'],
    { categories: 'Home & Kitchen' },
    {
      size: 16,
      metadata: {
        creator: {
          name: 'Harlid Reports',
          description: 'Tested on the show, every Friday.',
          pfpImageURL: 'media://people/harlid/public',
          links: ['https://www.youtube.com/@korvantaapp'],
          itemsSectionTitle: 'As seen on the show',
        },
      },
    },
  ),
  collection('partner_tidy_home', 'Tidy Home Partners', ['partnerships'], ['#7DD3FC', '#0369A1'], {
    categories: 'Health & Household',
  }),
];
