import { cleanQueryForStructuredPriceFilters, hasStructuredPriceFilter } from './index';

test.each([
  ['headphones under 50 dollars', 'headphones'],
  ['tv between $200 and $500', 'tv'],
  ['tv 200-500', 'tv 200-500'],
  ['toys from 2 to 4 years', 'toys to 4 years'],
  ['milwaukee bucks', 'milwaukee bucks'],
  ['shirt milwaukee bucks', 'shirt milwaukee bucks'],
  ['mug 20 bucks', 'mug 20'],
  ['mug under 20 bucks', 'mug'],
  ['shoes dollars', 'shoes'],
  ['under $50', ''],
  ['laptop  500 and up  gaming', 'laptop gaming'],
  ['mattress cover 2 pack under $50', 'mattress cover 2 pack'],
  ['iphone 15 plus under $900', 'iphone 15 plus'],
  ['iphone 15 plus $900 and up', 'iphone 15 plus'],
  ['kettle under 50usd', 'kettle'],
  ['under 20 dolls', 'dolls'],
  ['tv over 4k below 499.99', 'tv over 4k'],
  ['laptop between $1,000 and $1,500.50', 'laptop'],
  ['$200 - $500 tv', 'tv'],
  ['tv,$500 or less', 'tv,'],
  ['tv over $200 4k', 'tv 4k'],
  ['tv 200 or more', 'tv'],
  ['tv >=200 <=500', 'tv'],
  ['bolt m1.500 and up', 'bolt m1.500 and up'],
  ['monitor at least 27 inch under $200', 'monitor at least 27 inch'],
  ['monitor at least 27 inch under 200$', 'monitor at least 27 inch'],
  ['milwaukee bucks jersey under 100', 'milwaukee bucks jersey'],
])('%s, with a price filter, searches for "%s"', (query, cleaned) => {
  expect(cleanQueryForStructuredPriceFilters(query, true)).toBe(cleaned);
  expect(cleanQueryForStructuredPriceFilters(` ${query} `, false)).toBe(query);
});

test.each([
  [{ min_price: 0 }, false],
  [{ maxPrice: 20 }, true],
  [new URLSearchParams('min_price='), false],
  [new URLSearchParams('max_price=100'), true],
  [undefined, false],
])('a price filter in %p: %p', (params, expected) => {
  expect(hasStructuredPriceFilter(params)).toBe(expected);
});
