import type { SupabaseClient } from '@supabase/supabase-js';
import { create } from 'zustand';
import { useShallow } from 'zustand/react/shallow';

import { LOG_CONTEXTS, logger } from '@/lib/logger';
import { getMarketplaceCapabilities, getSelectedMarket } from '@korvanta/marketplace';
import { extractErrorMessage } from '@korvanta/utils/logger/extract';

/** The partner's giveaway, as the backend sends it: any field may be missing or empty. */
export type HarlidGiveawaySession = { id?: string | number | null } & Partial<
  Record<
    | 'prizeName'
    | 'prizeImageUrl'
    | 'description'
    | 'termsAndConditions'
    | 'startsAt'
    | 'drawsAt'
    | 'badgeText',
    string | null
  >
>;

interface HarlidSessionState {
  session: HarlidGiveawaySession | null;
  hasEntered: boolean;
  myEntryNumber: number | null;
  isLoading: boolean;
  /** A first load has ended, however it did. */
  isInitialized: boolean;
  error: string | null;
}

const NO_ENTRY = { hasEntered: false, myEntryNumber: null };

export const useHarlidSessionStore = create<HarlidSessionState>()(() => ({
  ...NO_ENTRY,
  session: null,
  isLoading: false,
  isInitialized: false,
  error: null,
}));

export const useActiveHarlidSession = () =>
  useHarlidSessionStore(
    useShallow(({ session, hasEntered, myEntryNumber, isInitialized }) => ({
      session,
      hasEntered,
      myEntryNumber,
      isInitialized,
    })),
  );

/** Only the newest load is believed: an older one may speak for a shopper who has left. */
let newestLoad = 0;

function settle(outcome: Partial<HarlidSessionState>) {
  newestLoad += 1;
  useHarlidSessionStore.setState({ ...outcome, isLoading: false, isInitialized: true });
}

export const markHarlidEntered = (entryNumber: number): void =>
  settle({ hasEntered: true, myEntryNumber: entryNumber });

export const forgetHarlidEntry = (): void => useHarlidSessionStore.setState(NO_ENTRY);

type Client = Pick<SupabaseClient, 'rpc'>;

async function fetchSession(client: Client): Promise<Partial<HarlidSessionState>> {
  try {
    const { data, error } = await client.rpc('get_active_harlid_session');
    if (error) throw error;
    return {
      session: data?.session ?? null,
      hasEntered: !!data?.hasEntered,
      myEntryNumber: data?.myEntryNumber ?? null,
    };
  } catch (error) {
    logger.error({ context: LOG_CONTEXTS.DEBUG }, '[HarlidSession] Error fetching active session:', error);
    return { error: extractErrorMessage(error) };
  }
}

/** Never fails, and keeps what is known when the backend does. Only a forced load overtakes a running one. */
export async function loadActiveHarlidSession(client: Client, force = false): Promise<void> {
  if (!getMarketplaceCapabilities(getSelectedMarket()).features.giveaways)
    return settle({ ...NO_ENTRY, session: null });
  if (useHarlidSessionStore.getState().isLoading && !force) return;
  const load = ++newestLoad;
  useHarlidSessionStore.setState({ isLoading: true, error: null });
  const outcome = await fetchSession(client);
  if (load === newestLoad) settle(outcome);
}
