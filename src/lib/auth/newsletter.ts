import type { AuthError, Session, User } from '@supabase/supabase-js';

import { getPreferredLocale } from '@/lib/locale/preferredLocale';
import { supabase } from '@/lib/supabase';
import { subscribeToNewsletter } from '@korvanta/api/newsletter';
import { getMarketplaceCapabilities, getSelectedMarket, type Market } from '@korvanta/marketplace';

import { logAuthError } from './failures';

/** By these the web API knows the shopper. */
export const sessionTokenHeaders = (session: Session): Record<string, string> => ({
  'x-access-token': session.access_token,
  'x-refresh-token': session.refresh_token,
});

async function subscribe({ email }: User, fullName: string, market: Market): Promise<boolean> {
  try {
    const { data, error } = await supabase.auth.getSession();
    if (!data.session || !email) {
      logAuthError('No session for newsletter subscribe', error);
      return false;
    }
    const result = await subscribeToNewsletter({
      email,
      fullName,
      language: getPreferredLocale(),
      sendWelcomeEmail: true,
      utmSource: 'korvanta_app',
      headers: sessionTokenHeaders(data.session),
      market,
    });
    if (result.error) logAuthError('Error subscribing to newsletter', result.error);
    return !result.error;
  } catch (error) {
    logAuthError('Newsletter subscribe threw', error);
    return false;
  }
}

/**
 * Records the shopper's answer about marketing mails, unless they have given one and `force` is off. It is "yes"
 * only once they really are subscribed.
 */
export async function performSubscribeToNewsletter(
  user: User,
  fullName: string,
  optIn = false,
  force = false,
): Promise<{ success?: true; error: AuthError | null }> {
  const hasAnswered = (user.user_metadata?.subscribed_to_emails ?? null) !== null;
  if (hasAnswered && !force) return { success: true, error: null };

  const market = getSelectedMarket();
  const isSubscribed =
    optIn &&
    getMarketplaceCapabilities(market).features.newsletter &&
    (await subscribe(user, fullName, market));
  const { error } = await supabase.auth.updateUser({ data: { subscribed_to_emails: isSubscribed } });
  if (!error) return { success: true, error: null };
  logAuthError('Error updating user', error);
  return { error };
}
