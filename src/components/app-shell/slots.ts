import type { ComponentType, PropsWithChildren } from 'react';

import { AdminMemoryTelemetry } from '@/components/analytics/AdminMemoryTelemetry';
import { FirebaseScreenTracker } from '@/components/analytics/FirebaseScreenTracker';
import { PostHogPageViewTracker } from '@/components/analytics/PostHogPageViewTracker';
import { RouterStoreProvider } from '@/components/analytics/RouterStoreProvider';
import { AppConfigLoader } from '@/components/app-config/AppConfigLoader';
import { useAppConfigSettled } from '@/components/app-config/useAppConfigSettled';
import { AuthProvider, useAuthSettled } from '@/components/auth/AuthProvider';
import { DislikesProvider } from '@/components/favorites/DislikesProvider';
import { FavoritesProvider } from '@/components/favorites/FavoritesProvider';
import { LikesProvider } from '@/components/favorites/LikesProvider';
import { TutorialEntry } from '@/components/onboarding/TutorialEntry';
import { TutorialProvider } from '@/components/onboarding/TutorialProvider';
import { NotificationRoutingProvider } from '@/components/top-deals/NotificationRoutingProvider';
import { OtaRuntime, useOtaStartupReady } from '@/components/updates/OtaRuntime';
import { recordCommunityIntroCohort } from '@/lib/community/introState';
import { afterFirstScreen } from '@/lib/navigation/afterFirstScreen';
import { clearInvalidRevylTestRuntimeState } from '@/lib/revyl/runtime';
import { supabase } from '@/lib/supabase';
import { loadSeasonalBadges } from '@/stores/seasonal-badge-store';
import { DealProvider } from '@/stores/selected-deal-store';

import { later } from './later';
import { PendingRootModalHandler } from './PendingRootModalHandler';
import { ReducedMotionFollower } from './ReducedMotionFollower';
import { RouteStatePersistence } from './RouteStatePersistence';

/*
 * Where features take their place in the app. The order of a list is the order in which its members wrap or follow each
 * other. Whatever the first screen can do without comes `later`.
 */

type Provider = ComponentType<PropsWithChildren>;

/** Inside analytics, beside the texts: they watch the routes of the whole app and draw nothing. */
export const ROUTE_WATCHERS: readonly ComponentType[] = [
  // Page views for product analytics.
  PostHogPageViewTracker,

  // Screen views for marketing.
  FirebaseScreenTracker,

  // Memory telemetry of admins.
  AdminMemoryTelemetry,

  // The last routes, for events that name where the shopper came from.
  RouterStoreProvider,

  // The last place, for a start that goes back to it.
  RouteStatePersistence,
];

/** Around the navigation root, outermost first. */
export const ROOT_PROVIDERS: readonly Provider[] = [
  // Who is signed in.
  AuthProvider,

  // The deal that a tapped notification leads to.
  NotificationRoutingProvider,

  OtaRuntime,
];

/** Hooks that say whether the app may show its first screen; the skeleton stays until all of them do. */
export const READY_GATES: readonly (() => boolean)[] = [
  // The sign-in state has settled.
  useAuthSettled,

  // The remote configuration is there, or its defaults are.
  useAppConfigSettled,

  // No update is about to restart the app.
  useOtaStartupReady,
];

/** Started when the navigation root mounts, in this order; nobody waits for them. */
export const START_LOADS: readonly (() => unknown)[] = [() => loadSeasonalBadges(supabase)];

/** Done once the app stands, in this order. */
export const APP_TASKS: readonly (() => unknown)[] = [
  // What a test run has left behind in another build.
  () => clearInvalidRevylTestRuntimeState(),

  // Who gets to see the community's introduction. A new shopper counts as an old one once the tutorial is completed.
  () => recordCommunityIntroCohort(),

  // Sends a friend's code again that the backend has not answered yet.
  () =>
    afterFirstScreen()
      .then(() => import('@/lib/referrals'))
      .then(
        (referrals) => referrals.retryTypedReferral(),
        () => {},
      ),
];

/** Around the screens, outermost first. */
export const SCREEN_PROVIDERS: readonly Provider[] = [
  TutorialProvider,

  LikesProvider,

  DislikesProvider,

  FavoritesProvider,

  DealProvider,
];

/** Over the screens, inside their providers. */
export const SCREEN_OVERLAYS: readonly ComponentType[] = [
  // The permission to notify.
  later(
    async () =>
      (await import('@/components/notifications/NotificationPermissionWatcher'))
        .NotificationPermissionWatcher,
  ),

  // The question about tracking, the tutorial, and the link that an install came by.
  TutorialEntry,

  // Likes, hidden deals and follows of other phones.
  later(async () => (await import('@/components/favorites/MarksWatcher')).MarksWatcher),

  later(async () => (await import('@/components/promotions/PromotionalPopups')).PromotionalPopups),

  later(async () => (await import('@/components/auth/GlobalAuthSheet')).GlobalAuthSheet),

  // Badges that were just won.
  later(async () => (await import('@/components/badges/GlobalBadgeUnlocks')).GlobalBadgeUnlocks),

  later(async () => (await import('./FocusKeeper')).FocusKeeper),

  // Tools of admins.
  later(async () => (await import('./AdminTools')).AdminTools),
];

/** Over everything, outside the screens' providers. */
export const APP_OVERLAYS: readonly ComponentType[] = [
  // Sends a shopper where their sign-in state belongs.
  later(async () => (await import('@/components/auth/AuthRoutingGuard')).AuthRoutingGuard),

  later(async () => (await import('@/components/design-system/toast')).ToastViewport),

  ReducedMotionFollower,

  // Says that the backend of this build has changed.
  later(
    async () =>
      (await import('@/components/backend-environment/BundleDefaultBackendToast')).BundleDefaultBackendToast,
  ),

  // Opens the modal that a cold start has put off.
  PendingRootModalHandler,

  // Tapped notifications, and the cover while their deal is looked up.
  later(async () => (await import('@/components/notifications/NotificationHandler')).NotificationHandler),

  later(async () => (await import('@/components/seasonal-badges/SeasonalBadgesLoader')).SeasonalBadgesLoader),

  // The remote configuration, each time the app comes back.
  AppConfigLoader,

  // The chosen app icon.
  later(async () => (await import('@/components/app-icon/AppIconApplier')).AppIconApplier),

  // The partner's giveaway.
  later(async () => (await import('@/components/giveaway/HarlidSessionLoader')).HarlidSessionLoader),

  // Says that the market has changed.
  later(async () => (await import('@/components/marketplace/GeoMarketSwitchToast')).GeoMarketSwitchToast),

  later(async () => (await import('@/components/support/CrispChat')).CrispChat),
];
