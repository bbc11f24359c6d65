import { act, render } from '@testing-library/react-native';
import { AppState } from 'react-native';

import { announceBadgeProgress } from '@/lib/badges/badgeMetrics';
import { supabase } from '@/lib/supabase';
import { useMyBadgesStore } from '@/stores/my-badges-store';

import { GlobalBadgeUnlocks } from './GlobalBadgeUnlocks';

let mockUser: { id: string };
jest.mock('expo-router', () => ({ useRouter: () => ({}) }));
jest.mock('@/hooks/useAppActivity', () => ({ useAppActivity: () => {} }));
jest.mock('@/hooks/useAuth', () => ({ useAuth: () => ({ user: mockUser }) }));
jest.mock('@/hooks/useCommunityFlags', () => ({
  useCommunityEnabled: () => true,
  useProfileBadgesEnabled: () => true,
}));
jest.mock('@/lib/supabase', () => ({ supabase: { rpc: jest.fn() } }));
jest.mock('./unlock/UnlockCelebration', () => ({ UnlockCelebration: () => null }));

const SILENCE = new Promise(() => {});
const rpc = supabase.rpc as jest.Mock;
const loads = () => rpc.mock.calls.filter(([procedure]) => procedure === 'get_my_badges').length;
const pass = (milliseconds: number) => act(() => jest.advanceTimersByTimeAsync(milliseconds));

test.each([
  ['is counted', 'theo', 'active', Promise.resolve({}), 1],
  ['cannot be counted', 'ines', 'active', Promise.resolve({ error: { message: 'down' } }), 1],
  ['is not yet counted, with the app behind another', 'gil', 'background', SILENCE, 1],
  ['gets no answer', 'otto', 'active', SILENCE, 0],
] as const)('the badges load once at a start, when today %s', async (_, id, state, counting, atOnce) => {
  jest.useFakeTimers();
  AppState.currentState = state;
  useMyBadgesStore.getState().clear();
  mockUser = { id };
  rpc.mockReset().mockImplementation((name) => (name === 'get_my_badges' ? { data: [] } : counting));
  render(<GlobalBadgeUnlocks />);
  await pass(0);
  expect(loads()).toBe(atOnce);
  await pass(60_000);
  expect(loads()).toBe(1);

  announceBadgeProgress();
  await pass(2_000);
  expect(loads()).toBe(2);
});
