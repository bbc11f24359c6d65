import type { ProductAnalyticsClient } from '@korvanta/analytics/client';
import { apiClient } from '@korvanta/api';

import { FlagExperiments } from './FlagExperiments';

jest.mock('@/lib/supabase', () => ({ supabase: { auth: { getSession: jest.fn() } } }));

beforeEach(() => void jest.useFakeTimers());

test('whoever asks for the top 50 gets their arm, and is reported once it is known', async () => {
  const fetched = jest.spyOn(globalThis, 'fetch').mockImplementation(async () => Response.json([]));
  const capture = jest.fn();
  let loaded = () => {};
  let flags: Record<string, string> = {};
  const client = {
    capture,
    getDistinctId: () => 'u1',
    getFeatureFlags: () => flags,
    getFeatureFlagsAndPayloads: () => ({ flags }),
    onFeatureFlags: (callback: () => void) => ((loaded = callback), () => {}),
    reloadFeatureFlagsAsync: () => new Promise(() => {}),
  };
  const experiments = new FlagExperiments(client as unknown as ProductAnalyticsClient);
  const askForTop50 = async (options = {}) => {
    await apiClient.request('/deals', { params: { collectionSlug: 'top_50' }, retries: 1, ...options });
    return String(fetched.mock.lastCall?.[0]);
  };
  const exposure = (response: string) => [
    '$feature_flag_called',
    { $feature_flag: 'top50-rerank', $feature_flag_response: response },
  ];

  await askForTop50({ warm: true });
  loaded();
  expect(await askForTop50()).not.toContain('top50Variant');
  expect(capture).not.toHaveBeenCalled();

  flags = { 'top50-rerank': 'control' };
  loaded();
  expect(experiments.areFlagsReady).toBe(true);
  expect(capture.mock.calls).toEqual([exposure('control')]);

  expect(await askForTop50()).toContain('top50Variant=ctr');
  flags = { 'top50-rerank': 'personal' };
  loaded();
  loaded();
  expect(capture.mock.calls).toEqual([exposure('control'), exposure('personal')]);
});
