import type { ProductDeal } from './productDeal';
import { compareSizes } from './sizeOrder';
import { getColourOptions, getSizeOptions, withSiblings } from './variantOptions';

const member = (asin: string, color: string, size: string, more?: Partial<ProductDeal>) =>
  ({ asin, color, size, codes: ['SAVE'], image: `${color}.jpg`, ...more }) as ProductDeal;
const asins = (deals: ProductDeal[] = []) => deals.map((deal) => deal.asin);

const viewed = member('red-m', 'Red', 'M');
const family = [
  member('red-xl', 'red', 'XL'),
  member('red-m2', 'Red', 'm'),
  member('red-s', 'Red', 'S'),
  member('red-l', 'Red', 'L', { codes: [' '] }),
  member('red-none', 'Red', 'N/A'),
  member('blue-s', 'Blue', 'S'),
  member('green-s', 'Green', 'S'),
  member('blue-m', '', 'M', { image: 'Blue.jpg' }),
];

test('sizes sort by ladder, then naturally', () => {
  const sorted = ['X-Small', 'XL', 'Twin', 'Twin XL', 'Queen', '8', '10', '10 Wide', '10.5'];
  expect([...sorted].reverse().sort(compareSizes)).toEqual(sorted);
});

test('sizes are those of the viewed colour that have a code, and never just one', () => {
  expect(getSizeOptions(viewed, family).map(({ size }) => size)).toEqual(['S', 'M', 'XL']);
  expect(getSizeOptions(viewed, family.slice(3))).toEqual([]);
});

test('each other colour is offered once, in the viewed size, also when only its picture tells it', () => {
  expect(asins(getColourOptions(viewed, family))).toEqual(['red-none', 'blue-m', 'green-s']);
});

test('a chosen variant carries the rest of its family, the former deal included', () => {
  const chosen = withSiblings(family[0]!, { ...viewed, variants: family }, family.slice(0, 2));
  expect(asins(chosen.variants)).toEqual(['red-m', 'red-m2']);
  expect(chosen.variants?.[0]?.variants).toEqual([]);
});
