import { collection, type CollectionSeed, PROMO_ONLY } from './collectionSeed';
import { DAY, MINUTE } from '../clock';

/** Artwork of a seasonal card: a drawn picture of this size, and where a press leads. */
const graphic = (key: string, title: string, link: string, width = 300, height = 380) => ({
  graphic: {
    imageURL: `media://images/seasonal/${key}/public`,
    width,
    height,
    title,
    textColor: '#FFFFFF',
    showShopButton: true,
    altText: title,
    link,
  },
});

const WARM = [
  'Home & Kitchen/Bedding',
  'Clothing, Shoes & Jewelry/Women/Clothing/Activewear',
  'Clothing, Shoes & Jewelry/Women/Shoes/Boots',
  'Clothing, Shoes & Jewelry/Men/Clothing/Activewear',
];

const IN_SIX_DAYS = new Date(Date.now() + 6 * DAY).toISOString();

/** The seasonal rail of the home feed: two designed cards, a giveaway, and cards that show their deals. */
export const seasonalCollections: CollectionSeed[] = [
  collection(
    'winter_warmers',
    'Winter Warmers',
    ['seasonal'],
    ['#60A5FA', '#1E3A8A'],
    { categoryPaths: WARM.join('|') },
    {
      metadata: graphic('winter-warmers', 'Winter Warmers', '/collection?slug=winter_warmers'),
    },
  ),
  collection('promo_codes_only', 'Promo Codes', ['seasonal'], ['#34D399', '#047857'], PROMO_ONLY, {
    metadata: { ...graphic('promo-codes', 'Every Promo Code', '/promo-codes'), seasonalDisplayMode: 'deals' },
  }),
  collection(
    'weekly_giveaway',
    'Weekly Giveaway',
    ['seasonal'],
    ['#A78BFA', '#5B21B6'],
    { minRating: '4.5' },
    {
      metadata: {
        ...graphic('weekly-giveaway', 'Win a Gift Card', '/giveaway'),
        giveaway: {
          drawDate: IN_SIX_DAYS,
          title: 'Weekly Giveaway',
          description: 'Spin every day to collect entries.',
          badgeText: 'Giveaway',
          activeText: 'Draw in',
          expiredText: 'The draw is over',
          previousWinner: 'Jonas P.',
        },
      },
    },
  ),
  collection(
    'gifts_under_25',
    'Gifts Under $25',
    ['seasonal', 'regular'],
    ['#F97316', '#B91C1C'],
    { maxPrice: '25', minRating: '4' },
    {
      metadata: { seasonalTitle: 'Gifts Under $25', gradientStyle: 'radial' },
    },
  ),
  collection(
    'fresh_start',
    'Fresh Start',
    ['seasonal', 'regular'],
    ['#2DD4BF', '#0F766E'],
    { categories: 'Sports & Outdoors|Office Products|Health & Household' },
    {
      metadata: { seasonalTitle: 'Fresh Start Picks' },
    },
  ),
  collection('how_codes_work', 'How Codes Work', ['seasonal'], ['#FDBA74', '#C2410C'], PROMO_ONLY, {
    metadata: {
      graphic: {
        ...graphic('how-codes-work', '', '/collection?slug=top50_promo_codes').graphic,
        showShopButton: false,
        altText: 'How promo codes work',
        videoURL: 'media://videos/product/seasonal/manifest/film.mp4',
      },
    },
  }),
  collection(
    'last_chance_draw',
    'Flash Draw',
    ['seasonal'],
    ['#F472B6', '#9D174D'],
    { minRating: '4.5' },
    {
      metadata: graphic('last-chance', 'Flash Draw', '/collection?slug=last_chance_draw'),
      drawnAfter: 8 * MINUTE,
    },
  ),
  collection(
    'autumn_draw',
    'Bonus Draw',
    ['seasonal'],
    ['#FBBF24', '#92400E'],
    { minRating: '4.5' },
    {
      metadata: graphic('autumn-draw', 'Bonus Draw', '/giveaway'),
      drawnAfter: -DAY,
    },
  ),
  collection(
    'gift_guide',
    'Gift Guide',
    ['seasonal'],
    ['#86EFAC', '#166534'],
    { minRating: '4.5' },
    {
      metadata: graphic('gift-guide', 'Our Gift Guide', 'https://korvanta.example/blog', 400),
    },
  ),
];
