import { renderHook } from '@testing-library/react-native';

import type { SearchPreview } from '@/hooks/useSearchPreview';

import type { SearchLandingRow } from './landingRows';
import { useSuggestionSlate } from './useSuggestionSlate';

const mockTrack = jest.fn();
let mockIsInFront = true;
jest.mock('@/hooks/useAnalytics', () => ({ useAnalytics: () => ({ track: mockTrack }) }));
jest.mock('@/hooks/useFeatureFlag', () => ({ useFeatureFlag: () => undefined }));
jest.mock('expo-router/react-navigation', () => ({ useIsFocused: () => mockIsInFront }));

test('only a list that stood still before the shopper is reported', () => {
  jest.useFakeTimers();
  const preview = { query: 'hea', isFetchingSuggestions: false } as SearchPreview;
  const rowsOf = (text: string) => [{ type: 'suggestion', text }] as SearchLandingRow[];
  const { rerender } = renderHook((rows: SearchLandingRow[]) => useSuggestionSlate(preview, rows), {
    initialProps: rowsOf('heater'),
  });
  jest.advanceTimersByTime(200);
  rerender(rowsOf('headphones'));
  jest.advanceTimersByTime(300);

  rerender(rowsOf('headset'));
  jest.advanceTimersByTime(200);
  mockIsInFront = false;
  rerender(rowsOf('headset'));
  rerender(rowsOf('headlamp'));
  jest.runAllTimers();
  expect(mockTrack.mock.calls.map(([name, { items }]) => [name, items[0].text])).toEqual([
    ['search_suggestions_shown', 'headphones'],
  ]);
});
