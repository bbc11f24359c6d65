import { act } from '@testing-library/react-native';

import { refetchUserHistoryQueries } from '@/lib/history/userHistoryQuery';
import { emptyQueryCache, queryClient } from '@/lib/queryClient';
import { renderScreenHook } from '@/testing/renderScreen';
import { reply } from '@korvanta/api/testing/scriptedFetch';

import { useUserHistoryQuery } from './useUserHistoryQuery';

let mockUser: { id: string } | null = null;
jest.mock('./useAuth', () => ({ useAuth: () => ({ user: mockUser }) }));

const history = (...hashes: string[]) =>
  reply({
    items: hashes.map((hash) => ({ deal_hash: hash, at: '2026-01-01' })),
    deals: Object.fromEntries(
      hashes.map((hash) => [hash, { deal_hash: hash, asin: hash, discounted_price: 5 }]),
    ),
  });

test('screens share one history, which outlasts a failed refresh but neither a sign-in nor an emptied cache', async () => {
  jest.useFakeTimers();
  const settle = () => act(() => jest.advanceTimersByTimeAsync(30_000));
  let answer = () => history('a', 'b');
  const { result, requests, rerender } = renderScreenHook(
    () => [useUserHistoryQuery('recentlyViewed', 1), useUserHistoryQuery('recentlyViewed', 60)],
    { network: () => answer() },
  );
  const shown = () =>
    result.current.map(({ deals, isLoading }) =>
      isLoading ? '…' : deals.map((deal) => deal.deal_hash).join(''),
    );

  expect(shown()).toEqual(['…', '…']);
  // The device's id comes first.
  await act(async () => {});
  await settle();
  expect(shown()).toEqual(['a', 'ab']);
  expect(requests).toMatchObject([{ headers: { 'x-anonymous-id': expect.any(String) } }]);

  answer = () => reply({}, 500);
  void refetchUserHistoryQueries(queryClient);
  await settle();
  expect(requests.length).toBeGreaterThan(1);
  expect(shown()).toEqual(['a', 'ab']);

  answer = () => history('m');
  mockUser = { id: 'mia' };
  rerender({});
  expect(shown()).toEqual(['…', '…']);
  await settle();
  expect(shown()).toEqual(['m', 'm']);
  expect(requests.at(-1)?.headers['x-user-id']).toBe('mia');

  requests.length = 0;
  void refetchUserHistoryQueries(queryClient);
  await settle();
  expect(requests.map(({ headers }) => headers['x-user-id'])).toEqual(['mia']);

  answer = () => history('n');
  act(emptyQueryCache);
  await settle();
  expect(shown()).toEqual(['n', 'n']);
});
