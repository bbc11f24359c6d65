import type { SupabaseClient } from '@supabase/supabase-js';
import { create } from 'zustand';
import { useShallow } from 'zustand/react/shallow';

import { createLoadGuard } from '@/lib/createLoadGuard';
import { LOG_CONTEXTS, logger } from '@/lib/logger';
import { errorText } from '@korvanta/utils/errorText';
import { asText, textsOf, trimmedText } from '@korvanta/utils/texts';

/** A label that the deals of a holiday or an event wear while it lasts. */
export interface SeasonalBadge {
  id: string | number;
  is_active: boolean;
  badge_text: string;
  /** The first is the label's background. */
  background_colors: string[] | null;
  text_color: string | null;
  icon: string | null;
  created_at: string;
  updated_at: string;
}

interface SeasonalBadgeState {
  /** Newest first. */
  badges: SeasonalBadge[];
  activeBadges: SeasonalBadge[];
  isLoading: boolean;
  error: string | null;
  setBadges(badges: SeasonalBadge[]): void;
  setLoading(isLoading: boolean): void;
  setError(error: string | null): void;
}

export const useSeasonalBadgeStore = create<SeasonalBadgeState>()((set) => ({
  badges: [],
  activeBadges: [],
  isLoading: false,
  error: null,
  setBadges: (badges) => set({ badges, activeBadges: badges.filter((badge) => badge.is_active) }),
  setLoading: (isLoading) => set({ isLoading }),
  setError: (error) => set({ error }),
}));

export const useSeasonalBadges = (): SeasonalBadge[] =>
  useSeasonalBadgeStore(useShallow((state) => state.activeBadges));

const COLUMNS = 'id, is_active, badge_text, background_colors, text_color, icon, created_at, updated_at';
const LOG = { context: LOG_CONTEXTS.DEBUG };

/** Every deal card draws them, so an odd row counts as absent and an odd value as not given. */
const readBadges = (rows: SeasonalBadge[]): SeasonalBadge[] =>
  rows
    .filter((row) => !!trimmedText(row?.badge_text))
    .map((row) => ({
      ...row,
      background_colors: textsOf(row.background_colors),
      text_color: asText(row.text_color) ?? null,
      icon: asText(row.icon) ?? null,
    }));

const loads = createLoadGuard();

/** Never fails: a load that does keeps the badges that are held. */
export const loadSeasonalBadges = (client: Pick<SupabaseClient, 'from'>): Promise<void> =>
  loads.run(() => load(client));

async function load(client: Pick<SupabaseClient, 'from'>): Promise<void> {
  const { badges, setBadges, setLoading, setError } = useSeasonalBadgeStore.getState();
  setLoading(true);
  setError(null);
  try {
    const { data, error } = await client
      .from('seasonal_badges')
      .select(COLUMNS)
      .eq('is_active', true)
      .order('created_at', { ascending: false });
    if (error) {
      logger.error(LOG, '[SeasonalBadges] Error fetching badges:', error);
      setError(error.message);
    } else if (Array.isArray(data)) {
      const read = readBadges(data);
      // Storing equal badges again would draw every deal card anew.
      if (JSON.stringify(read) !== JSON.stringify(badges)) setBadges(read);
    }
  } catch (error) {
    logger.error(LOG, '[SeasonalBadges] Unexpected error loading badges:', error);
    setError(errorText(error, 'Unknown error'));
  } finally {
    setLoading(false);
  }
}
