/* eslint-disable @typescript-eslint/no-require-imports */
import type { ComponentType, PropsWithChildren } from 'react';

import { logger } from '@/lib/logger';
import { afterFirstScreen } from '@/lib/navigation/afterFirstScreen';

import { later } from './later';

/*
 * Where features take their place in the app. The order of a list is the order in which its members wrap or
 * follow each other; a feature that is not there yet leaves its place empty. Each entry loads its module
 * itself, so that features can land side by side without touching the same lines. Whatever the first screen can do
 * without comes `later`. A `require` names its type, or a misspelt member would be silently missing.
 */

type Provider = ComponentType<PropsWithChildren>;

function present<Entry>(places: readonly (Entry | undefined)[]): readonly Entry[] {
  return places.filter((entry) => entry !== undefined);
}

/** Inside analytics, beside the texts: they watch the routes of the whole app and draw nothing. */
export const ROUTE_WATCHERS = present<ComponentType>([
  // Page views for product analytics.
  (
    require('@/components/analytics/PostHogPageViewTracker') as typeof import('@/components/analytics/PostHogPageViewTracker')
  ).PostHogPageViewTracker,

  // Screen views for marketing.
  (
    require('@/components/analytics/FirebaseScreenTracker') as typeof import('@/components/analytics/FirebaseScreenTracker')
  ).FirebaseScreenTracker,

  // Memory telemetry of admins.
  (
    require('@/components/analytics/AdminMemoryTelemetry') as typeof import('@/components/analytics/AdminMemoryTelemetry')
  ).AdminMemoryTelemetry,

  // The last routes, for events that name where the shopper came from.
  (
    require('@/components/analytics/RouterStoreProvider') as typeof import('@/components/analytics/RouterStoreProvider')
  ).RouterStoreProvider,

  // The last place, for a start that goes back to it.
  (require('./RouteStatePersistence') as typeof import('./RouteStatePersistence')).RouteStatePersistence,
]);

/** Around the navigation root, outermost first. */
export const ROOT_PROVIDERS = present<Provider>([
  // Who is signed in.
  (require('@/components/auth/AuthProvider') as typeof import('@/components/auth/AuthProvider')).AuthProvider,

  // The deal that a tapped notification leads to.
  (
    require('@/components/top-deals/NotificationRoutingProvider') as typeof import('@/components/top-deals/NotificationRoutingProvider')
  ).NotificationRoutingProvider,

  // Updates over the air.
  (require('@/components/updates/OtaRuntime') as typeof import('@/components/updates/OtaRuntime')).OtaRuntime,
]);

/** Hooks that say whether the app may show its first screen; the skeleton stays until all of them do. */
export const READY_GATES = present<() => boolean>([
  // The sign-in state has settled.
  (require('@/components/auth/AuthProvider') as typeof import('@/components/auth/AuthProvider'))
    .useAuthSettled,

  // The remote configuration is there, or its defaults are.
  (
    require('@/components/app-config/useAppConfigSettled') as typeof import('@/components/app-config/useAppConfigSettled')
  ).useAppConfigSettled,

  // No update is about to restart the app.
  (require('@/components/updates/OtaRuntime') as typeof import('@/components/updates/OtaRuntime'))
    .useOtaStartupReady,
]);

/** Started when the navigation root mounts, in this order; nobody waits for them. */
export const START_LOADS = present<() => unknown>([
  // Seasonal badges.
  () =>
    (
      require('@/stores/seasonal-badge-store') as typeof import('@/stores/seasonal-badge-store')
    ).loadSeasonalBadges((require('@/lib/supabase') as typeof import('@/lib/supabase')).supabase),
]);

/** Done once the app stands, in this order. */
export const APP_TASKS = present<() => unknown>([
  // What a test run has left behind in another build.
  () =>
    (
      require('@/lib/revyl/runtime') as typeof import('@/lib/revyl/runtime')
    ).clearInvalidRevylTestRuntimeState(),

  // Who gets to see the community's introduction. If the code does not come, the next start notes it.
  () =>
    afterFirstScreen()
      .then(() => import('@/lib/community/introState'))
      .then(
        (intro) => intro.recordCommunityIntroCohort(),
        () => {},
      ),

  // A friend's code that the backend has not answered about.
  () =>
    afterFirstScreen()
      .then(() => import('@/lib/referrals'))
      .then(
        (referrals) => referrals.retryTypedReferral(),
        () => {},
      ),
]);

export const openSupportChat = (): void =>
  void import('@/lib/support-chat/supportChat').then(
    (chat) => chat.openSupportChat(),
    (error) => logger.error('Failed to open support chat:', error),
  );

/** Around the screens, outermost first. */
export const SCREEN_PROVIDERS = present<Provider>([
  // The tutorial's controls.
  (
    require('@/components/onboarding/TutorialProvider') as typeof import('@/components/onboarding/TutorialProvider')
  ).TutorialProvider,

  // Likes.
  (require('@/components/favorites/LikesProvider') as typeof import('@/components/favorites/LikesProvider'))
    .LikesProvider,

  // Dislikes.
  (
    require('@/components/favorites/DislikesProvider') as typeof import('@/components/favorites/DislikesProvider')
  ).DislikesProvider,

  // Favorites.
  (
    require('@/components/favorites/FavoritesProvider') as typeof import('@/components/favorites/FavoritesProvider')
  ).FavoritesProvider,

  // The deal that was opened.
  (require('@/stores/selected-deal-store') as typeof import('@/stores/selected-deal-store')).DealProvider,
]);

/** Over the screens, inside their providers. */
export const SCREEN_OVERLAYS = present<ComponentType>([
  // The permission to notify.
  later(
    async () =>
      (await import('@/components/notifications/NotificationPermissionWatcher'))
        .NotificationPermissionWatcher,
  ),

  // The question about tracking, the tutorial, and the link that an install came by.
  (require('@/components/onboarding/TutorialEntry') as typeof import('@/components/onboarding/TutorialEntry'))
    .TutorialEntry,

  // Likes, hidden deals and follows of other phones.
  later(async () => (await import('@/components/favorites/MarksWatcher')).MarksWatcher),

  // Promotional popups.
  later(async () => (await import('@/components/promotions/PromotionalPopups')).PromotionalPopups),

  // Sign-in.
  later(async () => (await import('@/components/auth/GlobalAuthSheet')).GlobalAuthSheet),

  // Badges that were just won.
  later(async () => (await import('@/components/badges/GlobalBadgeUnlocks')).GlobalBadgeUnlocks),

  later(async () => (await import('./FocusKeeper')).FocusKeeper),

  // Tools of admins.
  later(async () => (await import('./AdminTools')).AdminTools),
]);

/** Over everything, outside the screens' providers. */
export const APP_OVERLAYS = present<ComponentType>([
  // Sends a shopper where their sign-in state belongs.
  later(async () => (await import('@/components/auth/AuthRoutingGuard')).AuthRoutingGuard),

  later(async () => (await import('@/components/design-system/toast')).ToastViewport),

  (require('./ReducedMotionFollower') as typeof import('./ReducedMotionFollower')).ReducedMotionFollower,

  // Says that the backend of this build has changed.
  later(
    async () =>
      (await import('@/components/backend-environment/BundleDefaultBackendToast')).BundleDefaultBackendToast,
  ),

  // Opens the modal that a cold start has put off.
  (require('./PendingRootModalHandler') as typeof import('./PendingRootModalHandler'))
    .PendingRootModalHandler,

  // Tapped notifications, and the cover while their deal is looked up.
  later(async () => (await import('@/components/notifications/NotificationHandler')).NotificationHandler),

  // Seasonal badges.
  later(async () => (await import('@/components/seasonal-badges/SeasonalBadgesLoader')).SeasonalBadgesLoader),

  // The remote configuration, each time the app comes back.
  (
    require('@/components/app-config/AppConfigLoader') as typeof import('@/components/app-config/AppConfigLoader')
  ).AppConfigLoader,

  // The chosen app icon.
  later(async () => (await import('@/components/app-icon/AppIconApplier')).AppIconApplier),

  // The partner's giveaway.
  later(async () => (await import('@/components/giveaway/HarlidSessionLoader')).HarlidSessionLoader),

  // Says that the market has changed.
  later(async () => (await import('@/components/marketplace/GeoMarketSwitchToast')).GeoMarketSwitchToast),

  // Support chat.
  later(async () => (await import('@/components/support/CrispChat')).CrispChat),
]);
