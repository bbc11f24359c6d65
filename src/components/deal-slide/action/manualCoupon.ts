export interface ManualCouponVerificationSnapshot {
  state: 'verified' | 'unverified';
  lastVerified: string | null;
}

/** How a code stands that somebody entered by hand, and that the backend cannot check; null for any other. */
export function getManualCouponVerificationSnapshot(promo: {
  isManualPromo: boolean;
  /** Whether somebody saw the code work just now. */
  isFresh: boolean;
  lastVerifiedPromo?: string | null;
  verifierVerified?: boolean | null;
  verifierVerifiedAt?: string | null;
}): ManualCouponVerificationSnapshot | null {
  if (!promo.isManualPromo) return null;
  const stamp = promo.verifierVerified && (promo.verifierVerifiedAt || promo.lastVerifiedPromo);
  const lastVerified = stamp || (promo.isFresh && promo.lastVerifiedPromo);
  return lastVerified ? { state: 'verified', lastVerified } : { state: 'unverified', lastVerified: null };
}
