import { appPreferencesMmkv } from '@/lib/storage';

import { syncCrispWithPostHog, syncCrispWithSentry } from './sessionData';
import { identifyToChat } from './supportChat';

const mockCalls: string[] = [];
jest.mock('@/lib/platform/supportChat', () => ({
  supportChat: {
    configure() {},
    setTokenId: (token: string | null) => mockCalls.push(`token ${token}`),
    resetSession: () => mockCalls.push('reset'),
    setSessionString: (key: string, value: string) => mockCalls.push(`${key} ${value}`),
  },
}));
let mockGuests = 1;
jest.mock('./guestToken', () => ({
  getOrCreateGuestToken: async () => `guest ${mockGuests}`,
  forgetGuestToken: async () => (mockGuests += 1),
}));

const mockAccount = { id: 'mia', user_metadata: {} as Record<string, unknown> };
const mockUpdate = jest.fn(async ({ data }) => {
  Object.assign(mockAccount.user_metadata, data);
  return { error: null };
});
jest.mock('@/lib/supabase', () => ({
  supabase: {
    auth: {
      getUser: async () => ({ data: { user: mockAccount } }),
      getSession: async () => ({ data: { session: { user: mockAccount } } }),
      updateUser: (changes: { data: object }) => mockUpdate(changes),
    },
  },
}));

beforeEach(() => void mockCalls.splice(0));

test('only a guest who signs up takes the conversation along', async () => {
  const after = async (id: string | null, isSignUp = false) => {
    await identifyToChat(id ? { id, token: `${id}’s` } : null, isSignUp, new AbortController().signal);
    return mockCalls.splice(0);
  };
  appPreferencesMmkv.set('support_chat_member', 'of the last start');
  expect(await after(null)).toEqual(['token null', 'reset', 'token guest 2']);
  expect(await after('new', true)).toEqual(['token new’s']);
  expect(await after('mia')).toEqual(['token null', 'reset', 'token mia’s']);
  expect(await after('mia')).toEqual([]);
  expect(await after('newer', true)).toEqual(['token null', 'reset', 'token newer’s']);
  expect(await after(null)).toEqual(['token null', 'reset', 'token guest 5']);
});

test('a member’s devices share a token that nobody can tell from their id, made once', async () => {
  const onDevice = (id: string) => identifyToChat({ id }, false, new AbortController().signal);
  const [token, again] = await Promise.all([onDevice('mia'), onDevice('mia')]);
  expect(token).toMatch(/^[\da-f]{32}$/);
  // Her other device does not know of it yet.
  expect([again, await onDevice('mia')]).toEqual([token, token]);
  expect(mockUpdate).toHaveBeenCalledTimes(1);
});

test.each([
  ['takes no token', 'mia', async () => ({ error: new Error('refused') }), 1],
  ['is silent, which is no error,', 'mia', () => new Promise(() => {}), 0],
  ['belongs to somebody else by now', 'theo', mockUpdate.getMockImplementation(), 1],
])('a member whose account %s writes as the device’s guest', async (_, id, update, errors) => {
  jest.useFakeTimers();
  const logged = jest.spyOn(console, 'error').mockReset();
  mockAccount.user_metadata = {};
  mockUpdate.mockImplementationOnce(update as typeof mockUpdate);
  const token = identifyToChat({ id }, false, new AbortController().signal);
  await jest.advanceTimersByTimeAsync(3000);
  expect(await token).toMatch('guest');
  expect(mockAccount.user_metadata).toEqual({});
  expect(logged).toHaveBeenCalledTimes(errors);
});

test('ids are encoded in the links, and only there', () => {
  syncCrispWithPostHog({ getDistinctId: () => 'a/b' });
  syncCrispWithSentry('a/b');
  expect(mockCalls.splice(0).map((call) => call.replace(/ .*a%2Fb$/, ' link'))).toEqual([
    'posthog_distinct_id a/b',
    'posthog_person_url link',
    'sentry_user_id a/b',
    'sentry_user_url link',
    'sentry_replay_url link',
  ]);
});
