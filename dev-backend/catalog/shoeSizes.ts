import type { Market } from '@korvanta/marketplace';

const SIZES = [
  { us: 7, eu: 40 },
  { us: 8, eu: 41 },
  { us: 9, eu: 42 },
  { us: 10, eu: 43 },
  { us: 11, eu: 44 },
];

export const shoeSizesIn = (market: Market): string[] =>
  SIZES.map(({ us, eu }) => (market === 'DE' ? `EU ${eu}` : `US ${us}`));

/** What a shopper may ask for to get this size: the app offers bare US numbers everywhere, and takes typed ones. */
export function namesOfSize(size: string): string[] {
  const shoe = SIZES.find(({ us, eu }) => size === `US ${us}` || size === `EU ${eu}`);
  return shoe ? [size, String(shoe.us), String(shoe.eu)] : [size];
}
