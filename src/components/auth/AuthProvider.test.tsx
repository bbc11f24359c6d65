import type { Session } from '@supabase/supabase-js';
import { act, renderHook } from '@testing-library/react-native';

import { useAuth } from '@/hooks/useAuth';
import { mmkv } from '@/lib/storage';

import { AuthProvider } from './AuthProvider';

let mockSession: Session | null = null;
let mockTell: (event: string, session: Session | null) => void;
jest.mock('@/lib/supabase', () => ({
  supabase: {
    auth: {
      storageKey: 'session',
      onAuthStateChange(tell: typeof mockTell) {
        mockTell = tell;
        return { data: { subscription: { unsubscribe() {} } } };
      },
    },
  },
}));
jest.mock('@/lib/supabase/sessionStorage', () => ({
  sessionStorage: { getItem: async () => JSON.stringify(mockSession) },
}));
jest.mock('./accountSteps', () => ({ ACCOUNT_WATCHERS: [] }));

let mockTidied: () => void;
const mockForget = jest.fn(() => new Promise<void>((resolve) => (mockTidied = resolve)));
jest.mock('./followShopper', () => ({
  announceArrival() {},
  identifyShopper: async () => {},
  forgetShopper(_: unknown, showGuest: () => void) {
    showGuest();
    return mockForget();
  },
}));

const sessionOf = (id: string) => ({ access_token: `${id}’s`, user: { id } }) as Session;

async function start() {
  const { result } = renderHook(useAuth, { wrapper: AuthProvider });
  await act(async () => {});
  return () => (result.current.loading ? 'not told' : (result.current.user?.id ?? 'nobody'));
}

beforeEach(async () => {
  mockForget.mockClear();
  mmkv.clearAll();
  mockSession = sessionOf('mia');
  await start();
});

test.each([
  ['of the same shopper', sessionOf('mia'), false, 0],
  ['that has ended since the last start', null, false, 1],
  ['that cannot be read at the moment', null, true, 0],
  ['of somebody else', sessionOf('theo'), false, 1],
])('a start with a session %s', async (_, session, isStored, departures) => {
  mockSession = session;
  if (isStored) mmkv.set('session', 'sealed');
  const who = await start();
  expect(mockForget).toHaveBeenCalledTimes(departures);
  if (departures) {
    expect(who()).toBe('not told');
    await act(async () => mockTidied());
  }
  expect(who()).toBe(session?.user.id ?? 'nobody');
});

test('whoever signs in while the phone is being tidied arrives after that', async () => {
  const who = await start();
  act(() => mockTell('SIGNED_OUT', null));
  act(() => mockTell('SIGNED_IN', sessionOf('theo')));
  expect(who()).toBe('nobody');
  await act(async () => mockTidied());
  expect(who()).toBe('theo');
  expect(mockForget).toHaveBeenCalledTimes(1);
});
