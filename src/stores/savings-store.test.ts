import { api, type UserSavingsResponse } from '@korvanta/api';

import { loadSavings, useSavingsStore } from './savings-store';

type Session = { user: { id: string } } | null;

jest.mock('@/lib/supabase', () => {
  let session: Session = null;
  let listener = (_event: string, _session: Session) => {};
  const auth = {
    getSession: async () => ({ data: { session } }),
    onAuthStateChange: (given: typeof listener) => (listener = given),
  };
  const signIn = (id: string | null) => listener('', (session = id ? { user: { id } } : null));
  return { supabase: { auth }, signIn };
});

const { signIn } = jest.requireMock<{ signIn(id: string | null): void }>('@/lib/supabase');
let requests: { resolve(reply: UserSavingsResponse): void; reject(failure: Error): void }[];

/** Begins a load, and waits until it has asked. */
async function begin(force?: boolean) {
  const outcome = loadSavings(force).catch((failure: Error) => failure.message);
  await jest.advanceTimersByTimeAsync(0);
  return { outcome };
}

beforeEach(() => {
  jest.useFakeTimers();
  requests = [];
  jest
    .spyOn(api.savings, 'get')
    .mockImplementation(() => new Promise((resolve, reject) => requests.push({ resolve, reject })));
  signIn(null);
  signIn('mia');
});

test('one request serves everybody for five minutes, and what it brought outlasts a failure', async () => {
  const loads = [await begin(), await begin()];
  requests[0]?.resolve({ total_savings: 1 });
  expect(await loads[1]?.outcome).toEqual({ total_savings: 1 });
  jest.advanceTimersByTime(299_999);
  await begin();
  expect(requests).toHaveLength(1);

  jest.advanceTimersByTime(1);
  const { outcome } = await begin();
  requests[1]?.reject(new Error('Offline'));
  expect(await outcome).toBe('Offline');
  expect(useSavingsStore.getState()).toMatchObject({
    data: { total_savings: 1 },
    failed: true,
    loading: false,
  });
});

test('an overtaken request answers its caller alone', async () => {
  const { outcome } = await begin();
  await begin(true);
  requests[1]?.resolve({ total_savings: 2 });
  requests[0]?.resolve({ total_savings: 1 });
  expect(await outcome).toEqual({ total_savings: 1 });
  expect(useSavingsStore.getState().data).toEqual({ total_savings: 2 });
});

test('the savings of one account never reach the next', async () => {
  const { outcome } = await begin();
  signIn('theo');
  requests[0]?.resolve({ total_savings: 1 });
  expect(await outcome).toBe('Savings account changed');
  expect(useSavingsStore.getState()).toMatchObject({ userId: 'theo', data: null, loading: false });
});

test('a session that cannot be renewed is a failure, not an endless wait', async () => {
  const { supabase } = jest.requireMock<{ supabase: { auth: { getSession(): Promise<unknown> } } }>(
    '@/lib/supabase',
  );
  jest.spyOn(supabase.auth, 'getSession').mockReturnValueOnce(new Promise(() => {}));
  await begin();
  await jest.advanceTimersByTimeAsync(5000);
  expect(useSavingsStore.getState().failed).toBe(true);
});
