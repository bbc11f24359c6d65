import { useAppActivity } from '@/hooks/useAppActivity';
import { supabase } from '@/lib/supabase';
import { loadSeasonalBadges } from '@/stores/seasonal-badge-store';

/** Fetches the season's badges again whenever the shopper or the network comes back. Draws nothing. */
export function SeasonalBadgesLoader() {
  useAppActivity((event) => {
    if (event.type === 'foreground' || (event.type === 'network' && event.isOnline)) {
      void loadSeasonalBadges(supabase);
    }
  });
  return null;
}
