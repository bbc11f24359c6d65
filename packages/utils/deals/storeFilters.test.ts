import { isConditionFilter, isStoreFilter, parseStoreSelection, toggleStoreSelection } from './storeFilters';

test.each([
  [undefined, 'all'],
  ['', 'all'],
  ['walmart, amazon', 'amazon,walmart'],
  ['amazon,unheard-of', 'amazon'],
  ['amazon,all', 'all'],
  ['ebay,bestbuy,walmart,amazon', 'all'],
  ['target,ebay,bestbuy,walmart,amazon', 'amazon,walmart,bestbuy,ebay,target'],
  ['wayfair,target,amazon,walmart', 'amazon,walmart,wayfair,target'],
])('the selection %p reads %s', (selection, stores) =>
  expect(parseStoreSelection(selection).join()).toBe(stores),
);

test.each([
  ['all', 'amazon', 'amazon'],
  ['amazon', 'amazon', 'all'],
  ['amazon,walmart,bestbuy', 'ebay', 'all'],
  ['amazon', 'all', 'all'],
  ['amazon', 'unheard-of', 'amazon'],
])('%s and a tap on %s give %s', (selection, store, result) =>
  expect(toggleStoreSelection(selection, store)).toBe(result),
);

test('filter values', () => {
  expect(['target', 'amazon,walmart', null].map(isStoreFilter)).toEqual([true, false, false]);
  expect(['all', 'renewed', 'used'].map(isConditionFilter)).toEqual([true, true, false]);
});
