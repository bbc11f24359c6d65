/** People who post; the ids of shoppers who can sign in come from the shoppers' seed. */
export const members = [
  { id: 'member-jonas', name: 'Jonas P.', role: null, badge: 'deal_detective', tier: 'gold' },
  { id: 'member-amelie', name: 'Amelie R.', role: null, badge: 'ambassador', tier: 'silver' },
  { id: 'member-dario', name: 'Dario V.', role: null, badge: null, tier: null },
  { id: 'member-priya', name: 'Priya S.', role: 'admin', badge: 'lots_of_love', tier: 'titanium' },
  { id: 'member-lena', name: 'Lena K.', role: null, badge: 'wheely_fun', tier: 'bronze' },
  { id: 'member-samir', name: 'Samir H.', role: 'member', badge: 'deal_detective', tier: 'platinum' },
] as const;

/** The badges that a member shows after the first. */
export const furtherBadges: Record<string, string[]> = {
  'member-jonas': ['ambassador', 'lots_of_love', 'wheely_fun', 'breaking_a_sweat'],
};

export interface PostSeed {
  title: string;
  body: string;
  kind: 'deal' | 'feedback';
  category: string;
  /** A word of a product that the post links; the empty text takes any. */
  product?: string;
  retailer?: 'amazon' | 'walmart' | 'target';
  picture?: string;
  /** Shoppers, by the start of their address; without them the members take turns. */
  by?: string;
  answeredBy?: string;
  reportedBy?: string[];
  forum?: string;
  votes: number;
  hoursAgo: number;
  comments: string[];
}

const post = (
  kind: PostSeed['kind'],
  category: string,
  title: string,
  body: string,
  details: Pick<PostSeed, 'votes' | 'hoursAgo' | 'comments'> & Partial<PostSeed>,
): PostSeed => ({ kind, category, title, body, ...details });

export const posts: PostSeed[] = [
  post(
    'deal',
    'tech',
    'These headphones are finally at a price I can defend',
    'Had them on my list since summer. Comfortable for a full workday, and the case is small enough for a jacket pocket.',
    {
      product: 'Noise Cancelling',
      votes: 48,
      hoursAgo: 2,
      comments: [
        'Bought the blue ones last month, no regrets.',
        'How is the microphone on calls?',
        'Good enough for meetings, not for a podcast.',
      ],
    },
  ),
  post(
    'deal',
    'home_kitchen',
    'Air fryer for a family of four?',
    'The basket fits a whole chicken. Is anybody using the dehydrate program?',
    {
      product: 'Air Fryer',
      votes: 31,
      hoursAgo: 5,
      comments: ['Apple rings every weekend. Six hours at the lowest setting.'],
    },
  ),
  post(
    'feedback',
    'other',
    'Please let me sort my likes by end date',
    'I keep missing deals that I liked because they are buried under newer ones.',
    {
      votes: 27,
      hoursAgo: 9,
      comments: ['This, please.', 'Noted, thank you! We are looking into it.'],
    },
  ),
  post(
    'deal',
    'toys_games',
    'Plush bear survived the washing machine',
    'Twice. At 40 degrees. My daughter did not notice.',
    {
      product: 'Plush Bear',
      votes: 19,
      hoursAgo: 14,
      comments: [],
    },
  ),
  post(
    'deal',
    'beauty_personal_care',
    'Sunscreen without the white cast',
    'Sits well under makeup and does not sting.',
    {
      product: 'Sunscreen',
      votes: 22,
      hoursAgo: 20,
      comments: ['Does it smell of anything?', 'A little like cucumber.'],
    },
  ),
  post(
    'deal',
    'food_grocery',
    'Popcorn by the box, do the maths first',
    'Per bag it beats my supermarket by a third.',
    {
      product: 'Popcorn',
      votes: 8,
      hoursAgo: 26,
      comments: ['The maths checks out. My pantry does not.'],
    },
  ),
  post(
    'deal',
    'sports_outdoors',
    'First tent, no tears',
    'Set up in five minutes with two tired kids. The rainfly held through a proper storm.',
    {
      product: 'Camping Tent',
      votes: 15,
      hoursAgo: 31,
      comments: [],
    },
  ),
  post('deal', 'tech', 'What are you hoping for next Black Friday?', 'I start: a screen that does not hum.', {
    forum: 'black-friday',
    votes: 40,
    hoursAgo: 40,
    comments: ['A robot vacuum that fits under the sofa.', 'Anything for the kitchen.', 'Sleep.'],
  }),
  post(
    'feedback',
    'other',
    'The widget is great',
    "I look at the top picks while the kettle boils. That's all.",
    {
      votes: 12,
      hoursAgo: 52,
      comments: [],
    },
  ),
  post(
    'deal',
    'pet_supplies',
    'Old dog, new bed',
    'He is thirteen and picky, and he moved in within a minute.',
    {
      product: 'Dog Bed',
      votes: 64,
      hoursAgo: 70,
      comments: ['Photo or it did not happen!', 'Give him a scratch from us.'],
    },
  ),
  post(
    'deal',
    'office_products',
    'Chair review after a year',
    'The armrests still click, the back still holds. I would buy it again at this price.',
    {
      product: 'Office Chair',
      votes: 17,
      hoursAgo: 90,
      comments: ['How tall are you?', '1.86 m, it fits.'],
    },
  ),
  post(
    'deal',
    'clothing_shoes_jewelry',
    'Running shoes: order half a size up',
    'They run small, otherwise perfect.',
    {
      product: 'Running Shoes',
      votes: 11,
      hoursAgo: 120,
      comments: [],
    },
  ),
];

/** What people write below deals. */
export const dealComments = [
  'Arrived in two days, exactly as pictured.',
  'Is this the newest model?',
  'Paid a lot more last month. Of course.',
  'The coupon still worked for me this morning.',
  'Sturdier than it looks.',
  'Good, but the manual is a riddle.',
];
