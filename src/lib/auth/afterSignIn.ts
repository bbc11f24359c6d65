import type { User } from '@supabase/supabase-js';

import type { Analytics } from '@/lib/analytics/createAnalytics';
import { linkDeviceToUser } from '@/lib/referrals';

import { logAuthError } from './failures';

const FIRST_SIGN_IN_WITHIN_MS = 5_000;

export type OAuthProvider = 'google' | 'apple';

/** Whether this sign-in belongs to the making of the account, by the server's times. */
export function isFirstTimeUser(
  user: Partial<Pick<User, 'created_at' | 'last_sign_in_at'>>,
  withinMs = FIRST_SIGN_IN_WITHIN_MS,
): boolean {
  if (!user.last_sign_in_at) return true;
  return Date.parse(user.last_sign_in_at) - Date.parse(user.created_at ?? '') < withinMs;
}

/** Nobody waits for it, and no sign-in fails over it. */
export function linkDeviceInBackground(userId: string, occasion: string): void {
  linkDeviceToUser(userId).catch((error) =>
    logAuthError(`Failed to link device to user after ${occasion}:`, error),
  );
}

export function reportLogin(analytics: Analytics, userId: string, method: OAuthProvider | 'email'): void {
  analytics.identify(userId);
  void analytics.track(`login_${method}_success`, { user_id: userId });
  void analytics.track('af_login', { af_customer_user_id: userId, method });
}

export function completeOAuthLogin(login: {
  user: User;
  provider: OAuthProvider;
  analytics: Analytics;
}): void {
  const { user, provider, analytics } = login;
  reportLogin(analytics, user.id, provider);
  void analytics.track(isFirstTimeUser(user) ? 'user_signed_up' : 'user_logged_in', { method: provider });
  linkDeviceInBackground(user.id, `${provider} OAuth`);
}
