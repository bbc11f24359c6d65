import type { PostSeed } from './community';
import { LONG_THREAD_TITLE } from './communityThread';

type Row = [category: string, title: string, body: string, details?: Partial<PostSeed>];

const walmart = (product: string) => ({ retailer: 'walmart', product }) as const;

/** Newest first. */
const ROWS: Row[] = [
  [
    'home_kitchen',
    'My blender does frozen mango without complaint',
    'Loud for ten seconds, then breakfast.',
    { product: 'Blender', by: 'mia', comments: ['Does the lid stay on?'], answeredBy: 'theo' },
  ],
  [
    'home_kitchen',
    'Cheaper at Walmart this week',
    'Same model number, I checked twice.',
    { ...walmart(''), by: 'theo', comments: ['Thanks, ordered!'], answeredBy: 'mia' },
  ],
  ['other', LONG_THREAD_TITLE, 'One thing each, and tell us why.'],
  [
    'home_kitchen',
    'A list worth reading before you buy',
    'The mug alone was worth it.\n\nhttps://korvanta.example/shopping-guides/five-kitchen-helpers-under-50',
  ],
  [
    'other',
    'Target run, one thing too many',
    'I went in for batteries.',
    { retailer: 'target', product: '' },
  ],
  ['other', 'Seen on the clearance shelf', '', { picture: 'media://covers/clearance-shelf/public' }],
  [
    'other',
    'First post, be gentle',
    'Where do you all compare prices? I use example.com/prices so far.',
    { by: 'nameless' },
  ],
  ['tech', 'هل هذا السعر جيد لهذه السماعات؟', 'اشتريتها الأسبوع الماضي وأنا سعيد بها جدا.'],
  ['other', `W${'o'.repeat(78)}w`, `S${'o'.repeat(79)} cheap.`],
  [
    'other',
    'Get rich with this one weird coupon',
    'Write to me for details.',
    { by: 'lost', reportedBy: ['member-jonas', 'member-amelie'] },
  ],
  [
    'tech',
    'The doors are open: my list for the week',
    'Chargers first, they sell out.',
    { forum: 'prime-week' },
  ],
  ['other', 'Wrapping paper for a song', 'Enough for next year.', { forum: 'new-year' }],
  [
    'tech',
    'Keyboard with switches you can swap',
    'My colleagues asked for the quiet ones.',
    { product: 'Keyboard' },
  ],
  [
    'toys_games',
    'Bricks for a rainy weekend',
    'The box is half the value.',
    { product: 'Building Bricks', forum: 'holiday-gifts' },
  ],
  ['other', 'Does Costco match online prices?', 'Mine said no, my sister swears that hers does.'],
  [
    'home_kitchen',
    'One knife is enough',
    'Keep it out of the dishwasher.',
    { product: 'Chef Knife', by: 'theo' },
  ],
  [
    'sports_outdoors',
    'A mat that my knees like',
    'Aired it for a day first.',
    { product: 'Yoga Mat', by: 'mia' },
  ],
  ['tech', 'Open box at Best Buy: worth it?', 'Twice lucky, once a missing remote.'],
  [
    'food_grocery',
    'Espresso beans, roasted last month',
    'The date is printed on the seam.',
    { product: 'Espresso' },
  ],
  ['baby_products', 'Diaper maths', 'Count the price per piece, never per box.', { product: 'Diapers' }],
  [
    'tools_home_improvement',
    'The drill that built our shelves',
    'Two batteries make all the difference.',
    { product: 'Cordless Drill' },
  ],
  [
    'beauty_personal_care',
    'Dry hair in half the time',
    'And light enough for travel.',
    { product: 'Hair Dryer' },
  ],
  ['other', 'Walmart pickup tip', 'Order before noon and it is there the same day.'],
  ['tech', 'A tablet for the kitchen', 'Recipes, radio, video calls with grandma.', { product: 'Tablet' }],
  [
    'toys_games',
    'Game night found its game',
    'Explained in ten minutes, played for three hours.',
    { product: 'Board Game', forum: 'holiday-gifts' },
  ],
  ['home_kitchen', 'The robot and the cat have made peace', 'It took a week.', { product: 'Robot Vacuum' }],
  [
    'health_wellness',
    'Massage gun after long runs',
    'The lowest setting is plenty.',
    { product: 'Massage Gun' },
  ],
  [
    'other',
    'How do you keep track of price drops?',
    'I have a spreadsheet and I am not proud of it.',
    { forum: 'black-friday' },
  ],
  [
    'sports_outdoors',
    'Forty litres is the right size',
    'Four days in the hills, nothing missing.',
    { product: 'Hiking Backpack' },
  ],
  [
    'office_products',
    'A printer that just prints',
    'I did not think they still made those.',
    { product: 'Printer' },
  ],
  ['clothing_shoes_jewelry', 'Shirts that keep their shape', 'Twenty washes so far.', { product: 'T-Shirt' }],
  ['food_grocery', 'Olive oil with a harvest date', 'Peppery, in a good way.', { product: 'Olive Oil' }],
  ['tools_home_improvement', 'Home Depot lends tools', 'No need to buy a tile cutter for one bathroom.'],
  ['tech', 'A watch that lasts the week', 'Six days with sleep tracking on.', { product: 'Smartwatch' }],
  ['books', 'Used books on eBay', 'Search by ISBN and sort by price with shipping.'],
  [
    'home_kitchen',
    'Sheets for hot sleepers',
    'Cool, soft, and they wrinkle at a glance.',
    { product: 'Sheet Set' },
  ],
  ['automotive', 'When are tyres cheapest?', 'October, says my mechanic.'],
  ['sports_outdoors', 'A helmet with its own light', 'One thing less to forget.', { product: 'Bike Helmet' }],
  [
    'food_grocery',
    'Chocolate for the office',
    'Gone by eleven.',
    { product: 'Dark Chocolate', forum: 'holiday-gifts' },
  ],
  ['home_kitchen', 'Eggs slide, pancakes flip', 'Medium heat only.', { product: 'Frying Pan' }],
  ['other', 'The best deal is the one you skip', 'My cart has been cooling off for a month.'],
];

export const morePosts: PostSeed[] = ROWS.map(([category, title, body, details], index) => ({
  kind: 'deal',
  category,
  title,
  body,
  votes: ((index * 7) % 23) - 1,
  hoursAgo: 3 + index * index * 0.5,
  comments: [],
  ...details,
}));
