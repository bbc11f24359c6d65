/** Of the price and the old one beside it, from the usual sizes down. */
const SIZES = [
  { price: 30, reference: 16 },
  { price: 30, reference: 13 },
  { price: 26, reference: 13 },
  { price: 22, reference: 12 },
  { price: 20, reference: 11 },
] as const;
const SHORT_WINDOW_PRICE = 24;
const DISCOUNT_SIZE = 20;
/** The page's edges, the row's buttons and gaps. */
const TAKEN_WIDTH = 162;
/** Of the typeface's letters, one unit high; the other digits are alike. */
const WIDTHS: Record<string, number> = {
  0: 0.69,
  1: 0.39,
  4: 0.66,
  7: 0.56,
  8: 0.625,
  '.': 0.36,
  ',': 0.36,
  '\u00A0': 0.16,
  $: 0.625,
  '£': 0.66,
  '€': 0.76,
};
const DIGIT_WIDTH = 0.592;

const widthOf = (text: string) =>
  [...text].reduce((width, letter) => width + (WIDTHS[letter] ?? DIGIT_WIDTH), 0);

interface ShownPrices {
  percentage: number;
  price: string;
  reference: string;
}

/** The largest sizes at which a reduced price and the old one share a line. Where none do, the old price wraps. */
export function priceSizes(
  { percentage, price, reference }: ShownPrices,
  windowWidth: number,
  isShort: boolean,
  fontScale = 1,
) {
  const sizes = SIZES.map((size) =>
    isShort ? { ...size, price: Math.min(size.price, SHORT_WINDOW_PRICE) } : size,
  );
  const room = (windowWidth - TAKEN_WIDTH) / fontScale - widthOf(`-${percentage}%`) * DISCOUNT_SIZE;
  const fits = (size: (typeof sizes)[number]) =>
    widthOf(price) * size.price + widthOf(reference) * size.reference <= room;
  return sizes.find(fits) ?? sizes[0]!;
}
