import type { AuthChangeEvent, Session } from '@supabase/supabase-js';

import { supabase } from './client';
import { getCurrentUserId, getVerifiedUserId } from './currentUser';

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

test.each([
  ['confirmed', { data: { user: { id: 'shopper-1' } }, error: null }, 'shopper-1', 0],
  ['unreachable', { data: { user: null }, error: new Error('offline') }, undefined, 1],
])('the server answers: %s', async (_, answer, id, logged) => {
  log.mockClear();
  jest.mocked(supabase.auth.getUser).mockResolvedValue(answer as never);
  await expect(getVerifiedUserId()).resolves.toBe(id);
  expect(log).toHaveBeenCalledTimes(logged);
});
