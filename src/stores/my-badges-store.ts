import { create } from 'zustand';

import { readDeviceSession } from '@/lib/auth/deviceSession';
import { answerWithin } from '@/lib/completesWithin';
import { createLoadGuard } from '@/lib/createLoadGuard';
import { LOG_CONTEXTS, logger } from '@/lib/logger';
import { supabase } from '@/lib/supabase';
import { type MyBadge, parseMyBadges } from '@korvanta/user-badges';

const FRESH_FOR_MS = 5 * 60 * 1000;
const LONGEST_WAIT_MS = 10_000;

interface Catalogue {
  /** Whose catalogue this is. */
  ownerId: string | null;
  /** Null until a load has succeeded. */
  badges: MyBadge[] | null;
  loading: boolean;
  loadError: boolean;
  lastFetch: number;
}

interface MyBadgesStore extends Catalogue {
  /** All callers share one request. Never fails: the outcome is in the state. */
  load(ownerId: string | null, force?: boolean): Promise<void>;
  clear(): void;
}

const EMPTY: Catalogue = { ownerId: null, badges: null, loading: false, loadError: false, lastFetch: 0 };

const loads = createLoadGuard();

/** A request that a sign-out overtakes is refused, and that is nobody's failure. */
async function hasLeft(ownerId: string | null): Promise<boolean> {
  const session = await readDeviceSession().catch(() => null);
  return ownerId !== null && session?.user.id !== ownerId;
}

async function fetchCatalogue(ownerId: string | null): Promise<Partial<Catalogue>> {
  try {
    const question = supabase.rpc('get_my_badges');
    const { data, error } = await answerWithin(question, LONGEST_WAIT_MS, 'The badges took too long');
    if (error) throw error;
    const badges = parseMyBadges(data);
    // Taken for a shopper without badges, it would have them all celebrated anew by the next answer.
    const isReadable = badges.length > 0 || (Array.isArray(data) && data.length === 0);
    if (!isReadable) throw new Error('The badges could not be read');
    return { badges, lastFetch: Date.now() };
  } catch (error) {
    if (await hasLeft(ownerId)) return {};
    logger.error({ context: LOG_CONTEXTS.UI }, 'Failed to load badge catalogue:', error);
    return { loadError: true };
  }
}

export const useMyBadgesStore = create<MyBadgesStore>()((set, get) => ({
  ...EMPTY,

  async load(ownerId, force = false) {
    if (ownerId !== get().ownerId) get().clear();
    const { badges, lastFetch } = get();
    if (!force && badges && Date.now() - lastFetch < FRESH_FOR_MS) return;
    return loads.run(async (isNewest) => {
      set({ ownerId, loading: true, loadError: false });
      const outcome = await fetchCatalogue(ownerId);
      // Otherwise it answers for a shopper who has left.
      if (isNewest()) set({ ...outcome, loading: false });
    });
  },

  clear() {
    loads.drop();
    set(EMPTY);
  },
}));
