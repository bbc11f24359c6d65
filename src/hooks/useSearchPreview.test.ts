import { act } from '@testing-library/react-native';

import { renderScreenHook } from '@/testing/renderScreen';
import { reply } from '@korvanta/api/testing/scriptedFetch';

import { useSearchPreview } from './useSearchPreview';

test('a burst of typing asks once, a late answer is dropped, and a failure leaves the stores', async () => {
  jest.useFakeTimers();
  jest.spyOn(console, 'error').mockImplementation(() => {});
  const answers = [
    [2000, reply({ suggestions: ['late'] })],
    [0, reply({ suggestions: ['wall art'] })],
    [0, reply({}, 404)],
  ] as [number, ReturnType<typeof reply>][];
  const { result } = renderScreenHook(() => useSearchPreview(), {
    async network({ url }) {
      if (!url.includes('suggestions')) return reply({}, 404);
      const [delayMs, answer] = answers.shift()!;
      await new Promise((resolve) => setTimeout(resolve, delayMs));
      return answer;
    },
  });
  async function type(query: string, ms: number) {
    act(() => result.current.setQuery(query));
    await act(() => jest.advanceTimersByTimeAsync(ms));
  }
  act(() => result.current.setIsFocused(true));

  await type('wa', 600);
  expect(result.current.isFetchingSuggestions).toBe(false);
  await type('wal', 400);
  expect(result.current.isFetchingSuggestions).toBe(true);
  await type('wall', 600);
  await type('wall a', 3000);
  expect(result.current).toMatchObject({ suggestions: ['wall art'], isFetchingSuggestions: false });

  await type('walm', 600);
  expect(result.current).toMatchObject({
    suggestions: [],
    matchedStores: [{ key: 'walmart' }],
    isFetchingSuggestions: false,
  });
  expect(result.current.trendingSearches).toHaveLength(8);

  // Open to admins only.
  await type('ebay', 0);
  expect(result.current.matchedStores).toEqual([]);
});
