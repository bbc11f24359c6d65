const PRICE_FILTERS = ['min_price', 'max_price', 'minPrice', 'maxPrice'] as const;

/** Whether a search already carries a price as a filter: in the query of a link, or as members of a record. */
export function hasStructuredPriceFilter(
  params: URLSearchParams | Readonly<Record<string, unknown>> | null | undefined,
): boolean {
  if (!params) return false;
  if (params instanceof URLSearchParams) return PRICE_FILTERS.some((name) => !!params.get(name));
  return PRICE_FILTERS.some((name) => !!(params as Readonly<Record<string, unknown>>)[name]);
}

const CURRENCY_WORD = '(?:dollars|dollar|dolars|dolar|dollers|doller|dols|dol|usd|bucks)';
const AMOUNT = `\\$?\\s*\\d+(?:\\.\\d+)?(?:\\s*${CURRENCY_WORD})?`;
const rule = (pattern: string) => new RegExp(pattern, 'gi');

/** "from 2 to 4 years" is no price, so a range goes only when it names a currency. */
const RANGES = [
  rule(`(?:between|from)\\s*${AMOUNT}\\s*(?:to|and|-)\\s*${AMOUNT}`),
  rule(`${AMOUNT}\\s*[–-]\\s*${AMOUNT}`),
];
const BOUNDS = [
  rule(`(?:under|below|less (?:than|then)|up to|at most|no more than|<=)\\s*${AMOUNT}`),
  rule(`${AMOUNT}\\s*(?:or less|and under)`),
  rule(`(?:over|above|more than|starting at|from|at least|>=)\\s*${AMOUNT}`),
  rule(`${AMOUNT}\\s*(?:or more|and up|plus)`),
];
const NAMES_CURRENCY = new RegExp(`\\$|\\b${CURRENCY_WORD}\\b`, 'i');
const LAST_CURRENCY_WORD = new RegExp(`(?:^|\\s)${CURRENCY_WORD}\\s*$`, 'i');
const MILWAUKEE_BUCKS = /\bmilwaukee\s+bucks\s*$/i;

/** Cuts the price phrases out of a query whose price is already a filter; any other query is only trimmed. */
export function cleanQueryForStructuredPriceFilters(query: string, hasPriceFilter: boolean): string {
  if (!hasPriceFilter) return query.trim();
  let text = query;
  for (const range of RANGES) {
    text = text.replace(range, (match) => (NAMES_CURRENCY.test(match) ? ' ' : match));
  }
  for (const bound of BOUNDS) text = text.replace(bound, ' ');
  if (!MILWAUKEE_BUCKS.test(text)) text = text.replace(LAST_CURRENCY_WORD, ' ');
  return text.trim().split(/\s+/).join(' ');
}
