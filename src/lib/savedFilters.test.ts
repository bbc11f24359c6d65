import { clearSessionStorage, mmkv } from '@/lib/storage';
import { defaultFilters } from '@korvanta/utils/deals/filterState';
import { pickSavedFilters } from '@korvanta/utils/deals/savedFilters';

import { readSavedFilters, savedFiltersKey, takeOverSavedFilters, writeSavedFilters } from './savedFilters';

const filters = pickSavedFilters(defaultFilters);
const save = (userId: string | undefined, ...names: string[]) =>
  writeSavedFilters(
    savedFiltersKey(userId),
    names.map((name) => ({ name, filters })),
  );
const namesOf = (userId?: string) => readSavedFilters(savedFiltersKey(userId)).map(({ name }) => name);

beforeEach(() => mmkv.clearAll());

test('a member’s filters outlast their session, and a guest’s do not', async () => {
  save('mia', 'Cheap tech');
  save(undefined, 'Shoes');
  await clearSessionStorage();
  expect([namesOf('mia'), namesOf('theo'), namesOf()]).toEqual([['Cheap tech'], [], []]);
});

test('who signs in takes along what they saved as a guest', () => {
  save('mia', 'Cheap tech', 'Toys');
  save(undefined, 'Shoes', 'Toys', 'Books');
  takeOverSavedFilters('mia');
  expect([namesOf('mia'), namesOf()]).toEqual([['Shoes', 'Books', 'Cheap tech', 'Toys'], []]);
});

test('a guest’s set replaces no other of its name', () => {
  const set = (name: string, percentageOff: number) => ({ name, filters: { ...filters, percentageOff } });
  const own = [set('Toys', 20), set('Toys (2)', 30)];
  writeSavedFilters(savedFiltersKey('mia'), own);
  for (let signIn = 0; signIn < 2; signIn++) {
    writeSavedFilters(savedFiltersKey(undefined), [set('Toys', 50)]);
    takeOverSavedFilters('mia');
  }
  expect(readSavedFilters(savedFiltersKey('mia'))).toEqual([set('Toys (3)', 50), ...own]);
});
