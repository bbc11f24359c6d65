/*
 * Tells whether a deal has the manual bit and whether its promo code was verified recently enough.
 */
import { parseDealTime } from './dealTime';

/** How long a promo code that was entered by hand counts as verified. */
export const MANUAL_PROMO_VERIFICATION_TTL_MS = 2 * 60 * 60 * 1000;

const MANUAL_DEAL_BIT = 2048;

/**
 * Other bits don't matter: 2049 counts as well.
 */
export const isManualDealBitwise = (bitwiseType: number | null | undefined): boolean =>
  ((bitwiseType ?? 0) & MANUAL_DEAL_BIT) !== 0;

export function isWithinManualPromoWindow(lastVerified: string | null | undefined): boolean {
  // Exactly two hours is already too old, and a NaN time would compare as false.
  return Date.now() - parseDealTime(lastVerified?.trim() ?? '') < MANUAL_PROMO_VERIFICATION_TTL_MS;
}

export const getManualPromoVerificationState = (
  lastVerified: string | null | undefined,
): 'temp_verified' | 'expired' => (isWithinManualPromoWindow(lastVerified) ? 'temp_verified' : 'expired');
