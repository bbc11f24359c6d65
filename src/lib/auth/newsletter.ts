import type { AuthError, Session, User } from '@supabase/supabase-js';

import { getPreferredLocale } from '@/lib/locale/preferredLocale';
import { supabase } from '@/lib/supabase';
import {
  requestOptOutFollowupEmail,
  subscribeToNewsletter,
  updateNewsletterSubscription,
} from '@korvanta/api/newsletter';
import { getMarketplaceCapabilities, getSelectedMarket, type Market } from '@korvanta/marketplace';

import { logAuthError } from './failures';
import { hasAnsweredEmailQuestion } from './routingRedirect';
import { updateAccount } from './updateAccount';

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
 * Records the shopper's answer about marketing mails, unless they have given one and `force` is off. A "yes" that the
 * newsletter has not taken is no answer, so that the shopper is asked again.
 */
export async function performSubscribeToNewsletter(
  user: User,
  fullName: string,
  optIn = false,
  force = false,
): Promise<{ success: boolean; error: AuthError | null }> {
  if (hasAnsweredEmailQuestion(user) && !force) return { success: true, error: null };

  const market = getSelectedMarket();
  const wantsMails = optIn && getMarketplaceCapabilities(market).features.newsletter;
  if (wantsMails && !(await subscribe(user, fullName, market))) return { success: false, error: null };
  const { error } = await updateAccount(user.id, { subscribed_to_emails: wantsMails });
  if (error) logAuthError('Error updating user', error);
  return { success: !error, error };
}

/** Asks for the mail that follows a "no". Never fails: the shopper has moved on. */
export async function sendOptOutFollowup(): Promise<void> {
  try {
    const { session } = (await supabase.auth.getSession()).data;
    if (!session) return;
    const result = await requestOptOutFollowupEmail(
      sessionTokenHeaders(session),
      getPreferredLocale(),
      getSelectedMarket(),
    );
    if (!result.success) logAuthError('Failed to request opt-out follow-up email:', result.error);
  } catch (error) {
    logAuthError('Opt-out follow-up request threw:', error);
  }
}

/** Tells the account, and then the newsletter, that the shopper has changed their mind. Fails where either refuses. */
export async function changeEmailSubscription(subscribed: boolean): Promise<void> {
  const { data, error } = await supabase.auth.getSession();
  if (!data.session) throw error ?? new Error('No session found');
  const { user } = data.session;
  const { id, email = '', user_metadata: metadata } = user;
  const update = await updateAccount(id, { subscribed_to_emails: subscribed });
  if (update.error) throw update.error;

  const result = await updateNewsletterSubscription(
    email,
    subscribed,
    metadata?.full_name,
    getPreferredLocale(),
    sessionTokenHeaders(data.session),
    getSelectedMarket(),
  );
  if (!result.error) return;
  // Otherwise the switch would show the new choice from the next start on, while the mails follow the old one. Whoever
  // had given no answer is still to be asked. Any other answer was the opposite, whatever this device remembers: it may
  // have been changed on another one.
  await updateAccount(id, { subscribed_to_emails: hasAnsweredEmailQuestion(user) ? !subscribed : null });
  throw new Error(result.error);
}
