import { supabase } from '@/lib/supabase';
import {
  getMarketplaceCapabilities,
  getSelectedMarket,
  isBetaMarket,
  PUBLIC_MARKET_SELECTION_ENABLED,
} from '@korvanta/marketplace';

/** The marketplace that notifications are for; nothing where the market sends none. */
export function getNativeMarketplaceId(): string | undefined {
  const { features, marketplace_id } = getMarketplaceCapabilities(getSelectedMarket());
  return features.push ? marketplace_id : undefined;
}

/** Tells the signed-in shopper's account which market its notifications are for. */
export async function persistNativeMarketplacePreference(): Promise<void> {
  const marketplaceId = getNativeMarketplaceId();
  if (!PUBLIC_MARKET_SELECTION_ENABLED || !marketplaceId || isBetaMarket(getSelectedMarket())) return;
  const { data, error } = await supabase.auth.getSession();
  if (error) throw error;
  if (!data.session || data.session.user.is_anonymous) return;
  const reply = await supabase.rpc('set_notification_marketplace', { p_marketplace_id: marketplaceId });
  if (reply.error) throw reply.error;
}
