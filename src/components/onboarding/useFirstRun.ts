import { useEffect, useState } from 'react';

import { useAnalytics } from '@/hooks/useAnalytics';
import { usePromptTurn } from '@/hooks/usePromptTurn';
import { requestTrackingPermission } from '@/lib/analytics/requestTrackingPermission';
import { appsFlyerService } from '@/lib/appsflyer/AppsFlyerService';
import { waitForFirstLaunchWork } from '@/lib/appsflyer/firstLaunchWork';
import { subscribeRevylOnboardingSkip } from '@/lib/revyl/onboardingSkip';

import { dismissTutorial, endTutorial, presentTutorial, useTutorialStore } from './tutorial-store';

const INSTALL_REPORT_WAIT_MS = 15_000;

function skipForTestRun(): void {
  if (useTutorialStore.getState().phase === 'idle') endTutorial();
  else dismissTutorial();
}

/**
 * Once the app stands, one after the other: the question about tracking, the tutorial unless it was seen, and the
 * link that the install came by.
 */
export function useFirstRun(): void {
  const { track } = useAnalytics();
  const firstRun = useTutorialStore((state) => state.firstRun);
  const [hasAsked, setHasAsked] = useState(false);

  useEffect(() => {
    void requestTrackingPermission(track).finally(() => setHasAsked(true));
  }, [track]);

  const hasTurn = usePromptTurn(hasAsked && firstRun === 'due', 'tutorial');
  useEffect(() => {
    if (hasTurn) presentTutorial();
  }, [hasTurn]);
  useEffect(() => subscribeRevylOnboardingSkip(skipForTestRun), []);

  useEffect(() => {
    if (!hasAsked || firstRun !== 'over') return;
    void waitForFirstLaunchWork(INSTALL_REPORT_WAIT_MS).then(() => appsFlyerService.handleDeferredDeepLink());
  }, [hasAsked, firstRun]);
}
