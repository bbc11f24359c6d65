/** Three drawings for a word of a cover's key; the first stands in the middle. */
const SUBJECTS: [word: RegExp, drawings: string][] = [
  [/kitchen/, 'kettle mug blender'],
  [/headphones/, 'headphones earbuds speaker'],
  [/burger/, 'burger fries can'],
  [/pizza/, 'pizza can fries'],
  [/kroger/, 'snackbag oil chocolate'],
  [/gym/, 'dumbbell yogamat ball'],
  [/morning|coffee/, 'coffeemaker mug coffeebag'],
  [/fryers/, 'airfryer fries pan'],
  [/vacuums|cleaning/, 'robotvacuum vacuum spray'],
  [/winter/, 'hoodie boot bedding'],
  [/games|toy/, 'boardgame blocks teddy'],
  [/lamps/, 'lamp bulb notebook'],
  [/running/, 'sneaker smartwatch leggings'],
  [/giveaway|draw|last-chance/, 'giftcard ticket ticket'],
  [/gift/, 'giftcard teddy perfume'],
  [/codes/, 'ticket box handbag'],
  [/walmart/, 'blocks pillow bedding'],
  [/clearance/, 'ticket sneaker box'],
  [/finds/, 'sponge stickynotes peeler'],
  [/kettle/, 'kettle mug coffeebag'],
  [/desk-setup/, 'laptop lamp keyboard'],
  [/tech/, 'laptop earbuds phone'],
];

/** What a cover shows, where its key tells what it is about. */
export const drawingsAbout = (key: string): string[] =>
  SUBJECTS.find(([word]) => word.test(key))?.[1].split(' ') ?? [];
