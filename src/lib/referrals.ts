import { LOG_CONTEXTS, logger } from '@/lib/logger';
import { getDeviceId } from '@/lib/platform/getDeviceId';
import { appPreferencesMmkv } from '@/lib/storage';
import { supabase } from '@/lib/supabase';
import { STORAGE_KEYS_TRACKING } from '@korvanta/constants';
import { errorText } from '@korvanta/utils/errorText';

const { UNANSWERED_REFERRAL } = STORAGE_KEYS_TRACKING;

interface ReferralResult {
  success: boolean;
  message?: string;
  /** The call itself failed, so the backend has not said anything yet. */
  isUnanswered?: true;
}

interface AppReferral {
  referrer_name: string;
  [column: string]: unknown;
}

const logError = (message: string, error: unknown) =>
  logger.error({ context: LOG_CONTEXTS.DEBUG }, message, error);

const failure = (message: string): ReferralResult => ({ success: false, message });

const thrownMessage = (error: unknown) => errorText(error, 'Unknown error occurred');

async function readDeviceId(): Promise<string | null> {
  try {
    return await getDeviceId();
  } catch (error) {
    logError('Error getting unique ID', error);
    return null;
  }
}

/** Ties a referral code to this device, unless it has one already. Never fails. */
export async function insertAppReferralIfNotExists(
  code: string,
  source?: string | null,
  userId?: string | null,
): Promise<ReferralResult> {
  const deviceId = await readDeviceId();
  try {
    const { data, error } = await supabase.rpc('insert_app_referral_if_not_exists', {
      p_code: code.toLowerCase(),
      p_device_id: deviceId,
      p_user_id: userId || null,
      p_source: source || null,
    });
    if (!error) return data;
    logError('Failed to insert app referral:', error);
    return { ...failure(error.message || 'Failed to insert referral'), isUnanswered: true };
  } catch (error) {
    logError('Error inserting app referral:', error);
    return { ...failure(thrownMessage(error)), isUnanswered: true };
  }
}

/** Ties a code that the shopper has typed to this device. The code is kept until the backend has answered about it. */
export async function handInTypedReferral(code: string): Promise<ReferralResult> {
  appPreferencesMmkv.set(UNANSWERED_REFERRAL, code);
  const result = await insertAppReferralIfNotExists(code);
  if (!result.isUnanswered) appPreferencesMmkv.remove(UNANSWERED_REFERRAL);
  return result;
}

/** For each start: tries again with a typed code that is still without an answer. */
export async function retryTypedReferral(): Promise<void> {
  const code = appPreferencesMmkv.getString(UNANSWERED_REFERRAL);
  if (code) await handInTypedReferral(code);
}

/** Ties a signed-in shopper to this device. Never fails. */
export async function linkDeviceToUser(userId: string): Promise<ReferralResult> {
  const deviceId = await readDeviceId();
  if (!deviceId) return failure('Failed to get device ID');
  try {
    const { data, error } = await supabase.rpc('link_device_to_user', {
      p_device_id: deviceId,
      p_user_id: userId,
    });
    if (!error) return data;
    logError('Failed to link device to user:', error);
    return failure(error.message || 'Failed to link device to user');
  } catch (error) {
    logError('Error linking device to user:', error);
    return failure(thrownMessage(error));
  }
}

/** The referral of this device, null where there is none or it cannot be read. */
export async function getAppReferralByDeviceId(): Promise<AppReferral | null> {
  const deviceId = await readDeviceId();
  if (!deviceId) return null;
  try {
    const { data, error } = await supabase.rpc('get_app_referral_by_device_id', { p_device_id: deviceId });
    if (!error) return data?.[0] ?? null;
    logError('Failed to get app referral by device ID:', error);
  } catch (error) {
    logError('Error getting app referral by device ID:', error);
  }
  return null;
}
