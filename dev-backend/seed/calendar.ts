interface FoodDealSeed {
  title: string;
  restaurant: string;
  start: number;
  end: number;
  picture: string;
  text: string;
  code: string;
}

const food = (
  title: string,
  restaurant: string,
  [start, end]: [number, number],
  picture: string,
  text: string,
  code = '',
): FoodDealSeed => ({ title, restaurant, start, end, picture, text, code });

const OFFERS = [
  ['Pizza Slice for $1', 'pizza'],
  ['Free Cold Brew', 'mug'],
  ['Soup and Bread for $5', 'pot'],
  ['Two Brownies for One', 'brownie'],
  ['Half-Price Shakes', 'shake'],
] as const;
const RESTAURANTS = [
  'Olive & Ember',
  'Noodle Junction',
  'The Tin Kettle',
  'Maple Row Diner',
  'Harbor Grill',
  'Little Fig',
  'Sunny Side Up',
];

function offer(index: number, days: [number, number]): FoodDealSeed {
  const [title, picture] = OFFERS[index % OFFERS.length]!;
  return food(
    title,
    RESTAURANTS[index % RESTAURANTS.length]!,
    days,
    picture,
    'One per guest, while supplies last.',
  );
}

/** The day, counted from today, on which thirty offers run. */
const BUSY_DAY = 16;

/** Offers of invented restaurants, by days from today. */
export const foodDeals: FoodDealSeed[] = [
  food('Free Classic Burger', 'Burger Yard', [0, 1], 'burger', 'One free Classic with any drink.', 'YARDDAY'),
  food('Two Pizzas for $14', 'Slice Harbor', [0, 6], 'pizza', 'Any two medium pizzas.', 'TWOSLICE'),
  food(
    'Free Iced Coffee Day',
    'Bean Pilot',
    [2, 2],
    'mug',
    'A medium iced coffee with any breakfast sandwich.',
  ),
  food('Half-Price Burgers', 'Casa Mirlo', [3, 5], 'burger', 'After 4 pm, in the app only.', 'MIRLO50'),
  food('Kids Eat Free', 'The Copper Ladle', [4, 4], 'fries', 'One kids meal with each adult main.'),
  food('Dollar Brownie Day', 'Ring & Glaze', [6, 6], 'brownie', 'Up to four brownies for a dollar each.'),
  food(
    'Free Fries with Any Order',
    'Golden Spud',
    [-2, 3],
    'fries',
    'Medium fries, one per guest.',
    'SPUDLOVE',
  ),
  food('Smoothie Happy Hour', 'Green Meridian', [8, 12], 'shake', 'Half price from 2 to 5 pm.'),
  food(
    'Free Birthday Scoop',
    'Frostwick Creamery',
    [10, 10],
    'icecream',
    'Any single scoop, no purchase needed.',
  ),
  ...Array.from({ length: 30 }, (_, index) =>
    offer(index, [BUSY_DAY - 1 - (index % 2), BUSY_DAY + (index % 4)]),
  ),
  ...[-34, -27, -19, -11, -6, 22, 26, 31, 37, 43, 50, 58, 66].map((start, index) =>
    offer(index, [start, start + (index % 3) * 3]),
  ),
];

export const shoppingEvents = [
  ['Winter Sale Week', 'Up to 70 % off coats, bedding and heaters.', 1, 7, '/collections/winter_warmers'],
  ['Tech Day', 'One day of hand-picked tech deals.', 3, 3, '/collections/tech'],
  ['Toy Days', 'Building sets, plush and games.', 9, 12, '/collections/toys_games'],
  ['Clearance Days', 'Last sizes and open boxes.', -24, -22, '/collections/top_50'],
  [
    'Member Days',
    'Two days of offers for members of the big stores.',
    28,
    29,
    'https://www.amazon.com/deals',
  ],
  ['Big Cleaning Sale', null, 52, 61, null],
] as const;
