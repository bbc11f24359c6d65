const CLOTHING_LADDER: readonly (readonly string[])[] = [
  ['xxxs', '3xs'],
  ['xxs', '2xs'],
  ['xs', 'xsmall', 'extrasmall'],
  ['s', 'small'],
  ['m', 'medium'],
  ['l', 'large'],
  ['xl', 'xlarge', 'extralarge'],
  ['xxl', '2xl', 'xxlarge', '2xlarge'],
  ['xxxl', '3xl', 'xxxlarge', '3xlarge'],
  ['4xl', 'xxxxl', '4xlarge'],
  ['5xl', 'xxxxxl', '5xlarge'],
];

/** The first beginning that fits counts, so longer ones stand before those that they start with. */
const BEDDING_LADDER: readonly (readonly [beginning: string, rank: number])[] = [
  ['california king', 108],
  ['cal king', 108],
  ['twin xl', 104],
  ['crib', 100],
  ['baby', 100],
  ['toddler', 101],
  ['throw', 102],
  ['twin', 103],
  ['full', 105],
  ['double', 105],
  ['queen', 106],
  ['king', 107],
];

function rankOf(size: string): number | undefined {
  const joined = size.replace(/[\s_-]/g, '');
  const clothing = CLOTHING_LADDER.findIndex((names) => names.includes(joined));
  return clothing >= 0 ? clothing : BEDDING_LADDER.find(([beginning]) => size.startsWith(beginning))?.[1];
}

const tokensOf = (size: string): string[] => size.match(/\d+(?:\.\d+)?|\D+/g) ?? [];

function compareNaturally(first: string, second: string): number {
  const [left, right] = [tokensOf(first), tokensOf(second)];
  for (const [index, token] of left.slice(0, right.length).entries()) {
    const other = right[index]!;
    const order =
      /^\d/.test(token) && /^\d/.test(other) ? Number(token) - Number(other) : token.localeCompare(other);
    if (order !== 0) return order;
  }
  return left.length - right.length;
}

/** Clothing, then bedding, then all other sizes in their natural order. */
export function compareSizes(first: string, second: string): number {
  const [left, right] = [first.toLowerCase(), second.toLowerCase()];
  const [leftRank, rightRank] = [rankOf(left), rankOf(right)];
  if (leftRank === undefined && rightRank === undefined) return compareNaturally(left, right);
  if (leftRank === undefined) return 1;
  return rightRank === undefined ? -1 : leftRank - rightRank;
}
