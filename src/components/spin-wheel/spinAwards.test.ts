import { awardDailySpinEntries, checkDailySpinClaimed } from './spinAwards';

jest.mock('@/lib/supabase', () => ({ supabase: { rpc: () => new Promise(() => {}) } }));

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
