import { authors } from './authors';

/** Each with words of the product that its articles pick. */
const SUBJECTS = [
  ['Air Fryers', 'Air Fryer'],
  ['Robot Vacuums', 'Robot Vacuum'],
  ['Winter Coats', 'Fleece-Lined Hoodie'],
  ['Board Games', 'Board Game'],
  ['Coffee Beans', 'Whole Bean Espresso'],
  ['Desk Lamps', 'Lamp'],
  ['Pizza Night', 'Olive Oil'],
  ['Running Shoes', 'Running Shoes'],
] as const;
const TITLES = [
  'The Best Time to Buy: …',
  '… on a Budget',
  '…: What Is Worth the Money',
  'Five Mistakes with …',
  'Offers We Like: …',
  '… for Beginners',
];
const TAGS = [
  'Amazon',
  'Walmart',
  'Food, Kroger',
  'Best Buy',
  'Amazon, Other Retailers',
  'Research',
  'Food, Target',
  'Walmart',
  'Press',
];
/** Posted, over, running, running from the start, to come with an end and without. */
const DATES = ['', 'live: -9\nends: -2', 'live: -1\nends: 4', 'ends: 6', 'live: 6\nends: 40', 'live: 12', ''];

const SENTENCES = [
  'Prices move more than most shoppers think, and rarely for long.',
  'The model of last year often does the same for a third less.',
  'Read the reviews with three stars first: they are the honest ones.',
  'A coupon counts only once it shows in the basket.',
  'Shipping can undo a saving, so look at the total before you decide.',
];

const paragraph = (number: number) =>
  [0, 1, 3].map((step) => SENTENCES[(number + step) % SENTENCES.length]).join(' ');

function shortArticle(index: number): string {
  const [subject, pick] = SUBJECTS[index % SUBJECTS.length]!;
  const title = TITLES[Math.floor(index / SUBJECTS.length)]!.replace('…', subject);
  const details = [
    `tags: ${TAGS[index % TAGS.length]}`,
    `author: ${authors[index % authors.length]?.slug}`,
    `published: ${-17 - index}`,
    DATES[index % DATES.length],
    index % 5 === 4 && 'lacks: cover',
  ];
  return [
    `== ${title.toLowerCase().replace(/[^a-z]+/g, '-')} | ${title}`,
    ...details.filter(Boolean),
    '',
    `What we have learned about ${subject.toLowerCase()}, in two minutes.`,
    paragraph(index),
    '## Our pick',
    `[product: ${pick}]`,
    paragraph(index + 1),
  ].join('\n');
}

/** 300 paragraphs and 20 products of both retailers. */
function longArticle(): string {
  const lines = Array.from({ length: 300 }, (_, index) => [
    ...(index % 5 === 0 ? [`## Lesson ${index / 5 + 1}`] : []),
    `Tip ${index + 1}: ${paragraph(index)}`,
    ...(index % 15 === 9 ? [`[product: ${index % 2 ? 'amazon' : 'walmart'} ${Math.floor(index / 30)}]`] : []),
  ]);
  const head = [
    '== the-complete-guide | The Complete Guide to Saving',
    'tags: Amazon, Walmart',
    'author: lena-voss',
    'published: -16',
  ];
  return [...head, '', 'Three hundred tips, and twenty things to try them on.', ...lines.flat()].join('\n');
}

/** Articles in the form of `articles.txt`: the longest, and enough for three pages of the list. */
export const madeUpArticles = (): string =>
  ['', longArticle(), ...Array.from({ length: 48 }, (_, index) => shortArticle(index))].join('\n');
