import { act, renderHook } from '@testing-library/react-native';

import { mmkv } from '@/lib/storage';
import { supabase } from '@/lib/supabase';

import { useReferralCodeEntry } from './useReferralCodeEntry';

jest.mock('@/lib/supabase', () => ({ supabase: { rpc: jest.fn() } }));

const rpc = supabase.rpc as jest.Mock;
const MIA = { data: [{ is_valid: true, referrer_name: 'mia Hartwell' }] };
const pause = () => act(() => jest.advanceTimersByTimeAsync(500));

beforeEach(() => {
  jest.useFakeTimers();
  rpc.mockReset();
  mmkv.remove('referid');
});

test('a late answer about an older text does not mark the newer one', async () => {
  let answerLate = (_: unknown) => {};
  rpc
    .mockReturnValueOnce(new Promise((resolve) => (answerLate = resolve)))
    .mockResolvedValueOnce({ data: [] });
  const { result } = renderHook(() => useReferralCodeEntry(true));
  for (const text of ['mia', 'miaow']) {
    await act(async () => result.current.setText(text));
    await pause();
  }
  await act(async () => answerLate(MIA));
  expect(result.current.check).toEqual({ status: 'invalid' });
});

test('a code that is on the device is filled in and checked, and can be deleted', async () => {
  mmkv.set('referid', ' MIA ');
  rpc.mockResolvedValueOnce(MIA);
  const { result } = renderHook(() => useReferralCodeEntry(true));
  await act(async () => {});
  await pause();
  expect(rpc).toHaveBeenLastCalledWith('check_referral_code_valid', { code: 'mia' });
  expect(result.current).toMatchObject({
    text: 'MIA',
    revealedBy: 'storedCode',
    check: { referrerFirstName: 'Mia' },
  });
  await act(async () => result.current.setText(''));
  expect(result.current.text).toBe('');
});

test.each(['„Mia“', '“Mia”', '« Mia »'])('%s is checked without its quotation marks', async (pasted) => {
  rpc.mockResolvedValueOnce(MIA);
  const { result } = renderHook(() => useReferralCodeEntry(true));
  await act(async () => result.current.setText(pasted));
  await pause();
  expect(rpc).toHaveBeenLastCalledWith('check_referral_code_valid', { code: 'mia' });
});
