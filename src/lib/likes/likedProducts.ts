import type { SupabaseClient } from '@supabase/supabase-js';

import { LOG_CONTEXTS, logger } from '@/lib/logger';
import { isWritableMarketplace } from '@korvanta/marketplace';
import type { ProductDeal } from '@korvanta/utils/deals/productDeal';
import { readAllRows } from '@korvanta/utils/readAllRows';

import { getLikeMarketplaceId, type LikedDealEntry } from './likedEntries';

/* The backend binds every row to the signed-in shopper, and shows nobody else's. */
const TABLE = 'liked_products';

export interface LikedProductRow extends LikedDealEntry {
  id: string;
  merchant: string;
  user_id: string;
  liked_at: string;
}

/** All liked products, newest first. Does not reject: a failure is in the result's `error`. */
export const getLikedProducts = (client: SupabaseClient, marketplaceId?: string) =>
  readAllRows((first, last) => {
    const rows = client.from(TABLE).select('asin, merchant, deal_hash, marketplace_id, user_id, liked_at');
    // Without the product, those of one moment could change places between two pages.
    return (marketplaceId ? rows.eq('marketplace_id', marketplaceId) : rows)
      .order('liked_at', { ascending: false })
      .order('asin')
      .range(first, last);
  });

/** Resolves to the new row; null in a marketplace whose likes stay on the device. */
export async function likeProduct(
  client: SupabaseClient,
  deal: ProductDeal,
): Promise<LikedProductRow | null> {
  const marketplaceId = getLikeMarketplaceId(deal);
  if (!isWritableMarketplace(marketplaceId)) return null;
  const { data, error } = await client
    .from(TABLE)
    .insert({
      asin: deal.asin,
      marketplace_id: marketplaceId,
      liked_at: new Date().toISOString(),
      merchant: deal.merchant_id,
      deal_hash: deal.deal_hash,
    })
    .select()
    .single();
  if (error) throw error;
  return data;
}

export async function unlikeProduct(client: SupabaseClient, asin: string, marketplaceId: string) {
  if (!isWritableMarketplace(marketplaceId)) return;
  const { error } = await client.from(TABLE).delete().eq('asin', asin).eq('marketplace_id', marketplaceId);
  if (!error) return;
  logger.error({ context: LOG_CONTEXTS.DEBUG }, 'Error unliking product:', error);
  throw error;
}

export async function isProductLiked(client: SupabaseClient, asin: string, marketplaceId: string) {
  const { data, error } = await client
    .from(TABLE)
    .select('id')
    .eq('asin', asin)
    .eq('marketplace_id', marketplaceId)
    .limit(1)
    .maybeSingle();
  if (!error) return data !== null;
  logger.error({ context: LOG_CONTEXTS.DEBUG }, 'Error checking if product is liked:', error);
  throw error;
}
