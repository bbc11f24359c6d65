const PRICE_FILTERS = ['min_price', 'max_price', 'minPrice', 'maxPrice'] as const;

/** Whether a search already carries a price as a filter: in the query of a link, or as members of a record. */
export function hasStructuredPriceFilter(
  params: URLSearchParams | Readonly<Record<string, unknown>> | null | undefined,
): boolean {
  if (!params) return false;
  if (params instanceof URLSearchParams) return PRICE_FILTERS.some((name) => !!params.get(name));
  return PRICE_FILTERS.some((name) => !!(params as Readonly<Record<string, unknown>>)[name]);
}

// Nothing is found inside a longer word: "cover 2" holds no "over 2".
const START = '(?<![\\wÀ-ɏ])';
const END = '(?![\\wÀ-ɏ])';
const word = (choices: string) => `${START}(?:${choices})${END}`;
const CURRENCY_WORD = `(?:dollars?|dolars?|dollers?|dols?|usd|bucks)${END}`;
/** "$1,000" goes as a whole. */
const NUMBER = `\\d+(?:[.,]\\d+)*`;
const AMOUNT = `(?:\\$\\s*|${START}(?<!\\d[.,]))${NUMBER}(?:\\s*${CURRENCY_WORD})?${END}(?![.,]\\d)`;
const rule = (...pieces: string[]) => new RegExp(pieces.join('\\s*'), 'gi');

/** "from 2 to 4 years" is no price, so a range goes only when it names a currency. */
const RANGES = [
  rule(word('between|from'), AMOUNT, `(?:${word('to|and')}|-)`, AMOUNT),
  rule(AMOUNT, '[–-]', AMOUNT),
];
const BOUNDS = [
  rule(`(?:${word('under|below|less th[ae]n|up to|at most|no more than')}|<=)`, AMOUNT),
  rule(AMOUNT, word('or less|and under')),
  rule(`(?:${word('over|above|more than|starting at|from|at least')}|>=)`, AMOUNT),
  rule(AMOUNT, word('or more')),
];
/** "15 plus" may be a model and "3 and up" an age: without a currency it goes only for want of another price. */
const OPEN_END = rule(AMOUNT, word('and up|plus'));
const NAMES_CURRENCY = new RegExp(`\\$|(?<![a-z])${CURRENCY_WORD}`, 'i');
const LAST_CURRENCY_WORD = new RegExp(`(?:^|\\s)${CURRENCY_WORD}\\s*$`, 'i');
const MILWAUKEE_BUCKS = /\bmilwaukee\s+bucks\s*$/i;

const cutIfMoney = (match: string) => (NAMES_CURRENCY.test(match) ? ' ' : match);

function cutPlainPrices(query: string): string {
  let text = query;
  for (const range of RANGES) text = text.replace(range, cutIfMoney);
  for (const bound of BOUNDS) text = text.replace(bound, ' ');
  return text;
}

/**
 * Cuts the price phrases out of a query whose price is already a filter; any other query is only trimmed. `typed` is
 * what the shopper wrote, where the query is what a parser left of it.
 */
export function cleanQueryForStructuredPriceFilters(
  query: string,
  hasPriceFilter: boolean,
  typed = query,
): string {
  if (!hasPriceFilter) return query.trim();
  const namesPrice = NAMES_CURRENCY.test(typed) || cutPlainPrices(typed) !== typed;
  let text = cutPlainPrices(query).replace(OPEN_END, namesPrice ? cutIfMoney : () => ' ');
  if (!MILWAUKEE_BUCKS.test(text)) text = text.replace(LAST_CURRENCY_WORD, ' ');
  return text.trim().split(/\s+/).join(' ');
}
