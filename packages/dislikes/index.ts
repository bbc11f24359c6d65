import type { SupabaseClient } from '@supabase/supabase-js';

import type { ProductDeal } from '@korvanta/utils/deals/productDeal';
import { isRecord } from '@korvanta/utils/isRecord';
import { LOG_CONTEXTS, logger } from '@korvanta/utils/logger';
import { readAllRows } from '@korvanta/utils/readAllRows';

/* The backend binds every row to the signed-in shopper, and shows nobody else's. */
const TABLE = 'disliked_products';

/** A hidden product. It is hidden in every market. */
export interface DislikedEntry {
  asin: string;
  deal_hash: string | null;
}

export interface DislikedProductRow extends DislikedEntry {
  merchant: string;
  disliked_at: string;
}

/** Where a deal was hidden. */
export interface DislikeContext {
  source: string;
  sourcePathBreakdown?: string[];
  position?: number;
  exploreVariant?: string;
}

/** All hidden products, newest first. Does not reject: a failure is in the result's `error`. */
export const getDislikedProducts = (client: SupabaseClient) =>
  readAllRows((first, last) =>
    client
      .from(TABLE)
      .select('*')
      .order('disliked_at', { ascending: false })
      .order('asin')
      .range(first, last),
  );

export async function dislikeProduct(client: SupabaseClient, deal: ProductDeal): Promise<DislikedProductRow> {
  const { data, error } = await client
    .from(TABLE)
    .insert({
      asin: deal.asin,
      deal_hash: deal.deal_hash,
      merchant: deal.merchant_id,
      disliked_at: new Date().toISOString(),
    })
    .select()
    .single();
  if (error) throw error;
  return data;
}

export async function undislikeProduct(client: SupabaseClient, asin: string): Promise<void> {
  const { error } = await client.from(TABLE).delete().eq('asin', asin);
  if (!error) return;
  logger.error({ context: LOG_CONTEXTS.DEBUG }, 'Error undisliking product:', error);
  throw error;
}

/** The first entry of each product among rows or cached items. */
export function toDislikedEntries(records: readonly unknown[]): DislikedEntry[] {
  const entries = new Map<string, DislikedEntry>();
  for (const { asin, deal_hash: hash } of records.filter(isRecord)) {
    if (typeof asin === 'string' && asin && !entries.has(asin))
      entries.set(asin, { asin, deal_hash: typeof hash === 'string' ? hash : null });
  }
  return [...entries.values()];
}

export const parseDislikesCache = (value: unknown) =>
  isRecord(value) && Array.isArray(value.items)
    ? { userId: value.userId, items: toDislikedEntries(value.items) }
    : undefined;
