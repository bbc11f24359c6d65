import { create } from 'zustand';

import { readLiveSession } from '@/lib/auth/liveSession';
import { createLoadGuard } from '@/lib/createLoadGuard';
import { supabase } from '@/lib/supabase';
import { api, type UserSavingsResponse } from '@korvanta/api';
import { getSelectedMarket } from '@korvanta/marketplace';
import { isRecord } from '@korvanta/utils/isRecord';

const FRESH_FOR_MS = 5 * 60_000;

interface SavingsState {
  /** Whose savings these are. */
  userId: string | null;
  data: UserSavingsResponse | null;
  loadedAt: number;
  loading: boolean;
  failed: boolean;
}

const NOTHING = { data: null, loadedAt: 0, loading: false, failed: false };

export const useSavingsStore = create<SavingsState>(() => ({ userId: null, ...NOTHING }));

const loads = createLoadGuard<UserSavingsResponse>();
let accountWatch: unknown;
/** Of the newest request. Another market has another currency, and so other savings. */
let market: string | undefined;

function followAccount(userId: string | null): void {
  if (useSavingsStore.getState().userId === userId) return;
  loads.drop();
  useSavingsStore.setState({ userId, ...NOTHING });
}

async function fetchSavings(accessToken: string): Promise<UserSavingsResponse> {
  const reply = await api.savings.get({
    params: { details: '1' },
    headers: { Authorization: `Bearer ${accessToken}` },
    silent: true,
    timeout: 5000,
    retries: 1,
  });
  const isReadable = isRecord(reply) && Number.isFinite(Number(reply.yearly_savings ?? reply.total_savings));
  if (!isReadable) throw new Error('Savings could not be read');
  return reply;
}

/** The signed-in shopper's savings. Unless forced, fresh ones and a running request are shared. */
export async function loadSavings(force = false): Promise<UserSavingsResponse> {
  useSavingsStore.setState({ failed: false });
  const session = await readLiveSession().catch((failure) => {
    useSavingsStore.setState({ failed: true });
    throw failure;
  });
  if (!session) throw new Error('Sign in to view savings');
  accountWatch ??= supabase.auth.onAuthStateChange((_event, next) => followAccount(next?.user.id ?? null));
  followAccount(session.user.id);
  if (market !== getSelectedMarket()) {
    market = getSelectedMarket();
    loads.drop();
    useSavingsStore.setState(NOTHING);
  }

  const { data, loadedAt } = useSavingsStore.getState();
  if (!force && data && Date.now() - loadedAt < FRESH_FOR_MS) return data;
  return loads.run(async (isNewest) => {
    const settle = (changes: Partial<SavingsState>) => {
      if (isNewest()) useSavingsStore.setState({ ...changes, loading: false });
    };
    useSavingsStore.setState({ loading: true, failed: false });
    try {
      const reply = await fetchSavings(session.access_token);
      settle({ data: reply, loadedAt: Date.now() });
      if (useSavingsStore.getState().userId !== session.user.id) throw new Error('Savings account changed');
      return reply;
    } catch (failure) {
      settle({ failed: true });
      throw failure;
    }
  }, force);
}
