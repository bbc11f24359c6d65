import { router, useGlobalSearchParams, usePathname, useSegments, type Href } from 'expo-router';
import { useEffect, useEffectEvent, useRef, useSyncExternalStore } from 'react';

import { useAuth } from '@/hooks/useAuth';
import { useMarketplaceCapabilities } from '@/hooks/useMarketplace';
import {
  EMAIL_QUESTION_PATH,
  getRootRoutingRedirect,
  hasAnsweredEmailQuestion,
} from '@/lib/auth/routingRedirect';
import { isMarketplaceRouteAvailable } from '@/lib/market-boards/routeAvailability';
import { returnToTabs } from '@/lib/navigation/moves';
import { buildRestorableHref } from '@/lib/navigation/restorableHref';
import { shouldRevylSkipOnboardingNow, subscribeRevylOnboardingSkip } from '@/lib/revyl/onboardingSkip';
import { getFreshPendingAuthTarget, usePendingAuthTargetStore } from '@/stores/pending-auth-target-store';

import { putOffEmailQuestion, usePutOffEmailQuestion } from './putOffEmailQuestion';

/** The guest's profile is left once it has led to an account; home is where everybody ends up anyway. */
const LEFT_BEHIND = ['(tabs)/home', '(tabs)/profile'];

function move(path: string, route: string): void {
  const isQuestion = path.startsWith(EMAIL_QUESTION_PATH);
  // The question comes over a screen that the shopper returns to.
  if (route.startsWith('(tabs)') || (isQuestion && !route.startsWith('(auth)')))
    router.navigate(path as Href);
  else if (isQuestion) router.replace(path as Href);
  else if (path.startsWith('/(tabs)') && router.canDismiss()) returnToTabs(path as Href);
  // Returns to a page that already lies below, such as a deal; any other takes this screen's place.
  else router.dismissTo(path as Href);
}

/** Sends a shopper where their sign-in state belongs. It alone moves on from the sign-in screens. */
export function AuthRoutingGuard() {
  const { user } = useAuth();
  const segments = useSegments();
  const route = segments.join('/');
  const pathname = usePathname();
  const params = useGlobalSearchParams();
  const next = typeof params.next === 'string' ? params.next : undefined;
  const readPlace = useEffectEvent(() =>
    LEFT_BEHIND.includes(route) ? null : buildRestorableHref(pathname, segments, params),
  );
  const isSkipped = useSyncExternalStore(subscribeRevylOnboardingSkip, shouldRevylSkipOnboardingNow);
  const hasSession = user !== null;
  const userId = user?.id ?? null;
  const isPutOff = usePutOffEmailQuestion((question) => question.userId === userId);
  const shouldCollectEmailPreference =
    user !== null && !hasAnsweredEmailQuestion(user) && !isSkipped && !isPutOff;
  const askedId = useRef<string | null>(null);

  const market = useMarketplaceCapabilities();
  const readMarket = useEffectEvent(() => market);

  useEffect(() => {
    // Who left the question, by a swipe or a link, is not led back to it.
    if (route === '(auth)/email-preference') askedId.current = userId;
    else if (shouldCollectEmailPreference && askedId.current === userId) return putOffEmailQuestion(userId);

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
        place: readPlace(),
      });
      if (!path) return;
      pending.clearPendingAuthTarget();
      // The router ignores a screen that the market lacks, and the shopper would be left standing here.
      const isOpen = isMarketplaceRouteAvailable(path, readMarket());
      move(isOpen ? path : '/(tabs)/home', route);
    };
    decide();
    // Not when the target is cleared: the route has not changed yet, and a second move would overtake the first.
    return usePendingAuthTargetStore.subscribe(({ target }) => target && decide());
  }, [route, userId, hasSession, shouldCollectEmailPreference, next]);

  return null;
}
