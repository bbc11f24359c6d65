import { act, waitFor } from '@testing-library/react-native';

import { renderScreenHook } from '@/testing/renderScreen';
import { reply } from '@korvanta/api/testing/scriptedFetch';

import { useCollectionSectionQuery } from './useCollectionSectionQuery';

jest.mock('@/hooks/useAuth', () => ({ useAuth: () => ({ user: null }) }));

test('the second page of a shelf follows the first', async () => {
  const shelf = { slug: 'toys', limit: 1, infiniteScrollEnabled: true, cardWidth: 200, cardVariant: 'grid' };
  const { result } = renderScreenHook(() => useCollectionSectionQuery(shelf), {
    network({ url }) {
      const page = Number(new URL(url).searchParams.get('page'));
      return reply({ deals: [{ asin: `B${page}` }], page, has_next: page < 2 });
    },
  });
  const shows = (...asins: string[]) =>
    waitFor(() => expect(result.current.deals.map(({ asin }) => asin)).toEqual(asins));
  await shows('B1');
  act(() => result.current.loadNextPage());
  await shows('B1', 'B2');
});
