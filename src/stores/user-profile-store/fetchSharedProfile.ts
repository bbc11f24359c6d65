import { isAuthApiError, type User } from '@supabase/supabase-js';

import { captureProviderPicture } from '@/lib/auth/captureProviderPicture';
import { failureMessage } from '@/lib/auth/failures';
import { LOG_CONTEXTS, logger } from '@/lib/logger';
import { askForAccount, supabase } from '@/lib/supabase';

import { claimProfile, useUserProfileStore } from './store';
import { buildUserProfile, type ProfileSources, type UserProfile, type UserRow } from './userProfile';

const UI = { context: LOG_CONTEXTS.UI };
const NO_ROWS = 'PGRST116';

interface Load {
  isCurrent: () => boolean;
  createsReferral: boolean;
  /** Something was saved after it had asked. */
  isOvertaken: boolean;
  done: Promise<void>;
}

let running: Load | undefined;

/**
 * Fills the store, with one load however many ask. Never fails, and drops what arrives for a former shopper. A quiet
 * load tells its failure only where there is no profile to keep.
 */
export async function fetchSharedProfile(
  userId: string,
  createsReferral: boolean,
  force: boolean,
  fallbackText: () => string,
  isQuiet = false,
): Promise<void> {
  const isCurrent = claimProfile(userId);
  if (running?.isCurrent()) {
    const awaited = running;
    await awaited.done;
    if (createsReferral && !awaited.createsReferral && isCurrent()) {
      await fetchSharedProfile(userId, true, false, fallbackText, isQuiet);
    }
    return;
  }
  if (!useUserProfileStore.getState().shouldRefetch(userId, force, createsReferral)) return;

  const own: Load = {
    isCurrent,
    createsReferral,
    isOvertaken: false,
    done: Promise.resolve()
      .then(loadNewest)
      .finally(() => {
        if (running === own) running = undefined;
      }),
  };
  running = own;
  return own.done;

  async function loadNewest(): Promise<void> {
    own.isOvertaken = false;
    const isNewest = () => isCurrent() && !own.isOvertaken;
    await load(userId, createsReferral, isNewest, fallbackText, isQuiet);
    if (own.isOvertaken) await loadNewest();
  }
}

/** Shows what this shopper has just saved. A load that is under way has asked before it, and asks again. */
export function showSaved(userId: string, changes: Partial<UserProfile>): void {
  if (running) running.isOvertaken = true;
  const { profile, setError, setProfile } = useUserProfileStore.getState();
  if (profile?.id !== userId) return;
  setProfile({ ...profile, ...changes });
  // Only the copy of a saved name has failed.
  setError(null);
}

/** Shows a saved answer about mails. A load that is under way has read the account before it, and ends first. */
export async function showEmailAnswer(user: User): Promise<void> {
  await running?.done;
  const { profile, setProfile } = useUserProfileStore.getState();
  if (profile?.id !== user.id) return;
  setProfile({ ...profile, subscribed_to_emails: user.user_metadata.subscribed_to_emails === true });
}

async function load(
  userId: string,
  createsReferral: boolean,
  isCurrent: () => boolean,
  fallbackText: () => string,
  isQuiet: boolean,
): Promise<void> {
  if (!isCurrent()) return;
  const { profile: held, setLoading, setError, setProfile } = useUserProfileStore.getState();
  setLoading(held === null);
  setError(null);
  try {
    const user = await readUser();
    if (user?.id !== userId || !isCurrent()) return;
    const profile = await readProfile(user, createsReferral, isCurrent);
    if (isCurrent()) setProfile(profile);
  } catch (error) {
    if (!isCurrent()) return;
    logger.error(UI, 'Error fetching user profile:', error);
    if (!isQuiet || held === null) setError(failureMessage(error) ?? fallbackText());
  } finally {
    if (isCurrent()) setLoading(false);
  }
}

/** A refused token gets one renewal; where the backend refuses that too, the client ends the session. */
async function readUser(): Promise<User | null> {
  const { data, error } = await askForAccount();
  if (!error) return data.user;
  if (!isAuthApiError(error) || (error.status !== 401 && error.status !== 403)) throw error;
  const renewed = await supabase.auth.refreshSession();
  if (renewed.error && !isAuthApiError(renewed.error)) throw renewed.error;
  return renewed.data.user;
}

async function readProfile(
  user: User,
  createsReferral: boolean,
  isCurrent: () => boolean,
): Promise<UserProfile> {
  const pendingRow = readRow(user.id);
  const [row, points, referral, avatarUrl] = await Promise.all([
    pendingRow,
    supabase.rpc('total_points'),
    createsReferral
      ? pendingRow.then((found) => (isCurrent() ? ensureReferralCode(user, found) : null))
      : readReferralCode(user.id),
    pendingRow.then((found) => found?.avatar_url ?? (isCurrent() ? captureProviderPicture(user) : null)),
  ]);
  if (points.error && isCurrent()) logger.error(UI, 'Error fetching total points:', points.error);
  return buildUserProfile({ user, row, avatarUrl, points: points.data, referral });
}

async function readRow(userId: string): Promise<UserRow | null> {
  const { data, error } = await supabase.from('users').select('*').eq('id', userId).single();
  if (error && error.code !== NO_ROWS) throw error;
  return data;
}

async function ensureReferralCode(user: User, row: UserRow | null): Promise<ProfileSources['referral']> {
  const { getOrCreateReferralCode } = await import('@korvanta/referral-codes');
  return getOrCreateReferralCode(supabase, user.id, row?.full_name || user.user_metadata?.full_name);
}

async function readReferralCode(userId: string): Promise<ProfileSources['referral']> {
  const { data } = await supabase
    .from('referral_codes')
    .select('code, version')
    .eq('referrer_user_id', userId)
    .order('version', { ascending: false, nullsFirst: false })
    .limit(1);
  return data?.[0] ?? null;
}
