import { renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';

import { PostHogContext } from '@/lib/analytics/PostHogContext';
import { getPostHogDistinctId } from '@/lib/analytics/postHogRegistry';
import type { ProductAnalyticsClient } from '@korvanta/analytics/client';

import { useAnalytics } from './useAnalytics';

jest.mock('@/lib/supabase', () => ({}));

test('every screen holds the same operations until there is another client', () => {
  const client = { capture: jest.fn(), getDistinctId: () => 'u1' } as unknown as ProductAnalyticsClient;
  let posthog: ProductAnalyticsClient | null = null;
  const wrapper = ({ children }: { children: ReactNode }) => (
    <PostHogContext value={{ posthog, featureFlagsReady: false }}>{children}</PostHogContext>
  );
  const one = renderHook(() => useAnalytics(), { wrapper });
  const other = renderHook(() => useAnalytics());
  const withoutClient = one.result.current;
  one.rerender({});
  expect([one.result.current, other.result.current]).toEqual([withoutClient, withoutClient]);
  expect(one.result.current).toBe(other.result.current);

  posthog = client;
  one.rerender({});
  expect(one.result.current).not.toBe(withoutClient);
  expect([one.result.current.getDistinctId(), getPostHogDistinctId()]).toEqual(['u1', 'u1']);
});
