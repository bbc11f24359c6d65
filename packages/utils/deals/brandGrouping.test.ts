import {
  chunkItems,
  getBrandAlphaKey,
  getBrandInitials,
  getBrandTopDeals,
  groupBrandsByAlphabet,
  sortBrandsByName,
} from './brandGrouping';

test.each([
  ['  adidas', 'A', 'A'],
  ['3M', '#', '3M'],
  ['Élan', '#', 'É'],
  ['The North Face', 'T', 'NF'],
  ['Of', 'O', 'OF'],
  ['& Co', '#', 'CO'],
  ['', '#', '#'],
])('"%s" is filed under %s with the initials %s', (name, letter, initials) =>
  expect([getBrandAlphaKey(name), getBrandInitials(name)]).toEqual([letter, initials]),
);

test('brands are sorted within their letter, whatever their case', () => {
  const groups = groupBrandsByAlphabet(['beta', 'apple', 'Alpha'].map((brand_name) => ({ brand_name })));
  expect(groups.get('A')).toEqual([{ brand_name: 'Alpha' }, { brand_name: 'apple' }]);
  expect(groups.size).toBe(2);
});

test('no accent changes the place of a brand', () => {
  const names = ['Zeno', 'émile', 'Aster'].map((brand_name) => ({ brand_name }));
  expect(sortBrandsByName(names).map((brand) => brand.brand_name)).toEqual(['Aster', 'émile', 'Zeno']);
});

test('a single top deal stands in for the list, if it has a picture', () => {
  expect(getBrandTopDeals({ top_deals: [], top_deal: { image: 'a' } })).toEqual([{ image: 'a' }]);
  expect(getBrandTopDeals({ top_deal: {} })).toEqual([]);
});

test('chunks', () => {
  expect([chunkItems([1, 2, 3], 2), chunkItems([], 0), chunkItems([], 3)]).toEqual([[[1, 2], [3]], [[]], []]);
});
