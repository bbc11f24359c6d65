import { endDeviceSession } from '@/lib/auth/deviceSession';
import { createApiClient, createRefusedTokenInterceptor, createUserIdHeaderInterceptor } from '@korvanta/api';

import { renewRefusedSession, supabase } from './client';

const json = (body: unknown, status = 200) =>
  new Response(JSON.stringify(body), { status, headers: { 'content-type': 'application/json' } });

const MIA = { email: 'mia@korvanta.example', password: 'deals' };
let issued = 0;
/** The server's clock is a day behind the phone's. */
const newSession = () =>
  json({
    access_token: `token-${++issued}`,
    refresh_token: 'refresh',
    expires_in: 3600,
    expires_at: Math.round(Date.now() / 1000) - 86_400 + 3600,
    user: { id: 'mia' },
  });

const renewal = jest.fn<Promise<Response>, []>();
const signIn = jest.fn<Promise<Response>, []>(async () => newSession());
const account = jest.fn<Promise<Response>, []>();
const data = jest.fn<Response, [authorization: string | null]>();

const readSession = async () => (await supabase.auth.getSession()).data.session;
const api = createApiClient({ enableFallback: false });
api.registerInterceptors({
  request: [
    createUserIdHeaderInterceptor(async () => ({
      userId: 'mia',
      accessToken: (await readSession())?.access_token,
    })),
  ],
  error: [createRefusedTokenInterceptor(renewRefusedSession)],
});

async function after<Result>(milliseconds: number, work: PromiseLike<Result>) {
  const outcome = Promise.resolve(work).catch(() => 'failed');
  await jest.advanceTimersByTimeAsync(milliseconds);
  return Promise.race([outcome, 'still waiting']);
}

beforeAll(async () => {
  await supabase.auth.initialize();
  await supabase.auth.stopAutoRefresh();
  jest.useFakeTimers();
  jest.spyOn(console, 'error').mockImplementation();
  globalThis.fetch = async (url, init) => {
    if (String(url).includes('grant_type=refresh_token')) return renewal();
    if (String(url).includes('grant_type=password')) return signIn();
    if (String(url).endsWith('/auth/v1/user')) return account();
    return data(new Headers(init?.headers).get('Authorization'));
  };
});

beforeEach(async () => {
  await jest.advanceTimersByTimeAsync(120_000);
  issued = 0;
  renewal.mockReset().mockImplementation(async () => newSession());
  data.mockReset().mockImplementation(() => json([]));
  await supabase.auth.signInWithPassword(MIA);
});

const anHourLater = () => jest.setSystemTime(Date.now() + 3_600_000);

test("a session lasts its hour by the phone's own clock", async () => {
  expect((await readSession())?.access_token).toBe('token-1');
  anHourLater();
  expect((await readSession())?.access_token).toBe('token-2');
  expect((await readSession())?.access_token).toBe('token-2');
});

test.each([429, 500])('a renewal that is answered with %d signs nobody out', async (status) => {
  anHourLater();
  renewal.mockResolvedValueOnce(json({ message: 'Not now' }, status));
  expect(await after(1000, readSession())).toMatchObject({ access_token: 'token-2' });
});

test('while the sign-in server is silent deals are asked for, and the session is kept', async () => {
  anHourLater();
  renewal.mockImplementationOnce(() => new Promise(() => {}));
  expect(await after(1600, api.get('/deals'))).toEqual([]);
  expect(await after(10_000, readSession())).toMatchObject({ access_token: 'token-2' });
});

test.each([
  ['the deal backend', () => api.get('/deals')],
  [
    'a table',
    () =>
      supabase
        .from('likes')
        .select()
        .throwOnError()
        .then((reply) => reply.data),
  ],
])('a token that %s refuses is renewed once', async (_, ask) => {
  data.mockImplementation((token) => (token === 'Bearer token-1' ? json({}, 401) : json([])));
  expect(await after(2000, Promise.all([ask(), ask()]))).toEqual([[], []]);

  data.mockImplementation(() => json({}, 401));
  expect(await after(20_000, ask())).toBe('failed');
  expect(renewal).toHaveBeenCalledTimes(1);
});

test.each([
  ['a change of their account', account, () => supabase.auth.updateUser({ data: { likes: 'deals' } })],
  ['the renewal of their session', renewal, () => supabase.auth.refreshSession()],
  ['the proof of their password', signIn, () => supabase.auth.signInWithPassword(MIA)],
])('%s that a shopper leaves unanswered takes no session from the next one', async (_, answer, ask) => {
  answer.mockImplementationOnce(
    () => new Promise((resolve) => setTimeout(() => resolve(newSession()), 8000)),
  );
  void ask();
  await after(100, endDeviceSession());
  await after(100, supabase.auth.signInWithPassword({ ...MIA, email: 'theo@korvanta.example' }));
  expect(await after(0, readSession())).toMatchObject({ access_token: 'token-2' });
  expect(await after(20_000, readSession())).toMatchObject({ access_token: 'token-2' });
});
