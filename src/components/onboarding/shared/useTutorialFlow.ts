import { useEffect, useEffectEvent, useRef, useState } from 'react';

import { useAuth } from '@/hooks/useAuth';
import { useNewPlace } from '@/hooks/useNewPlace';
import { completesWithin } from '@/lib/completesWithin';
import { triggerSelection } from '@/lib/platform/haptics';
import type { AuthSheetMode } from '@/stores/auth-sheet-store';

import type { OnboardingVariant } from '../onboardingArms';
import { useOnboardingAnalytics } from '../OnboardingExperimentContext';
import { markTutorialSeen } from '../tutorial-storage';
import { dismissTutorial, useTutorialStore } from '../tutorial-store';
import type { TutorialSlide } from './tutorialSlide';
import { useReferralCodeEntry } from './useReferralCodeEntry';

/** A backend that stays silent holds nobody up; the code is on the device by then. */
const SUBMISSION_WAIT_MS = 5000;

/** Where the shopper is in either tutorial, how they move, and what is reported of it. */
export function useTutorialFlow<Slide extends TutorialSlide>(
  buildSlides: (isLoggedIn: boolean) => Slide[],
  accountVariant: OnboardingVariant,
) {
  const { track } = useOnboardingAnalytics();
  const { user } = useAuth();
  const isOpen = useTutorialStore(({ phase }) => phase === 'open');
  const [place, setPlace] = useState({ index: 0, direction: 1 });
  const [accountMode, setAccountMode] = useState<AuthSheetMode | null>(null);
  const isSubmitting = useRef(false);

  // The form stays under the shopper whom it has just signed in, until the sheet is gone.
  const slides = buildSlides(user !== null && accountMode === null);
  const index = Math.min(place.index, slides.length - 1);
  const slide = slides[index]!;
  const referral = useReferralCodeEntry(slide.step === 'referrals');
  useNewPlace([index, referral.revealedBy, accountMode].join());

  const reportOpening = useEffectEvent(() => {
    void track('user_visited_onboarding');
    void track('user_visited_onboarding_step_welcome');
    void track('onboarding_account_experiment_exposed', { variant: accountVariant });
  });
  useEffect(() => reportOpening(), []);

  const reportArrival = useEffectEvent(({ step } = slide) => {
    if (step === 'account') void track('onboarding_account_prompt_shown');
    else if (step !== 'welcome') void track(`user_visited_onboarding_step_${step}`);
  });
  useEffect(() => reportArrival(), [place.index]);

  function finishOnboarding() {
    void markTutorialSeen();
    dismissTutorial();
  }

  function move(direction: 1 | -1) {
    setAccountMode(null);
    setPlace({ index: index + direction, direction });
  }

  function goForward() {
    if (index < slides.length - 1) move(1);
    else finishOnboarding();
  }

  async function handleNext() {
    if (isSubmitting.current || !isOpen) return;
    if (slide.step === 'referrals') {
      isSubmitting.current = true;
      await completesWithin(referral.submitReferralCode(), SUBMISSION_WAIT_MS);
      isSubmitting.current = false;
    }
    goForward();
  }

  function goToPrevious() {
    if (index === 0 || isSubmitting.current || !isOpen) return;
    triggerSelection();
    move(-1);
  }

  function handleAccountCreated(method: string) {
    void track('onboarding_account_created', { method, mode: accountMode ?? 'register' });
    finishOnboarding();
  }

  function skipAccount() {
    if (!isOpen) return;
    void track('onboarding_account_skipped');
    finishOnboarding();
  }

  return {
    isOpen,
    slide,
    index,
    total: slides.length,
    direction: place.direction,
    referral,
    account: { mode: accountMode, setMode: setAccountMode, handleAccountCreated, skipAccount },
    handleNext,
    goToPrevious,
  };
}

export type TutorialFlow = ReturnType<typeof useTutorialFlow<TutorialSlide>>;
