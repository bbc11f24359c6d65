export type RetailerAccessDecision = 'pending' | 'allow' | 'redirect';

export interface RetailerAccessInputs {
  /** The backend has been asked about the market in this run. */
  retailerStateSettled: boolean;
  retailerState?: 'off' | 'admin';
  authLoading: boolean;
  hasSession: boolean;
  profileSettled: boolean;
  profile: { is_admin?: boolean | null } | null;
  profileError: unknown;
}

export function resolveRetailerAccess(inputs: RetailerAccessInputs): RetailerAccessDecision {
  if (!inputs.retailerStateSettled) return 'pending';
  if (!inputs.retailerState) return 'allow';
  if (inputs.retailerState === 'off') return 'redirect';
  if (!inputs.authLoading && !inputs.hasSession) return 'redirect';
  if (inputs.profileSettled) return inputs.profile?.is_admin === true ? 'allow' : 'redirect';
  return inputs.profileError ? 'redirect' : 'pending';
}
