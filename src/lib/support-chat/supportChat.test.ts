import { syncCrispWithPostHog, syncCrispWithSentry } from './sessionData';
import { identifyToChat } from './supportChat';

const mockCalls: string[] = [];
jest.mock('@/lib/platform/support-chat', () => ({
  supportChat: {
    configure() {},
    setTokenId: (token: string | null) => mockCalls.push(`token ${token}`),
    resetSession: () => mockCalls.push('reset'),
    setSessionString: (key: string, value: string) => mockCalls.push(`${key} ${value}`),
  },
}));
jest.mock('./guestToken', () => ({ getOrCreateGuestToken: async () => 'guest' }));

test('only a guest who signs up takes the conversation along', async () => {
  const after = async (id: string | null, isSignUp = false) => {
    await identifyToChat(id ? { id } : null, isSignUp, new AbortController().signal);
    return mockCalls.splice(0);
  };
  expect(await after(null)).toEqual(['token guest']);
  expect(await after('new', true)).toEqual(['token new']);
  expect(await after('mia')).toEqual(['token null', 'reset', 'token mia']);
  expect(await after('mia')).toEqual([]);
  expect(await after('newer', true)).toEqual(['token null', 'reset', 'token newer']);
  expect(await after(null)).toEqual(['token null', 'reset', 'token guest']);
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
