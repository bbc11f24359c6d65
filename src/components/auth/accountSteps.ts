import type { User } from '@supabase/supabase-js';
import type { ComponentType } from 'react';

import { later } from '@/components/app-shell/later';
import type { Analytics } from '@/lib/analytics/createAnalytics';
import { appsFlyerService } from '@/lib/appsflyer/AppsFlyerService';
import { endDeviceSession, sessionKey } from '@/lib/auth/deviceSession';
import { LOG_CONTEXTS, logger } from '@/lib/logger';
import { afterFirstScreen } from '@/lib/navigation/afterFirstScreen';
import { platformName } from '@/lib/platform/device';
import { forgetShownSearches } from '@/lib/search/rememberedSearches';
import { clearSessionStorage, mmkv } from '@/lib/storage';
import { OTA_CHANNEL_OVERRIDE_KEY } from '@/lib/updates/startupUrl';
import { useBackendEnvironmentStore } from '@/stores/backend-environment-store';
import { getNativeMarketplaceId, persistNativeMarketplacePreference } from '@/stores/marketplace-store';
import { resetNetworkLog, tellNetworkLogAccount } from '@/stores/network-log/door';
import { useUserProfileStore } from '@/stores/user-profile-store';
import type { ProductAnalyticsClient } from '@korvanta/analytics/client';
import { FEATURE_FLAG_KEYS, STORAGE_KEYS_AUTH } from '@korvanta/constants';
import { setCrashUser } from '@korvanta/utils/crashReporter';
import { forgetMemories } from '@korvanta/utils/forgetting';
import { clearLoggerContext, setLoggerContext } from '@korvanta/utils/logger';
import { pause } from '@korvanta/utils/pause';

import type { IdentifyTraits } from './identifyMarker';
import { ProfileFollower } from './ProfileFollower';

/*
 * What follows the shopper. Each list runs in its order and each step fails for itself; a feature that is not
 * there yet leaves its place empty.
 */

export interface Identification {
  user: User;
  traits: IdentifyTraits;
  analytics: Analytics;
  posthog: ProductAnalyticsClient | null;
  /** Whether product analytics knows this shopper on this device already. */
  isKnown: boolean;
  /** Aborted once a newer run has begun or the shopper has left. */
  signal: AbortSignal;
}

export type Step<Input> = ((input: Input) => unknown) | undefined;

/** At the start and whenever the shopper changes, also to nobody. No step waits for another. */
export const ARRIVAL_STEPS: readonly Step<{ userId: string | null; signal: AbortSignal }>[] = [
  // Whose requests the network log holds.
  ({ userId }) => tellNetworkLogAccount(userId),

  // The device's advertising ids.
  async () => {
    await afterFirstScreen();
    await (await import('@/lib/meta/adIds')).syncDeviceAdIds();
  },

  // The push token.
  async () => {
    await afterFirstScreen();
    await (
      await import('@/lib/notifications/pushToken')
    ).syncPushTokenWithCurrentUser(getNativeMarketplaceId());
  },

  // Daily activity, until the signal is aborted.
  async ({ userId, signal }) => {
    if (!userId) return;
    await afterFirstScreen();
    (await import('@/lib/badges/followDailyActivity')).followDailyActivity(userId, signal);
  },

  // The filters that they saved as a guest.
  async ({ userId }) => {
    if (!userId) return;
    await afterFirstScreen();
    (await import('@/lib/savedFilters')).takeOverSavedFilters(userId);
  },

  // The market that notifications are for.
  ({ userId }) =>
    userId &&
    persistNativeMarketplacePreference().catch((error) =>
      logger.error({ context: LOG_CONTEXTS.API }, 'Failed to save account country preference:', error),
    ),
];

/** For every new record of the signed-in shopper, a renewed session included. */
export const IDENTIFY_STEPS: readonly Step<Identification>[] = [
  ({ user, traits, analytics, isKnown }) =>
    isKnown ? analytics.syncMetaUserTraits(traits) : analytics.identify(user.id, traits),

  ({ user, traits }) =>
    setCrashUser({ id: user.id, email: user.email || undefined, username: traits.full_name || undefined }),

  ({ user }) => setLoggerContext({ userId: user.id, platform: platformName }),

  // Support chat, 100 ms later unless the signal is aborted.
  async ({ user, posthog, signal }) =>
    (await import('@/lib/support-chat/sessionData')).syncCrispSoon(posthog, user, signal),

  // Attribution of the sign-up.
  async ({ user, analytics }) => {
    const { registerAndCapture } = await import('@/lib/attribution/registerAndCapture');
    const appsFlyerId = await appsFlyerService.getAppsFlyerId();
    await registerAndCapture({ path: 'signup_promotion', userId: user.id, appsFlyerId, analytics });
  },
];

/** Mounted beside the app: they follow the shopper by hooks and draw nothing. */
export const ACCOUNT_WATCHERS: readonly (ComponentType | undefined)[] = [
  ProfileFollower,

  later(
    async () => (await import('@/components/promotions/MembershipTraitsWatcher')).MembershipTraitsWatcher,
  ),

  later(async () => (await import('@/components/preferences/PreferencesWatcher')).PreferencesWatcher),
];

/** What the shopper's own wish to leave needs, while the session can still vouch for it. */
export const SIGN_OUT_STEPS: readonly Step<Analytics>[] = [
  (analytics) => void analytics.track('user_logged_out'),

  async () => (await import('@/lib/notifications/pushToken')).unlinkPushTokenFromCurrentUser(),

  endDeviceSession,
];

/** Once nobody is signed in any more, and before screens for a guest ask and report in the shopper's name. */
export const UNNAME_STEPS: readonly Step<Analytics>[] = [
  // Events leave on the next turn, and those of the shopper must leave under their name.
  () => pause(0),

  // An admin's choice of backend; the flag has to be read before analytics forgets it.
  (analytics) => {
    const { hasOverride, clearOverride } = useBackendEnvironmentStore.getState();
    if (hasOverride) void clearOverride(analytics.getFeatureFlag(FEATURE_FLAG_KEYS.BACKEND_URL));
  },

  (analytics) => analytics.reset(),

  forgetMemories,
];

/** After that. All of it is quick, as the next shopper may be about to sign in. */
export const FORGET_STEPS: readonly Step<Analytics>[] = [
  // An admin's choice of update channel. The update service keeps it by itself, and would start with it again.
  async () => {
    if (mmkv.contains(OTA_CHANNEL_OVERRIDE_KEY))
      (await import('@/lib/admin/manualUpdates')).resetToBuildDefault();
  },

  () => setCrashUser(null),

  clearLoggerContext,

  () => useUserProfileStore.getState().clearCache(),

  resetNetworkLog,

  // The next shopper's session may be there already.
  () => clearSessionStorage([sessionKey(), STORAGE_KEYS_AUTH.RESET_SESSION]),

  forgetShownSearches,
];
