import { matchingBrands, readBrands } from './brandLists';

const brands = (...names: string[]) => names.map((brand_name) => ({ brand_name }));

test('an answer is sorted without regard to case and accents, and must be a list', () => {
  expect(readBrands([...brands('Zeno', 'émile', 'Aster'), null, {}])).toEqual(
    brands('Aster', 'émile', 'Zeno'),
  );
  expect(() => readBrands({ brands: [] })).toThrow('Invalid brands response');
});

test.each([
  ['no term', '', undefined, ['Velmora', 'Aster', 'Solvel']],
  ['a search on its way', 'vel', undefined, ['Velmora', 'Solvel']],
  ['an empty answer', 'vel', [], []],
])('the rows for %s', (_, term, answer, names) =>
  expect(matchingBrands(brands('Aster', 'Solvel', 'Velmora'), 'Velmora', term, answer)).toEqual(
    brands(...names),
  ),
);
