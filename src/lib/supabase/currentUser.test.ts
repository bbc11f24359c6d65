import type { AuthChangeEvent, Session } from '@supabase/supabase-js';

import { supabase } from './client';
import { askForAccount, getCurrentUserId, getVerifiedUserId, readAccount } from './currentUser';

let announce: (event: AuthChangeEvent, session: Session | null) => void;

jest.mock('./client', () => ({
  supabase: {
    auth: {
      onAuthStateChange: (listener: typeof announce) => (announce = listener),
      getSession: jest.fn(),
      getUser: jest.fn(),
    },
  },
}));

const session = { user: { id: 'shopper-1' } } as Session;
const getSession = jest.mocked(supabase.auth.getSession);
const getUser = jest.mocked(supabase.auth.getUser);
const log = jest.spyOn(console, 'error').mockImplementation();

test('the id comes from the stored session until the first authentication event, then from the events', async () => {
  getSession.mockResolvedValueOnce({ data: { session: null }, error: new Error('unreadable') as never });
  await expect(getCurrentUserId()).resolves.toBeUndefined();
  expect(log).toHaveBeenCalledTimes(1);

  getSession.mockResolvedValueOnce({ data: { session }, error: null });
  await expect(getCurrentUserId()).resolves.toBe('shopper-1');

  getSession.mockClear();
  announce('SIGNED_OUT', null);
  await expect(getCurrentUserId()).resolves.toBeUndefined();
  announce('SIGNED_IN', session);
  await expect(getCurrentUserId()).resolves.toBe('shopper-1');
  expect(getSession).not.toHaveBeenCalled();
});

test('an account that has been read is not asked for again, until it may be another', async () => {
  const answerWith = (id: string | null) =>
    getUser.mockResolvedValueOnce({ data: { user: id && { id } }, error: null } as never);
  const readId = async () => (await readAccount()).data.user?.id;

  answerWith('shopper-1');
  void askForAccount();
  expect(await Promise.all([readId(), readId()])).toEqual(['shopper-1', 'shopper-1']);
  announce('TOKEN_REFRESHED', session);
  await readId();
  expect(getUser).toHaveBeenCalledTimes(1);

  answerWith('shopper-1');
  announce('USER_UPDATED', session);
  const late = readId();
  answerWith('shopper-2');
  announce('SIGNED_IN', { user: { id: 'shopper-2' } } as Session);
  expect(await readId()).toBe('shopper-2');
  await late;

  answerWith(null);
  void askForAccount();
  answerWith('shopper-2');
  expect(await readId()).toBe('shopper-2');
  expect(getUser).toHaveBeenCalledTimes(5);
});

test.each([
  ['confirmed', { data: { user: { id: 'shopper-1' } }, error: null }, 'shopper-1', 0],
  ['unreachable', { data: { user: null }, error: new Error('offline') }, undefined, 1],
])('the server answers: %s', async (_, answer, id, logged) => {
  log.mockClear();
  announce('USER_UPDATED', session);
  getUser.mockResolvedValue(answer as never);
  await expect(getVerifiedUserId()).resolves.toBe(id);
  expect(log).toHaveBeenCalledTimes(logged);
});
