import { matchingBrands } from './brandLists';

const brands = (...names: string[]) => names.map((brand_name) => ({ brand_name }));

test.each([
  ['no term', '', undefined, ['Velmora', 'Aster', 'Solvel']],
  ['a search on its way', 'vel', undefined, ['Velmora', 'Solvel']],
  ['an empty answer', 'vel', [], []],
])('the rows for %s', (_, term, answer, names) =>
  expect(matchingBrands(brands('Aster', 'Solvel', 'Velmora'), 'Velmora', term, answer)).toEqual(
    brands(...names),
  ),
);
