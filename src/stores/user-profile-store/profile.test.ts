import type { User } from '@supabase/supabase-js';

import { askForAccount } from '@/lib/supabase';

import { fetchSharedProfile, showEmailAnswer, showSaved } from './fetchSharedProfile';
import { saveProfile } from './saveProfile';
import { useUserProfileStore } from './store';
import { useInfluencerModeStore } from '../influencer-mode-store';

const mockBackend = { userId: 'mia', row: {} as object };
jest.mock('@/lib/supabase', () => {
  const query = {
    select: () => query,
    eq: () => query,
    order: () => query,
    limit: async () => ({ data: [{ code: 'mia', version: 2 }] }),
    single: async () => mockBackend.row,
    upsert: async () => ({}),
  } as Record<string, unknown>;
  const user = () => ({ id: mockBackend.userId, user_metadata: { full_name: 'From Google' } });
  return {
    askForAccount: jest.fn(async () => ({ data: { user: user() } })),
    supabase: {
      from: () => query,
      rpc: async () => ({ data: 30 }),
      auth: {
        getSession: async () => ({ data: { session: { user: user() } } }),
        updateUser: async () => ({}),
      },
    },
  };
});

const store = () => useUserProfileStore.getState();
const load = (userId = 'mia', force = false, isQuiet = false) =>
  fetchSharedProfile(userId, false, force, () => 'Failed', isQuiet);

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  store().clearCache();
  Object.assign(mockBackend, { userId: 'mia', row: { data: { full_name: 'Mia', is_influencer: true } } });
});

test('screens that ask together share one load, which lasts five minutes', async () => {
  await Promise.all([load(), load(), load('mia', true)]);
  expect(store().profile).toMatchObject({ full_name: 'Mia', referral_code: 'MIA', total_points: 30 });
  jest.advanceTimersByTime(300_000);
  await load();
  expect(askForAccount).toHaveBeenCalledTimes(1);
  jest.advanceTimersByTime(1);
  await load();
  expect(askForAccount).toHaveBeenCalledTimes(2);
});

test('a shopper without a row has a profile and no rights', async () => {
  mockBackend.row = { data: null, error: { code: 'PGRST116' } };
  await load();
  expect(store().profile).toMatchObject({ full_name: 'From Google', is_admin: false, avatar_url: null });
});

test('a failed refresh keeps the last profile, and is told only to a shopper who asked for it', async () => {
  await load();
  mockBackend.row = { error: { code: '500', message: '' } };
  const errors: unknown[] = [];
  const stop = useUserProfileStore.subscribe(({ error }) => errors.push(error));
  await load('mia', true, true);
  stop();
  expect(errors).not.toContain('Failed');
  await load('mia', true);
  expect(store()).toMatchObject({ profile: { full_name: 'Mia' }, error: 'Failed', loading: false });

  store().clearCache();
  await load('mia', true, true);
  expect(store()).toMatchObject({ profile: null, error: 'Failed' });
});

test('what was saved is not undone by a load that began before it', async () => {
  await load();
  let answer = (_row: object) => {};
  mockBackend.row = new Promise((resolve) => (answer = resolve));
  const loading = load('mia', true);
  await jest.advanceTimersByTimeAsync(0);
  const names: unknown[] = [];
  const stop = useUserProfileStore.subscribe(({ profile }) => names.push(profile?.full_name));
  showSaved('mia', { full_name: 'Mia H.' });
  answer({ data: { full_name: 'Mia' } });
  mockBackend.row = { data: { full_name: 'Mia H.', display_badges: ['pixel_perfect'] } };
  await loading;
  stop();
  expect(new Set(names)).toEqual(new Set(['Mia H.']));
  expect(store().profile?.display_badges).toEqual(['pixel_perfect']);
});

test('the influencer flag outlasts a start, but not a change of shopper', async () => {
  useInfluencerModeStore.getState().set(true);
  const loading = load();
  expect(useInfluencerModeStore.getState().value).toBe(true);
  await loading;
  store().claimProfileUser('theo');
  expect([store().profile, useInfluencerModeStore.getState().value]).toEqual([null, false]);
});

test('an edit changes only what it saves', async () => {
  await load();
  const changes = { full_name: 'Mia H.', is_admin: true };
  expect(await saveProfile(store().profile!, changes, () => 'Failed')).toEqual({ success: true });
  expect(store().profile).toMatchObject({ full_name: 'Mia H.', is_admin: false });
});

test('neither a load nor an edit that ends after a sign-out brings the profile back', async () => {
  await load();
  let answer = (_row: object) => {};
  mockBackend.row = new Promise((resolve) => (answer = resolve));
  const loading = load('mia', true);
  await jest.advanceTimersByTimeAsync(0);
  const saving = saveProfile(store().profile!, { full_name: 'Mia H.' }, () => 'Failed');
  store().clearCache();
  answer({ data: { full_name: 'Mia' } });
  await Promise.all([loading, saving]);
  expect(store()).toMatchObject({ profile: null, loading: false });
});

test('a "no" to mails is not undone by a load that began before it', async () => {
  const user = { id: 'mia', user_metadata: { subscribed_to_emails: false } } as unknown as User;
  await Promise.all([load(), showEmailAnswer(user)]);
  expect(store().profile?.subscribed_to_emails).toBe(false);
});
