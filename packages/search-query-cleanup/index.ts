const PRICE_FILTERS = ['min_price', 'max_price', 'minPrice', 'maxPrice'] as const;

/** Whether a search already carries a price as a filter: in the query of a link, or as members of a record. */
export function hasStructuredPriceFilter(
  params: URLSearchParams | Readonly<Record<string, unknown>> | null | undefined,
): boolean {
  if (!params) return false;
  if (params instanceof URLSearchParams) return PRICE_FILTERS.some((name) => !!params.get(name));
  return PRICE_FILTERS.some((name) => !!(params as Readonly<Record<string, unknown>>)[name]);
}

/*
 * Older browsers cannot look behind in a pattern. What stands before a phrase is matched with it and put back; within
 * a phrase, the end of each piece is the start of the next.
 */

// Nothing is found inside a longer word: "cover 2" holds no "over 2".
const END = '(?![\\wÀ-ɏ])';
const word = (choices: string) => `(?:${choices})${END}`;
const firstWord = (choices: string) => `(^|[^\\wÀ-ɏ])${word(choices)}`;
const CURRENCY_WORD = word('dollars?|dolars?|dollers?|dols?|usd|bucks');
/** "$1,000" goes as a whole, and so does "200$". */
const NUMBER = `\\d+(?:[.,]\\d+)*(?:\\s*(?:${CURRENCY_WORD}|\\$))?${END}(?![.,]\\d)`;
const AMOUNT = `(?:\\$\\s*)?${NUMBER}`;
const FIRST_AMOUNT = `(?:\\$\\s*|(^|[^\\wÀ-ɏ.,]|(?:^|\\D)[.,]))${NUMBER}`;
const rule = (...pieces: string[]) => new RegExp(pieces.join('\\s*'), 'gi');

/** "from 2 to 4 years" is no price, so a range goes only when it names a currency. */
const RANGES = [
  rule(firstWord('between|from'), AMOUNT, `(?:${word('to|and')}|-)`, AMOUNT),
  rule(FIRST_AMOUNT, '[–-]', AMOUNT),
];
const BOUNDS = [
  rule(`(?:${firstWord('under|below|less th[ae]n|up to|at most|no more than')}|<=)`, AMOUNT),
  rule(FIRST_AMOUNT, word('or less|and under')),
  rule(`(?:${firstWord('over|above|more than|starting at|from|at least')}|>=)`, AMOUNT),
  rule(FIRST_AMOUNT, word('or more')),
];
/** "15 plus" may be a model and "3 and up" an age: without a currency it goes only for want of another price. */
const OPEN_END = rule(FIRST_AMOUNT, word('and up|plus'));
/** Without a number, a currency word belongs to a name: "dollar tree", "milwaukee bucks". */
const NAMES_CURRENCY = new RegExp(`\\$|\\d\\s*${CURRENCY_WORD}`, 'i');
const LAST_CURRENCY_WORD = new RegExp(`(?:^|\\s)${CURRENCY_WORD}\\s*$`, 'i');
const MILWAUKEE_BUCKS = /\bmilwaukee\s+bucks\s*$/i;

const cut = (_match: string, before = '') => `${before} `;
const cutIfMoney = (match: string, before?: string) =>
  NAMES_CURRENCY.test(match) ? cut(match, before) : match;

/** Beside a price with its currency, "at least 27" is a measure. */
function cutPlainPrices(query: string, namesCurrency: boolean): string {
  let text = query;
  for (const range of RANGES) text = text.replace(range, cutIfMoney);
  for (const bound of BOUNDS) text = text.replace(bound, namesCurrency ? cutIfMoney : cut);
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
  const namesCurrency = NAMES_CURRENCY.test(typed);
  const namesPrice = namesCurrency || cutPlainPrices(typed, false) !== typed;
  let text = cutPlainPrices(query, namesCurrency).replace(OPEN_END, namesPrice ? cutIfMoney : cut);
  if (!MILWAUKEE_BUCKS.test(text)) text = text.replace(LAST_CURRENCY_WORD, ' ');
  return text.trim().split(/\s+/).join(' ');
}
