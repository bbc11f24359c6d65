import { AuthApiError, type User } from '@supabase/supabase-js';

import type { Analytics } from '@/lib/analytics/createAnalytics';
import { appLink } from '@/lib/platform/appLinks';
import { storage } from '@/lib/storage';
import { supabase } from '@/lib/supabase';
import { STORAGE_KEYS_NOTIFICATIONS, STORAGE_KEYS_ONBOARDING } from '@korvanta/constants';
import { isEmailAddress } from '@korvanta/utils/isEmailAddress';

import { isFirstTimeUser, linkDeviceInBackground, reportLogin } from './afterSignIn';
import { isServiceFailure, logAuthError } from './failures';
import { expectSessionLink, isSessionLinkExpected } from './sessionLinks';

/** If the answer to a sign-up was lost, a second try within this time still counts as the same sign-up. */
const LONGEST_SIGN_UP_MS = 10 * 60_000;

/* The three things that the e-mail form does. Each fails with the backend's error. */

export async function signIn(email: string, password: string, analytics: Analytics): Promise<void> {
  const { data, error } = await supabase.auth.signInWithPassword({ email, password });
  if (error) throw error;
  await completeSignIn(data.user, analytics);
}

async function completeSignIn({ id }: User, analytics: Analytics): Promise<void> {
  await supabase.from('users').update({ is_onboarded: true }).eq('id', id);
  reportLogin(analytics, id, 'email');
  void analytics.track('user_logged_in', { method: 'email' });
  linkDeviceInBackground(id, 'sign in');
}

interface NewAccount {
  email: string;
  password: string;
  fullName: string;
  /** Absent where the market sends no notifications. */
  marketplaceId?: string;
}

const ALREADY_EXISTS = 'user_already_exists';

/** The service may hide from strangers who has an account, and answers with a made-up user: that is an error too. */
async function requestAccount({ email, password, fullName }: NewAccount) {
  const { data, error } = await supabase.auth.signUp({
    email,
    password,
    options: {
      emailRedirectTo: appLink('/profile'),
      // Until the address is confirmed the row cannot be written, and the name would be lost.
      ...(fullName && { data: { full_name: fullName } }),
    },
  });
  const isMadeUp = data.user?.identities?.length === 0;
  return { data, error: isMadeUp ? new AuthApiError('User already registered', 422, ALREADY_EXISTS) : error };
}

/** The account with these entries, which an earlier try may have made though its answer was lost. */
async function createAccount(account: NewAccount) {
  const { email, password } = account;
  const { data, error } = await requestAccount(account);
  if (!error) return { ...data, isNew: true };
  if (error.code !== ALREADY_EXISTS) throw error;
  const known = await supabase.auth.signInWithPassword({ email, password });
  if (known.error) throw isServiceFailure(known.error) ? known.error : error;
  return { ...known.data, isNew: isFirstTimeUser(known.data.user, LONGEST_SIGN_UP_MS) };
}

/** Signs in where the entries are those of an older account, which is then not `isNew`. */
export async function signUp(
  account: NewAccount,
  analytics: Analytics,
): Promise<{ isNew: boolean; awaitsConfirmation: boolean }> {
  const { email, fullName, marketplaceId } = account;
  const { isNew, ...data } = await createAccount(account);
  if (data.user && !isNew) await completeSignIn(data.user, analytics);
  if (!data.user || !isNew) return { isNew, awaitsConfirmation: false };
  // Whoever asks for another mail, or has opened it on another device, has signed up before.
  const isRepeated = isSessionLinkExpected('signup', email);
  if (!data.session) expectSessionLink('signup', email);

  const results = await storage.getItem(STORAGE_KEYS_ONBOARDING.RESULTS);
  const row = { full_name: fullName, is_onboarded: true, ...(results && preferenceColumns(results)) };
  const update = await supabase.from('users').update(row).eq('id', data.user.id);
  if (update.error) logAuthError('Profile update failed after signup (continuing)', update.error);
  await takeOverPushToken(marketplaceId).catch((failure) =>
    logAuthError('Failed to upsert push token: ', failure),
  );

  if (!isRepeated) reportSignUp(analytics, data.user, Boolean(results));
  reportVerifiedAddress(analytics, data.user);
  linkDeviceInBackground(data.user.id, 'sign up');
  return { isNew, awaitsConfirmation: !data.session };
}

/** What the shopper answered in the tutorial, as columns of their row. */
function preferenceColumns(results: string): object {
  try {
    const { selectedGender, selectedCategories, selectedPreferences } = JSON.parse(results);
    const likes = (preference: string) => Boolean(selectedPreferences?.includes(preference));
    return {
      gender_shopping_preference: selectedGender ?? null,
      interested_categories: selectedCategories ?? [],
      likes_high_discount: likes('highDiscount'),
      likes_brand_name: likes('brandNames'),
      likes_low_price: likes('lowPrices'),
    };
  } catch (error) {
    logAuthError('Failed parsing onboarding results', error);
    return {};
  }
}

/** The device's token may still belong to the account that was here before. */
async function takeOverPushToken(marketplaceId: string | undefined): Promise<void> {
  const token = await storage.getItem(STORAGE_KEYS_NOTIFICATIONS.PUSH_TOKEN);
  if (!token || !marketplaceId) return;
  const { data, error } = await supabase.rpc('reassign_push_token', {
    p_push_token: token,
    p_marketplace_id: marketplaceId,
  });
  if (error) logAuthError('Failed to reassign push token after signup:', error);
  else if (data === false) logAuthError('Push token still owned by previous account after signup');
}

function reportSignUp({ identify, track }: Analytics, user: User, has_onboarding_data: boolean): void {
  identify(user.id);
  void track('signup_email_success', { user_id: user.id, has_onboarding_data });
  void track('user_signed_up', { method: 'email', has_onboarding_data });
}

function reportVerifiedAddress({ track }: Analytics, { id, email, email_confirmed_at }: User): void {
  if (email_confirmed_at) void track('email_verified', { af_customer_user_id: id, email });
}

/** Why no reset link can be asked for with this entry. */
export function resetAddressProblem(email: string): 'emailRequired' | 'invalidEmail' | null {
  if (!email.trim()) return 'emailRequired';
  return isEmailAddress(email) ? null : 'invalidEmail';
}

export async function requestResetLink(email: string, analytics: Analytics): Promise<void> {
  const { error } = await supabase.auth.resetPasswordForEmail(email, {
    redirectTo: appLink('/reset-password'),
  });
  if (error) throw error;
  expectSessionLink('recovery', email);
  void analytics.track('forgot_password_success', { email });
}
