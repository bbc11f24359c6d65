import { renderHook } from '@testing-library/react-native';

import { handInTypedReferral, retryTypedReferral } from '@/lib/referrals';
import { mmkv } from '@/lib/storage';
import { supabase } from '@/lib/supabase';

import { useReferralCheck } from './useReferralCheck';

jest.mock('@/lib/logger');
jest.mock('@/lib/platform/getDeviceId');
jest.mock('@/lib/analytics/PostHogContext', () => ({ usePostHog: () => ({}) }));
jest.mock('@/lib/supabase', () => ({ supabase: { rpc: jest.fn() } }));

const rpc = supabase.rpc as jest.Mock;

test("a typed friend's code is handed in until the backend answers, and only then reported as used", async () => {
  const track = jest.fn();
  const start = async () => {
    renderHook(() => useReferralCheck(track)).unmount();
    await retryTypedReferral();
  };
  mmkv.set('referid', 'mia');
  rpc.mockResolvedValue({ error: { message: 'Offline' } });
  await handInTypedReferral('mia');
  await start();
  rpc.mockResolvedValue({ data: { success: true } });
  await start();
  expect(rpc).toHaveBeenCalledTimes(3);
  expect(track).not.toHaveBeenCalled();

  for (let starts = 0; starts < 2; starts++) await start();
  expect(rpc).toHaveBeenCalledTimes(3);
  expect(track.mock.calls).toEqual([['referral_code_used', { referId: 'mia' }]]);
});
