/*
 * Cleans the backend's map of hidden retailers and answers from it whether a shopper or an admin
 * sees a retailer. A retailer the map lacks is visible to everyone.
 */
import { isRecord } from '@korvanta/utils/isRecord';

import type { MarketplaceCapabilities, RetailerStatus } from './markets';

const normalize = (value: unknown) => (typeof value === 'string' ? value.trim().toLowerCase() : '');

/** Reads a map of hidden retailers as the backend sends it; nothing when it is no map at all. */
export function parseRetailerStatus(value: unknown): RetailerStatus | undefined {
  if (!isRecord(value)) return undefined;
  const statuses = new Map<string, 'admin' | 'off'>();
  for (const [key, entry] of Object.entries(value)) {
    const retailer = normalize(key);
    const status = normalize(entry);
    // An entry with any other status is dropped, which leaves its retailer visible. Of keys that
    // normalize alike, the last valid one wins.
    if (retailer && (status === 'admin' || status === 'off')) statuses.set(retailer, status);
  }
  return Object.fromEntries(statuses);
}

export function isRetailerVisible(
  { retailer_status }: Pick<MarketplaceCapabilities, 'retailer_status'>,
  retailer: string,
  isAdmin: boolean,
): boolean {
  const status = retailer_status?.[retailer];
  if (status === 'off') return false;
  return status === 'admin' ? isAdmin : true;
}
