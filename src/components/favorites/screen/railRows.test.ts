import type { ProductDeal } from '@korvanta/utils/deals/productDeal';

import { type ExitingTile, nextExitingTiles, railRows } from './railRows';

const dealsOf = (letters: string) => [...letters].map((id) => ({ id }) as ProductDeal);

// A leaving tile is written in capitals.
test.each([
  ['a tile leaves from its place', ['abcde', 'abde'], 'abCde'],
  ['two keep their order', ['abcde', 'ace'], 'aBcDe'],
  ['one that comes back stops leaving', ['abc', 'ac', 'bac'], 'bac'],
  ['a place past the end is the last', ['abc', 'ab', ''], 'ABC'],
])('%s', (_, lists, shown) => {
  const exiting = lists.reduce<ExitingTile[]>(
    (tiles, list, index) => nextExitingTiles(tiles, dealsOf(lists[index - 1] ?? list), dealsOf(list)),
    [],
  );
  const rows = railRows(dealsOf(lists.at(-1)!), exiting);
  expect(rows.map(({ deal, removing }) => (removing ? deal.id.toUpperCase() : deal.id)).join('')).toBe(shown);
});
