import { router, useGlobalSearchParams, useSegments, type Href } from 'expo-router';
import { useEffect, useEffectEvent, useSyncExternalStore } from 'react';

import { useAuth } from '@/hooks/useAuth';
import { useMarketplaceCapabilities } from '@/hooks/useMarketplace';
import {
  EMAIL_QUESTION_PATH,
  getRootRoutingRedirect,
  hasAnsweredEmailQuestion,
} from '@/lib/auth/routingRedirect';
import { isMarketplaceRouteAvailable } from '@/lib/market-boards/routeAvailability';
import { shouldRevylSkipOnboardingNow, subscribeRevylOnboardingSkip } from '@/lib/revyl/onboardingSkip';
import { getFreshPendingAuthTarget, usePendingAuthTargetStore } from '@/stores/pending-auth-target-store';

function move(path: string, isOnTab: boolean): void {
  if (isOnTab) router.navigate(path as Href);
  else if (path.startsWith(EMAIL_QUESTION_PATH)) router.replace(path as Href);
  // Returns to a target that already lies below, such as the tabs; any other takes this screen's place.
  else router.dismissTo(path as Href);
}

/** Sends a shopper where their sign-in state belongs. It alone moves on from the sign-in screens. */
export function AuthRoutingGuard() {
  const { user } = useAuth();
  const route = useSegments().join('/');
  const nextParam = useGlobalSearchParams().next;
  const next = typeof nextParam === 'string' ? nextParam : undefined;
  const isSkipped = useSyncExternalStore(subscribeRevylOnboardingSkip, shouldRevylSkipOnboardingNow);
  const hasSession = user !== null;
  const shouldCollectEmailPreference = user !== null && !hasAnsweredEmailQuestion(user) && !isSkipped;

  const market = useMarketplaceCapabilities();
  const readMarket = useEffectEvent(() => market);

  useEffect(() => {
    const decide = () => {
      const pending = usePendingAuthTargetStore.getState();
      const path = getRootRoutingRedirect({
        // The empty route is about to give way to the first screen.
        isReady: route !== '',
        segments: route.split('/'),
        hasSession,
        shouldCollectEmailPreference,
        next,
        pendingNext: getFreshPendingAuthTarget(pending),
      });
      if (!path) return;
      pending.clearPendingAuthTarget();
      // The router ignores a screen that the market lacks, and the shopper would be left standing here.
      const isOpen = isMarketplaceRouteAvailable(path, readMarket());
      move(isOpen ? path : '/(tabs)/home', route.startsWith('(tabs)'));
    };
    decide();
    // Not when the target is cleared: the route has not changed yet, and a second move would overtake the first.
    return usePendingAuthTargetStore.subscribe(({ target }) => target && decide());
  }, [route, hasSession, shouldCollectEmailPreference, next]);

  return null;
}
