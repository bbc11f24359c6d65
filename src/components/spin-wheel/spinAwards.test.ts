import { supabase } from '@/lib/supabase';

import { awardDailySpinEntries, checkDailySpinClaimed } from './spinAwards';

jest.mock('@/lib/supabase', () => ({ supabase: { rpc: jest.fn(() => new Promise(() => {})) } }));

test.each([
  ['check', () => checkDailySpinClaimed().catch(() => 'failed'), 'failed'],
  ['save', () => awardDailySpinEntries(5), expect.objectContaining({ ok: false })],
])('a silent backend holds the %s for ten seconds', async (_, ask, outcome) => {
  jest.useFakeTimers();
  const done = jest.fn();
  void ask().then(done);
  await jest.advanceTimersByTimeAsync(9_999);
  expect(done).not.toHaveBeenCalled();
  await jest.advanceTimersByTimeAsync(1);
  expect(done).toHaveBeenCalledWith(outcome);
});

test('a win is saved with as many entries as the wheel has shown', () => {
  void awardDailySpinEntries(5);
  expect(supabase.rpc).toHaveBeenLastCalledWith('award_daily_spin_entries', { p_entries: 5 });
});
