import { act, waitFor } from '@testing-library/react-native';

import { renderScreenHook } from '@/testing/renderScreen';
import { reply } from '@korvanta/api/testing/scriptedFetch';

import { useCollectionSectionQuery } from './useCollectionSectionQuery';

jest.mock('@/hooks/useAuth', () => ({ useAuth: () => ({ user: null }) }));

test('a shelf grows by pages; a return to the app renews them all, and a page wanted meanwhile comes next', async () => {
  const shelf = { slug: 'toys', limit: 1, infiniteScrollEnabled: true, cardWidth: 200, cardVariant: 'grid' };
  let refreshTrigger = 0;
  let answered = Promise.resolve();
  const { result, requests, rerender } = renderScreenHook(
    () => useCollectionSectionQuery({ ...shelf, refreshTrigger }),
    {
      async network({ url }) {
        await answered;
        const page = Number(new URL(url).searchParams.get('page'));
        return reply({ deals: [{ asin: `${refreshTrigger}-${page}` }], page, has_next: page < 3 });
      },
    },
  );
  const shows = (...asins: string[]) =>
    waitFor(() => expect(result.current.deals.map(({ asin }) => asin)).toEqual(asins));
  await shows('0-1');
  act(() => void result.current.loadNextPage());
  await shows('0-1', '0-2');

  let answer = () => {};
  answered = new Promise((resolve) => (answer = resolve));
  refreshTrigger = 1;
  rerender(undefined);
  await waitFor(() => expect(requests).toHaveLength(3));
  act(() => void result.current.loadNextPage());
  await shows('0-1', '0-2');
  answer();
  await shows('1-1', '1-2', '1-3');
});
