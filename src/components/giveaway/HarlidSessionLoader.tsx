import { useEffect } from 'react';

import { useAppActivity } from '@/hooks/useAppActivity';
import { useAuth } from '@/hooks/useAuth';
import { useSelectedMarket } from '@/hooks/useMarketplace';
import { supabase } from '@/lib/supabase';
import { forgetHarlidEntry, loadActiveHarlidSession } from '@/stores/harlid-session-store';

/** Loads the partner's giveaway for each shopper and market, and whenever shopper or network come back. */
export function HarlidSessionLoader() {
  const userId = useAuth().user?.id;
  const market = useSelectedMarket();

  useEffect(() => {
    void loadActiveHarlidSession(supabase, true);
    return forgetHarlidEntry;
  }, [userId, market]);

  useAppActivity((event) => {
    if (event.type === 'foreground' || (event.type === 'network' && event.isOnline))
      void loadActiveHarlidSession(supabase);
  });
  return null;
}
