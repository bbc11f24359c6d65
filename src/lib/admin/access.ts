interface AdminRights {
  is_admin?: boolean;
  can_access_ota?: boolean;
}

export const canAccessOtaInfo = (profile: AdminRights | null): boolean =>
  profile?.is_admin === true || profile?.can_access_ota === true;

export interface AdminVisit {
  isSignedOut: boolean;
  profile: AdminRights | null;
  isProfileSettled: boolean;
  hasProfileFailed: boolean;
  /** The page's name in the admin stack. */
  screen: string | undefined;
}

/** Whether a visitor sees an admin page, is sent home, or waits for their profile. */
export function decideAdminAccess(visit: AdminVisit): 'granted' | 'denied' | 'undecided' {
  const { profile, screen } = visit;
  if (visit.isSignedOut) return 'denied';
  if (!visit.isProfileSettled) return visit.hasProfileFailed ? 'denied' : 'undecided';
  return profile?.is_admin || (screen === 'ota-info' && canAccessOtaInfo(profile)) ? 'granted' : 'denied';
}
