/** Of the price and the old one beside it, from the usual sizes down. */
const SIZES = [
  { price: 30, reference: 16 },
  { price: 30, reference: 13 },
  { price: 26, reference: 13 },
  { price: 22, reference: 12 },
] as const;
const SHORT_WINDOW_PRICE = 24;
/** The page's edges, the row's buttons, the discount and the gaps. */
const TAKEN_WIDTH = 112 + 97;
/** Of letters one unit high. Digits are wider than all others but the euro sign. */
const DIGIT_WIDTH = 0.61;
const WIDTHS: Record<string, number> = { 1: 0.4, '.': 0.36, ',': 0.36, ' ': 0.17, '\u00A0': 0.17, '€': 0.76 };

const widthOf = (text: string) =>
  [...text].reduce((width, letter) => width + (WIDTHS[letter] ?? DIGIT_WIDTH), 0);

/** The largest sizes at which a reduced price and the old one share a line. Where none do, the old price wraps. */
export function priceSizes(price: string, reference: string, windowWidth: number, isShort: boolean) {
  const sizes = SIZES.map((size) =>
    isShort ? { ...size, price: Math.min(size.price, SHORT_WINDOW_PRICE) } : size,
  );
  const room = windowWidth - TAKEN_WIDTH;
  return (
    sizes.find((size) => widthOf(price) * size.price + widthOf(reference) * size.reference <= room) ??
    sizes[0]!
  );
}
