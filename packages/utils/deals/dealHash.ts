import { decodeBase64, encodeBase64, fromUtf8, toUtf8 } from '../base64';

/** Starts the hash of a food deal of the shopping calendar. */
export const FOOD_DEAL_HASH_PREFIX = 'fooddeal_';

/** The deal hash as links carry it, before it is escaped as a query value. */
export const encodeDealHash = (dealHash: string): string => encodeBase64(toUtf8(dealHash));

/** Reads what `encodeDealHash` wrote. Fails on text that is not Base64. */
export const decodeDealHash = (encoded: string): string => fromUtf8(decodeBase64(encoded));

/**
 * The deal hash in a link, which may be escaped once more and need not be Base64: whatever has the form of
 * Base64 is taken for it. Never fails.
 */
export function decodeDealhashIfNeeded(value: string): string {
  try {
    const text = decodeURIComponent(value);
    return /^[A-Za-z0-9+/]+=*$/.test(text) && text.length % 4 === 0 ? decodeDealHash(text) : text;
  } catch {
    return value;
  }
}
