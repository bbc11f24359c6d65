import { renderHook } from '@testing-library/react-native';

import { reply, scriptFetch } from '@korvanta/api/testing/scriptedFetch';
import type { ProductDeal } from '@korvanta/utils/deals/productDeal';

import { useSearchSeenDepth } from './useSearchSeenDepth';

test('the deepest result that stood for a second is reported, and a failed report loses nothing', async () => {
  jest.useFakeTimers();
  let status = 500;
  const requests = scriptFetch(() => reply({}, status));
  const { result } = renderHook(() => useSearchSeenDepth((deal: ProductDeal) => deal));
  async function look(search_id: string, served_rank: number, ms: number) {
    const item = {
      deal_hash: `deal-${served_rank}`,
      ranking_signals: { search_id, served_rank },
    } as ProductDeal;
    result.current[0]!.onViewableItemsChanged({ viewableItems: [{ item }] });
    await jest.advanceTimersByTimeAsync(ms);
  }
  const sent = () => requests.map(({ body }) => (typeof body === 'string' ? JSON.parse(body) : body).items);

  await look('first', 5, 1000);
  await look('first', 9, 900);
  await look('first', 4, 2200);
  expect(sent()).toEqual([[{ search_id: 'first', max_seen_rank: 5 }]]);

  status = 200;
  await look('second', 4, 29_000);
  expect(requests).toHaveLength(1);
  await look('first', 5, 10_000);
  expect(sent().slice(1)).toEqual([
    [
      { search_id: 'first', max_seen_rank: 5 },
      { search_id: 'second', max_seen_rank: 4 },
    ],
  ]);
});
