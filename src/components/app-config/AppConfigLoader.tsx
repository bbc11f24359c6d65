import { useAppActivity } from '@/hooks/useAppActivity';
import { supabase } from '@/lib/supabase';
import { loadAppConfig } from '@/stores/app-config-store';

/** Fetches the team's settings again whenever the shopper or the network comes back. Draws nothing. */
export function AppConfigLoader() {
  useAppActivity((event) => {
    if (event.type === 'foreground' || (event.type === 'network' && event.isOnline)) {
      void loadAppConfig(supabase);
    }
  });
  return null;
}
