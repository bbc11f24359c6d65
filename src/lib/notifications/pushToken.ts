import { AppState, type NativeEventSubscription } from 'react-native';

import { readAccessToken } from '@/lib/analytics/backendSession';
import { getPostHogDistinctId, whenPostHogReady } from '@/lib/analytics/postHogRegistry';
import { completesWithin } from '@/lib/completesWithin';
import { LOG_CONTEXTS, logger } from '@/lib/logger';
import { followAppActivity } from '@/lib/navigation/followAppActivity';
import { platformName } from '@/lib/platform/device';
import {
  ensureNotificationChannel,
  getDeviceName,
  getNativeDevicePushToken,
  getNotificationPermission,
  getPushToken,
  requestNotificationPermission,
} from '@/lib/platform/notifications';
import { storage } from '@/lib/storage';
import { supabase } from '@/lib/supabase';
import { STORAGE_KEYS_NOTIFICATIONS } from '@korvanta/constants';
import { notificationMarketplaceId } from '@korvanta/notification-preferences';

import { getNotificationPermissionSnapshot, markNotificationPermissionAsked } from './permission';

export const PUSH_TOKEN_KEY = STORAGE_KEYS_NOTIFICATIONS.PUSH_TOKEN;

const SYNC = { context: LOG_CONTEXTS.SYNC };
const UNKNOWN_SIGNATURE = 'PGRST202';
const BACKFILL_ATTEMPTS = 3;
const BACKFILL_PAUSE_MS = 3_000;
/** The shopper waits for it before they are signed out. */
const UNLINK_WAIT_MS = 2_000;

const logAs = (message: string) => (error: unknown) => {
  logger.error(SYNC, message, error);
  return null;
};

export async function ensureAndroidNotificationChannel(): Promise<void> {
  await ensureNotificationChannel().catch(logAs('Failed to ensure Android notification channel:'));
}

/** A backend that does not know the device's id yet is asked again without it. */
async function callReassignPushToken(parameters: Record<string, unknown>) {
  let { data, error } = await supabase.rpc('reassign_push_token', parameters);
  const deviceIdOmitted = error?.code === UNKNOWN_SIGNATURE;
  if (deviceIdOmitted) {
    logger.warn(
      SYNC,
      'reassign_push_token has no p_device_id arg yet (migration not applied); retrying without it',
    );
    const { p_device_id: _unknown, ...others } = parameters;
    ({ data, error } = await supabase.rpc('reassign_push_token', others));
  }
  return { wrote: !error && data !== false, ownedByOther: !error && data === false, deviceIdOmitted, error };
}

/** There while the token's row lacks the device's analytics id. */
let backfill:
  | { isInFlight: boolean; timer?: ReturnType<typeof setTimeout>; foreground: NativeEventSubscription }
  | undefined;
let lastMarketplaceId: string | undefined;

function ensureBackfillForegroundRetry(): void {
  backfill ??= {
    isInFlight: false,
    foreground: AppState.addEventListener(
      'change',
      (state) => state === 'active' && void backfillPushTokenDeviceId(),
    ),
  };
}

async function sendDeviceId(): Promise<boolean> {
  const deviceId = getPostHogDistinctId();
  const token = deviceId && (await storage.getItem(PUSH_TOKEN_KEY));
  if (!token) return false;
  const { wrote, deviceIdOmitted, error } = await callReassignPushToken({
    p_push_token: token,
    p_device_id: deviceId,
    p_marketplace_id: lastMarketplaceId,
  });
  if (error) logger.error(SYNC, 'Failed to backfill push token device_id:', error);
  return wrote && !deviceIdOmitted;
}

async function backfillPushTokenDeviceId(attempt = 1): Promise<void> {
  const pending = backfill;
  if (!pending || pending.isInFlight) return;
  pending.isInFlight = true;
  const isDone = await sendDeviceId().catch(logAs('Error backfilling push token device_id: '));
  pending.isInFlight = false;
  if (isDone) {
    clearTimeout(pending.timer);
    pending.foreground.remove();
    backfill = undefined;
  } else if (attempt < BACKFILL_ATTEMPTS) {
    pending.timer ??= setTimeout(() => {
      pending.timer = undefined;
      void backfillPushTokenDeviceId(attempt + 1);
    }, BACKFILL_PAUSE_MS * attempt);
  }
}

/** By the access tokens of shoppers who have signed out, what push token each still has to let go of. Never stored. */
const unreleased = new Map<string, string>();
let registrations = 0;

/** The backend may take a push token from its owner alone, so their session lets go of it, even once it is over. */
async function releasePushToken(accessToken: string, token: string): Promise<void> {
  const registrationsBefore = registrations;
  const { error, status } = await supabase
    .rpc('unlink_push_token', { p_push_token: token })
    .setHeader('Authorization', `Bearer ${accessToken}`);
  if (error) logger.error(SYNC, 'Failed to unlink push token on sign-out:', error);
  const isAnswered = status > 0 && status < 500;
  if (!isAnswered) return;
  unreleased.delete(accessToken);
  // Whoever has come back in the meantime has just lost the token again.
  if (registrations !== registrationsBefore) void syncPushTokenWithCurrentUser(lastMarketplaceId);
}

const releasePushTokens = () => Promise.all([...unreleased].map((entry) => releasePushToken(...entry)));

/** Resolves to whether the backend has answered, for those who have left too. */
async function savePushTokenToSupabase(token: string, marketplaceId: string): Promise<boolean> {
  lastMarketplaceId = notificationMarketplaceId(marketplaceId);
  await completesWithin(releasePushTokens(), UNLINK_WAIT_MS);
  registrations += 1;
  const native = await getNativeDevicePushToken().catch(logAs('Failed to get native device push token:'));
  const deviceId = getPostHogDistinctId() || null;
  const { ownedByOther, deviceIdOmitted, error } = await callReassignPushToken({
    p_push_token: token,
    p_device_name: getDeviceName() || (platformName === 'ios' ? 'iOS Device' : 'Android Device'),
    p_is_test_device: false,
    p_native_push_token: native?.data ? String(native.data) : null,
    p_native_token_type: native?.data ? (native.type ?? platformName) : null,
    p_device_id: deviceId,
    p_marketplace_id: lastMarketplaceId,
  });
  if (!deviceId || (deviceIdOmitted && !error)) ensureBackfillForegroundRetry();
  if (!deviceId) whenPostHogReady(() => void backfillPushTokenDeviceId());
  if (error) logger.error(SYNC, 'Failed to reassign push token:', error);
  if (ownedByOther) {
    logger.error(
      SYNC,
      'Push token row owned by another account, device notifications stay with previous owner',
    );
  }
  return !error && !(ownedByOther && unreleased.size > 0);
}

let stopWaiting: (() => void) | undefined;

/** Until the backend has heard of it, the pushes of whoever was signed in before keep coming. */
function registerOnceBack(marketplaceId: string): void {
  stopWaiting?.();
  const stop = followAppActivity((event) => {
    if (event.type === 'foreground' || (event.type === 'network' && event.isOnline))
      void syncPushTokenWithCurrentUser(marketplaceId);
  });
  stopWaiting = () => {
    stop();
    stopWaiting = undefined;
  };
}

async function askForPermission() {
  const permission = await requestNotificationPermission();
  markNotificationPermissionAsked();
  return permission;
}

async function register(marketplaceId: string | undefined): Promise<string | null> {
  const { status } = await askForPermission();
  if (status !== 'granted') {
    logger.warn(SYNC, 'Push notification permission not granted:', status);
    return null;
  }
  const token = await getPushToken();
  await storage.setItem(PUSH_TOKEN_KEY, token);
  if (marketplaceId) {
    const isKnown = await savePushTokenToSupabase(token, marketplaceId).catch(
      logAs('Error saving push token: '),
    );
    if (!isKnown) registerOnceBack(marketplaceId);
  }
  return token;
}

/** Asks for permission and gives the device's token. With a market that has pushes, the backend gets it too. Never fails. */
export async function registerForPushNotificationsAsync(marketplaceId?: string): Promise<string | null> {
  stopWaiting?.();
  try {
    return await register(marketplaceId);
  } catch (error) {
    if (marketplaceId) registerOnceBack(marketplaceId);
    return logAs('Error registering for push notifications:')(error);
  }
}

/** Binds the token to whoever is signed in now, or to nobody. It never asks the shopper anything. */
export async function syncPushTokenWithCurrentUser(marketplaceId?: string): Promise<string | null> {
  if (!marketplaceId) return null;
  const permission = await getNotificationPermission().catch(
    logAs('Failed to sync push token with current user on login:'),
  );
  return permission?.status === 'granted' ? registerForPushNotificationsAsync(marketplaceId) : null;
}

/**
 * For a shopper who wants to be notified: has the system ask them, where it never has. Whoever has refused is left alone.
 * Never fails, and does not wait until the backend has the token.
 */
export async function askUnaskedShopper(marketplaceId?: string): Promise<void> {
  const permission = await getNotificationPermissionSnapshot();
  if (permission?.status !== 'undetermined') return;
  await askForPermission().catch(logAs('Failed to ask for notification permission:'));
  void syncPushTokenWithCurrentUser(marketplaceId);
}

async function unlinkPushToken(): Promise<void> {
  const token = await storage.getItem(PUSH_TOKEN_KEY);
  const accessToken = token && (await readAccessToken());
  if (!accessToken) return;
  unreleased.set(accessToken, token);
  await releasePushToken(accessToken, token);
}

/** Where that does not work in time, it is tried again before the token is registered anew. */
export async function unlinkPushTokenFromCurrentUser(): Promise<void> {
  await completesWithin(unlinkPushToken(), UNLINK_WAIT_MS).catch(logAs('Error unlinking push token: '));
}
