import { act, renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';

import { PostHogContext } from '@/lib/analytics/PostHogContext';
import type { ProductAnalyticsClient } from '@korvanta/analytics/client';
import type { FeatureFlagKey, FeatureFlagValue } from '@korvanta/constants';

import { useExperimentVariant } from './useExperimentVariant';

const KEY = 'lgbm-testing' as FeatureFlagKey;

test('an arm is reported when it is first seen, and again when it or the shopper changes', () => {
  let value: FeatureFlagValue = 'lgbm_b';
  let distinctId = 'guest';
  let featureFlagsReady = false;
  const listeners = new Set<() => void>();
  const capture = jest.fn();
  const posthog = {
    capture,
    getDistinctId: () => distinctId,
    getFeatureFlags: () => ({ [KEY]: value }),
    onFeatureFlags: (listener: () => void) => {
      listeners.add(listener);
      return () => listeners.delete(listener);
    },
  } as unknown as ProductAnalyticsClient;
  const wrapper = ({ children }: { children: ReactNode }) => (
    <PostHogContext value={{ posthog, featureFlagsReady }}>{children}</PostHogContext>
  );
  const { result, rerender } = renderHook(
    ({ flag }: { flag: FeatureFlagKey | null }) => useExperimentVariant(flag),
    {
      wrapper,
      initialProps: { flag: KEY },
    },
  );
  const draw = (flag: FeatureFlagKey | null = KEY) => rerender({ flag });

  expect(result.current).toBeUndefined();
  featureFlagsReady = true;
  draw(null);
  expect(result.current).toBeUndefined();
  expect(capture).not.toHaveBeenCalled();

  draw();
  draw();
  expect(result.current).toBe('lgbm_b');
  distinctId = 'shopper';
  draw();
  value = false;
  act(() => listeners.forEach((listener) => listener()));
  expect(
    capture.mock.calls.map(([event, { $feature_flag_response }]) => [event, $feature_flag_response]),
  ).toEqual([
    ['$feature_flag_called', 'lgbm_b'],
    ['$feature_flag_called', 'lgbm_b'],
    ['$feature_flag_called', false],
  ]);
});
