import { readDeviceSession } from '@/lib/auth/deviceSession';
import { addBadgeMetricRecordedListener, recordDailyActivity } from '@/lib/badges/badgeMetrics';
import { findRisenBadges, takeRisenBadges, type UnlockScope } from '@/lib/badges/seenTiers';
import { mmkv } from '@/lib/storage/stores';
import { supabase } from '@/lib/supabase';
import { useMyBadgesStore } from '@/stores/my-badges-store';
import { parseMyBadges } from '@korvanta/user-badges';

jest.mock('@/lib/supabase', () => ({ supabase: { rpc: jest.fn() } }));
jest.mock('@/lib/auth/deviceSession', () => ({ readDeviceSession: jest.fn() }));
const rpc = supabase.rpc as jest.Mock;
const session = readDeviceSession as jest.Mock;

const rows = (tiers: Record<string, number>) =>
  Object.entries(tiers).map(([id, tier_index]) => ({ id, name: id, tier: 'some', tier_index }));
const take = (tiers: Record<string, number>, scope: UnlockScope, owner = 'mia') =>
  takeRisenBadges(owner, parseMyBadges(rows(tiers)), scope).map(({ id }) => id);

beforeEach(() => {
  mmkv.clearAll();
  rpc.mockReset();
  session.mockResolvedValue({ user: { id: 'mia' } });
  jest.spyOn(console, 'error').mockReset();
  jest.spyOn(console, 'log').mockImplementation(() => {});
});

test('a rise is taken once, by whoever has the turn, and the first catalogue is no rise', () => {
  expect(take({ 'pixel-perfect': 0 }, 'watched')).toEqual([]);
  const risen = { 'pixel-perfect': 1, wheely_fun: 0 };
  expect(findRisenBadges('mia', parseMyBadges(rows(risen)), 'all')).toHaveLength(2);
  expect(take(risen, 'watched')).toEqual(['pixel-perfect']);
  expect(take(risen, 'all')).toEqual(['wheely_fun']);
  expect(take(risen, 'all')).toEqual([]);
  expect(take({ ambassador: 4 }, 'all', 'theo')).toEqual([]);
});

test.each([
  ['watched', []],
  ['all', ['ambassador']],
] as const)('a tier that is lost and won back, among %s badges', (scope, celebrated) => {
  take({ ambassador: 2 }, scope);
  take({ ambassador: 1 }, scope);
  expect(take({ ambassador: 2 }, scope)).toEqual(celebrated);
});

test('the catalogue loads once for all, outlives a failure, and never passes to the next shopper', async () => {
  const { load } = useMyBadgesStore.getState();
  rpc.mockResolvedValueOnce({ data: rows({ ambassador: 0 }) });
  await Promise.all([load('mia'), load('mia', true)]);
  await load('mia');
  expect(rpc).toHaveBeenCalledTimes(1);

  for (const failure of [{ error: { message: 'down' } }, { data: [{ id: 7 }] }]) {
    rpc.mockResolvedValueOnce(failure);
    await load('mia', true);
    expect(useMyBadgesStore.getState()).toMatchObject({ loadError: true, badges: [{ id: 'ambassador' }] });
  }

  let answerMia = (_: object) => {};
  rpc
    .mockReturnValueOnce(new Promise((resolve) => (answerMia = resolve)))
    .mockResolvedValueOnce({ data: [] });
  const late = load('mia', true);
  await load('theo');
  answerMia({ data: rows({ ambassador: 3 }) });
  await late;
  expect(useMyBadgesStore.getState()).toMatchObject({ ownerId: 'theo', badges: [], loading: false });
});

test('a request that a sign-out overtakes is no failure', async () => {
  session.mockResolvedValue(null);
  rpc.mockResolvedValueOnce({ error: { message: 'permission denied' } });
  await useMyBadgesStore.getState().load('mia', true);
  expect(useMyBadgesStore.getState()).toMatchObject({ loadError: false, loading: false });
  expect(jest.spyOn(console, 'error')).not.toHaveBeenCalled();
});

test('a day counts once, in UTC, and again after a failure', async () => {
  jest.useFakeTimers({ now: new Date('2025-06-15T23:59Z') });
  const heard = jest.fn();
  addBadgeMetricRecordedListener(heard);
  rpc.mockResolvedValueOnce({ error: { message: 'down' } }).mockResolvedValue({});
  await Promise.all([recordDailyActivity('mia'), recordDailyActivity('mia')]);
  await recordDailyActivity('mia');
  await recordDailyActivity('mia');
  expect([rpc.mock.calls.length, heard.mock.calls.length]).toEqual([2, 1]);
  jest.advanceTimersByTime(60_000);
  await recordDailyActivity('mia');
  expect(heard).toHaveBeenCalledTimes(2);
  jest.useRealTimers();
});
