import { getDeviceId } from '@/lib/platform/getDeviceId';
import { getAppReferralByDeviceId, insertAppReferralIfNotExists, linkDeviceToUser } from '@/lib/referrals';
import { supabase } from '@/lib/supabase';

jest.mock('@/lib/platform/getDeviceId');
jest.mock('@/lib/supabase', () => ({ supabase: { rpc: jest.fn() } }));

const rpc = jest.mocked(supabase.rpc);
const answer = (data: unknown, error: unknown = null) => rpc.mockResolvedValue({ data, error } as never);

beforeEach(() => {
  rpc.mockReset();
  jest.mocked(getDeviceId).mockResolvedValue('device-1');
  jest.spyOn(console, 'error').mockImplementation();
});

test('a code is sent in lower case, and empty details as null', async () => {
  answer({ success: true });
  await expect(insertAppReferralIfNotExists('SaraH', '', '')).resolves.toEqual({ success: true });
  expect(rpc).toHaveBeenCalledWith('insert_app_referral_if_not_exists', {
    p_code: 'sarah',
    p_device_id: 'device-1',
    p_user_id: null,
    p_source: null,
  });
});

test.each([
  ['an error with words', { message: 'taken' }, 'taken'],
  ['an error without words', {}, 'Failed to insert referral'],
])('%s becomes a failure record', async (_, error, message) => {
  answer(null, error);
  await expect(insertAppReferralIfNotExists('sarah')).resolves.toEqual({
    success: false,
    message,
    isUnanswered: true,
  });
});

test('a call that breaks becomes a failure record', async () => {
  rpc.mockRejectedValue(new Error('offline'));
  await expect(linkDeviceToUser('shopper-1')).resolves.toEqual({ success: false, message: 'offline' });
  rpc.mockRejectedValue('odd');
  await expect(insertAppReferralIfNotExists('sarah')).resolves.toMatchObject({
    message: 'Unknown error occurred',
  });
});

test('a device without an id can send a code, but is neither linked nor looked up', async () => {
  jest.mocked(getDeviceId).mockRejectedValue(new Error('none'));
  await expect(linkDeviceToUser('shopper-1')).resolves.toEqual({
    success: false,
    message: 'Failed to get device ID',
  });
  await expect(getAppReferralByDeviceId()).resolves.toBeNull();
  expect(rpc).not.toHaveBeenCalled();

  answer({ success: true });
  await insertAppReferralIfNotExists('sarah');
  expect(rpc.mock.lastCall?.[1]).toMatchObject({ p_device_id: null });
});

test.each([
  ['no row', [], null],
  ['two rows', [{ referrer_name: 'Ann' }, { referrer_name: 'Ben' }], { referrer_name: 'Ann' }],
])('the referral of this device: %s', async (_, rows, referral) => {
  answer(rows);
  await expect(getAppReferralByDeviceId()).resolves.toEqual(referral);
});
