import { api, type HistoryAnswer } from '@korvanta/api';
import type { ProductDeal } from '@korvanta/utils';

import { fetchUserHistoryDeals } from './fetchUserHistoryDeals';

/** A small letter is a deal that has lost its price. */
const dealsOf = (hashes: string) =>
  Object.fromEntries(
    [...hashes].map((hash) => [
      hash,
      { deal_hash: hash, new_price: /[A-Z]/.test(hash) ? 5 : 0 } as ProductDeal,
    ]),
  );
const page = (hashes: string): HistoryAnswer => ({
  items: [...hashes].map((hash) => ({ deal_hash: hash, at: `time of ${hash}` })),
  deals: dealsOf([...hashes].sort().join('')),
});
const load = async (principal = 'anon:phone') =>
  (await fetchUserHistoryDeals('skipped', 2, principal)).map((deal) => deal.deal_hash).join('');

function answer(...pages: (HistoryAnswer | Error)[]) {
  return jest.spyOn(api.userHistory, 'skippedDeals').mockImplementation(async () => {
    const next = pages.shift() ?? page('');
    if (next instanceof Error) throw next;
    return next;
  });
}

afterEach(() => jest.restoreAllMocks());

// Two deals are wanted, so a full page has six entries.
test.each([
  ['enough on the first page, newest first', [page('CaBAde')], 'CB', 1],
  ['a short page is the last', [page('Aab'), page('B')], 'A', 1],
  ['later pages fill the gap, each deal once', [page('Aabcde'), page('ABC')], 'AB', 2],
  ['a cursor that does not move', [page('abcdef'), page('Aghijf'), page('B')], 'A', 2],
  [
    'three ended pages in a row are the last',
    ['abcdef', 'ghijkl', 'Amnopq', 'rstuvw', 'xyzabc', 'defghi', 'B'].map(page),
    'A',
    6,
  ],
  ['a failure halfway', [page('Aabcde'), new Error('down')], 'A', 2],
])('%s', async (_, pages, deals, requests) => {
  const read = answer(...pages);
  expect([await load(), read.mock.calls.length]).toEqual([deals, requests]);
});

test('the next page is asked for behind the last entry, in the name of the principal', async () => {
  const read = answer(page('abcdef'));
  await load('user:mia');
  expect(read).toHaveBeenLastCalledWith(
    { limit: 6, before: 'time of f', beforeHash: 'f', hydrate: true },
    { headers: { 'X-User-Id': 'mia' } },
  );
});

test('entries that come without their deals are looked up by hash', async () => {
  answer({ items: page('BaBA').items });
  const lookUp = jest.spyOn(api.deals, 'getByHashes').mockResolvedValue(dealsOf('AaB'));
  expect(await load()).toBe('BA');
  expect(lookUp).toHaveBeenCalledWith(['B', 'a', 'A'], { marketplace: 'US', fallback: false });
});

test('a failure before any deal fails the load; a principal without an id asks nobody', async () => {
  const read = answer(new Error('down'));
  await expect(load()).rejects.toThrow('down');
  expect([await load('user:'), read.mock.calls.length]).toEqual(['', 1]);
});
