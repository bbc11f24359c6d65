import { formatCurrency, formatPrice, formatPriceBound } from './currency';
import { formatHostname, formatHumanReadable, formatJsonPayload, formatPercentWhole } from './formats';
import { deduplicateByKey, getRandomItems, RemoveBrandFromName, validateEmail } from './general';
import { sentences } from './sentences';

test.each([
  ['a price in dollars', formatPrice(1234.5), '$1234.50'],
  ['an amount of dollars', formatCurrency(1234.5, 'USD', 'de'), '$1,234.50'],
  ['whole dollars', formatCurrency('12', null, 'en', { maximumFractionDigits: 0 }), '$12'],
  ['a price in Germany', formatPrice(1234.5, 'EUR', 'de-DE'), '1.234,50\u00a0€'],
  ['a price in Canada', formatPrice(12, 'CAD', 'en-CA'), '$12.00'],
  ['a currency without cents', formatPrice(1234.56, 'JPY', 'en'), '¥1,235'],
  ['no number', formatCurrency('free', 'GBP', 'en-GB'), '£0.00'],
  ['no currency that exists', formatCurrency(5, 'dollars'), 'dollars 5.00'],
  ['a bound of a range', formatPriceBound(100, 'EUR', 'en'), '€100'],
  ['a bound in dollars', formatPriceBound(99.5), '$99.5'],
  [
    'sentences',
    sentences('Geprüft vor 18 Std.', 'Neu', 'Code kopieren'),
    'Geprüft vor 18 Std. Neu. Code kopieren',
  ],
])('%s', (_, text, expected) => expect(text).toBe(expected));

test.each([
  ['CAD', 'en', '$12.50'],
  ['GBP', 'es', '12,50\u00a0£'],
  ['SGD', 'de', '12,50\u00a0$'],
  ['SGD', 'en', '$12.50'],
])('%s in %s on a phone, which knows only the long symbols', (currency, locale, price) => {
  const { NumberFormat } = Intl;
  const engine = jest
    .spyOn(Intl, 'NumberFormat')
    .mockImplementation((tag, options) => new NumberFormat(tag, { ...options, currencyDisplay: 'symbol' }));
  expect(formatPrice(12.5, currency, locale)).toBe(price);
  engine.mockRestore();
});

test.each([
  [999, '999'],
  [1049, '1k'],
  [1999, '1.9k'],
  [25_000, '25k'],
  [1_000_000, '1000k'],
  [NaN, '0'],
  ['5', '0'],
])('the count %p in short: %s', (count, text) => expect(formatHumanReadable(count)).toBe(text));

test.each([
  [12.5, '13%'],
  ['7.2', '7%'],
  ['much', '0%'],
])('%p in whole percent: %s', (value, text) => expect(formatPercentWhole(value)).toBe(text));

test('addresses and bodies for people', () => {
  expect(formatHostname('https://api.korvanta.example:8443/rest')).toBe('api.korvanta.example:8443/rest');
  const circular: Record<string, unknown> = {};
  circular.self = circular;
  expect([null, 'as it is', { a: 1 }, circular].map(formatJsonPayload)).toEqual([
    null,
    'as it is',
    '{\n  "a": 1\n}',
    '[object Object]',
  ]);
});

test.each([
  ['ann.lee@shop.de', true],
  ['Ann@[127.0.0.1]', true],
  ['"ann lee"@shop.example', true],
  ['ann..lee@shop.de', false],
  ['.ann@shop.de', false],
  ['ann@shop.d', false],
  ['ann@shop', false],
  [undefined, false],
])('%s is an e-mail address: %p', (text, valid) => expect(validateEmail(text)).toBe(valid));

test('lists', () => {
  expect(getRandomItems([1, 2, 3], 5)).toEqual([1, 2, 3]);
  expect(new Set(getRandomItems([1, 2, 3], 2)).size).toBe(2);
  expect(deduplicateByKey(['a', 'B', 'A', 'b', 'c'], (text) => text.toLowerCase())).toEqual(['a', 'B', 'c']);
});

test('a product name without its brand', () => {
  expect(RemoveBrandFromName('ANKER Soundcore 2', 'Anker')).toBe('Soundcore 2');
  expect(RemoveBrandFromName('Soundcore by Anker', 'Anker')).toBe('Soundcore by Anker');
});
