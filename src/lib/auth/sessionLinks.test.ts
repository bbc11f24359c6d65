import { appPreferencesMmkv, mmkv } from '@/lib/storage';
import { supabase } from '@/lib/supabase';

import { createSessionFromUrl, expectSessionLink } from './sessionLinks';

// A token is its owner's name here.
jest.mock('@/lib/supabase', () => ({
  supabase: {
    auth: {
      getUser: async (token: string) => ({ data: { user: { email: `${token}@shop.example` } } }),
      setSession: jest.fn(async ({ access_token }) => ({ data: { user: { id: access_token } } })),
    },
  },
}));

const MINUTE = 60_000;
const DAY = 24 * 60 * MINUTE;
const open = async (owner: string) =>
  (await createSessionFromUrl(`korvanta://profile?refresh_token=r#access_token=${owner}`))?.user?.id;

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  mmkv.clearAll();
  appPreferencesMmkv.clearAll();
});

test.each<[string, () => void, number, string | undefined]>([
  ['nothing is awaited', () => {}, 0, undefined],
  ['Google is awaited', () => expectSessionLink('google'), 10 * MINUTE, 'mia'],
  ['Google was awaited, and cut off', () => expectSessionLink('google'), 10 * MINUTE + 1, undefined],
  ['her mail is opened late', () => expectSessionLink('signup', ' Mia@shop.example'), DAY, 'mia'],
  [
    'her mail is opened too late',
    () => expectSessionLink('recovery', 'mia@shop.example'),
    DAY + 1,
    undefined,
  ],
  ['the mail of another is awaited', () => expectSessionLink('signup', 'theo@shop.example'), 0, undefined],
])('Mia’s link when %s', async (_, begin, wait, signedIn) => {
  begin();
  jest.advanceTimersByTime(wait);
  expect(await open('mia')).toBe(signedIn);
});

test('a link that arrives twice at once signs in once, closes the door, and never counts again', async () => {
  expectSessionLink('google');
  expect(await Promise.all([open('mia'), open('mia')])).toEqual(['mia', 'mia']);
  expect(await open('theo')).toBeUndefined();
  mmkv.clearAll();
  expectSessionLink('google');
  expect(await open('mia')).toBeUndefined();
  expect(jest.mocked(supabase.auth.setSession).mock.calls).toEqual([
    [{ access_token: 'mia', refresh_token: 'r' }],
  ]);
});

test('a link leaves whoever has signed in meanwhile', async () => {
  expectSessionLink('signup');
  const result = await createSessionFromUrl(
    'korvanta://profile#access_token=mia&type=signup',
    async () => true,
  );
  expect(result).toBeUndefined();
  expect(supabase.auth.setSession).not.toHaveBeenCalled();
});

test('a refusal fails with its code', async () => {
  const link = 'korvanta://profile#error=access_denied&error_code=signup_disabled';
  await expect(createSessionFromUrl(link)).rejects.toThrow('signup_disabled');
});
