/*
 * Checks how preferred sizes are cleaned, toggled and parsed.
 */
import { cleanPreferredSizes, parsePreferredSizes, togglePreferredSize } from './preferredSizes';

const TWELVE = [...'abcdefghijkl'];
const TEN = TWELVE.slice(0, 10);

test('a list of sizes is cleaned and has at most ten', () => {
  // "m" repeats the trimmed "M", whose spelling stays as the first; 41 characters are one too
  // many.
  expect(cleanPreferredSizes([' M ', 'm', '', 'x'.repeat(41), 'L'])).toEqual(['M', 'L']);
  expect(cleanPreferredSizes(TWELVE)).toEqual(TEN);
});

test('a tap takes a size out or adds it while there is room', () => {
  expect(togglePreferredSize(['M', 'L'], 'm')).toEqual(['L']);
  expect(togglePreferredSize(['M'], '10.5')).toEqual(['M', '10.5']);
  // The list is full, so cleaning stops before it reaches "z".
  expect(togglePreferredSize(TEN, 'z')).toEqual(TEN);
});

test.each([
  ['["S", 5, "M"]', ['S', 'M']],
  ['{"S": 1}', []],
  ['S,M', []],
  [undefined, []],
])('%p in a query', (json, sizes) => expect(parsePreferredSizes(json)).toEqual(sizes));
